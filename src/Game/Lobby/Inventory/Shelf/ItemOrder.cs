namespace Game.Lobby;

/// <summary>The order in which the bag and the picker list their things.</summary>
public static class ItemOrder
{
    /// <param name="presetsFirst">What a page wears stands before the rest, instead of after it.</param>
    public static List<vt_PlayerItem> Sorted(
        IEnumerable<vt_PlayerItem> items, InvenFilter filter, Predicate<vt_PlayerItem> isNew, bool presetsFirst) =>
    [
        .. items.OrderByDescending(item => isNew(item))
            .ThenByDescending(item => EquipHelper.IsOnPage(item) == presetsFirst)
            .ThenByDescending(item => item.Quality)
            .ThenByDescending(item => item.Rank)
            .ThenByDescending(item => item.Elv * filter.sortLevel)
            .ThenByDescending(item => item.Item.SubCategory)
            .ThenByDescending(item => item.WEAPON_DPS)
            .ThenBy(item => item.ItemId),
    ];
}
