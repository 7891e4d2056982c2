namespace Game.Login;

/// <summary>Leads the title through its states: the logo, the provider's sign-in, and after the start button the join.</summary>
public sealed class SocialViewContext : Component
{
    public enum View_State
    {
        Logo = 1, SocialLogin = 2, ServerConnect = 7,
    }

    /// <summary>A lobby that keeps refusing is not asked for ever: the player gets the start button back.</summary>
    private const int MostJoins = 3;

    private int joins;

    public SocialConnectView socialConnectView { get; set; }
    public View_State eViewState { get; private set; } = View_State.Logo;

    public ServerLoginController GetServerLoginController() => this.GetOrAdd<ServerLoginController>();

    public void StartState() => SetState(View_State.Logo);

    /// <summary>Takes effect in the next frame, when what led here has ended.</summary>
    public void SetState(View_State next)
    {
        eViewState = next;
        joins = next == View_State.ServerConnect ? joins + 1 : 0;
        StartRoutine(Enter(next));
    }

    public void GoToSocialLoginState() => SetState(View_State.SocialLogin);

    /// <summary>Into the lobby if the way is open, else back to the start button.</summary>
    public void GoToTouchStandByState()
    {
        // Only after the message, or a provider that refuses at once would be asked in every frame.
        if (SocialManager.I.IsLoginFailed) ShowServerConnectFailPopUp(null, GoToSocialLoginState);
        else if (!NetOrin2.NevlinController.LobbyConnected)
        {
            ShowServerConnectFailPopUp(null, null);
            GoToSocialLoginState();
        }
        else if (Cache.Me.recentCertificate is not null && joins < MostJoins) SetState(View_State.ServerConnect);
        else GoToSocialLoginState();
    }

    /// <param name="callback">Runs when the message has gone.</param>
    public void ShowServerConnectFailPopUp(Exception? failure, Action? callback)
    {
        var refusal = failure as Orin2Exception;
        var text = refusal is { ErrorCode: ContentsErrorCode.ServerOnChecking } && refusal.Why?.Trim() is { Length: > 0 } why
            ? Markup.Neutral(why)
            : LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LoginError).SafeFormat(refusal is null ? "-1" : $"{refusal.ErrorCode}");
        if (!SimpleToastPopup.CreateSimpleToastPopup(text, callback)) callback?.Invoke();
    }

    private IEnumerator Enter(View_State next)
    {
        yield return null;
        SocialViewState state = next switch
        {
            View_State.Logo => new LogoState(this),
            View_State.SocialLogin => new SocialLoginState(this),
            _ => new ServerConnectState(this),
        };
        state.Run();
    }
}
