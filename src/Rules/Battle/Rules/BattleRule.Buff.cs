namespace Rules;

/// <summary>What a shot or an item leaves behind on its target, and how much it takes with each tick.</summary>
public static partial class BattleRule
{
    /// <summary>
    /// Leaves a buff on a target. Its damage for one tick is fixed now, from the first of three kinds that it has: a share of
    /// the weapon, a value, a share of the caster's health.
    /// </summary>
    public static c_BattleTriggeredBuff MakeBuff(
        long skillInstanceId, int castingRate, c_BattlePlayerBuff buff, c_BattlePlayer caster, c_BattlePlayer target, HitPoint hitPoint)
    {
        if (buff.functionList.Count == 0) throw new InvalidOperationException("No Funciton List");
        float time = buff.buffTime;
        time = time * caster.Ability!.GetStatValueNotMultiplied(StatOption.BuffTimePer) + time
            - target.Ability!.GetStatValueNotMultiplied(StatOption.DecBuffTimePer) * time;
        var made = new c_BattleTriggeredBuff
        {
            skillInstanceId = skillInstanceId,
            status = SkillStatus.Start,
            buffId = buff.buffId,
            buffTime = (int)Math.Max(time, 0),
            buffTick = buff.buffTick,
            buffType = buff.buffType,
            functionList = buff.functionList,
            sourceId = caster.playerId,
            targetId = target.playerId,
            totalBuffDamage = CalcBuffDamage(castingRate, buff, caster, target, hitPoint),
        };
        if (made.buffTick != 0)
        {
            made.totalBuffTickCount = (made.buffTime - made.buffTick) / made.buffTick;
            return made;
        }
        made.buffTick = made.buffTime;
        BattleLog.LogError("buff.buffTick is 0");
        return made;
    }

    private static int CalcBuffDamage(
        int castingRate, c_BattlePlayerBuff buff, c_BattlePlayer caster, c_BattlePlayer target, HitPoint hitPoint)
    {
        var ability = caster.Ability!;
        if (Sum(IsShareOfWeapon) is { } share)
        {
            var weapon = caster.Weapon!;
            var damage = weapon.BaseOptionValueMax * share * Rate;
            damage += damage * Stat(StatOption.SkillAttackPer);
            if (target.isMonster) damage = weapon.BaseOptionValueMax * Stat(StatOption.MobAttackPer) + damage;
            return AtHitPoint(damage, GetDamageRate(hitPoint, weapon));
        }
        if (Sum(IsValue) is { } value)
        {
            var damage = value * Stat(StatOption.SkillAttackPer) + value;
            if (target.isMonster) damage += value * Stat(StatOption.MobAttackPer);
            return AtHitPoint(damage, hitPoint.IsMissed() ? 0 : 100);
        }
        return Sum(static function => function == SkillFunction.HealPer) is { } healed ? -(int)(ability.CalcHealth * healed) : 0;

        float? Sum(Func<SkillFunction, bool> isOfKind)
        {
            float? sum = null;
            foreach (var part in buff.functionList)
                if (isOfKind(part.function))
                    sum = (sum ?? 0) + CalcBuffDamageForHitPoint(part.function, hitPoint, part.Value, castingRate, target.isMonster);
            return sum;
        }

        // A monster's hit on the head leaves no damage behind.
        int AtHitPoint(float damage, int rate) => hitPoint == HitPoint.Head && caster.isMonster ? 0 : (int)(rate * damage / 100);

        float Stat(StatOption type) => ability.GetStatValueNotMultiplied(type);
    }

    private static bool IsShareOfWeapon(SkillFunction function) =>
        function is SkillFunction.TakeDotWpnPer or SkillFunction.TakeDotWpnPerToHealth;

    private static bool IsValue(SkillFunction function) =>
        function is SkillFunction.TakeDotVal or SkillFunction.TakeDotValToHealth or SkillFunction.TakeDotValLightning
            or SkillFunction.TakeDotValToHealthPoison or SkillFunction.TakeDotValArrowRain;

    /// <summary>Scales a buff by the draw and by where the arrow struck; functions without a row keep their full value.</summary>
    public static float CalcBuffDamageForHitPoint(
        SkillFunction function, HitPoint hitPoint, float damage, int castingRate, bool isMonsterTarget)
    {
        if (l_SkilledArrowDamageInc.Find((int)function) is not { } row) return damage;
        int? percent = hitPoint switch
        {
            HitPoint.Head => isMonsterTarget ? row.PvENormal : row.Head,
            HitPoint.Body => isMonsterTarget ? row.PvENormal : row.Body,
            HitPoint.HorseHead => row.HorseHead,
            HitPoint.HorseBody => row.HorseBody,
            HitPoint.SkillCancelPoint => row.PVESkill,
            HitPoint.WeakPoint => row.PVEWeak,
            HitPoint.PvpWeak => row.Weak,
            _ => hitPoint.IsDestroyParts() ? row.PvEParts : null,
        };
        return castingRate * 0.01f * (percent is { } known ? (int)(known * 0.01f * damage) : damage);
    }
}
