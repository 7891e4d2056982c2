namespace Game.Battle;

/// <summary>
/// A companion in a raid. He never misses, but takes his time; he goes for the giant's parts before its body, eats when he is
/// hurt, and stays down when he has fallen.
/// </summary>
/// <param name="enoughParts">When so many are broken he leaves the rest alone.</param>
public sealed class RaidBot00001(int enoughParts) : AIRaidBotBehaviour
{
    private const int NextShot = 0, MostItemUses = 2, SkillArrowChance = 30, CarefulShotChance = 80;

    // The less is left, the likelier he eats: of 100 steps, in how many.
    private static readonly (int PercentLeft, int Chance)[] HealthNeed = [(50, 50), (30, 70), (20, 100)];
    private static readonly (int PercentLeft, int Chance)[] ShieldNeed = [(50, 50), (30, 70), (2, 100)];

    private static readonly HitPoint[] Parts = [.. Enumerable.Range(1, 5).Select(PartsUtil.GetDestroyPartHitPointByIndex)];

    private readonly List<HitPoint> wholeParts = [.. Parts];

    /// <summary>He shoots each of his two skill arrows once.</summary>
    private readonly List<int> unusedSlots = [1, 2];

    private int UseItemVar, Magazine = 1;
    private bool AttackSwitch, SkillCancelSwitch, WeakPointSwitch, isAlive;

    /// <summary>On the average, as measured in raids: whoever shoots from a magazine lets some of his chances pass.</summary>
    public static float SecondsPerArrow(c_BattlePlayerWeapon weapon) =>
        weapon.MaxMag > 1 ? 3.2f : (weapon.PullingTime + weapon.ReloadTime + 2100) / 1000f;

    public override void OnBattleStart()
    {
        base.OnBattleStart();
        CSetRunLoopByTime(CRandom(200, 1500) / 1000f);
        isAlive = true;
    }

    public override void CallbackRaidBotDie(long playerId) => isAlive &= playerId != AIPlayerId;
    public override void CallbackPartsDestroy(long sourceId, HitPoint parts, BreakablePartsStatus status) => wholeParts.Remove(parts);
    public override void CallbackWeakPointCreate() => WeakPointSwitch = true;
    public override void CallbackSkillCancelCreate() => OnMarkChanged(true);
    public override void CallbackSkillCancelVanish() => OnMarkChanged(false);
    public override void CallbackSkillCancel(long sourceId, long skillIndex) => OnMarkChanged(false);

    protected override void CallbackTimer(int idx) => AttackSwitch &= idx != NextShot;

    protected override void RunLoop()
    {
        if (!isAlive) return;
        if (UseItemVar < MostItemUses)
        {
            TryEat(SkillIds.Dumpling, RGetPerHP, HealthNeed);
            TryEat(SkillIds.RiceBall, RGetPerVigor, ShieldNeed);
        }
        if (!AttackSwitch) Attack();
    }

    /// <summary>The arrow that he holds drawn was meant for something else, and is lost.</summary>
    private void OnMarkChanged(bool isOpen)
    {
        SkillCancelSwitch = isOpen;
        var startled = CRandom(100, 300);
        RActionForceFire(startled / 1000f, HitPoint.None);
        CActionTimer(NextShot, startled + 100);
    }

    private void TryEat(int item, Func<int> percentLeft, (int PercentLeft, int Chance)[] need)
    {
        if (RGetItemIdBySlot(1) != item && RGetItemIdBySlot(2) != item) return;
        var (left, roll) = (percentLeft(), CRandom100());
        if (left == 0 || !need.Any(step => left <= step.PercentLeft && roll <= step.Chance)) return;
        RActionUseItem(item);
        UseItemVar++;
    }

    private void Attack()
    {
        var (skill, weapon) = (ChooseArrow(), RGetWeaponType());
        if (!weapon.IsBowType() && !weapon.IsCrossbowType()) return;
        var (pull, reload) = (RGetPullingTimeMs() + CRandom(700, 1500), RGetReloadTimeMs());
        var hasMore = weapon.IsCrossbowType() && Magazine > 1;
        RActionPartsShot(skill, ChooseZone(), pull / 1000f, reload / 1000f);
        AttackSwitch = true;
        CActionTimer(NextShot, hasMore ? RGetRapidTimeMs() + CRandom(700, 1400) : pull + reload + CRandom(280, 780));
        Magazine = hasMore ? Magazine - 1 : RGetMaxMagazine();
    }

    /// <summary>Food lies in the same slots, and is not for the bow.</summary>
    private int ChooseArrow()
    {
        var slot = unusedSlots.Find(slot => l_Skill.Find(RGetSkillIdBySlotId(slot)) is { IsArrow: not 0 } && !RIsOnSlotSkillCoolTime(slot));
        if (slot == 0 || CRandom100() > SkillArrowChance) return WorkaroundUtil.GetDefaultSkillId();
        unusedSlots.Remove(slot);
        return RGetSkillIdBySlotId(slot);
    }

    private HitPoint ChooseZone() =>
        CRandom100() > CarefulShotChance ? HitPoint.Body
        : SkillCancelSwitch ? HitPoint.SkillCancelPoint
        : WeakPointSwitch ? HitPoint.WeakPoint
        : Parts.Length - wholeParts.Count >= enoughParts ? HitPoint.Body
        : wholeParts[0];
}
