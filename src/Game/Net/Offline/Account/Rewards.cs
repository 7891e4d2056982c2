namespace Game.Net;

/// <summary>What boxes of the item table hold.</summary>
internal static class Rewards
{
    /// <summary>The ids and counts in a box: one entry of each of its groups, drawn by their rates. Another item is its own content.</summary>
    public static IEnumerable<(int ItemId, int Count)> Open(int itemId, int arena)
    {
        if (l_Item.Find(itemId) is not { } item) return [];
        return l_RewardGroupPack.Find(item.RewardGroup) is { } pack
            ? Groups(pack).Where(group => group != 0).Select(group => Draw(group, arena)).OfType<l_ItemGroup>().Select(row => (row.ItemID, row.Count))
            : [(itemId, 1)];
    }

    public static int[] Groups(l_RewardGroupPack pack) =>
    [
        pack.RewardGroupd1, pack.RewardGroupd2, pack.RewardGroupd3, pack.RewardGroupd4, pack.RewardGroupd5,
        pack.RewardGroupd6, pack.RewardGroupd7, pack.RewardGroupd8, pack.RewardGroupd9, pack.RewardGroupd10,
    ];

    /// <summary>A group may have rows for single arenas; where it has none for this one, all of them count.</summary>
    private static l_ItemGroup? Draw(int group, int arena)
    {
        var all = l_ItemGroup.List.FindAll(row => row.RewardGroup == group);
        var rows = all.FindAll(row => row.Arena == arena) is { Count: > 0 } own ? own : all;
        var ticket = EngineRandom.Range(0, Math.Max(1, rows.Sum(row => row.Rate)));
        return rows.Find(row => (ticket -= row.Rate) < 0) ?? rows.FirstOrDefault();
    }
}
