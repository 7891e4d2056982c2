namespace Game.Lobby;

/// <summary>Celebrates the rider's new level, and goes by itself.</summary>
public class LevelUpPopup : BasePopupForm
{
    private const float Stay = 3;

    public Label _LabelLv, _LabelPassivePoint;

    private Action? onCallbackClose;
    private bool isClosed;

    public override EFormType Type => EFormType.LevelUpPopup;

    public void LevelupInfo(BodyType bodyType, int previousLevel, Action? onClose)
    {
        onCallbackClose = onClose;
        var level = Cache.Me.SelectedPlayer!.Level;
        _LabelLv.Text = $"{level}";
        if (l_Character.Find(level) is { } row)
            _LabelPassivePoint.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LvupPopup_01, row.GiveStatPoint);
        StartRoutine(WaitClose(Stay));
    }

    public IEnumerator WaitClose(float seconds)
    {
        yield return Wait.Seconds(seconds);
        OnClose();
    }

    /// <summary>Its time may run out while it leaves; closing again would close the screen behind it.</summary>
    public override void OnClose()
    {
        if (isClosed) return;
        isClosed = true;
        base.OnClose();
        onCallbackClose?.Invoke();
    }
}
