namespace Game.Battle;

using SkillSlotType = UIBattleSkillSlot.SkillSlotType;

/// <summary>The keyboard's way to the bow, the arrows and the items, while the HUD is shown.</summary>
public sealed class BattleKeys : Component
{
    private static readonly Key[] arrows = [Key.D1, Key.D2, Key.D3, Key.D4], items = [Key.Q, Key.E];

    /// <summary>This press has had its draw; the next arrow takes another.</summary>
    private bool hasDrawn;

    /// <summary>Off while a developer's tool has those keys.</summary>
    public bool HasSlotKeys { get; set; } = true;

    /// <summary>The left button, pressed while the right one aims, draws from wherever the pointer is.</summary>
    private static bool IsTriggerHeld => Input.Button(0) && Input.Touches is not [{ Id: 0 }, ..];

    protected override void OnFrame()
    {
        if (Clock.Scale == 0) return;
        if (BattleUIManager.I.ArrowLoader is UIArrowLoaderBow bow && bow) Draw(bow, Input.Held(Key.Space) || IsTriggerHeld);
        if (!HasSlotKeys) return;
        var slots = BattleUIManager.BaseScene.SkillSlot;
        for (var i = 0; i < arrows.Length; i++)
            if (Input.Went(arrows[i])) slots.Click(SkillSlotType.Skill, i);
        for (var i = 0; i < items.Length; i++)
            if (Input.Went(items[i])) slots.Click(SkillSlotType.Item, i);
    }

    /// <summary>A key that is held while the next arrow is taken draws as soon as it lies on the string.</summary>
    private void Draw(UIArrowLoaderBow bow, bool isHeld)
    {
        if (isHeld == hasDrawn || isHeld && (!bow.CanDraw || BattleUIManager.I.HoldingArrowLoader)) return;
        hasDrawn = isHeld;
        bow.ActiveSmartBowPulling(isHeld);
        bow.InvokeByReplay(isHeld ? ReplayManager.EUiKind.Sound_Pick : ReplayManager.EUiKind.Sound_Click);
        if (isHeld) bow.InvokeByReplay(ReplayManager.EUiKind.BowPull);
        else if (bow.IsPulling) bow.InvokeByReplay(ReplayManager.EUiKind.BowRelease);
    }
}
