namespace Game.Battle;

using static Speech;

/// <summary>
/// A giant that puts on one layer of armour after another. A broken part strips them all, and turns each into strength for the riders.
/// Breaking off its first or second skill earns a reward, which it takes back after its fourth.
/// </summary>
/// <param name="pauseMs">How much later its armour begins to grow again after it was stripped.</param>
public abstract class RestackingBoss(float openingSecs, int pauseMs) : BossScript
{
    protected const int Skill1Reward = 31029, Skill2Reward = 31030;
    private const int FirstDefensiveBuffId = 31019, FirstPlayerDmgUpBuffId = 31024, Layers = 5;

    private readonly Queue<int> Skill = [];
    private int BossBuffTotalStacked;

    /// <summary>It was stripped, and has not had its pause yet.</summary>
    private bool BossBuffStop;

    // That skill is being wound up.
    protected bool SkillCastingCheck1 { get; set; }
    protected bool SkillCastingCheck2 { get; set; }

    /// <summary>0 at the end of a rotation.</summary>
    protected int NextSkill => Skill.FirstOrDefault();

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 1, cancelPause: 12);
        MActionAngryAnimation(openingSecs);
        StackAfter(4000);
        After(timer: 4, 1000, () => MActionSpeech(FreezeThenBreakAPart));
    }

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        if (BossBuffTotalStacked == 0) return;
        MActionSpeech(IceIsOff);
        var worn = Enumerable.Range(FirstDefensiveBuffId, BossBuffTotalStacked);
        foreach (var buffId in BossBuffTotalStacked == Layers ? worn.Reverse() : worn) MActionRemoveBuffById(buffId);
        foreach (var buffId in Enumerable.Range(FirstPlayerDmgUpBuffId, BossBuffTotalStacked)) PlayerGetBuff(buffId);
        (BossBuffTotalStacked, BossBuffStop) = (0, true);
    }

    protected abstract void Cast(int slot);
    protected abstract void PlayerGetBuff(int buffId);
    protected abstract void TakeReward(int buffId);

    protected override void Act()
    {
        var slot = Next(Skill, 1, 3, 2, 4);
        switch (slot)
        {
            case 1:
                SkillCastingCheck1 = true;
                Cast(slot);
                AfterCasting(timer: 2, slot, () => SkillCastingCheck1 = false);
                break;
            case 2:
                SkillCastingCheck2 = true;
                Cast(slot);
                AfterCasting(timer: 3, slot, () => SkillCastingCheck2 = false);
                break;
            case 3:
                MActionSpeech(DigsUpTheRoad);
                Cast(slot);
                break;
            case 4:
                MActionSpeech(BreathesInTheWinter);
                Cast(slot);
                After(timer: 5, 8000, TakeRewards);
                break;
        }
    }

    private void TakeRewards()
    {
        if (MCheckTargetBuff(Skill1Reward)) TakeReward(Skill1Reward);
        if (MCheckTargetBuff(Skill2Reward)) TakeReward(Skill2Reward);
    }

    private void StackAfter(int ms) => After(timer: 0, ms, BossGetBuff);

    private void BossGetBuff()
    {
        if (BossBuffStop)
        {
            After(timer: 1, pauseMs, () =>
            {
                BossBuffStop = false;
                StackAfter(5000);
            });
        }
        else if (BossBuffTotalStacked < Layers)
        {
            MActionGiveBuff(FirstDefensiveBuffId + BossBuffTotalStacked++);
            StackAfter(15000);
        }
        else StackAfter(5000);
    }
}
