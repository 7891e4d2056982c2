namespace Game.Lobby;

/// <summary>How far a piece of equipment can still grow.</summary>
public static class ItemGrowth
{
    /// <summary>Costumes and materials stay as they are.</summary>
    public static bool Grows(vt_PlayerItem item) =>
        item.Item.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor or ItemMainCategory.Vehicle;

    /// <summary>What its present level takes in all; 0 at the last one.</summary>
    public static int NeededExp(vt_PlayerItem item) =>
        l_Enchant.DicTable?.GetValueOrDefault(new EnchantKey(item.Item.EnchantCategory, item.Elv))?.NeedExp ?? 0;

    /// <summary>A copy in its last form and at its highest level, only to be looked at. What does not grow is its own last form.</summary>
    public static vt_PlayerItem MaximumOf(vt_PlayerItem item)
    {
        if (!Grows(item)) return item;
        var grown = item.CloneItem();
        vt_PlayerItemCalc.GetMaxItemInfo(grown, item);
        grown.Rank = grown.Item.Rank;
        return grown;
    }
}
