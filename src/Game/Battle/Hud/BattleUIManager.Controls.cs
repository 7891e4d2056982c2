namespace Game.Battle;

/// <summary>What the player does with his bow and items, and how the draw pad and the aim follow the bow.</summary>
public sealed partial class BattleUIManager
{
    public event Action? OnPullBowTrigger, OnReleaseBowTrigger;

    /// <returns>Whether the shot was taken.</returns>
    public delegate bool DelegateOnTouchCrossbowTrigger(bool needsRecording);

    public event DelegateOnTouchCrossbowTrigger? OnTouchCrossbowTrigger;

    /// <summary>The arm gave way: the arrow goes now, whatever the finger does.</summary>
    public event Action? UnstableShot;

    /// <summary>With the id of the item's slot.</summary>
    public event Action<int>? OnTouchItemSlot;

    /// <summary>With the id of the slot that answers to a press, and whether the finger is down.</summary>
    public event Action<int, bool>? OnLongClickItemSlot;

    /// <summary>The draw pad; none before the player is known.</summary>
    public UIArrowLoader? ArrowLoader { get; set; }

    /// <summary>Skills and items refuse touches.</summary>
    public bool LockSkillSlot { get; set; }
    public bool IsSkillSlotLocked => LockSkillSlot;

    /// <summary>The draw pad stays as it is, whatever the bow asks.</summary>
    public bool HoldingArrowLoader;

    public bool IsPulling => ArrowLoader && ArrowLoader.IsPulling;

    public void PullBowTrigger() => OnPullBowTrigger?.Invoke();
    public void ReleaseBowTrigger() => OnReleaseBowTrigger?.Invoke();
    public bool TouchCrossbowTrigger(bool needsRecording) => OnTouchCrossbowTrigger?.Invoke(needsRecording) ?? false;
    public void ForceShot() => UnstableShot?.Invoke();
    public void TouchItemSlot(int slotId) => OnTouchItemSlot?.Invoke(slotId);
    public void LongClickItemSlot(int slotId, bool isPressed) => OnLongClickItemSlot?.Invoke(slotId, isPressed);

    /// <param name="argument">The id of the slot, where one was touched.</param>
    public void InvokeInputByReplay(ReplayManager.EUiKind kind, int argument)
    {
        if (kind >= ReplayManager.EUiKind.ItemSlot) BaseScene.SkillSlot.InvokeByReplay(kind, argument);
        else if (ArrowLoader) ArrowLoader.InvokeByReplay(kind);
    }

    public void ArrowLoaderActive()
    {
        if (IsLoaderHeld || ArrowLoader == null) return;
        ArrowLoader.Active();
        BattleUISoundPlayer.PlayReloadSound();
    }

    public void ArrowLoaderInActive()
    {
        if (!IsLoaderHeld && ArrowLoader) ArrowLoader.InActive();
    }

    public void ArrowLoaderDisable()
    {
        if (!HoldingArrowLoader && ArrowLoader) ArrowLoader.Disable();
    }

    public void ArrowLoaderBeginCoolTime() => ArrowLoader.OrNull()?.BeginCoolTime();
    public void ArrowLoaderEndCoolTime() => ArrowLoader.OrNull()?.EndCoolTime();

    public void PullingStart(Curve curve, float pullingTime) => Aim.PullingStart(curve, pullingTime);
    public void PullingDelay(float elapsed, float total) => Aim.PullingDelay(elapsed, total);
    public void PullingCancel(float elapsed, float total) => Aim.PullingCancel(elapsed, total);
    public void PullingEnd() => Aim.PullingEnd();
    public void MaxAim(float duration) => Aim.MaxAim();
    public void ReloadAimStart() => Aim.ReloadAimStart();
    public void ReloadAimEnd() => Aim.ReloadAimEnd();
    public void CrossBowShot() => Aim.CrossBowShot();
    public void CrossBowCoolEnd() => Aim.CrossBowCoolEnd();
    public void SetAimType() => Aim.SetAimType();

    public void OnRevival(BattleRevivalResult result)
    {
        Aim.RevivalBow();
        BaseScene.SkillSlot.SetRevival(result);
    }

    private static UIAimZoom Aim => BaseScene.AimZoom;

    /// <summary>The first lesson hands out the draw pad when it is time for it.</summary>
    private bool IsLoaderHeld => HoldingArrowLoader || BattleTutorial.I is { TutorialStart: true, needToArrowLoader: false };
}
