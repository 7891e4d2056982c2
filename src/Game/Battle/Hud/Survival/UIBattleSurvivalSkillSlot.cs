namespace Game.Battle;

/// <summary>The skill arrows and items of a survival, which are paid for once the free ones are gone.</summary>
public sealed class UIBattleSurvivalSkillSlot : UIBattleSkillSlot
{
    /// <summary>Wounds from the last fight are there from the start, and so is food of use.</summary>
    public override void UpdateSkillList(List<c_BattlePlayerSkill>? skills)
    {
        base.UpdateSkillList(skills);
        if (Cache.Room.Me?.Status is { } status) SetItemSlotOn(status.health, status.shield);
    }

    /// <summary>What was paid for one slot is missing for all.</summary>
    public override void UpdateSkillData(c_BattlePlayerSkill skill)
    {
        base.UpdateSkillData(skill);
        foreach (var slot in skillSlot)
            if (slot.SkillId != 0) slot.ShowCounts();
    }
}
