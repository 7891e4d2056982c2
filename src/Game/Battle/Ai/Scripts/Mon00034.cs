namespace Game.Battle;

using static Speech;

/// <summary>A giant that keeps its guard up. A broken part makes it drop the guard for two heavy skills.</summary>
public class Mon00034 : ActionStackBoss<Mon00034.Deed>
{
    public enum Deed { Skill1, Skill2, Skill3, Skill4, DropGuard, RaiseGuard }

    protected const float Rest = 7;
    private const float CancelPause = 6;
    private const int GuardedSkyBox = 2;

    private bool PartBroken;

    protected virtual int Deffence_Buff => 31044;

    protected override IEnumerable<Deed> ActionStack => [Deed.Skill2, Deed.Skill1, Deed.Skill4];

    public override void OnBattleStart()
    {
        Begin(loopPeriod: 1, CancelPause);
        MActionAngryAnimation(4);
        MActionGiveBuff(Deffence_Buff);
        MActionChangeSkyBox(GuardedSkyBox);
        if (Chance(50)) MActionSpeech(Chance(50) ? IsOnItsGuard : ArrowsHardlyHurt);
    }

    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status)
    {
        if (PartBroken) MActionSpeech(ShakesWithFury);
        else Actions.InsertRange(0, [Deed.DropGuard, Deed.Skill3, Deed.Skill4, Deed.RaiseGuard]);
        PartBroken = true;
    }

    public override void CallbackMonsterDie(long playerId) => MActionChangeSkyBox(0);

    protected virtual void CastGreatSkill(int slot) => CastAtTarget(slot, Rest);

    protected virtual void ShowGuardDown()
    {
        MActionSpeech(DropsItsGuard);
        MActionChangeSkyBox(0);
    }

    protected override void MonAction(Deed deed)
    {
        switch (deed)
        {
            case Deed.Skill1:
                CastAtTarget(1, Rest);
                break;
            case Deed.Skill2:
                CastGreatSkill(2);
                break;
            case Deed.Skill3:
                MaybeSay(StopThisOne, percent: 50);
                CastGreatSkill(3);
                break;
            case Deed.Skill4:
                if (CRandom100() is > 33 and var draw) MActionSpeech(draw > 66 ? HitTheMarkFirst : CrushingBlowComes);
                CastGreatSkill(4);
                break;
            case Deed.DropGuard:
                MActionAngryAnimation(4);
                ShowGuardDown();
                MActionRemoveBuffById(Deffence_Buff);
                CSetDelayTimeAfterCancelSkill(1.5f);
                break;
            case Deed.RaiseGuard:
                MActionAngryAnimation(5);
                MaybeSay(IsOnItsGuardAgain, percent: 70);
                MActionChangeSkyBox(GuardedSkyBox);
                After(timer: 0, 2000, () => MActionGiveBuff(Deffence_Buff));
                CSetDelayTimeAfterCancelSkill(CancelPause);
                PartBroken = false;
                break;
        }
    }
}
