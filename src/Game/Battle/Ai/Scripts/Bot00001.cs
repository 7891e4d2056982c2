namespace Game.Battle;

/// <summary>
/// The rider whom a lone player meets in the arena. Once a second he thinks of his items, then of his next shot; how often and where he
/// hits is told by the battle's accuracy record.
/// </summary>
public sealed class Bot00001 : AIPvpBotBehavoiur
{
    // Points of accuracy: added to the record's, added again where there is no record, lost while he burns or freezes, won by his own ice,
    // lost while his hand is heavy or he is dizzy.
    private const int ReviseTotalAcc = 100, RevisecTotalAccError = 100, SubSkillAcc = 18, AddSkillAcc = 13, UnsteadyAcc = 60;
    private const int OpenSprint = 1, CloseSprint = 2, EndSubSkillAcc = 3, EndAddSkillAcc = 4, SteadyAgain = 5, NextShot = 9;
    private const int SprintWindowMs = 4000, AccuracyChangeMs = 6000, MostItemUses = 2;

    private static readonly HitPoint[] Zones = [HitPoint.Head, HitPoint.Body, HitPoint.HorseHead, HitPoint.HorseBody, HitPoint.PvpWeak];
    private static readonly int[] PlainWeights = [10, 60, 10, 10, 10];

    /// <summary>The less is left, the likelier he reaches for help: of 100 seconds, in how many.</summary>
    private static readonly (int PercentLeft, int Chance)[] Need = [(80, 20), (60, 30), (40, 40), (20, 50), (10, 70), (7, 100)];

    private int UseItemVar, Magazine = 1;
    private bool IsUseItem_Sprint, SubSkillAccSwitch, AddSkillAccSwitch, IsUnsteady, AttackSwitch;

    /// <summary>He shoots each of his two skill arrows once.</summary>
    private bool SkillSwitch1, SkillSwitch2;

    private int HitChance => ReviseTotalAcc + (BGetTotalAccuracyPer() is not 0 and var total ? total : RevisecTotalAccError)
        - (SubSkillAccSwitch ? SubSkillAcc : 0) + (AddSkillAccSwitch ? AddSkillAcc : 0) - (IsUnsteady ? UnsteadyAcc : 0);

    public override void OnBattleStart()
    {
        CSetRunLoopByTime(1);
        Magazine = BGetMaxMagazine();
    }

    public override void CallbackSkillArrow(long sourceId, int skillId, long skillInstId)
    {
        if (!CIsPvpBot(sourceId) && skillId is SkillIds.Fire or SkillIds.Electric or SkillIds.Ice)
        {
            if (!IsUseItem_Sprint) CActionTimer(OpenSprint, CRandom(200, 1000));
            SubSkillAccSwitch = true;
            CActionTimer(EndSubSkillAcc, AccuracyChangeMs);
        }
        else if (skillId == SkillIds.Ice)
        {
            AddSkillAccSwitch = true;
            CActionTimer(EndAddSkillAcc, AccuracyChangeMs);
        }
    }

    /// <summary>
    /// Lightning that was learned to slow a rider's aim by another 20% makes him unsteady for 20% of its time; so does poison that sways.
    /// </summary>
    public override void CallbackBuffStart(long sourceId, long targetId, int buffId)
    {
        StatOption? learned = buffId switch
        {
            SkillIds.Electric => StatOption.DecAimSpeedPerLightning,
            SkillIds.Poison => StatOption.RumbleMainCameraPulsePoison,
            _ => null,
        };
        if (targetId != AIPlayerId || learned is not { } stat) return;
        if (AiListPlayerAbility.Find(row => row.playerId == sourceId) is not { } archer) return;
        var ms = (int)(archer.GetStatValueNotMultiplied(stat) * l_Buff.Find(buffId)!.ActionTime);
        if (ms > 0) IsUnsteady |= CActionTimer(SteadyAgain, ms);
    }

