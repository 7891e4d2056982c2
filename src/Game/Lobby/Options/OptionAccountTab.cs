/*
 * Fills the account page and carries out its ways of leaving. Initialize draws the whole page from
 * the cached player and the social manager, and runs again when that manager reports through
 * CheckInUseCallback. Logging out and giving up the account both ask first and end in SignOut, the
 * latter after the server has agreed. The buttons for linking are set by setChinaButton in the
 * other half of the class.
 */
namespace Game.Lobby;

/// <summary>Who is signed in, and the ways out: another rider, logging out, giving the account up.</summary>
public sealed partial class OptionAccountTab : BaseTab
{
    public ProfileItem profile;
    public Label CharacterLv, CharacterID, CharacterGuild, AccountNumLabel, TavikIdLabel;
    /// <summary>Without servers there is nobody with whom to give the account up.</summary>
    public SceneObject LogoutButton, DropOutButton, TestButton;
    public GmPanel TestPanel;

    private static SocialManager Social => SocialManager.I;

    public override void Show()
    {
        base.Show();
        Initialize();
    }

    public override void Hide()
    {
        base.Hide();
        // The manager is shared and outlasts the page, so a hidden page must not go on being
        // redrawn by it.
        Social.CheckInUseCallback = null;
    }

    public void Initialize()
    {
        Social.CheckInUseCallback = () =>
        {
            if (this) Initialize();
        };
        CharacterLv.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, Cache.Me.SelectedPlayer!.Level);
        CharacterID.Text = UIHelper.GetMyNationalAthleteName();
        CharacterGuild.Text = ForeignText.Line(Cache.Me.GetSelectedGuildInfo()?.Name);
        profile.SetMyProfileInfo();
        // Hides the link buttons of all providers and shows the one for logging out.
        setChinaButton();
        (DropOutButton.IsActive, TestButton.IsActive) = (!NetworkNevlinController.IsOffline, DeveloperBuild.IsOn);
        setLalel();
    }

    public void OnLogOut() => Ask(SYSTEM_MESSAGE.LOGOUT_01, NoticeOptionType.LogOut, SignOut);
    public void OnDestroyAccount() => Ask(SYSTEM_MESSAGE.DROPOUT_01, NoticeOptionType.DropOut, Withdraw);
    /// <summary>
    /// The build is asked again here, so that outside a developer build the panel stays shut even
    /// if this is called.
    /// </summary>
    public void TestGM() => TestPanel.Owner.IsActive = DeveloperBuild.IsOn;
    public void ClickCharSelect() => RiderChange.Begin(parentForm!.Root!);

    /// <summary>
    /// A failure is shown and leaves the player signed in. On success a second notice appears, and
    /// signing out waits until it is confirmed.
    /// </summary>
    private static void Withdraw() => AuthRpcHelper.Withdraw(Cache.Me.Account.AccountId, failure =>
    {
        if (failure is not null) RpcExceptionHandling.ShowCommonPopup(failure);
        else Ask(SYSTEM_MESSAGE.DROPOUT_02, NoticeOptionType.Ok, SignOut);
    });

    /// <summary>A guest keeps his id, the only key to his account, and just returns to the title.</summary>
    private static void SignOut()
    {
        // Options are saved first, because both ways below leave the current session.
        OptionInfo.I.Save(false, false);
        if (Social.GetConnectIdpType() == LoginCode.China) Social.DisconnectChinaSDK();
        else Social.Restart();
    }

    private static void Ask(SYSTEM_MESSAGE text, NoticeOptionType type, Action confirmed) =>
        NoticeOptionPopup.Ask(LocalSwitch.GetLocalSystemMassage(text), type, confirmed);

    private void setLalel()
    {
        AccountNumLabel.Text = $"{UIHelper.GetLocalSwitchUI(UI_MESSAGE.OptionForm_21)} {Cache.SelectedPlayerid}";
        // The id is asked for and written only when that provider is linked; otherwise the whole
        // label is hidden.
        TavikIdLabel.Owner.IsActive = IsLinked(LoginCode.Tavik);
        if (TavikIdLabel.Owner.IsActive)
            TavikIdLabel.Text = $"{UIHelper.GetLocalSwitchUI(UI_MESSAGE.Label_TavikId)} {Markup.Neutral(Social.GetID(LoginCode.Tavik))}";
        AchievementLinkLabel.IsActive = Social.GetMainPlatformState() == ConnectState.CONNECTED;
    }
}
