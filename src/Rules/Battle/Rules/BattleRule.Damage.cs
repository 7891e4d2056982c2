namespace Rules;

public static partial class BattleRule
{
    /// <summary>The damage of an arrow: gear, draw, place of the hit, the target's defence, in this order.</summary>
    private static CalcDamageResult CalcInstantDamageImpl(ArrowHit hit)
    {
        var weapon = hit.CasterWeapon!;
        var bound = (int)(weapon.RandomDmgRate * 0.01f * weapon.BaseOptionValueMax);
        var spread = hit.Random.Next(-bound, bound + 1);

        var damage = CalcEndDamage(hit, CalcGearDamage(hit, weapon, spread), weapon, out var castingRate);
        damage = CalcActualDamage(hit, damage, weapon);
        damage = CalcDefenceDamage(hit, damage, hit.HitPoint == HitPoint.Head);
        var past = CalcHealthOnlyDamage(hit, damage);
        return new(Whole(damage), Whole(past), castingRate == 100, castingRate);
    }

    /// <summary>A hit that does anything at all does at least 1.</summary>
    private static int Whole(float damage) => damage is > 0 and < 1 ? 1 : (int)damage;

    private static float CalcGearDamage(ArrowHit hit, c_BattlePlayerWeapon weapon, int spread)
    {
        var casted = hit.Casted;
        var attack = Math.Max(0, hit.CasterAbility.CalcAttack + spread);
        var value = (long)casted.value * attack * Rate;
        var sum = (ApplyWpnIncDamageBonus(hit) + ApplyReduceDamageBonus(hit)) * attack;
        if (casted.function != SkillFunction.TakeDamageIncWpnPer)
            return Math.Max(0, AddAttackBonuses(sum) + value);

        sum = AddAttackBonuses(sum + value);
        sum = Trained(casted.addedRawValue, casted.addedRawType) + sum;
        sum = Trained(casted.addedBuffValue, casted.addedBuffType) + sum;
        return Math.Max(0, sum);

        float AddAttackBonuses(float damage)
        {
            if (hit.HitPoint == HitPoint.Head) damage += attack * Stat(StatOption.HeadshotAttackPer);
            if (hit.IsAtMonster) damage += attack * Stat(StatOption.MobAttackPer);
            if (hit.HitPoint == HitPoint.PvpWeak) damage += attack * Stat(StatOption.WeakAttackPer);
            var ofWeapon = weapon.weaponCategory switch
            {
                ItemSubCategory.ShortBow => StatOption.ShortBowAttackPer,
                ItemSubCategory.CompositeBow => StatOption.CompositeBowAttackPer,
                ItemSubCategory.LongBow => StatOption.LongBowAttackper,
                ItemSubCategory.Crossbow => StatOption.CrossbowAttackPer,
                ItemSubCategory.RepeatCrossbow => StatOption.RepeatCrossbowAttackPer,
                ItemSubCategory.HandCrossbow => StatOption.HandCrossbowAttackPer,
                _ => StatOption.None,
            };
            return ofWeapon == StatOption.None ? damage : damage + Stat(ofWeapon) * attack;
        }

        float Trained(int rawValue, int rawType)
        {
            var trained = rawValue / StatOptionHelper.GetUnitValueByStatType(rawType);
            return trained + trained * Stat(StatOption.SkillAttackPer);
        }

        float Stat(StatOption type) => hit.CasterAbility.GetStatValueNotMultiplied(type);
    }

    /// <summary>The draw scales the damage, and a shooter behind his shield shoots harder.</summary>
    private static float CalcEndDamage(ArrowHit hit, float gearDamage, c_BattlePlayerWeapon weapon, out int castingRate)
    {
        castingRate = CalcCastingRate(hit, weapon);
        var damage = castingRate * gearDamage / 100;
        return hit.CasterStatus.shield >= 1 ? damage * (l_SystemVariable.GetData<int>(SystemVariable.ShieldAttackRate) * Rate + 1) : damage;
    }

    /// <summary>How far the bow was drawn between cast and shot, 0 to 100; a crossbow always is.</summary>
    private static int CalcCastingRate(ArrowHit hit, c_BattlePlayerWeapon weapon)
    {
        var elapsed = (float)((hit.FireTime.Ticks - hit.Casted.CastTime.Ticks) * 0.0001);
        var needed = hit.CasterStatus.pullingSpOptPercent * 0.01f * weapon.PullingTime + weapon.PullingTime;
        if (needed <= elapsed || weapon.weaponCategory.IsCrossbowType()) return 100;
        return elapsed <= 0 ? 0 : (int)(Math.Min(elapsed / needed, 1) * 100);
    }

    private static float CalcActualDamage(ArrowHit hit, float damage, c_BattlePlayerWeapon weapon) =>
        AtMonstersHeadRate(hit, GetDamageRate(hit.HitPoint, weapon) * damage / 100);

    private static float AtMonstersHeadRate(ArrowHit hit, float damage) =>
        hit.HitPoint == HitPoint.Head && hit.IsByMonster ? damage * hit.Casted.MonToChaHeadDmgIncPercent / 100 : damage;

    private static int GetDamageRate(HitPoint hitPoint, c_BattlePlayerWeapon weapon) => hitPoint switch
    {
        HitPoint.Head or HitPoint.SkillCancelPoint => weapon.HeadDmgIncPercent,
        HitPoint.Body => weapon.BodyDmgIncPercent,
        HitPoint.HorseHead => weapon.HorseHeadDmgIncPercent,
        HitPoint.HorseBody => weapon.HorseBodyDmgIncPercent,
        _ => hitPoint.IsMissed() ? 0 : 100,
    };

