namespace Game.Login;

/// <summary>A provider behind the <see cref="IIdentityPort"/>.</summary>
public abstract class SocialService(LoginCode platform, ContentsErrorCode failure) : SocialBase(platform)
{
    public static IIdentityPort Port { get; set; } = new AbsentIdentityPort();

    public override IEnumerator Connect(Action? successCallback = null)
    {
        State = ConnectState.CONNECTING;
        Port.SignIn(Platform, identity =>
        {
            if (State != ConnectState.CONNECTING) return;
            (id, idToken) = identity ?? ("", "");
            State = id == "" ? ConnectState.DISCONNECTED : ConnectState.CONNECTED;
        });
        yield return AwaitAnswer(failure, successCallback);
    }

    public override void Disconnect(Action? callback = null)
    {
        id = idToken = "";
        base.Disconnect(callback);
    }
}

public sealed class SocialFacebook() : SocialService(LoginCode.Facebook, ContentsErrorCode.FacebookConnectFailed);

public sealed class SocialGameCenter() : SocialService(LoginCode.GameCenter, ContentsErrorCode.GameCenterConnectFailed)
{
    public override ConnectState GetState() =>
        State == ConnectState.CONNECTED && !Port.IsSignedIn(Platform) ? State = ConnectState.DISCONNECTED : State;
}
