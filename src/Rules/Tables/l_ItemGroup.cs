namespace Rules;

public readonly record struct ItemGroupKey(int RewardGroup, int Arena);

public sealed partial class l_ItemGroup
{
    private static Dictionary<int, List<l_ItemGroup>>? staticDic;

    /// <summary>The rows of each group and arena, in the order of the table.</summary>
    public static Dictionary<ItemGroupKey, List<l_ItemGroup>>? DicTable { get; set; }

    public static void LoadDictionary()
    {
        if (List.Count > 0) DicTable = GroupBy(row => new ItemGroupKey(row.RewardGroup, row.Arena));
    }

    /// <summary>Whether a group holds nothing but money. Items that do not exist are passed over.</summary>
    public static bool IsMoneyTypeBox(ItemGroupKey key) =>
        DicTable!.TryGetValue(key, out var rows)
        && rows.All(row => l_Item.tryFind(row.ItemID) is null or { MainCategory: ItemMainCategory.Money });

    public static void TryCache() => staticDic = GroupBy(row => row.RewardGroup);

    /// <summary>The rows of a group for all arenas, as the table was at the first call.</summary>
    public static List<l_ItemGroup> GetGroup(int rewardGroup)
    {
        if (staticDic is null) TryCache();
        return staticDic!.GetValueOrDefault(rewardGroup) ?? [];
    }

    public static List<l_ItemGroup> GetGroup(int rewardGroup, int arena) => DicTable?.GetValueOrDefault(new(rewardGroup, arena)) ?? [];

    private static Dictionary<TKey, List<l_ItemGroup>> GroupBy<TKey>(Func<l_ItemGroup, TKey> key) where TKey : notnull =>
        List.GroupBy(key).ToDictionary(group => group.Key, group => group.ToList());
}
