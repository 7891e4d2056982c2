namespace Game.Login;

/// <summary>Somebody who vouches for a player. Ids and tokens prove an account: they are never logged, and never made up.</summary>
public abstract class SocialBase(LoginCode platform)
{
    protected string id = "", idToken = "";
    protected ConnectState State;

    public LoginCode Platform => platform;
    public bool IsConnect => GetState() == ConnectState.CONNECTED;

    public void SetState(ConnectState state) => State = state;

    public virtual void Initialize() { }

    /// <summary>A failure is told to the player here.</summary>
    public abstract IEnumerator Connect(Action? successCallback = null);

    public virtual void Disconnect(Action? callback = null)
    {
        State = ConnectState.DISCONNECTED;
        callback?.Invoke();
    }

    public virtual ConnectState GetState() => State;

    /// <summary>Empty while nobody is signed in.</summary>
    public virtual string GetID() => id;

    /// <inheritdoc cref="GetID"/>
    public virtual string GetIDToken() => idToken;

    /// <summary>Waits for the outside service's answer, which sets the state. One that stays silent has refused.</summary>
    protected IEnumerator AwaitAnswer(ContentsErrorCode failure, Action? successCallback)
    {
        // The player may have to type a password there.
        const float Patience = 120;
        var end = Clock.RealNow + Patience;
        while (State == ConnectState.CONNECTING && Clock.RealNow < end) yield return null;
        if (State == ConnectState.CONNECTING) State = ConnectState.DISCONNECTED;
        if (State == ConnectState.CONNECTED) successCallback?.Invoke();
        else SimpleToastPopup.CreateSimpleToastPopup(RpcExceptionHandling.GetErrorString((int)failure));
    }
}
