namespace Rules;

public sealed partial class l_SpecialOption
{
    /// <summary>Whether it starts with this provision, or makes it better.</summary>
    /// <param name="skillId">What the provision does, one of <see cref="SkillIds"/>.</param>
    public bool IsFor(int skillId)
    {
        var start = l_SpecialOptionCondition.Find(ConditionID)?.Conditionfunction;
        var bonus = skillId switch
        {
            SkillIds.Dumpling => nameof(SpOptEffectFunc.ManduBonus),
            SkillIds.RiceBall => nameof(SpOptEffectFunc.BabBonus),
            _ => null,
        };
        return start == SpOptConditionChecker.UseOf(skillId)?.ToString()
            || (start == nameof(SpOptConditionFunc.ShadowBehit) && skillId == SkillIds.Clone)
            || (bonus is not null && new[] { EffectID1, EffectID2 }.Any(id => l_SpecialOptionEffect.Find(id)?.Function == bonus));
    }
}