    protected override void CallbackTimer(int idx)
    {
        switch (idx)
        {
            case OpenSprint:
                IsUseItem_Sprint = true;
                CActionTimer(CloseSprint, SprintWindowMs);
                break;
            case CloseSprint: IsUseItem_Sprint = false; break;
            case EndSubSkillAcc: SubSkillAccSwitch = false; break;
            case EndAddSkillAcc: AddSkillAccSwitch = false; break;
            case SteadyAgain: IsUnsteady = false; break;
            case NextShot: AttackSwitch = false; break;
        }
    }

    protected override void RunLoop()
    {
        if (UseItemVar < MostItemUses) ThinkOfItems([BGetItemIdBySlot(1), BGetItemIdBySlot(2)]);
        if (!AttackSwitch) Attack();
    }

    private static bool Needs(int percentLeft, int roll) =>
        percentLeft != 0 && Need.Any(step => percentLeft <= step.PercentLeft && roll <= step.Chance);

    private void ThinkOfItems(int[] carried)
    {
        TryUse(SkillIds.Dumpling, roll => Needs(BGetPerHP(), roll));
        TryUse(SkillIds.RiceBall, roll => Needs(BGetPerVigor(), roll));
        if (IsUseItem_Sprint && TryUse(SkillIds.Spur, roll => roll <= 70 || roll <= 90 && BGetPerHP() <= 30)) IsUseItem_Sprint = false;
        TryUse(SkillIds.Clone, roll => roll <= 10 && BGetPerHP() > 80 || Needs(BGetPerHP(), roll));

        bool TryUse(int item, Func<int, bool> wants)
        {
            if (!carried.Contains(item) || !wants(CRandom100())) return false;
            BActionUseItem(item);
            UseItemVar++;
            return true;
        }
    }

    private void Attack()
    {
        var (skill, zone) = (ChooseArrow(), HitChance >= CRandom100() ? ChooseZone() : HitPoint.None);
        var (weapon, pull, reload) = (BGetWeaponType(), BGetPullingTimeMs(), BGetReloadTimeMs());
        if (!weapon.IsBowType() && !weapon.IsCrossbowType()) return;
        if (weapon.IsBowType()) pull += CRandom(500, 1500);
        var hasMore = weapon.IsCrossbowType() && Magazine > 1;

        BActionNormalShot(skill, zone, pull / 1000f, reload / 1000f);
        AttackSwitch = true;
        CActionTimer(NextShot, hasMore ? CRandom(200, 700) : pull + reload + CRandom(300, 1500));
        Magazine = hasMore ? Magazine - 1 : BGetMaxMagazine();
    }

    /// <summary>A skill arrow only while nothing has changed his aim.</summary>
    private int ChooseArrow()
    {
        var (first, second, roll) = (BGetSkillIdBySlotId(1), BGetSkillIdBySlotId(2), CRandom100());
        var mayChoose = !SubSkillAccSwitch && !AddSkillAccSwitch && !IsUnsteady
            && (!BIsOnSlotSkillCoolTime(1) && !SkillSwitch1 || !BIsOnSlotSkillCoolTime(2) || !SkillSwitch2);
        if (mayChoose && first != 0 && roll <= 30 && !SkillSwitch1)
        {
            SkillSwitch1 = true;
            return first;
        }
        if (!mayChoose || second == 0 || roll > 60 || SkillSwitch2) return WorkaroundUtil.GetDefaultSkillId();
        SkillSwitch2 = true;
        return second;
    }

    /// <summary>He goes for the weak point only once he is hurt himself.</summary>
    private HitPoint ChooseZone()
    {
        int[] weights = BGetTotalAccuracyPer() == 0 ? PlainWeights :
        [
            BGetHeadShotAccuracyPer(), BGetBodyShotAccuracyPer(), BGetHorseHeadShotAccuracyPer(), BGetHorseBodyShotAccuracyPer(),
            BGetWeakPointShotAccuracyPer(),
        ];
        var roll = CRandom(1, weights.Sum() - (BGetPerHP() < 100 ? 0 : weights[^1]));
        for (var i = 0; i < Zones.Length - 1; i++)
            if ((roll -= weights[i]) <= 0) return Zones[i];
        return Zones[^1];
    }
}
