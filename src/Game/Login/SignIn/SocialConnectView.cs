namespace Game.Login;

/// <summary>The title. A provider signs the player in before the start button shows, which takes him into the lobby.</summary>
public sealed partial class SocialConnectView : BaseDialog
{
    /// <summary>For a player who has logged out.</summary>
    public SceneObject ConnectButton;
    /// <summary>A button for each provider and each way to link one. No edition offers that choice on the title.</summary>
    public SceneObject Providers;
    public SceneObject BottonsObj, NoticeButton, LogoutButton;
    public Label CopyrightLabel, versionLabel;

    private bool autoLogin = true, hasShownNotice;
    private LoginCode idpCode = LoginCode.End;
    private SocialViewContext socialViewContext;
    private ServerLoginController serverLoginController;
    private NetConnectSceneManager? sceneManager;

    public override EPopUpType Type => EPopUpType.SocialConnectView;

    private static SocialManager Social => SocialManager.I;

    public override void Show()
    {
        base.Show();
        // It was made with the scene, before there were any texts.
        foreach (var text in this.AllBelow<LocaleConvert>(true)) text.Convert();
        autoLogin = true;
        HideButton();
        versionLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.TitleVersion, AppConfig.DisplayVersion(PatchManager.Version));
        CopyrightLabel.Text = NetConnectView.Copyright;
        socialViewContext = this.GetOrAdd<SocialViewContext>();
        socialViewContext.socialConnectView = this;
        serverLoginController = socialViewContext.GetServerLoginController();
        socialViewContext.StartState();
        ShowLastServer();
    }

    public void SetSceneManager(NetConnectSceneManager manager) => sceneManager = manager;

    public void HideButton() => ConnectButton.IsActive = false;

    public void SetButton(bool isLoginButton) => (ConnectButton.IsActive, Providers.IsActive) = (isLoginButton, false);

    public void StartSocialAutoLogin()
    {
        (Social.SuccessAutoLoginCallback, Social.FailLoginCallback) = (SocialLoginSuccessCallback, SocialLoginFailCallback);
        StartRoutine(Social.StartAutoLogin());
    }

    public void OnConnect()
    {
        if (!ConnectButton.IsActive) return;
        HideButton();
        socialViewContext.GoToSocialLoginState();
    }

    public void OnTavikConnectBtn() => ManualLogin(LoginCode.Tavik);
    public void OnGameCenterConnectBtn() => ManualLogin(LoginCode.GameCenter);
    public void OnFacebookConnectBtn() => ManualLogin(LoginCode.Facebook);

    public void OnGuestConnectBtn() => UIManager.I.ShowLabelOnlyWithUIString(
        UI_MESSAGE.NoResourcesPopup_01, UI_MESSAGE.GuestWarning, () => ManualLogin(LoginCode.Guest), null,
        E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY);

    public void OnFacebookLinkedBtn()
    {
        HideButton();
        Social.LoadAccountFinishCallback = AccountLoadFinishCallback;
        StartRoutine(Social.StartCheckInUse(LoginCode.Facebook));
    }

    public void OnOTPLinkedBtn()
    {
        HideButton();
        Social.ShowOTPInputPopup(AccountLoadFinishCallback);
    }

    public void ClickLogout()
    {
        NoticeOptionPopup.Ask(LocalSwitch.GetLocalUIString(UI_MESSAGE.SignOutQuestion), NoticeOptionType.LogOut, () =>
        {
            SelectServerUI.IsActive = BottonsObj.IsActive = false;
            Social.DisconnectChinaSDK();
            SetButton(true);
        });
    }

    public void GoToNoticePopup() => Open<CommonNotice>(EPopUpType.CommonNotice).OrNull()?.NewNoticePopupSetting(null);
    public void OnClick_AgeLimit() => Open<CommonNotice>(EPopUpType.CommonNotice).OrNull()?.AgeLimitPopupSetting(null);

    public void OnNextScene()
    {
        sceneManager.OrNull()?.OnNextScene();
        OnClose();
    }

    /// <summary>Behind the title there is only the way out.</summary>
    public override void OnBack()
    {
        if (ServerList.IsActive) HideServerList(null);
        else StartRoutine(GameClosePopup.CreateClosePopup());
    }

    public override void OnClose()
    {
        Social.SuccessLoginCallback = Social.FailLoginCallback = Social.LoadAccountFinishCallback = null;
        serverLoginController.ClearCallback();
        OnHide();
    }

    protected override void OnFrame()
    {
        var isInFront = Root!.DialogCount == 1 && !ServerList.IsActive;
        if (isInFront && (Input.Went(Key.Return) || Input.Went(Key.Space))) OnStartGame();
    }

    private void AccountLoadFinishCallback() => SetButton(false);

    private void ManualLogin(LoginCode code)
    {
        (idpCode, autoLogin) = (code, false);
        HideButton();
        serverLoginController.SuccessServerLoginCallback = StartSocialLogin;
        serverLoginController.FailServerLoginCallback = GoToSocialLoginState;
        serverLoginController.ServerLogin();
    }

    private void StartSocialLogin()
    {
        (Social.SuccessLoginCallback, Social.FailLoginCallback) = (SocialLoginSuccessCallback, SocialLoginFailCallback);
        StartRoutine(Social.ConnectSocial(idpCode));
    }

    private void SocialLoginSuccessCallback()
    {
        serverLoginController.FailAuthenticateCallback = serverLoginController.WithdrawalUserFailCallback = GoToSocialLoginState;
        serverLoginController.WithdrawalUserOkCallback = socialViewContext.GoToTouchStandByState;
        serverLoginController.WithdrawalUserCancelCallback = SocialLoginFailCallback;
        serverLoginController.LoginSelectControll();
        ChinaInitToolManager.I.GetWhiltListUser();
        var notice = AppCdnDataManager.IsUpdateNotice && !hasShownNotice ? Open<CommonNotice>(EPopUpType.CommonNotice) : null;
        hasShownNotice = true;
        if (notice) notice.NewNoticePopupSetting(ShowServerListPanel);
        else ShowServerListPanel();
    }

    private void ShowServerListPanel()
    {
        NoticeButton.IsActive = AppCdnDataManager.NoticeListData is { Count: > 0 };
        // A guest has no other account to change to.
        LogoutButton.IsActive = Social.GetConnectIdpType() != LoginCode.Guest;
        BottonsObj.IsActive = SelectServerUI.IsActive = true;
    }

    private void SocialLoginFailCallback()
    {
        Cache.Me.recentCertificate = null;
        if (autoLogin)
        {
            socialViewContext.GoToTouchStandByState();
            return;
        }

        // A try that failed must not cost a guest his account.
        Social.DisconnectAllExcept(LoginCode.Guest);
        autoLogin = true;
        socialViewContext.GoToSocialLoginState();
    }

    private void GoToSocialLoginState(Exception? failure) => socialViewContext.ShowServerConnectFailPopUp(failure, SocialLoginFailCallback);
}
