namespace Rules;

public static partial class BattleRule
{
    private const int MostInstanceIdsTried = 101;

    public static c_BattleCastedSkill CastSkill(
        long sourceId, long targetId, c_BattlePlayerSkill casterSkill, DateTime castTime, int casterCastCount,
        List<c_BattleCastedSkill> listCastedSkill) => new()
        {
            skillInstanceId = MakeSkillInstanceId(sourceId, casterCastCount, listCastedSkill),
            sourceId = sourceId,
            targetId = targetId,
            CastTime = castTime,
            skillId = casterSkill.skillId,
            function = casterSkill.function,
            value = casterSkill.value,
            MonToChaHeadDmgIncPercent = casterSkill.MonToChaHeadDmgIncPercent,
            addedRawValue = casterSkill.addedRawValue,
            addedRawType = casterSkill.addedRawType,
            addedBuffValue = casterSkill.addedBuffValue,
            addedBuffType = casterSkill.addedBuffType,
        };

    /// <summary>The number that ties a cast to its arrow, hit and buff. A taken one is counted up.</summary>
    public static long MakeSkillInstanceId(long sourceId, int castCount, List<c_BattleCastedSkill> listCastedSkill)
    {
        var id = sourceId * 256 + castCount;
        for (var tries = 0; tries < MostInstanceIdsTried; tries++)
        {
            if (listCastedSkill.First(id, static (cast, wanted) => cast.skillInstanceId == wanted) is null) return id;
            id++;
        }
        return id;
    }

    /// <summary>Takes one use. A shot at several targets is one use: it comes with the same time for each of them.</summary>
    /// <param name="savedTime">When the battle's last use was counted.</param>
    public static void UseSkill(c_BattlePlayerSkill item, DateTime useTime, ref long savedTime)
    {
        if (item.skillCount == -1 || savedTime == useTime.Ticks) return;
        UseItem(item);
        savedTime = useTime.Ticks;
    }

    /// <summary>Takes one use at every call, and knows none without an end.</summary>
    public static void UseItem(c_BattlePlayerSkill item)
    {
        if (item.skillCount <= 0) throw new InvalidOperationException("No more item");
        item.skillCount--;
        item.skillCountForSurvival--;
    }

    /// <summary>The damage of a skill by its function. Heals and shields are sized by the caster, not by the target.</summary>
    public static CalcDamageResult RequestCalculation(ArrowHit hit)
    {
        var caster = hit.CasterAbility;
        switch (hit.Casted.function)
        {
            case SkillFunction.TakeDamageVal:
                return CalcFixedDamage(hit);
            case SkillFunction.HealPer:
                return new(-Share(StatOption.HealPerDumpling, caster.CalcHealth), 0, false, 0);
            case SkillFunction.ShieldRecoveryPer:
                return new(-Share(StatOption.ShieldRecoveryPerRiceBall, caster.CalcShield), 0, false, 0);
            case SkillFunction.FireArrow:
            case SkillFunction.TakeDamageIncWpnPer:
            case SkillFunction.TakeDamageValAdded:
            case SkillFunction.TakeDamageValAddedFire:
            case SkillFunction.TakeDamageValAddedIce:
                return CalcInstantDamageImpl(hit);
            default:
                return default;
        }

        int Share(StatOption bonus, int most) =>
            (int)((caster.GetStatValueNotMultiplied(bonus) + hit.Casted.value * Rate) * most);
    }

    private static ApplyDamageResult ApplyInstantSkillFunction(ArrowHit hit, int damage, int healthOnlyDamage) =>
        hit.Casted.function switch
        {
            SkillFunction.HealPer => ApplyInstantDamage(0, healthOnlyDamage + damage, 0, hit.TargetStatus, hit.TargetAbility),
            SkillFunction.ShieldRecoveryPer => ApplyInstantDamage(0, healthOnlyDamage, damage, hit.TargetStatus, hit.TargetAbility),
            SkillFunction.SpurItemEffect or SkillFunction.MirrorImageItemEffect =>
                ApplyInstantDamage(0, healthOnlyDamage, 0, hit.TargetStatus, hit.TargetAbility),
            _ => ApplyInstantDamage(damage, healthOnlyDamage, 0, hit.TargetStatus, hit.TargetAbility),
        };

    private static c_BattleFiredSkill MakeFiredSkill(
        ArrowHit hit, CalcDamageResult calculated, ApplyDamageResult applied, HitType hitType) => new()
        {
            skillInstanceId = hit.Casted.skillInstanceId,
            skillId = hit.Casted.skillId,
            sourceId = hit.Casted.sourceId,
            targetId = hit.Casted.targetId,
            healthDamage = applied.healthDamage,
            shieldDamage = applied.shieldDamage,
            realhealthDamage = applied.realhealthDamage,
            realShieldDamage = applied.realShieldDamage,
            isShieldBreak = applied.isShieldBreak,
            isDead = applied.isDead,
            targetHealth = hit.TargetStatus.health,
            targetShield = hit.TargetStatus.shield,
            hitPoint = hit.HitPoint,
            colliderId = hit.ColliderId,
            hitType = hitType,
            isFullShot = calculated.isFullShot,
            castingRate = calculated.castingRate,
            isPvpSkillCancel = IsPvpSkillCancelSuccess(hit, calculated.isFullShot),
        };

    /// <summary>Whether the hit breaks the target's aim. Between two armed players every shot draws once, a miss too.</summary>
    private static bool IsPvpSkillCancelSuccess(ArrowHit hit, bool isFullShot)
    {
        if (hit.CasterWeapon is not { } weapon || hit.TargetWeapon is not { } targetWeapon) return false;
        if (targetWeapon.AimCancelDefRate >= hit.CasterRandom.Next(1, 100)) return false;
        var canCancel = hit.HitPoint == HitPoint.Head
            && (weapon.weaponCategory.IsBowType() ? isFullShot : weapon.weaponCategory.IsCrossbowType());
        return canCancel && hit.CasterRandom.Next(1, 100) <= weapon.AimCancelRate;
    }

    /// <summary>A spurred mount halves a monster's hit.</summary>
    private static int ApplySpurItemDamageBonusInPve(ArrowHit hit, int damage) =>
        HasBuff(hit, SkillFunction.SpurItemEffect) ? (int)(damage * 0.5f) : damage;

    /// <summary>A rider with a clone escapes every second hit of a monster.</summary>
    private static int ApplyMirrorItemDamageBonusInPve(ArrowHit hit, int damage) =>
        HasBuff(hit, SkillFunction.MirrorImageItemEffect) && hit.CasterRandom.Next(0, 2) == 0 ? 0 : damage;

    private static bool HasBuff(ArrowHit hit, SkillFunction function)
    {
        foreach (var buff in hit.Buffs)
            if (IsRunningOn(buff, hit.TargetStatus.playerId) && FunctionOf(buff, function) is not null) return true;
        return false;
    }
}
