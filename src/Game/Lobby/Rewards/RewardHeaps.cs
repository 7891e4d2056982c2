namespace Game.Lobby;

/// <summary>The same thing out of several boxes, such as gold, is shown as one heap; each piece of gear stays by itself.</summary>
public static class RewardHeaps
{
    /// <summary>All that a won stage has brought.</summary>
    public static List<vt_PlayerItem> Of(BattlePVESingleResult result) =>
        Of([.. result.Rewards ?? [], .. result.Rewards1 ?? [], .. result.Rewards2 ?? [], .. result.Rewards3 ?? []]);

    public static List<vt_PlayerItem> Of(IEnumerable<vt_PlayerItem> items) =>
    [
        .. from item in items
           group item by (item.ItemId, item.IsEquipment ? item : null) into heap
           let first = heap.First()
           select heap.Count() == 1 ? first : new() { ItemId = first.ItemId, Rank = first.Rank, Count = heap.Sum(item => item.Count) },
    ];
}
