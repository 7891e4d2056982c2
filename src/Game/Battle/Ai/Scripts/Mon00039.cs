namespace Game.Battle;

using static Speech;

/// <summary>
/// A giant that answers a hit on a weak point with rage and its last skill, and lies stunned after a skill that was broken off. A broken
/// part strengthens the rider.
/// </summary>
public class Mon00039 : ActionStackBoss<Mon00039.Deed>
{
    public enum Deed { Skill1, Skill2, Skill3, Skill4, Rage, EndRage, Collapse, Rise }

    private const int RageBuff = 31059, StunnedBuff = 31060, PartsBuff = 31061;

    /// <summary>It is raging or stunned, and does not mind its weak points.</summary>
    private bool WeakPointSwitch;
    private bool StunCheck, AngryCheck, PartsCheck;

    protected override bool IsBusy => base.IsBusy || StunCheck || AngryCheck;

    protected override IEnumerable<Deed> ActionStack => [Deed.Skill1, Deed.Skill2, Deed.Skill3, Deed.Skill1, Deed.Skill2, Deed.Skill3];

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 1, cancelPause: 5.5f);
        MActionSpeech(Chance(50) ? BreakTheRimFirst : RimHoldsTheSun);
        MActionAngryAnimation(4);
    }

    public override void CallbackWeakPointHit(long sourceId, int weakIndex)
    {
        if (WeakPointSwitch) return;
        WeakPointSwitch = true;
        MActionSpeech(SunIsHit);
        MActionGiveBuff(RageBuff);
        ReplaceActions(Deed.Rage, Deed.Skill4, Deed.EndRage);
    }

    public override void CallbackSkillCancel(long sourceId, long skillIndex)
    {
        WeakPointSwitch = true;
        ReplaceActions(Deed.Collapse, Deed.Rise);
        MActionSpeech(NearlyDropsTheSun);
        MActionRemoveBuffById(RageBuff);
        MActionGiveBuff(StunnedBuff);
    }

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        if (PartsCheck) return;
        PartsCheck = true;
        After(timer: 2, 12100, () => PartsCheck = false);
        Reward(PartsBuff);
    }

    public override void CallbackMonsterDie(long playerId) => MActionSpeed(100);

    protected virtual void Reward(int buffId) => MActionCharacterGiveBuffBySlotId(buffId, 1);

    protected override void MonAction(Deed deed)
    {
        switch (deed)
        {
            case Deed.Skill1:
                MaybeSay(MindYourEyes, percent: 50);
                CastAtAll(1, rest: 10);
                break;
            case Deed.Skill2:
                CastAtAll(2, rest: 10);
                break;
            case Deed.Skill3:
                MaybeSay(SandEverywhere, percent: 33);
                CastAtAll(3, rest: 5);
                break;
            case Deed.Skill4:
                MActionSpeech(SunComesDown);
                CastAtAll(4, rest: 10);
                break;
            case Deed.Rage:
                Roar();
                break;
            case Deed.EndRage:
                MActionRemoveBuffById(RageBuff);
                WeakPointSwitch = false;
                break;
            case Deed.Collapse:
                MActionSpeech(IsWornOut);
                After(timer: 0, 11500, () => StunCheck = false);
                MActionStunAnimation(10);
                StunCheck = true;
                break;
            case Deed.Rise:
                WeakPointSwitch = false;
                MActionSpeech(IsUpAgain);
                MActionRemoveBuffById(StunnedBuff);
                Roar();
                break;
        }
    }

    private void Roar()
    {
        MActionAngryAnimation(3);
        AngryCheck = true;
        After(timer: 1, 3500, () => AngryCheck = false);
    }
}
