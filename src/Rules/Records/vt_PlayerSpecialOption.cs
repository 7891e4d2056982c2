namespace Rules;

public static class vt_PlayerSpecialOption
{
    /// <summary>The special options of everything worn; an option of two items comes twice.</summary>
    public static List<l_SpecialOption> GetEquippedPlayerSpecialOption(List<vt_PlayerItem> items, vt_PlayerCostume? costume) =>
        vt_PlayerItem.GetEquippedItemList(costume, items).SelectMany(item => item.getSpecialOptions()).ToList();

    /// <summary>The same for a list of items, of which only equipment counts.</summary>
    public static List<l_SpecialOption> GetSpecialOptionFromEquipList(IEnumerable<vt_PlayerItem?> items) =>
        items.Where(item => item is { IsEquipment: true }).SelectMany(item => item!.getSpecialOptions()).ToList();
}
