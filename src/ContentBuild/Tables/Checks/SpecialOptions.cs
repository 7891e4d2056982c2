namespace ContentBuild.Tables.Checks;

/// <summary>A special option has ten levels, begins with the row that items name, and does things that the battle knows.</summary>
internal sealed class SpecialOptions : TableCheck
{
    private const int Levels = 10;

    public override void Run(TableSet tables)
    {
        foreach (var family in l_SpecialOption.List.GroupBy(option => option.Category))
        {
            tables.MustDiffer(family, option => option.Level, "this level of the category");
            foreach (var level in Enumerable.Range(1, Levels).Except(family.Select(option => option.Level)))
                tables.Fault(family.Last(), $"category {family.Key} has no level {level}");
            if (family.First() is { Level: 1 } first && first.Id != family.Key) tables.Fault(first, "level 1 has the id of its category");
        }
        foreach (var condition in l_SpecialOptionCondition.List)
            if (!Enum.IsDefined(typeof(SpOptConditionFunc), condition.Conditionfunction))
                tables.Fault(condition, $"'{condition.Conditionfunction}' is no SpOptConditionFunc");
        foreach (var effect in l_SpecialOptionEffect.List)
            if (!Enum.IsDefined(typeof(SpOptEffectFunc), effect.Function))
                tables.Fault(effect, $"'{effect.Function}' is no SpOptEffectFunc");
            else if (effect is { Function: nameof(SpOptEffectFunc.DamageToDot), CycleMS: <= 0 }
                or { Function: nameof(SpOptEffectFunc.DamageToDot), TimeMS: <= 0 })
                tables.Fault(effect, "DamageToDot needs a time and a cycle");
    }
}
