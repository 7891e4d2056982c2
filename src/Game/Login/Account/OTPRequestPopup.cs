namespace Game.Login;

/// <summary>Shows a one-time code for as long as it holds. Closing it leads back to the <see cref="OTPPopup"/>.</summary>
public sealed class OTPRequestPopup : BaseDialog
{
    public SceneObject outputState, timeOutState;
    public Label otpCode;
    public Countdown checkTime;

    public override EPopUpType Type => EPopUpType.OTPRequestPopup;

    public void SetOtp(OtpInfo code)
    {
        otpCode.Text = Markup.Neutral(code.Otp ?? "");
        checkTime.Run(TimeSpan.FromSeconds(Math.Clamp(code.Ttlsec, 0, int.MaxValue)), UIHelper.MinutesLeft, Expire);
    }

    public override void OnClose()
    {
        if (IsShow) OTPPopup.showOtpPopup();
        base.OnClose();
    }

    private void Expire() => (outputState.IsActive, timeOutState.IsActive) = (false, true);
}
