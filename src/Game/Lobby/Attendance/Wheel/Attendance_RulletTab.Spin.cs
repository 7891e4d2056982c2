namespace Game.Lobby;

/// <summary>The spin: the wheel turns until the prize is known and passes under the pin.</summary>
public sealed partial class Attendance_RulletTab
{
    /// <summary>Degrees, the first of them in a second.</summary>
    private const float rotationSpeed = 1000, SlotAngle = 60, FullTurn = 360;

    /// <summary>The part that turns; its clip is the jolt with which it stops.</summary>
    public AnimationWrapper RulletAni;
    public Tween PinAni;
    public SceneObject StartButton, StopButton, StopOff;

    private readonly ExclusiveRoutine spin = new();
    private vt_PlayerItem? SelectItem;
    private int rulletSelectNum = -1;

    public void OnRulletStartButton()
    {
        if (spin.Running) return;
        rulletSelectNum = -1;
        parentPopup.SetEnableButtonLock(true);
        spin.Start(this, Spin());
    }

    /// <summary>Only the prize stops the wheel; the button merely goes out.</summary>
    public void OnRulletStopButton() => ActiveSetting(start: false, stop: false);

    /// <summary>A prize that is not on the wheel stops it at the first slot.</summary>
    public void SelectRullet(vt_PlayerItem item)
    {
        SelectItem = item;
        rulletSelectNum = Math.Max(0, itemGroupList.FindIndex(row => row.ItemID == item.ItemId && row.Count == item.Count));
    }

    protected override void OnDisabled() => UISoundPlayer.StopRouletteSound();

    private IEnumerator Spin()
    {
        ActiveSetting(start: false, stop: true);
        SetTurning(true);
        while (!Turn(rotationSpeed * Clock.FrameTime)) yield return null;
        ActiveSetting(start: false, stop: false);
        SetTurning(false);
        RulletAni.Play();
        while (RulletAni.IsPlaying) yield return null;
        parentPopup.OnToastPopup(SelectItem!);
    }

    /// <summary>Clockwise. Answers whether it has come to stand on the prize.</summary>
    private bool Turn(float step)
    {
        var (angle, target) = (RulletAni.Transform.LocalEuler.Z, rulletSelectNum * SlotAngle);
        var arrives = rulletSelectNum >= 0 && (angle - target + FullTurn) % FullTurn < step;
        RulletAni.Transform.LocalEuler = new(0, 0, arrives ? target : angle - step);
        return arrives;
    }

    private void SetTurning(bool isTurning)
    {
        if (isTurning) UISoundPlayer.PlayRouletteSound();
        else UISoundPlayer.StopRouletteSound();
        (PinAni.IsOn, PinAni.Factor) = (isTurning, 0);
        foreach (var slot in ItemPositionList) slot.Card.OrNull()?.ColliderActive(!isTurning);
    }

    private void ActiveSetting(bool start, bool stop) =>
        (StartButton.IsActive, StopButton.IsActive, StopOff.IsActive) = (start, stop, !start && !stop);

    private void ResetRullet()
    {
        spin.Stop();
        RulletAni.Stop();
        SetTurning(false);
        ActiveSetting(start: true, stop: false);
    }
}
