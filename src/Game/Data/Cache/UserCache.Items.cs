namespace Game.Data;

public sealed partial class UserCache
{
    public List<vt_PlayerItem> ListPlayerItem = [];

    /// <summary>What the selected character wears on the selected page.</summary>
    public List<vt_PlayerItem> ListPlayerEquipItem = [];

    /// <summary>One for each character and page.</summary>
    public List<vt_PlayerCostume> ListPlayerCostume = [];

    /// <summary>How many items of each set are worn.</summary>
    public Dictionary<int, int> ListPlayerSetItemCount = [];

    /// <summary>New items came; the lobby's main screen takes the mark away.</summary>
    public bool bNewItemUpdate;

    public vt_PlayerCostume? SelectedPlayerCostume =>
        SelectedPlayer is { } player ? GetCostumeForPlayerIdx(player.PlayerId, Cache.Me.SelectPresetPage) : null;

    public List<vt_PlayerItem> SelectedPlayerEquipItem =>
        SelectedPlayer is { } player ? ListPlayerEquipItem.FindAll(item => item.PlayerId == player.PlayerId) : [];

    public List<vt_PlayerItem> ListEquippedPlayerItem => vt_PlayerItem.GetEquippedItemList(SelectedPlayerCostume, ListPlayerItem);

    /// <summary>The weapon in hand, or the one that a character of this build begins with.</summary>
    public l_Weapon? WeaponLookup
    {
        get
        {
            var uiid = SelectedPlayerCostume?.Weapon;
            var worn = Cache.Me.ListEquippedPlayerItem.Find(item => item.ItemUiid == uiid);
            if (worn is not null && l_Weapon.Find(worn.ItemId) is { } known) return known;
            return Cache.Me.SelectedPlayer is { } player
                ? l_Weapon.Find(l_Equip.GetBaseLookItemId(player.BodyType, EquipSlotType.Weapon))
                : null;
        }
    }

    public vt_PlayerCostume? GetCostumeForPlayerIdx(long playerId, int page) =>
        ListPlayerCostume.Find(costume => costume.PlayerId == playerId && costume.PageId == page);

    /// <summary>The equipment in the bag that nobody wears: it counts against the bag's size.</summary>
    public List<vt_PlayerItem> GetInvenEquipItems()
    {
        var worn = Cache.Me.ListPlayerEquipItem.Select(item => item.ItemUiid).ToHashSet();
        return Cache.Me.ListPlayerItem.FindAll(item => item.IsEquipment && !worn.Contains(item.ItemUiid));
    }

    public void MarkNewItems(List<vt_PlayerItem> items) => items.ForEach(item => item.IsNew = true);

    public void UnCheckNewItem(ItemMainCategory category)
    {
        foreach (var item in ListPlayerItem)
            if (StandsInTableOf(category, item.ItemId)) item.IsNew = false;
    }

    /// <param name="category">None asks for items of every kind.</param>
    public bool HasNewItem(ItemMainCategory category) =>
        Cache.Me.ListPlayerItem.Exists(item => item.IsNew && (category == ItemMainCategory.None || item.Item.MainCategory == category));

    /// <summary>Takes the marks from one kind of items and adds their ids to the list.</summary>
    public void ClearNewItem(ItemMainCategory category, List<long> cleared)
    {
        if (category == ItemMainCategory.None) return;
        foreach (var item in Cache.Me.ListPlayerItem)
        {
            if (!item.IsNew || item.Item.MainCategory != category) continue;
            cleared.Add(item.ItemUiid);
            item.IsNew = false;
        }
    }

    public void AddNewItem(vt_PlayerItem item)
    {
        if (item.IsEquipment) Cache.Me.bNewItemUpdate = true;
    }

    public void AddNewItems(List<vt_PlayerItem> items) => Cache.Me.bNewItemUpdate = true;

    private static bool StandsInTableOf(ItemMainCategory category, int itemId) => category switch
    {
        ItemMainCategory.Weapon => l_Weapon.Find(itemId) is not null,
        ItemMainCategory.Armor or ItemMainCategory.Costume or ItemMainCategory.Etc => l_Item.Find(itemId) is not null,
        ItemMainCategory.Vehicle => l_Vehicle.Find(itemId) is not null,
        _ => false,
    };
}
