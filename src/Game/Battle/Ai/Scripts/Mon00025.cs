namespace Game.Battle;

/// <summary>The giant whose armour grows, against a party. Each skill that is broken off is rewarded once.</summary>
public sealed class Mon00025() : RestackingBoss(openingSecs: 4, pauseMs: 10000)
{
    private const float Rest = 12;

    public override void CallbackSkillCancel(long sourceId, long skillIndex)
    {
        if (SkillCastingCheck1 && NextSkill != 1)
        {
            GiveParty(Skill1Reward);
            SkillCastingCheck1 = false;
        }
        else if (SkillCastingCheck2 && NextSkill != 2)
        {
            GiveParty(Skill2Reward);
            SkillCastingCheck2 = false;
        }
    }

    protected override void Cast(int slot)
    {
        if (slot == 1) CastAt(MGetRandomSlotId(), slot, Rest);
        else CastAtAll(slot, Rest);
    }

    protected override void PlayerGetBuff(int buffId) => GiveParty(buffId);
    protected override void TakeReward(int buffId) => TakeFromParty(buffId);
}
