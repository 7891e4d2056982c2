namespace Game.Login;

/// <summary>The sign-in of the app store's channel. Id and token are always those of its latest answer.</summary>
public sealed class SocialChina() : SocialBase(LoginCode.China)
{
    public ChannelLoginResult? LoginData { get; private set; }
    public string? failMessage { get; private set; }

    public override IEnumerator Connect(Action? successCallback = null)
    {
        var channel = ChannelSdkInterface.Instance;
        State = ConnectState.CONNECTING;
        channel.OnLoginSuc += LoginResult;
        channel.OnLoginFail += LoginFailResult;
        try
        {
            channel.Login();
            yield return AwaitAnswer(ContentsErrorCode.GoogleConnectFailed, successCallback);
        }
        finally
        {
            channel.OnLoginSuc -= LoginResult;
            channel.OnLoginFail -= LoginFailResult;
        }
    }

    /// <summary>Only asks the channel: the state changes when that reports the sign-out.</summary>
    public override void Disconnect(Action? callback = null)
    {
        if (IsConnect) ChannelSdkInterface.Instance.Logout();
        callback?.Invoke();
    }

    /// <summary>Without a word to the channel.</summary>
    public void Forget() => (State, LoginData) = (ConnectState.DISCONNECTED, null);

    public override string GetID() => LoginData is { sdkUserID: { Length: > 0 } own } ? own : LoginData?.userID ?? "";
    public override string GetIDToken() => LoginData?.token ?? "";

    private void LoginResult(ChannelLoginResult result) =>
        (LoginData, State) = (result, result.isSuc ? ConnectState.CONNECTED : ConnectState.DISCONNECTED);

    private void LoginFailResult(string message) => (failMessage, State) = (message, ConnectState.DISCONNECTED);
}
