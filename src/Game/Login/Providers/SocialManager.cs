namespace Game.Login;

using static LoginCode;

/// <summary>
/// The one way to those who vouch for a player, before the lobby is asked to let him in. Callers set the callbacks first, and run the
/// routines on their own components.
/// </summary>
public sealed partial class SocialManager : PersistentComponentSingleton<SocialManager>
{
    private readonly SocialChina chinaLogin = new();
    private readonly SocialBase facebookLogin = new SocialFacebook(), guestLogin = new SocialGuest();
    private readonly SocialBase gamecenterLogin = new SocialGameCenter();

    /// <summary>Runs once.</summary>
    public Action? InitializeCallback;
    public Action? SuccessLoginCallback, FailLoginCallback, SuccessAutoLoginCallback;

    public SocialRequireLogin RequireLogin { get; } = new();
    public bool IsInitialize { get; private set; }
    public bool IsAutoLogin => RequireLogin.IsAutoLogin;
    /// <summary>Of the last try. Facebook only ever stands beside another provider, and does not count.</summary>
    public bool IsLoginFailed { get; private set; }

    public void Initialize()
    {
        IsLoginFailed = false;
        if (IsInitialize) TellInitialized();
        else if (GameManager.I.OnlyGuest) Prepare();
        else TavikgameHelper.Initialze(Prepare);
    }

    public IEnumerator StartAutoLogin()
    {
        while (!IsInitialize) yield return null;
        UIManager.I.ShowLoadingView(false);
        try
        {
            if (RequireLogin.IsAutoChina) yield return ConnectSocial(China);
            else if (RequireLogin.IsAutoGuest) yield return ConnectSocial(Guest);
            if (RequireLogin.IsAutoFacebook && !IsLoginFailed) yield return ConnectSocial(Facebook);
            if (RequireLogin.IsAutoGuest && !IsLoginFailed) yield return ConnectSocial(Guest);
            if (!IsLoginFailed) SuccessAutoLoginCallback?.Invoke();
        }
        finally
        {
            ClearCallback();
            UIManager.I.HideLoadingView();
        }
    }

    /// <summary>Ends with <see cref="SuccessLoginCallback"/> or <see cref="FailLoginCallback"/>.</summary>
    public IEnumerator ConnectSocial(LoginCode code)
    {
        // On the manager: a provider must not stay connecting because its caller has gone.
        if (GetSocialState(code) is not (ConnectState.CONNECTING or ConnectState.CONNECTED)) yield return StartRoutine(Connect(code));
        if (GetSocialState(code) == ConnectState.CONNECTED)
        {
            IsLoginFailed = false;
            SuccessLoginCallback?.Invoke();
            yield break;
        }

        EngineLog.Write(LogKind.Message, "[SocialManager] FailLogin!");
        IsLoginFailed |= code != Facebook;
        FailLoginCallback?.Invoke();
    }

    public void ClearCallback() => SuccessLoginCallback = FailLoginCallback = SuccessAutoLoginCallback = null;

    public void DisConnectGamecenter(Action? callback = null)
    {
        gamecenterLogin.Disconnect(callback);
        RequireLogin.SetAutoGamecenter(false);
    }

    public void DisconnectFacebook(Action? callback = null)
    {
        facebookLogin.Disconnect(callback);
        RequireLogin.SetAutoFacebook(false);
    }

    /// <summary>Gives the guest's id up, and with it an account that nobody else vouches for.</summary>
    public void DisconnectGuest(Action? callback = null)
    {
        guestLogin.Disconnect(callback);
        RequireLogin.SetAutoGuest(false);
    }

    /// <summary>The player stays signed in with the channel.</summary>
    public void DisconnectChina() => chinaLogin.Forget();

    /// <summary>When the channel has signed the player out, the game begins again.</summary>
    public void DisconnectChinaSDK() => chinaLogin.Disconnect();

    public void DisconnectAll(Action? callback = null)
    {
        DisconnectAllExcept(End);
        callback?.Invoke();
    }

    public void DisconnectAllExcept(LoginCode kept)
    {
        foreach (var code in (LoginCode[])[Facebook, GameCenter, China, Guest])
            if (code != kept) Disconnect(code);
    }

    /// <summary>Back to the first scene, to sign in afresh.</summary>
    public void Restart()
    {
        if (AuthRpcHelper.IsJoin)
        {
            AuthRpcHelper.Leave(AfterLeaving);
            return;
        }

        IsInitialize = false;
        Cache.Me.recentCertificate = null;
        GameManager.I.ReleaseAudioController();
        GameManager.I.SetNextScene(SceneType.CI);
    }

    /// <summary>Korea has other providers than the rest of the world: who has moved is signed out of all.</summary>
    public void checkCurKorea()
    {
        const string Key = "PreviousKorea";
        var now = OptionInfo.I.IsKorea ? 1 : 0;
        if (Preferences.Number(Key, -1) != 1 - now) return;
        DisconnectAll(RequireLogin.RequireLoginSetting);
        Preferences.Set(Key, now);
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) ChannelSdkCallback.SignedOut += OnChannelSignedOut;
    }

    protected override void OnDestroyed()
    {
        ChannelSdkCallback.SignedOut -= OnChannelSignedOut;
        base.OnDestroyed();
    }

    private void OnChannelSignedOut() => DisconnectAll(Restart);

    private void AfterLeaving(Exception? failure)
    {
        if (failure is not null)
        {
            RpcExceptionHandling.ShowCommonPopup(failure);
            return;
        }

        IsInitialize = false;
        NetworkExceptionPolicyUtil.RestartApplication();
    }

    private void Prepare()
    {
        RequireLogin.RequireLoginSetting();
        foreach (var provider in (SocialBase[])[chinaLogin, facebookLogin, guestLogin, gamecenterLogin]) provider.Initialize();
        // A guest who was given a new id has yet to connect with it.
        guestLogin.SetState(ConnectState.UNDEFINED);
        ChannelSdkCallback.InitCallback();
        TellInitialized();
        IsInitialize = true;
    }

    private void TellInitialized()
    {
        var callback = InitializeCallback;
        InitializeCallback = null;
        callback?.Invoke();
    }

    private IEnumerator Connect(LoginCode code)
    {
        if (Provider(code) is not { } provider)
        {
            if (code != End) yield return TavikgameHelper.Connect(code == TavikGuest ? Guest : code);
            yield break;
        }

        yield return provider.Connect();
        if (code == GameCenter) RequireLogin.SetAutoGamecenter(provider.IsConnect);
        else if (code == Facebook) RequireLogin.SetAutoFacebook(provider.IsConnect);
        else if (code == Guest) RequireLogin.SetAutoGuest(provider.IsConnect);
    }

    private void Disconnect(LoginCode code)
    {
        if (code == GameCenter) DisConnectGamecenter();
        else if (code == Facebook) DisconnectFacebook();
        else if (code == China) DisconnectChina();
        else if (code == Guest) DisconnectGuest();
    }
}
