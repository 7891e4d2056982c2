/*
 * Offers two ways on, requesting a code or typing one, which share clickLock so that a second
 * press does nothing. A received code opens OTPRequestPopup before this dialog closes; typing
 * hands over to SocialManager's input popup.
 */
namespace Game.Login;

/// <summary>Moves an account to another device: the one that has it asks for a code, the new one types it.</summary>
public sealed class OTPPopup : BaseDialog
{
    public Label TipLabel;

    private bool clickLock;

    public override EPopUpType Type => EPopUpType.OTPPopup;

    public static void showOtpPopup() => Open<OTPPopup>(EPopUpType.OTPPopup);

    public override void Show()
    {
        base.Show();
        TipLabel.Owner.IsActive = OptionInfo.I.IsKorea;
        TipLabel.Text = OptionInfo.I.IsKorea ? LocalSwitch.GetLocalUIString(UI_MESSAGE.MoveCodeTip) : "";
    }

    public void RequestOTP()
    {
        if (clickLock) return;
        clickLock = true;
        SocialManager.I.GetOtp(showRequestOtpPopup, () => clickLock = false);
    }

    public void InputOPT()
    {
        if (clickLock) return;
        clickLock = true;
        SocialManager.I.ShowOTPInputPopup(showOtpPopup);
        OnClose();
    }

    private void showRequestOtpPopup(OtpInfo code)
    {
        // The answer comes through a callback, and by then the dialog may be destroyed or closed;
        // no code should pop up then.
        if (!this || !IsShow) return;
        Open<OTPRequestPopup>(EPopUpType.OTPRequestPopup).OrNull()?.SetOtp(code);
        OnClose();
    }
}
