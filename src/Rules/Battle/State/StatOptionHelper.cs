namespace Rules;

using static StatOption;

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

    /// <summary>Whether it makes a difference when something worn raises it. The others are learned, or no rule asks for them.</summary>
    public static bool CountsOnGear(this StatOption stat) => stat is Health or HealthPer or Shield or ShieldPer or Attack or AttackPer
        or HeadshotAttackPer or SkillAttackPer or BuffTimePer or Defence or DefencePer or MobAttackPer or MobDefencePer
        or >= StunTime and <= ReloadTimePer or HealPerDumpling or ShieldRecoveryPerRiceBall or >= NogroggyCount and <= HeadshotDefence
        or PenetratePer or HealthCriticalPer;

    private static int UnitType(int statType) =>
        l_StatType.Find(statType)?.UnitType
        ?? throw new KeyNotFoundException($"No l_StatType row for {(StatOption)statType}");
}
