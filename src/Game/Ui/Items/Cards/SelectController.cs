namespace Game.Ui;

/// <summary>Frames one card in each group of cards, and remembers its record.</summary>
public static class SelectController
{
    private static readonly List<ItemCard> cards = [];
    private static readonly Dictionary<int, vt_PlayerItem?> currentItems = [];

    /// <summary>The group in which <see cref="Select"/> chooses.</summary>
    public static int GroupID { get; set; }

    public static void Add(ItemCard card)
    {
        if (!cards.Contains(card)) cards.Add(card);
    }

    public static void Remove(ItemCard card) => cards.Remove(card);

    public static void Select(vt_PlayerItem item)
    {
        // Cards die with their screen, and do not say so.
        cards.RemoveAll(card => card == null);
        foreach (var (index, card) in cards.Index().Where(entry => entry.Item.GroupId == GroupID))
        {
            var isChosen = ReferenceEquals(card.PlayerItem, item);
            if (isChosen && !card.Infos.SelectObj.InScene) SetCurrentItem(index);
            card.SelectActive(isChosen);
        }
    }

    /// <param name="index">Among all cards, in the order in which they were added.</param>
    public static void SetCurrentItem(int index) => currentItems[cards[index].GroupId] = cards[index].PlayerItem;

    public static vt_PlayerItem? GetCurrentItem(int group) => currentItems.GetValueOrDefault(group);

    /// <summary>The card shows an item like the chosen one, and still lacks its frame.</summary>
    public static bool GetSelectStat(ItemCard card) =>
        GetCurrentItem(card.GroupId) is { } current && current.ItemId == card.PlayerItem?.ItemId && !card.Infos.SelectObj.InScene;

    public static void RemoveCurrentItem(int group) => currentItems.Remove(group);

    public static void Clear(ItemCard card)
    {
        Remove(card);
        RemoveCurrentItem(card.GroupId);
    }
}
