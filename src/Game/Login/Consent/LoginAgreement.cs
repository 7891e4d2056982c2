namespace Game.Login;

/// <summary>The user agreement and the privacy policy, side by side. It records nothing: its opener says what follows.</summary>
public sealed class LoginAgreement : BaseDialog
{
    public WebPage UserPage, PrivacyPage;

    private Action? _endCallback;

    public override EPopUpType Type => EPopUpType.LoginAgreement;

    public void AgreementPopupSetting(Action? ended)
    {
        _endCallback = ended;
        StartRoutine(ShowPages());
    }

    public override void OnHide()
    {
        base.OnHide();
        RunOnce(ref _endCallback);
    }

    /// <summary>Back must not leave the opener waiting.</summary>
    public override void OnClose()
    {
        OnHide();
        Close();
    }

    private IEnumerator ShowPages()
    {
        // Their places are known when the dialog has been laid out.
        yield return null;
        UserPage.Show(PrivacyPolicyPopup.AgreementPage);
        PrivacyPage.Show(PrivacyPolicyPopup.PrivacyPage);
    }
}
