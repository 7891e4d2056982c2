/// <summary>What a player wears in a survival battle. Of all this only the two action items travel.</summary>
public sealed partial class SurvivalCostume
{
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
    public long ActionItem1 { get => ActionItem[0]; set => ActionItem[0] = value; }
    public long ActionItem2 { get => ActionItem[1]; set => ActionItem[1] = value; }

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
}
