using System.Text.Json;

namespace Game.Lobby;

/// <summary>What a day's three chests showed. The device keeps it, so that the day looks the same each time.</summary>
public static class ChestChoice
{
    public const int MAX_COUNT = 3;
    private const string ATTENDANCE_REWARD_KEY = "Attendance_{0}_{1}";

    /// <summary>The default is an empty chest.</summary>
    public readonly record struct RewardState(bool IsSelected, int ItemId, int ItemCount);

    /// <summary>The reward in the chosen chest, and other rows of its group in the others, as far as there are any.</summary>
    public static RewardState[] Draw(int chosen, vt_PlayerItem? reward, int? group)
    {
        var real = new RewardState(true, reward?.ItemId ?? 0, reward?.Count ?? 0);
        var others = l_ItemGroup.List.FindAll(row => row.RewardGroup == group)
            .ConvertAll(row => new RewardState(false, row.ItemID, row.Count));
        others.Remove(real with { IsSelected = false });
        var contents = new RewardState[MAX_COUNT];
        for (var i = 0; i < MAX_COUNT; i++)
            if (i == chosen) contents[i] = real;
            else if (others.Count > 0) others.Remove(contents[i] = others[EngineRandom.Range(0, others.Count)]);
        return contents;
    }

    public static void Save(int day, RewardState[] contents) =>
        Preferences.Set(KeyOf(day), JsonSerializer.Serialize(contents.Index().ToDictionary(chest => chest.Index, chest => chest.Item)));

    /// <summary>None when nothing readable is kept, or what is kept tells of another reward, as from an earlier round.</summary>
    public static RewardState[]? Load(int day, vt_PlayerItem? reward)
    {
        try
        {
            var kept = JsonSerializer.Deserialize<Dictionary<int, RewardState>>(Preferences.Text(KeyOf(day), "{}")) ?? [];
            RewardState[] contents = [.. Enumerable.Range(0, MAX_COUNT).Select(chest => kept.GetValueOrDefault(chest))];
            return contents.Contains(new(true, reward?.ItemId ?? 0, reward?.Count ?? 0)) ? contents : null;
        }
        catch (JsonException)
        {
            return null;
        }
    }

    private static string KeyOf(int day) => string.Format(ATTENDANCE_REWARD_KEY, Cache.Me.SelectedPlayer?.AccountId ?? 0, day);
}
