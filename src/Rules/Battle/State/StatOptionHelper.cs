namespace Rules;

/// <summary>Tables and rows hold a stat as a whole number; these units turn it into its real value.</summary>
public static class StatOptionHelper
{
    public static float GetUnitValueByStatType(int statType) => UnitType(statType) switch
    {
        1 => 100000,
        2 => 1000,
        _ => 1,
    };

    public static float GetUnitValueByStatType(StatOption statType) => GetUnitValueByStatType((int)statType);

    /// <summary>The unit in which a player reads the stat.</summary>
    public static float GetUnitValueByStatTypeForUI(StatOption statType) => UnitType((int)statType) == 1 ? 1000 : 1;

    private static int UnitType(int statType) =>
        l_StatType.Find(statType)?.UnitType
        ?? throw new KeyNotFoundException($"No l_StatType row for {(StatOption)statType}");
}
