namespace Rules;

/// <summary>What a player wears in a survival battle. None of the properties travels: a received costume has them empty.</summary>
public sealed partial class SurvivalCostume
{
    private const int BestQuality = 6;
    private const int BestOptionLevel = 10;

    public long PlayerId { get; set; }
    public vt_PlayerItem? Helmet { get; set; }
    public vt_PlayerItem? Chest { get; set; }
    public vt_PlayerItem? Arms { get; set; }
    public vt_PlayerItem? Boots { get; set; }
    public vt_PlayerItem? Weapon { get; set; }
    public vt_PlayerItem? Accessory { get; set; }
    public vt_PlayerItem? Vehicle { get; set; }
    public vt_PlayerItem? CostumeHelmet { get; set; }
    public vt_PlayerItem? CostumeChest { get; set; }
    public vt_PlayerItem? CostumeArms { get; set; }
    public vt_PlayerItem? CostumeBoots { get; set; }
    public long ActionItem1 { get; set; }
    public long ActionItem2 { get; set; }

    /// <summary>The worn items; the costume pieces only when asked for.</summary>
    public List<vt_PlayerItem> GetVtPlayerItemList(bool withCostume)
    {
        vt_PlayerItem?[] worn = [Helmet, Chest, Arms, Boots, Accessory, Weapon, Vehicle];
        if (withCostume) worn = [.. worn, CostumeArms, CostumeBoots, CostumeChest, CostumeHelmet];
        return worn.OfType<vt_PlayerItem>().ToList();
    }

    /// <summary>An equipment record that names items by their table id, since survival gear is in no inventory.</summary>
    public vt_PlayerCostume ToVtPlayerCostume() => new()
    {
        PlayerId = PlayerId,
        ActionItem1 = ActionItem1,
        ActionItem2 = ActionItem2,
        Accessory = Accessory?.ItemId ?? 0,
        Arms = Arms?.ItemId ?? 0,
        Boots = Boots?.ItemId ?? 0,
        Chest = Chest?.ItemId ?? 0,
        CostumeArms = CostumeArms?.ItemId ?? 0,
        CostumeBoots = CostumeBoots?.ItemId ?? 0,
        CostumeChest = CostumeChest?.ItemId ?? 0,
        CostumeHelmet = CostumeHelmet?.ItemId ?? 0,
        Helmet = Helmet?.ItemId ?? 0,
        Vehicle = Vehicle?.ItemId ?? 0,
        Weapon = Weapon?.ItemId ?? 0,
    };

    /// <summary>An item that nobody owns, raised as far as it goes: from the player's own rolls, or from the best ones.</summary>
    public static vt_PlayerItem? GetDumyItemFromItemId(long playerId, int itemId, vt_PlayerItem? userItem)
    {
        if (itemId == 0) return null;
        var row = l_Item.Find(itemId) ?? throw new Orin2Exception
        {
            ErrorCode = ContentsErrorCode.ItemDoesNotExist,
            Why = "[GetDumyItemFromItemId] Item Data find Failed",
        };
        var source = userItem ?? BestRolls(playerId, row);
        var item = source.CloneItem();
        (item.ItemUiid, item.Elv, item.IsLocked) = (0, 0, false);
        (item.CreateDt, item.SpecialOption02) = (source.CreateDt, source.SpecialOption02);
        vt_PlayerItemCalc.GetMaxItemInfo(item, source);
        return item;
    }

    /// <summary>The best special option of a family; 0 when it has none.</summary>
    public static int getSpecialOptionId(int category) =>
        l_SpecialOption.List.First(category, static (row, family) => row.Category == family && row.Level == BestOptionLevel)?.Id ?? 0;

    private static vt_PlayerItem BestRolls(long playerId, l_Item row) => new()
    {
        PlayerId = playerId,
        ItemId = row.Id,
        Rank = row.Rank,
        Quality = BestQuality,
        BaseStatType = row.BaseOptionType,
        BaseStatValue = row.BaseOptionValueMax,
        BaseStatQuality = 1,
        NormalOptionType = row.NormalOptionType,
        NormalOptionValue = row.NormalOptionValueMax,
        NormalOptionQuality = 1,
        SpecialOption01 = getSpecialOptionId(row.SpecialOption1),
        SpecialOption02 = getSpecialOptionId(row.SpecialOption2),
    };
}
