namespace Game.Net;

/// <summary>What boxes of the item table hold.</summary>
public static class Rewards
{
    public static bool IsBox(l_Item row) => row.RewardGroup != 0;

    /// <summary>One row of each group of a pack, drawn by their rates.</summary>
    public static List<l_ItemGroup> Draw(int packId, int arena, BodyType body) =>
        [.. Groups(packId).Select(rows => DrawOne(rows, arena, body))];

    /// <summary>None when the group has no rows.</summary>
    public static l_ItemGroup? DrawOfGroup(int group, int arena, BodyType body) =>
        l_ItemGroup.List.FindAll(row => row.RewardGroup == group) is { Count: > 0 } rows ? DrawOne(rows, arena, body) : null;

    /// <summary>The rows of each group of a pack.</summary>
    public static IEnumerable<List<l_ItemGroup>> Groups(int packId)
    {
        if (l_RewardGroupPack.Find(packId) is not { } pack) return [];
        int[] groups =
        [
            pack.RewardGroupd1, pack.RewardGroupd2, pack.RewardGroupd3, pack.RewardGroupd4, pack.RewardGroupd5,
            pack.RewardGroupd6, pack.RewardGroupd7, pack.RewardGroupd8, pack.RewardGroupd9, pack.RewardGroupd10,
        ];
        return groups.Where(group => group != 0).Select(group => l_ItemGroup.List.FindAll(row => row.RewardGroup == group))
            .Where(rows => rows.Count > 0);
    }

    public static bool MayBringGear(int itemId) =>
        l_Item.Find(itemId) is { } row
        && (Gear.Is(row) || Groups(row.RewardGroup).Any(rows => rows.Exists(content => MayBringGear(content.ItemID))));

    /// <summary>
    /// Of the arenas for which a group has rows, the highest that the rider has reached counts, and of its rows only those that he can use.
    /// </summary>
    private static l_ItemGroup DrawOne(List<l_ItemGroup> rows, int arena, BodyType body)
    {
        var reached = rows.Select(row => row.Arena).Where(of => of <= arena).DefaultIfEmpty(rows.Min(row => row.Arena)).Max();
        Prefer(row => row.Arena == reached);
        Prefer(row => Gear.Fits(row.ItemID, body));
        var ticket = EngineRandom.Range(0, rows.Sum(row => row.Rate));
        return rows.Find(row => (ticket -= row.Rate) < 0) ?? rows[0];

        void Prefer(Predicate<l_ItemGroup> isBetter) => rows = rows.Exists(isBetter) ? rows.FindAll(isBetter) : rows;
    }
}
