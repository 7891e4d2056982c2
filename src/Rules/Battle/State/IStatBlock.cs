namespace Rules;

/// <summary>A player's strength: one number for each stat, in the stat's unit, and the learned levels behind it.</summary>
public interface IStatBlock
{
    /// <summary>A null reference for the six stats that have a final value instead.</summary>
    ref int StatValue(StatOption member);

    /// <summary>A null reference for stats that cannot be learned.</summary>
    ref int StatLevel(StatOption member);
}

public static class BattleAbilityExtension
{
    /// <summary>The real value of a stat: a rate of 5000 per 100,000 answers 0.05.</summary>
    public static float GetStatValueNotMultiplied(this IStatBlock stats, StatOption type)
    {
        ref var value = ref stats.StatValue(type);
        if (System.Runtime.CompilerServices.Unsafe.IsNullRef(ref value)) throw new ArgumentException($"{type} has no stat value");
        return value / StatOptionHelper.GetUnitValueByStatType(type);
    }
}
