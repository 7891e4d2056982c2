namespace Game.Battle;

/// <summary>For trying a giant's zones: he shoots at its mark, its weak point and one of its parts in turn.</summary>
public sealed class RaidBot00001_TEST : AIRaidBotBehaviour
{
    private const int AtMark = 0, AtWeakPoint = 1, AtPart = 2, Steps = 3;
    private const int StepMs = 3000, Parts = 5, DeathsBeforeRevival = 4;

    private int DieCount, ind;

    public override void OnBattleStart()
    {
        base.OnBattleStart();
        CActionTimer(AtMark, StepMs);
    }

    public override void CallbackRaidBotDie(long playerId)
    {
        if (++DieCount >= DeathsBeforeRevival && RIsRevivalPossible()) CActionTimer(AtWeakPoint, 2000);
    }

    public override void CallbackSkillCancelCreate() => OnMarkChanged();
    public override void CallbackSkillCancelVanish() => OnMarkChanged();

    protected override void CallbackTimer(int idx)
    {
        var (arrow, pull, reload) = (WorkaroundUtil.GetDefaultSkillId(), RGetPullingTimeMs() / 1000f, RGetReloadTimeMs() / 1000f);
        if (idx == AtMark) RActionSkillCancelPointShot(arrow, pull, reload);
        else if (idx == AtWeakPoint) RActionWeakPointShot(arrow, pull, reload);
        else if (idx == AtPart) RActionPartsShot(arrow, PartsUtil.GetDestroyPartHitPointByIndex(ind++ % Parts + 1), pull, reload);
        CActionTimer((idx + 1) % Steps, StepMs);
    }

    private void OnMarkChanged()
    {
        if (!RGetWeaponType().IsBowType()) return;
        var startled = CRandom(800, 1500);
        RActionForceFire(startled / 1000f, HitPoint.None);
        CActionTimer(AtMark, startled - 100);
    }
}
