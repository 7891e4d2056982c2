namespace Game.Lobby;

/// <summary>Linking the account to a provider. The edition with a channel, which this one is, offers none of it.</summary>
public sealed partial class OptionAccountTab
{
    public SocialButton TavikButtons, GoogleButtons, FacebookButtons, OTPButtons;
    public SceneObject AchievementLinkLabel;

    private LoginCode currentPlatform = LoginCode.GooglePlay;

    /// <summary>The layout of the other editions: the device's main provider, Facebook outside Korea, and the one-time code.</summary>
    public void setDefaultButton()
    {
        var isKorea = OptionInfo.I.IsKorea;
        currentPlatform = isKorea ? LoginCode.Tavik : LoginCode.GooglePlay;
        TavikButtons.Show(isKorea, IsLinked(LoginCode.Tavik));
        GoogleButtons.Show(!isKorea, IsLinked(LoginCode.GooglePlay));
        FacebookButtons.Show(!isKorea, IsLinked(LoginCode.Facebook));
        OTPButtons.Show(true, false);
        LogoutButton.IsActive = !isKorea;
    }

    public void OnDeviceConnect() => Link(currentPlatform, Social.StartConnectChaging);
    public void OnChinaConnect() => Link(LoginCode.China, Social.StartConnectChaging);
    public void OnFacebookConnect() => Link(LoginCode.Facebook, Social.StartCheckInUse);
    public void OnLinkWithOTP() => parentForm!.Root!.ShowPopUpType(EPopUpType.OTPPopup);

    public void ShowConnectNoticePopup() =>
        Ask(SYSTEM_MESSAGE.SOCIALCONNECT_03, NoticeOptionType.Ok, static () => UIManager.BaseScene!.GotoLobbyMainForm(null));

    private static bool IsLinked(LoginCode provider) => Social.GetSocialState(provider) == ConnectState.CONNECTED;

    private static void Link(LoginCode provider, Func<LoginCode, IEnumerator> steps)
    {
        if (!IsLinked(provider)) Social.StartRoutine(steps(provider));
    }

    private void setChinaButton()
    {
        foreach (var pair in new[] { TavikButtons, GoogleButtons, FacebookButtons, OTPButtons }) pair.Show(false, false);
        LogoutButton.IsActive = true;
    }
}
