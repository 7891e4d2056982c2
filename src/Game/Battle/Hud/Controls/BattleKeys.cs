namespace Game.Battle;

/// <summary>
/// The keyboard's way to the weapon, the arrows and the items, while the HUD is shown. The caps on its buttons and in the lessons name the
/// same keys (Text="F" in the templates), and so do the texts of the first battle.
/// </summary>
public sealed class BattleKeys : Component
{
    /// <summary>By the positions of their slots, as the caps say.</summary>
    private static readonly Key[] slotKeys = [Key.D1, Key.D2, Key.Q, Key.E];

    /// <summary>This press has had its draw or its bolt; the next one takes another.</summary>
    private bool isSpent;

    /// <summary>Off while a developer's tool has those keys.</summary>
    public bool HasSlotKeys { get; set; } = true;

    /// <summary>The left button, pressed while the right one aims, shoots from wherever the pointer is.</summary>
    private static bool IsTriggerHeld => Input.Held(Key.Space) || Input.Button(0) && Input.Touches is not [{ Id: 0 }, ..];

    /// <summary>What keeps fingers from the fight keeps keys from it too.</summary>
    public static bool IsCovered =>
        ReplayManager.I.IsReplayMode || Clock.Scale == 0 || BattleUIManager.BaseScene.IsAsking() || UIManager.I.IsLoadingView();

    protected override void OnFrame()
    {
        if (IsCovered || !BattleUIManager.I.mBattleControllerActive) return;
        if (BattleUIManager.I.ArrowLoader is UIArrowLoaderBow bow && bow) Draw(bow, IsTriggerHeld);
        else if (BattleUIManager.I.ArrowLoader is UIArrowLoaderCrossBow crossbow && crossbow) Pull(crossbow);
        if (!HasSlotKeys) return;
        var slots = BattleUIManager.BaseScene.SkillSlot;
        for (var i = 0; i < slotKeys.Length; i++)
            if (Input.Went(slotKeys[i]) && slots.KeySlots[i] is var at && slots.skillSlot[at].SlotObject.InScene) slots.ClickSlot(at);
        if (slots.skillSlot[^1].SlotObject is var shield && !shield.InScene) return;
        if (Input.Went(Key.F)) slots.LongClickEvent(shield, true);
        if (slots.HeldShield.IsClick && Input.Let(Key.F)) slots.LongClickEvent(shield, false);
    }

    /// <summary>A key that is held while the next arrow is taken draws as soon as it lies on the string.</summary>
    private void Draw(UIArrowLoaderBow bow, bool isHeld)
    {
        if (isHeld == isSpent || isHeld && (!bow.CanDraw || BattleUIManager.I.HoldingArrowLoader)) return;
        isSpent = isHeld;
        bow.ActiveSmartBowPulling(isHeld);
        bow.InvokeByReplay(isHeld ? ReplayManager.EUiKind.Sound_Pick : ReplayManager.EUiKind.Sound_Click);
        if (isHeld) bow.InvokeByReplay(ReplayManager.EUiKind.BowPull);
        else if (bow.IsPulling) bow.InvokeByReplay(ReplayManager.EUiKind.BowRelease);
    }

    /// <summary>A key that comes early and is held shoots as soon as the bolt is there.</summary>
    private void Pull(UIArrowLoaderCrossBow crossbow)
    {
        var hasGoneDown = Input.Went(Key.Space);
        if (hasGoneDown || !IsTriggerHeld) isSpent = false;
        if (isSpent || !hasGoneDown && !IsTriggerHeld || !crossbow.CanFire) return;
        isSpent = true;
        crossbow.Press();
    }
}
