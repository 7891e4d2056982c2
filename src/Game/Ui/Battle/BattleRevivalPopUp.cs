namespace Game.Ui;

/// <summary>The last question before a fallen rider gives up.</summary>
public sealed class BattleRevivalPopUp : FallenDialog
{
    /// <summary>Of the camera of the fight's numbers, while this keeps them behind itself.</summary>
    private float? savedcamdepth;

    public override EPopUpType Type => EPopUpType.BattleRevivalPopup;

    private static Camera? Numbers => DamageUIRoot.ExistInstance() ? DamageUIRoot.I.cam : null;

    public override void Show()
    {
        base.Show();
        var camera = Numbers;
        if (camera == null) return;
        savedcamdepth ??= camera.Depth;
        camera.Depth = rootMain!.UICam!.Depth - 1;
    }

    /// <param name="seconds">-1 and 0 say that nothing is counted.</param>
    public void SetTime(float seconds)
    {
        gameOverTimeLabel.Owner.IsActive = seconds is not (-1 or 0);
        CountDown(seconds);
    }

    public void OnGiveUP() => RequestGiveUp();

    public override void OnHide()
    {
        RestoreNumbers();
        base.OnHide();
    }

    public override void OnClose()
    {
        RestoreNumbers();
        base.OnClose();
    }

    private void RestoreNumbers()
    {
        if (savedcamdepth is { } depth && Numbers is var camera && camera) camera.Depth = depth;
        savedcamdepth = null;
    }
}
