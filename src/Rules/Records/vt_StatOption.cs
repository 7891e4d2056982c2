namespace Rules;

public sealed partial class vt_StatOption
{
    /// <summary>What a level of a stat gives, in the stat's unit.</summary>
    public static int GetRawValueByType(int type, int level) =>
        l_StatOption.List.First((type, level), static (row, key) => (int)row.StatType == key.type && row.StatOptionLevel == key.level)
            ?.OptionValue ?? throw new KeyNotFoundException($"No l_StatOption row for {(StatOption)type}, level {level}");

    /// <summary>The same in real terms.</summary>
    public static float GetCalculatedValueByType(int type, int level) =>
        GetRawValueByType(type, level) / StatOptionHelper.GetUnitValueByStatType(type);
}
