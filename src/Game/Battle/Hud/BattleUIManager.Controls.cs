/// <summary>What the player does with his bow and items, and how the draw pad and the aim follow the bow.</summary>
public sealed partial class BattleUIManager
{
    public event Action? OnPullBowTrigger, OnReleaseBowTrigger;

    /// <summary>The arm gave way: the arrow goes now, whatever the finger does.</summary>
    public event Action? UnstableShot;

    /// <summary>With the id of the item's slot.</summary>
    public event Action<int>? OnTouchItemSlot;

    /// <summary>The draw pad; none before the player is known.</summary>
    public UIArrowLoader? ArrowLoader { get; private set; }

    /// <summary>Skills and items refuse touches.</summary>
    public bool LockSkillSlot { get; set; }

    /// <summary>The draw pad stays as it is, whatever the bow asks.</summary>
    public bool HoldingArrowLoader;

    public bool IsPulling => ArrowLoader && ArrowLoader.IsPulling;

    public void PullBowTrigger() => OnPullBowTrigger?.Invoke();
    public void ReleaseBowTrigger() => OnReleaseBowTrigger?.Invoke();
    public void ForceShot() => UnstableShot?.Invoke();
    public void TouchItemSlot(int slotId) => OnTouchItemSlot?.Invoke(slotId);

    public void ArrowLoaderActive()
    {
        if (HoldingArrowLoader || ArrowLoader == null) return;
        ArrowLoader.Active();
        SoundController.I.playOneShot("UI_Battle", "UI_Arrow_Reload", 0);
    }

    public void ArrowLoaderInActive()
    {
        if (!HoldingArrowLoader && ArrowLoader) ArrowLoader.InActive();
    }

    public void ArrowLoaderDisable()
    {
        if (!HoldingArrowLoader && ArrowLoader) ArrowLoader.Disable();
    }

    public void PullingStart(Curve curve, float pullingTime) => Aim.PullingStart(curve, pullingTime);
    public void PullingEnd() => Aim.PullingEnd();
    public void MaxAim(float duration) => Aim.MaxAim();
    public void ReloadAimStart() => Aim.ReloadAimStart();
    public void ReloadAimEnd() => Aim.ReloadAimEnd();

    public void OnRevival(BattleRevivalResult result)
    {
        Aim.RevivalBow();
        BaseScene.SkillSlot.SetRevival(result);
    }

    private static UIAimZoom Aim => BaseScene.AimZoom!;
}
