namespace Game.Battle;

using static Speech;

/// <summary>
/// A giant that heals and attacks by turns. While it heals, a hit on a weak point only makes it harden; a broken part shields the party.
/// </summary>
public sealed class Mon00015 : ActionStackBoss<Mon00015.Deed>
{
    public enum Deed { Skill1, Skill2, Skill3, TurnToAttack, Pant, TurnToHealing }

    private const float SkillCoolTime = 10;
    private const int WeakHitDmgDownBuff = 31052, HealIcon = 31053, AttIcon = 31054, DmgDownBuff = 31055;

    /// <summary>It is attacking, and does not mind its weak points.</summary>
    private bool WeakControl;

    /// <summary>The party is shielded already.</summary>
    private bool BuffLimit;

    protected override IEnumerable<Deed> ActionStack =>
        [Deed.Skill2, Deed.Skill1, Deed.Skill3, Deed.TurnToAttack, Deed.Pant, Deed.TurnToHealing];

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 1, cancelPause: 6);
        MActionAngryAnimation(3.5f);
        MActionGiveBuff(HealIcon);
        MActionChangeSkyBox(0);
        MActionSpeech(HasSeenYou);
    }

    public override void CallbackWeakPointHit(long sourceId, int weakIndex)
    {
        if (!WeakControl && !MCheckMonsterBuff(WeakHitDmgDownBuff)) MActionGiveBuff(WeakHitDmgDownBuff);
    }

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        if (BuffLimit)
        {
            MActionSpeech(HardlyFeelsThat);
            return;
        }
        GiveParty(DmgDownBuff);
        After(timer: 0, 15000, () =>
        {
            TakeFromParty(DmgDownBuff);
            BuffLimit = false;
        });
        BuffLimit = true;
        MActionSpeech(CriesOut);
    }

    protected override void MonAction(Deed deed)
    {
        switch (deed)
        {
            case Deed.Skill1:
                MActionSpeech(TakesADeepBreath);
                CastAtAll(1, SkillCoolTime);
                break;
            case Deed.Skill2:
                MaybeSay(LooksForEasyPrey, percent: 50);
                CastAt(MGetSlotId_LowestDam(), 2, SkillCoolTime);
                break;
            case Deed.Skill3:
                CastAtAll(3, SkillCoolTime);
                break;
            case Deed.TurnToAttack:
                MActionChangeSkyBox(4);
                MActionRemoveBuffById(HealIcon);
                After(timer: 1, 1000, BeginAttack);
                MActionSpeech(GathersAllItsStrength);
                CastAtAll(4, SkillCoolTime);
                break;
            case Deed.Pant:
                MActionStunAnimation(10);
                MActionSpeech(CannotMove);
                break;
            case Deed.TurnToHealing:
                MActionAngryAnimation(4);
                MActionChangeSkyBox(0);
                MActionRemoveBuffById(AttIcon);
                WeakControl = false;
                After(timer: 2, 1000, BeginHealing);
                break;
        }
    }

    private void BeginAttack()
    {
        WeakControl = true;
        MActionGiveBuff(AttIcon);
    }

    private void BeginHealing()
    {
        MActionGiveBuff(HealIcon);
        MActionSpeech(LeaveItsWeakPoint);
    }
}
