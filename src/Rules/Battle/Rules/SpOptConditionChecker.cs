namespace Rules;

/// <summary>
/// Decides which special options start. Every candidate that gets as far as its roll draws once from the battle's shared
/// source, in the order of the list; the server draws the same numbers, so which ones get that far is part of the rules.
/// </summary>
public sealed partial class SpOptConditionChecker(RoomCache roomCache, BRRandom r, SpOptEffectTimer spOptTimer, SpOptUtility utility)
{
    private readonly List<c_BattlePlayerSpecialOption> SpecialOptionList = [];

    /// <summary>What starts with a provision; none for all other skills.</summary>
    public static SpOptConditionFunc? UseOf(int skillId) => skillId switch
    {
        SkillIds.Dumpling => SpOptConditionFunc.ManduUse,
        SkillIds.RiceBall => SpOptConditionFunc.BabUse,
        SkillIds.Spur => SpOptConditionFunc.SpurUse,
        SkillIds.Clone => SpOptConditionFunc.ShadowUse,
        _ => null,
    };

    public void Update() => spOptTimer.SpecialOptionTimeCheck();

    public void OnBattleStart()
    {
        SpecialOptionList.Clear();
        foreach (var option in roomCache.BattleUsableSpecialOption)
            if (option.Condition.ConditionFunc == SpOptConditionFunc.BattleStart) SpecialOptionList.Add(option);
        UpdateSpOpt(0, default);
    }

    public void OnPullingEnd(long playerId) => Check(SpOptConditionFunc.PullingEnd, playerId, 0, default);

    public void ShadowBehit(long targetId, long skillInstanceId) =>
        Check(SpOptConditionFunc.ShadowBehit, targetId, skillInstanceId, default);

    public void NoGroggyShot(long sourceId, long skillInstanceId) =>
        Check(SpOptConditionFunc.NoGroggyShot, sourceId, skillInstanceId, default);

    /// <summary>The shooter's own conditions, before the damage: what starts here already strengthens this shot.</summary>
    public void OnFire(
        HitPoint hitPoint, c_BattlePlayerSkill playerSkill, c_BattleCastedSkill casted, DateTime fireTime, c_BattlePlayer shooter,
        int arrowCount)
    {
        var shot = new Shot { Shooter = shooter, DrawTime = (fireTime.Ticks - casted.CastTime.Ticks) * 0.0001 };
        var (id, instance) = (shooter.playerId, casted.skillInstanceId);
        if (hitPoint == HitPoint.HitItem)
        {
            if (UseOf(playerSkill.skillId) is { } used) Check(used, playerSkill.playerId, 0, shot);
        }
        else if (!hitPoint.IsMissed())
        {
            Check(SpOptConditionFunc.Hit, id, instance, shot);
            Check(SpOptConditionFunc.PullingHit, id, instance, shot);
            if (hitPoint == HitPoint.PvpWeak) Check(SpOptConditionFunc.WeakHit, id, instance, shot);
            if (arrowCount == 1) Check(SpOptConditionFunc.AllAmmoHit, id, instance, shot);
        }
        else if (hitPoint != HitPoint.CloneHit)
        {
            Check(SpOptConditionFunc.PullingMiss, id, instance, shot);
        }
    }

    /// <summary>
    /// The target's conditions. They are looked at twice: what converts damage has to wait until the shot's damage is final,
    /// everything else comes before.
    /// </summary>
    /// <param name="hitPoint">Where the shot was aimed; a closed weak point counts as hit for the run of hits only.</param>
    /// <param name="before">The target's health and shield before the shot, for the second look; null for the first.</param>
    public void AfterMakeFiredskill(long targetId, HitPoint hitPoint, c_BattleFiredSkill fired, (int Health, int Shield)? before)
    {
        var shot = new Shot { Target = roomCache.GetPlayer(targetId), Fired = fired, Before = before };
        var instance = fired.skillInstanceId;
        if (hitPoint == HitPoint.Head) Check(SpOptConditionFunc.HeadBehit, targetId, instance, shot);
        if (hitPoint is HitPoint.Head or HitPoint.Body or HitPoint.HorseHead or HitPoint.HorseBody or HitPoint.PvpWeak)
            Check(SpOptConditionFunc.Behit, targetId, instance, shot);
        if (before is null) return;
        Check(SpOptConditionFunc.HealthBelow, targetId, instance, shot);
        Check(SpOptConditionFunc.ShieldBelow, targetId, instance, shot);
    }

    /// <summary>Starts a player's options of one condition that hold now. Only those of item uses have no limit.</summary>
    private void Check(SpOptConditionFunc function, long playerId, long skillInstanceId, in Shot shot)
    {
        var isItemUse = function is SpOptConditionFunc.ManduUse or SpOptConditionFunc.BabUse or SpOptConditionFunc.SpurUse
            or SpOptConditionFunc.ShadowUse;
        SpecialOptionList.Clear();
        foreach (var option in roomCache.BattleUsableSpecialOption)
        {
            var condition = option.Condition;
            if (condition.ConditionFunc != function || option.PlayerID != playerId) continue;
            if (!isItemUse && condition.MaxCount != 0 && condition.MaxCount <= option.AccrueCount) continue;
            if (Holds(option, shot)) SpecialOptionList.Add(option);
        }
        if (SpecialOptionList.Count > 0) UpdateSpOpt(skillInstanceId, shot);
    }