    /// <param name="isHeadGuarded">What defends the head counts, too.</param>
    private static float CalcDefenceDamage(ArrowHit hit, float damage, bool isHeadGuarded)
    {
        var target = hit.TargetAbility;
        var left = damage - damage * Stat(StatOption.DefencePer) - Stat(StatOption.Defence);
        if (isHeadGuarded)
            left = left - damage * Stat(StatOption.HeadshotDefencePer) - Stat(StatOption.HeadshotDefence);
        if (hit.IsByMonster) left -= damage * Stat(StatOption.MobDefencePer);
        return Math.Max(left, 0);

        float Stat(StatOption type) => target.GetStatValueNotMultiplied(type);
    }

    private static float CalcHealthOnlyDamage(ArrowHit hit, float damage) => hit.IsByMonster
        ? 0
        : damage * hit.CasterAbility.GetStatValueNotMultiplied(
            hit.TargetStatus.shield > 0 ? StatOption.PenetratePer : StatOption.HealthCriticalPer);

    /// <summary>The damage of a skill that does a fixed value: no spread, no draw, and it may be nothing.</summary>
    private static CalcDamageResult CalcFixedDamage(ArrowHit hit)
    {
        if (hit.HitPoint.IsMissed()) return default;
        float value = hit.Casted.value;
        var damage = value;
        if (hit.HitPoint == HitPoint.Head)
            damage = value * hit.CasterAbility.GetStatValueNotMultiplied(StatOption.HeadshotAttackPer) + damage;
        if (hit.IsAtMonster)
            damage = value * hit.CasterAbility.GetStatValueNotMultiplied(StatOption.MobAttackPer) + damage;
        damage = AtMonstersHeadRate(hit, Math.Max(0, ApplyReduceDamageBonus(hit) * value + damage));
        return new((int)CalcDefenceDamage(hit, damage, isHeadGuarded: false), 0, false, 0);
    }

    private static float ApplyWpnIncDamageBonus(ArrowHit hit)
    {
        var sum = AddBuffs(0, hit.Buffs, hit.Casted.targetId, SkillFunction.TakeWpnIncresedDamageFire, 1);
        sum = AddBuffs(sum, hit.Buffs, hit.Casted.sourceId, SkillFunction.TakeWpnIncresedDamage, 1);
        return AddBuffs(sum, hit.Buffs, hit.Casted.sourceId, SkillFunction.TakeWpnDecresedDamage, -1);
    }

    private static float ApplyReduceDamageBonus(ArrowHit hit) =>
        AddBuffs(0, hit.Buffs, hit.TargetStatus.playerId, SkillFunction.TakeReduceDamage, -1);

    /// <summary>Whole points that burning and freezing mean to add to a hit. No hit counts them in.</summary>
    public static int ApplyDamageValAddedBonus(List<c_BattleTriggeredBuff> buffs, long targetId) => buffs
        .Where(buff => IsRunningOn(buff, targetId))
        .Select(static buff => buff.functionList.Find(static part => part.function
            is SkillFunction.TakeDamageValAdded or SkillFunction.TakeDamageValAddedFire or SkillFunction.TakeDamageValAddedIce))
        .Sum(static part => part is null ? 0 : part.rawValue / (int)StatOptionHelper.GetUnitValueByStatType(part.rawType));

    private static float AddBuffs(float sum, List<c_BattleTriggeredBuff> buffs, long playerId, SkillFunction function, int sign)
    {
        foreach (var buff in buffs)
            if (IsRunningOn(buff, playerId) && FunctionOf(buff, function) is { } part) sum += sign * part.Value;
        return sum;
    }

    private static bool IsRunningOn(c_BattleTriggeredBuff buff, long playerId) =>
        buff.status == SkillStatus.Doing && buff.targetId == playerId;

    private static c_BuffFunction? FunctionOf(c_BattleTriggeredBuff buff, SkillFunction function) =>
        buff.functionList.First(function, static (part, wanted) => part.function == wanted);

    /// <summary>
    /// A shield takes the whole hit, and what it cannot hold is lost; only damage meant for health alone goes past it.
    /// The dead stay dead: nothing heals them.
    /// </summary>
    public static ApplyDamageResult ApplyInstantDamage(
        int damage, int healthOnlyDamage, int shieldOnlyDamage, c_BattlePlayerStatus target, c_BattlePlayerAbility ability)
    {
        var result = new ApplyDamageResult();
        var shield = target.shield;
        if (shield >= 1)
        {
            target.shield = Math.Min(Math.Max(shield - (shieldOnlyDamage + damage), 0), ability.CalcShield);
            result.isShieldBreak = target.shield == 0;
            result.shieldDamage = shield - target.shield;
            result.realShieldDamage = damage;
        }
        var aimed = healthOnlyDamage + (shield > 0 ? 0 : damage);
        if (aimed == 0 || (aimed < 0 && target.isDead)) return result;

        result.realhealthDamage = aimed;
        var health = target.health;
        target.health = Math.Min(Math.Max(health - aimed, 0), ability.CalcHealth);
        result.healthDamage = health - target.health;
        if (target.health == 0) target.isDead = result.isDead = true;
        return result;
    }
}
