namespace Game.Login;

/// <summary>Asks for consent to the privacy policy and the user agreement. Who refuses twice leaves the game.</summary>
public sealed class PrivacyPolicyPopup : BaseDialog
{
    private const string PPKEY = "PrivacyPolicyPrefsKey";
    private const float NoticeSeconds = 2;

    public SceneObject CheckObject, ToastObj, WebviewObj;
    public Label ToastLabel, PageTitle;
    public WebPage Page;

    private bool hasRead, hasRefused;
    private Action? _agreeAction;

    public override EPopUpType Type => EPopUpType.PrivacyPolicyPopup;

    public static string PrivacyPage => ServerAddresses.I.Pages + "privacypolicy.html";
    public static string AgreementPage => ServerAddresses.I.Pages + "UserAgreement.html";

    /// <summary>True while the consent is missing.</summary>
    public static bool GetPrivacyPolicy() => Preferences.Number(PPKEY) == 0;

    public static void SetPrivacyPolicy(bool hasAgreed) => Preferences.Set(PPKEY, hasAgreed ? 1 : 0);

    public void Init(Action? agreed) => _agreeAction = agreed;

    public override void Show()
    {
        base.Show();
        CheckObject.IsActive = hasRead = false;
    }

    public void SetUpdateReadState() => CheckObject.IsActive = hasRead = !hasRead;

    public void OnClickAgree()
    {
        if (!hasRead)
        {
            Tell(UI_MESSAGE.ConsentNeedsTick);
            return;
        }

        OnClose();
        SetPrivacyPolicy(true);
        RunOnce(ref _agreeAction);
    }

    public void OnClickNoAgree()
    {
        if (!hasRefused)
        {
            hasRefused = true;
            Tell(UI_MESSAGE.ConsentRefusalQuits);
            return;
        }

        OnClose();
        SetPrivacyPolicy(false);
        NetworkExceptionPolicyUtil.QuitGame();
    }

    public void OnClickPrivacy() => StartRoutine(WebViewSetting(UI_MESSAGE.ConsentPrivacy, PrivacyPage));
    public void OnClickUser() => StartRoutine(WebViewSetting(UI_MESSAGE.ConsentAgreement, AgreementPage));
    public void CloseWebView() => WebviewObj.IsActive = false;

    /// <summary>Whoever asked waits for an answer, so Back is a refusal.</summary>
    public override void OnBack()
    {
        if (WebviewObj.IsActive) CloseWebView();
        else OnClickNoAgree();
    }

    private IEnumerator WebViewSetting(UI_MESSAGE title, string address)
    {
        (WebviewObj.IsActive, PageTitle.Text) = (true, LocalSwitch.GetLocalUIString(title));
        // The page's place is known when its frame has been laid out.
        yield return null;
        if (WebviewObj.IsActive) Page.Show(address);
    }

    private void Tell(UI_MESSAGE text)
    {
        ToastLabel.Text = UIHelper.GetLocalSwitchUI(text);
        if (ToastObj.IsActive) return;
        ToastObj.IsActive = true;
        CallLater(() => ToastObj.IsActive = false, NoticeSeconds);
    }
}
