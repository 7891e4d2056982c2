namespace ContentBuild.Tables.Checks;

/// <summary>The condition of a special option can hold for whoever wears it, and what the option does can follow from it.</summary>
internal sealed class OptionStarts : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var option in l_SpecialOption.List)
            if (ConditionOf(option) is { } condition && WhyNever(condition, EffectsOf(option)) is { } why) tables.Fault(option, why);

        foreach (var item in l_Item.List.Where(item => item.SubCategory.IsCrossbowType()))
            foreach (var id in new[] { item.SpecialOption1, item.SpecialOption2 })
                if (l_SpecialOption.Find(id) is { } option && ConditionOf(option) is { } condition && WantsDraw(condition))
                    tables.Fault(item, $"{option.Name} waits for a full draw, and nobody draws a crossbow");
    }

    private static l_SpecialOptionCondition? ConditionOf(l_SpecialOption option) => l_SpecialOptionCondition.Find(option.ConditionID);

    private static List<string> EffectsOf(l_SpecialOption option) =>
        [.. new[] { option.EffectID1, option.EffectID2, option.EffectID3 }.Select(l_SpecialOptionEffect.Find)
            .OfType<l_SpecialOptionEffect>().Select(effect => effect.Function)];

    private static string? WhyNever(l_SpecialOptionCondition condition, List<string> effects)
    {
        var isCertain = condition.Conditionfunction is nameof(SpOptConditionFunc.BattleStart) or nameof(SpOptConditionFunc.PullingEnd);
        if (!isCertain && condition.Percent <= 0) return "its condition has no chance to hold";
        var convert = effects.Count(effect => effect is nameof(SpOptEffectFunc.DamageToDot) or nameof(SpOptEffectFunc.DamageToAttackUp));
        return condition.Conditionfunction switch
        {
            // The rules look at a blow twice: before its damage is final, and afterwards for what converts it.
            nameof(SpOptConditionFunc.Behit) or nameof(SpOptConditionFunc.HeadBehit) =>
                convert != 0 && convert != effects.Count ? "what converts a blow's damage starts with nothing else"
                : effects.Contains(nameof(SpOptEffectFunc.HealShield)) ? "HealShield never starts with a blow; HealingShield does"
                : null,
            nameof(SpOptConditionFunc.HealthBelow) or nameof(SpOptConditionFunc.ShieldBelow) => null,
            _ => convert == 0 ? null : "there is no blow whose damage it could convert",
        };
    }

    private static bool WantsDraw(l_SpecialOptionCondition condition) =>
        condition.Conditionfunction is nameof(SpOptConditionFunc.PullingEnd)
        || condition is { Conditionfunction: nameof(SpOptConditionFunc.PullingMiss), ConditionfunctionValue: > 0 };
}
