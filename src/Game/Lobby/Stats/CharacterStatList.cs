namespace Game.Lobby;

/// <summary>The twelve stats of a character that count in percent, in the order of their numbers.</summary>
public sealed class CharacterStatList
{
    private readonly List<CharacterStatInfo> stats =
    [
        .. from type in Enum.GetValues<StatOption>()
           where type <= StatOption.ReloadTimePer && $"{type}".Contains("Per")
           select new CharacterStatInfo(type),
    ];

    public int GetStatCount() => stats.Count;
    public CharacterStatInfo GetCharacterStat(StatOption type) => stats.Single(stat => stat.StatType == type);
    public CharacterStatInfo? GetStatFromIndex(int index) => stats.ElementAtOrDefault(index);
    public void ResetDatas() => stats.ForEach(stat => stat.Reset());

    /// <summary>Equipment gives no levels: new equipment only resets them.</summary>
    public void Update() => ResetDatas();
}
