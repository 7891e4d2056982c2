namespace Game.Lobby;

/// <summary>Shows the code of the player's private raid while it lasts, and puts it on the clipboard.</summary>
public sealed class CodeRequestPopup : BaseDialog
{
    public Label otpCode;
    public Countdown checkTime;

    private Action? OnCloseCallback;

    public override EPopUpType Type => EPopUpType.CodeRequestPopup;

    /// <param name="expiry">A <see cref="PackedTime"/>.</param>
    public void ShowFinalize(string code, long expiry, Action? closed)
    {
        (otpCode.Text, OnCloseCallback, Cache.ClipboardData) = (ForeignText.Line(code), closed, code);
        AndroidHelper.SetClipboard(code);
        if (PackedTime.Left(expiry) is { Ticks: > 0 } left) checkTime.Run(left, UIHelper.MinutesLeft);
    }

    public override void OnClose()
    {
        RunOnce(ref OnCloseCallback);
        base.OnClose();
    }
}
