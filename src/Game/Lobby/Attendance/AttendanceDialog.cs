namespace Game.Lobby;

/// <summary>A calendar: a dialog in the chain of <see cref="AttendanceUtil"/>, or, unregistered, a panel of another screen.</summary>
public abstract class AttendanceDialog : BaseDialog
{
    /// <summary>A panel only hides: its host shows it again, and no chain is running.</summary>
    public override void OnClose()
    {
        if (!IsShow) return;
        if (!isRegisterFlag)
        {
            OnHide();
            return;
        }
        base.OnClose();
        AttendanceUtil.GoOnAfter(this);
    }
}
