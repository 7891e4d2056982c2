namespace Journeys;

public sealed class AccountLogOutSheet : DialogSheet<NoticeOptionPopup>
{
    protected override void Ask() =>
        NoticeOptionPopup.Ask(LocalSwitch.GetLocalUIString(UI_MESSAGE.SignOutQuestion), NoticeOptionType.LogOut, null);
}

public sealed class AccountMoveSheet : DialogSheet<OTPPopup>
{
    protected override void Ask() => OTPPopup.showOtpPopup();
}

public sealed class AccountCodeSheet : DialogSheet<OTPRequestPopup>
{
    protected override void Ask()
    {
        // The menu, to which the last visit has led back.
        Root.ClearDialog();
        Made().SetOtp(new() { Otp = "K7Q2-M94X", Ttlsec = 300 });
    }
}

public sealed class AccountConsentSheet : DialogSheet<PrivacyPolicyPopup>
{
    public override bool BackLeaves => false;

    protected override void Ask() => Made().OnClickAgree();
}

public sealed class AccountConsentPageSheet : DialogSheet<PrivacyPolicyPopup>
{
    public override bool BackLeaves => false;
    public override string[] Meant => ["the button is covered"];

    protected override void Ask() => Made().OnClickPrivacy();
}

public sealed class AccountAgreementSheet : DialogSheet<LoginAgreement>
{
    protected override void Ask() => Made().AgreementPopupSetting(null);
}
