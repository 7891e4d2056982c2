/*
 * Turns an item's special option from table rows into the form a battle uses: one condition and
 * the effects it sets off. The option row names its condition by id and up to three effects by
 * theirs. The constructor resolves them once and copies the values.
 */
namespace Rules;

public sealed partial class c_BattlePlayerSpecialOption
{
    public c_BattlePlayerSpecialOption()
    {
    }

    /// <summary>An option of an item as the tables describe it. Its effects come in the order of the effect table.</summary>
    public c_BattlePlayerSpecialOption(long playerId, l_SpecialOption? option)
    {
        // Without an option the row stays as the empty constructor would leave it.
        if (option is null) return;
        SpecialID = option.Id;
        PlayerID = playerId;
        // A missing condition throws, whereas an effect id without a row is merely left out.
        var condition = l_SpecialOptionCondition.Find(option.ConditionID)
            ?? throw new KeyNotFoundException($"No l_SpecialOptionCondition row {option.ConditionID}");
        // Enum.Parse is case-sensitive here and throws when the table's function name is no member
        // of the enum.
        Condition = new()
        {
            ConditionID = condition.Id,
            ConditionFunc = Enum.Parse<SpOptConditionFunc>(condition.Conditionfunction),
            ConditionFuncValue = condition.ConditionfunctionValue,
            ConditionInvokePercent = condition.Percent,
            MaxCount = condition.MaxCount,
            Target = condition.Target,
            ContinuousOption = condition.Continuous,
            ContinuosCount = condition.ContinuosCount,
        };
        foreach (var effect in l_SpecialOptionEffect.List!)
        {
            // Id 0 is skipped, so an effect slot holding 0 adds nothing. As the loop walks the
            // table and not the slots, an id named in two slots is not added twice for the same
            // row.
            if (effect.Id == 0 || (effect.Id != option.EffectID1 && effect.Id != option.EffectID2 && effect.Id != option.EffectID3))
                continue;
            Effect.Add(new()
            {
                EffectID = effect.Id,
                EffectFunc = Enum.Parse<SpOptEffectFunc>(effect.Function),
                TimeMS = effect.TimeMS,
                CycleMS = effect.CycleMS,
                Value = effect.SpecialValue,
                ValueType = effect.ValueType,
                Increasing = effect.Increasing,
                InvokeCount = effect.Count,
                OverlapOption = effect.Overlap,
                MaxOverlapCount = effect.MaxOverlap,
            });
        }
    }
}
