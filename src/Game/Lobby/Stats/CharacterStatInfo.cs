namespace Game.Lobby;

/// <summary>One stat in percent, with a level from equipment and one from passive points. Values count in thousandths.</summary>
public sealed class CharacterStatInfo(StatOption statType)
{
    public StatOption StatType => statType;
    public int PassiveStatLevel { get; set; }
    public int EquipStatLevel { get; set; }

    /// <summary>At most the last level of the table, which is -1 for a stat without rows.</summary>
    public int StatLevel => Capped(PassiveStatLevel + EquipStatLevel);

    public int StatValue => GetStatValue(StatLevel);
    public int EquipStatValue => GetStatValue(Capped(EquipStatLevel));
    public int PassiveStatValue => GetStatValue(Capped(PassiveStatLevel));
    public StatOptionMessage Texts => LocalSwitch.GetLocalStatOptionMessage((int)statType);

    public int GetStatValue(int level) =>
        l_StatOption.List.Find(row => row.StatType == statType && row.StatOptionLevel == level)?.OptionValue ?? 0;

    /// <summary>One of its values, as the player reads it.</summary>
    public string Written(int value) => Texts.Data.SafeFormat(value * 0.001f);

    public void Reset() => PassiveStatLevel = EquipStatLevel = 0;

    private int Capped(int level) => Math.Min(level, l_StatOption.List.Count(row => row.StatType == statType) - 1);
}
