namespace Rules;

public static partial class BattleRule
{
    /// <summary>A hit on rider or mount, and every miss.</summary>
    public static c_BattleFiredSkill ApplyPvpPveNonPartsDamage(ArrowHit hit)
    {
        var calculated = RequestCalculation(hit);
        var damage = calculated.ActualDamage;
        if (hit.IsByMonster) damage = ApplyMirrorItemDamageBonusInPve(hit, ApplySpurItemDamageBonusInPve(hit, damage));
        return Land(hit, calculated, damage, calculated.HealthOnlyDamage, hit.HitPoint.ToHitType());
    }

    public static c_BattleFiredSkill ApplyPvpWeakPointDamage(ArrowHit hit, RoomCache cache)
    {
        var calculated = RequestCalculation(hit);
        var combo = WeakComboRate(hit, cache);
        return Land(hit, calculated, Raise(calculated.ActualDamage, combo), Raise(calculated.HealthOnlyDamage, combo),
            hit.HitPoint.ToHitType());
    }

    /// <summary>The part loses as much as the monster does.</summary>
    public static c_BattleFiredSkill ApplyPveDestroyPartsDamage(ArrowHit hit, c_BattlePlayerParts part, out c_BattleFiredParts firedParts)
    {
        ExpectHitType(part, HitType.DestroyParts);
        var calculated = RequestCalculation(hit);
        firedParts = ApplyPveDestroyPartsDealToParts(hit.Casted.skillInstanceId, calculated.ActualDamage, part);
        return Land(hit, calculated, calculated.ActualDamage, calculated.HealthOnlyDamage, hit.HitPoint.ToHitType());
    }

    public static c_BattleFiredSkill ApplyPveWeakPointDamage(
        ArrowHit hit, c_BattlePlayerParts part, RoomCache cache, out c_BattleFiredParts firedParts)
    {
        ExpectHitType(part, HitType.Weak);
        var calculated = RequestCalculation(hit);
        firedParts = PartRow(hit.Casted.skillInstanceId, part);
        var combo = WeakComboRate(hit, cache);
        return Land(hit, calculated,
            RaisePercent(Raise(calculated.ActualDamage, combo), part.addDamagePercent),
            RaisePercent(Raise(calculated.HealthOnlyDamage, combo), part.addDamagePercent),
            HitType.Weak);
    }

    /// <summary>The hit that uses up the point's last count interrupts the monster's skill.</summary>
    public static c_BattleFiredSkill ApplyPveSkillCancelDamage(ArrowHit hit, c_BattlePlayerParts part, out c_BattleFiredParts firedParts)
    {
        ExpectHitType(part, HitType.SkillCancel);
        var calculated = RequestCalculation(hit);
        firedParts = ApplyPveSkillCancelDealToParts(hit.Casted.skillInstanceId, part);
        return Land(hit, calculated,
            RaisePercent(calculated.ActualDamage, firedParts.addDamagePercent),
            RaisePercent(calculated.HealthOnlyDamage, firedParts.addDamagePercent),
            HitType.SkillCancel);
    }

    private static c_BattleFiredSkill Land(ArrowHit hit, CalcDamageResult calculated, int damage, int healthOnlyDamage, HitType hitType) =>
        MakeFiredSkill(hit, calculated, ApplyInstantSkillFunction(hit, damage, healthOnlyDamage), hitType);

    /// <summary>Weak points hit one after the other pay more and more, up to the fifth.</summary>
    private static float WeakComboRate(ArrowHit hit, RoomCache cache)
    {
        var combo = cache.BattleWeakCombo.First(hit.Casted.sourceId, static (row, id) => row.userId == id)!;
        return (float)hit.CasterWeapon!.WeakDmgIncPercent[Math.Min(combo.ComboCount, 5) - 1] / 100;
    }

    private static int Raise(int damage, float rate) => (int)(rate * damage + damage);

    private static int RaisePercent(int damage, int percent) => damage + percent * damage / 100;

    private static void ExpectHitType(c_BattlePlayerParts part, HitType expected)
    {
        if (part.hitType != expected) throw new ArgumentException($"Invalid HitType:{part.hitType}");
    }

    private static c_BattleFiredParts PartRow(long skillInstanceId, c_BattlePlayerParts part) => new()
    {
        skillInstanceId = skillInstanceId,
        hitType = part.hitType,
        hitPoint = part.hitPoint,
        partsIndex = part.partsIndex,
        addDamagePercent = part.addDamagePercent,
        curPartsHP = part.curPartsHP,
        curCancelCount = part.curCancelCount,
    };

    /// <summary>Only hits that still find a count get the point's bonus.</summary>
    private static c_BattleFiredParts ApplyPveSkillCancelDealToParts(long skillInstanceId, c_BattlePlayerParts part)
    {
        var counts = part.curCancelCount >= 1;
        if (counts) part.curCancelCount--;
        var fired = PartRow(skillInstanceId, part);
        fired.skillCancelPartsSkillInstanceId = part.skillInstanceId;
        fired.isSkillCancel = counts && part.curCancelCount == 0;
        if (!counts) fired.curCancelCount = fired.addDamagePercent = 0;
        return fired;
    }

    private static c_BattleFiredParts ApplyPveDestroyPartsDealToParts(long skillInstanceId, int damage, c_BattlePlayerParts part)
    {
        var before = part.curPartsHP;
        part.curPartsHP = Math.Max(before - damage, 0);
        var left = (float)part.curPartsHP / part.iniPartsHP;
        var isDamaged = left is > 0 and < 0.3f;
        var isBroken = left <= 0 && part.curPartsStatus != BreakablePartsStatus.Broken;
        if (isDamaged) part.curPartsStatus = BreakablePartsStatus.Damaged;
        if (isBroken) part.curPartsStatus = BreakablePartsStatus.Broken;

        var fired = PartRow(skillInstanceId, part);
        fired.takenDamage = before - part.curPartsHP;
        fired.curPartsStatus = part.curPartsStatus;
        fired.isPartsDamaged = isDamaged;
        fired.isPartsBroken = isBroken;
        return fired;
    }
}
