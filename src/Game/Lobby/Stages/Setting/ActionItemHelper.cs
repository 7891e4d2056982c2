namespace Game.Lobby;

/// <summary>The two slots for blessings that the player takes into a battle. The choice is kept on this computer.</summary>
public static class ActionItemHelper
{
    private const string ItemKey = "{0}PVEUseItemID{1}{2}", SwitchKey = "{0}PVEUseSelect{1}{2}";
    private const int Slots = 2;

    /// <summary>0 for an empty slot, and for an item that cannot be taken along any more.</summary>
    public static int GetUseItemID(int slot) => CheckGetUseID(Preferences.Number(CharacterKey.Of(ItemKey, slot)));

    public static void SetUseItem(int slot, int itemId) => Preferences.Set(CharacterKey.Of(ItemKey, slot), itemId);
    public static bool GetSelectItem(int slot) => Preferences.Number(CharacterKey.Of(SwitchKey, slot)) != 0;
    public static void SetSelectItem(int slot, bool isOn) => Preferences.Set(CharacterKey.Of(SwitchKey, slot), isOn ? 1 : 0);

    /// <summary>The id of a blessing that the shop sells; 0 for anything else.</summary>
    public static int CheckGetUseID(int itemId) =>
        GetItemData(itemId)?.SubCategory == ItemSubCategory.Buff && GetProductData(itemId) is not null ? itemId : 0;

    /// <summary>An entry for each slot that is switched on: 0 for one that is empty.</summary>
    public static List<int> GetUseItemList() => [.. Enumerable.Range(0, Slots).Where(GetSelectItem).Select(GetUseItemID)];

    /// <summary>What he holds is used for nothing.</summary>
    public static int GetUseItemPrice(int slot)
    {
        var itemId = GetUseItemID(slot);
        return GetUseItemFreeCount(itemId) > 0 ? 0 : GetProductData(itemId)?.MoneyAmount ?? 0;
    }

    public static int GetUseItemFreeCount(int itemId) => vt_PlayerItem.GetItemCount(itemId, Cache.Me.ListPlayerItem);

    public static l_Product? GetProductData(int itemId) =>
        GetItemData(itemId) is null ? null : l_Product.List.Find(row => row.ItemId == itemId && row.ProductType == ProductType.Buff);

    public static l_Item? GetItemData(int itemId) => l_Item.Find(itemId);
    public static l_Buff? GetBuffData(int itemId) => GetItemData(itemId) is { } item ? l_Buff.Find(item.SkillId1) : null;
}
