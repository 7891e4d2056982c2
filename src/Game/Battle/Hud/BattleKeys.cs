/// <summary>The keyboard's way to the bow, the arrows and the items, while the HUD is shown.</summary>
public sealed class BattleKeys : Component
{
    private static readonly Key[] arrows = [Key.D1, Key.D2, Key.D3, Key.D4], items = [Key.Q, Key.E];

    protected override void OnFrame()
    {
        if (Clock.Scale == 0) return;
        if (BattleUIManager.I.ArrowLoader is UIArrowLoaderBow bow && bow)
        {
            if (Input.Went(Key.Space)) bow.HoldString(true);
            if (Input.Let(Key.Space)) bow.HoldString(false);
        }
        var slots = BattleUIManager.BaseScene.SkillSlot;
        for (var i = 0; i < arrows.Length; i++)
            if (Input.Went(arrows[i])) slots.Click(SkillSlot.SkillSlotType.Skill, i);
        for (var i = 0; i < items.Length; i++)
            if (Input.Went(items[i])) slots.Click(SkillSlot.SkillSlotType.Item, i);
    }
}
