namespace Game.Lobby;

/// <summary>How far a piece of equipment can still grow.</summary>
public static class ItemGrowth
{
    /// <summary>Costumes and materials stay as they are.</summary>
    public static bool Grows(vt_PlayerItem item) =>
        item.Item.MainCategory is ItemMainCategory.Weapon or ItemMainCategory.Armor or ItemMainCategory.Vehicle;

    /// <summary>The player has spent something on it, so nothing may take it that he has not chosen himself.</summary>
    public static bool IsStrengthened(vt_PlayerItem item) => item.Elv > 1 || item.Exp > 0;

    /// <summary>The row of the level that it has.</summary>
    public static l_Enchant? LevelOf(vt_PlayerItem item) => l_Enchant.DicTable?.GetValueOrDefault(new(item.Item.EnchantCategory, item.Elv));

    /// <summary>The row that tells what the next level takes; none at the highest.</summary>
    public static l_Enchant? NextLevelOf(vt_PlayerItem item) =>
        Grows(item) && item.Elv < l_SystemVariable.GetData<int>(SystemVariable.EnchantMaxLevel) && LevelOf(item) is { NeedExp: > 0 } row
            ? row
            : null;

    /// <summary>The row that tells what the next rank takes; none for what cannot evolve.</summary>
    public static l_Evolution? NextRankOf(vt_PlayerItem item) => Grows(item) && item.Item.EvolutionItemId != 0
        ? l_Evolution.List.Find(row => row.SubCategory == item.Item.SubCategory && row.Rank == item.Item.Rank)
        : null;

    /// <summary>A copy at its next rank, only to be looked at.</summary>
    public static vt_PlayerItem Evolved(vt_PlayerItem item)
    {
        var copy = item.CloneItem();
        copy.evolute();
        copy.TakeMissingOptions();
        copy.BaseStatValue = vt_PlayerItemCalc.GetAdvanceItem(item);
        return copy;
    }

    /// <summary>A copy in its last form and at its highest level, only to be looked at. What does not grow is its own last form.</summary>
    public static vt_PlayerItem MaximumOf(vt_PlayerItem item)
    {
        if (!Grows(item)) return item;
        var grown = item.CloneItem();
        while (NextRankOf(grown) is not null) grown = Evolved(grown);
        vt_PlayerItemCalc.GetMaxItemInfo(grown, grown);
        return grown;
    }
}