    /// <summary>"&amp;&amp;" stands where a failed test spares the roll, "&amp;" where the roll is drawn all the same.</summary>
    private bool Holds(c_BattlePlayerSpecialOption option, in Shot shot)
    {
        var condition = option.Condition;
        return condition.ConditionFunc switch
        {
            SpOptConditionFunc.PullingEnd => true,
            SpOptConditionFunc.Hit or SpOptConditionFunc.WeakHit => HasRun(condition, shot) && Rolls(condition),
            SpOptConditionFunc.PullingHit => HasRun(condition, shot)
                && (shot.Shooter!.Weapon!.weaponCategory.IsCrossbowType() || IsDrawn(condition, shot)) & Rolls(condition),
            SpOptConditionFunc.PullingMiss => IsDrawn(condition, shot) & Rolls(condition),
            SpOptConditionFunc.AllAmmoHit =>
                HasRun(condition.ConditionFunc, shot.Shooter!.Weapon!.MaxMag - 1, shot) && Rolls(condition),
            SpOptConditionFunc.HeadBehit or SpOptConditionFunc.Behit =>
                HasRun(condition, shot) && IsDue(option, shot) & Rolls(condition),
            SpOptConditionFunc.HealthBelow =>
                IsBelow(condition, shot.Target!.Status!.health, shot.Target.Ability!.CalcHealth) & Rolls(condition),
            SpOptConditionFunc.ShieldBelow =>
                IsBelow(condition, shot.Target!.Status!.shield, shot.Target.Ability!.CalcShield) & Rolls(condition),
            _ => Rolls(condition),
        };
    }

    private bool Rolls(c_BattleSpecialOptionCondition condition) => condition.ConditionInvokePercent >= CRandom100();

    private int CRandom100() => r.Next(1, 101);

    /// <summary>
    /// Enough good shots in a row, this one included. It already stands in the list when the target's conditions are looked
    /// at, but not for the shooter's.
    /// </summary>
    private bool HasRun(c_BattleSpecialOptionCondition condition, in Shot shot) =>
        condition.ContinuousOption != 1
        || HasRun(condition.ConditionFunc, shot.Target is null ? condition.ContinuosCount - 1 : condition.ContinuosCount, shot);

    private bool HasRun(SpOptConditionFunc function, int length, in Shot shot)
    {
        var shots = roomCache.BattleFiredSkillList;
        for (var i = shots.Count - 1; length > 0; i--)
        {
            if (i < 0) return false;
            var fired = shots[i];
            var concerns = shot.Target is null ? fired.sourceId == shot.Shooter!.playerId : fired.targetId == shot.Target.playerId;
            if (!concerns || (function == SpOptConditionFunc.Hit && fired.Skill?.Target != 1)) continue;
            var isGood = function switch
            {
                SpOptConditionFunc.WeakHit => fired.hitPoint is HitPoint.PvpWeak or HitPoint.WeakPoint,
                SpOptConditionFunc.HeadBehit => fired.hitPoint == HitPoint.Head,
                _ => !fired.hitPoint.IsMissed(),
            };
            if (!isGood) return false;
            length--;
        }
        return true;
    }

    private bool IsDrawn(c_BattleSpecialOptionCondition condition, in Shot shot)
    {
        var pull = shot.Shooter!.Weapon!.PullingTime;
        pull += pull * SpOptUtility.GetAllPercent(SpOptEffectFunc.PullingTime, shot.Shooter.playerId, roomCache) / 100;
        return shot.DrawTime / pull * 100 >= condition.ConditionFuncValue;
    }

    private static bool IsBelow(c_BattleSpecialOptionCondition condition, int now, int most) =>
        condition.ConditionFuncValue >= (int)(now * 100f / most);

    /// <summary>Whether the option belongs to this look at the shot: to the second when its effects need the final damage.</summary>
    private static bool IsDue(c_BattlePlayerSpecialOption option, in Shot shot)
    {
        foreach (var effect in option.Effect)
        {
            var convertsDamage = effect.EffectFunc is SpOptEffectFunc.DamageToDot or SpOptEffectFunc.DamageToAttackUp;
            if (convertsDamage != shot.Before.HasValue) return false;
        }
        return true;
    }

    /// <summary>The shot being looked at, from the shooter's side or from the target's.</summary>
    private readonly struct Shot
    {
        public c_BattlePlayer? Shooter { get; init; }
        public double DrawTime { get; init; }
        public c_BattlePlayer? Target { get; init; }
        public c_BattleFiredSkill? Fired { get; init; }
        public (int Health, int Shield)? Before { get; init; }
    }
}
