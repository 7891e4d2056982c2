namespace Game.Login;

/// <summary>The user agreement and the privacy policy, side by side. It records nothing: its opener says what follows.</summary>
public sealed class LoginAgreement : BaseDialog
{
    private Action? _endCallback;

    public override EPopUpType Type => EPopUpType.LoginAgreement;

    public void AgreementPopupSetting(Action? ended) => _endCallback = ended;

    public void OnClickUser() => Browser.Open(PrivacyPolicyPopup.AgreementPage);
    public void OnClickPrivacy() => Browser.Open(PrivacyPolicyPopup.PrivacyPage);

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
}
