namespace Game.Battle;

/// <summary>The giant whose armour grows, against a lone rider.</summary>
public sealed class Mon00024() : RestackingBoss(openingSecs: 3, pauseMs: 15000)
{
    public override void CallbackSkillCancel(long sourceId, long skillIndex)
    {
        if (SkillCastingCheck1) MActionCharacterGiveBuffBySlotId(Skill1Reward, 1);
        else if (SkillCastingCheck2) MActionCharacterGiveBuffBySlotId(Skill2Reward, 1);
    }

    protected override void Cast(int slot) => CastAtAll(slot, rest: 10);
    protected override void PlayerGetBuff(int buffId) => MActionTargetCharacterGiveBuff(buffId);
    protected override void TakeReward(int buffId) => MActionCharacterRemoveBuffBySlotId(buffId, 1);
}
