namespace Rules;

/// <remarks>Slots hold the unique ids of owned items, 0 when empty.</remarks>
public sealed partial class vt_PlayerCostume
{
    public long ActionItem1 { get => ActionItem[0]; set => ActionItem[0] = value; }
    public long ActionItem2 { get => ActionItem[1]; set => ActionItem[1] = value; }

    public IEnumerable<long> AllItemUiids =>
    [
        Helmet, Chest, Arms, Boots, Weapon, Accessory, MonsterCard, ActionItem1, ActionItem2, Vehicle,
        CostumeHelmet, CostumeChest, CostumeArms, CostumeBoots,
    ];

    /// <summary>Everything worn; no monster card and nothing that is used up.</summary>
    public IEnumerable<long> Parts =>
        [Helmet, Chest, Arms, Boots, Weapon, Vehicle, Accessory, CostumeHelmet, CostumeChest, CostumeArms, CostumeBoots];

    /// <summary>A slot by its kind. Kinds that this record has no place for read 0 and keep nothing.</summary>
    private long this[EquipSlotType slot]
    {
        get => slot switch
        {
            EquipSlotType.Weapon => Weapon,
            EquipSlotType.Accessory => Accessory,
            EquipSlotType.Helmet => Helmet,
            EquipSlotType.Chest => Chest,
            EquipSlotType.Arms => Arms,
            EquipSlotType.Boots => Boots,
            EquipSlotType.CostumeHelmet => CostumeHelmet,
            EquipSlotType.CostumeChest => CostumeChest,
            EquipSlotType.CostumeArms => CostumeArms,
            EquipSlotType.CostumeBoots => CostumeBoots,
            EquipSlotType.ActionItem1 => ActionItem1,
            EquipSlotType.ActionItem2 => ActionItem2,
            EquipSlotType.Vehicle => Vehicle,
            _ => 0,
        };
        set
        {
            switch (slot)
            {
                case EquipSlotType.Weapon: Weapon = value; break;
                case EquipSlotType.Accessory: Accessory = value; break;
                case EquipSlotType.Helmet: Helmet = value; break;
                case EquipSlotType.Chest: Chest = value; break;
                case EquipSlotType.Arms: Arms = value; break;
                case EquipSlotType.Boots: Boots = value; break;
                case EquipSlotType.CostumeHelmet: CostumeHelmet = value; break;
                case EquipSlotType.CostumeChest: CostumeChest = value; break;
                case EquipSlotType.CostumeArms: CostumeArms = value; break;
                case EquipSlotType.CostumeBoots: CostumeBoots = value; break;
                case EquipSlotType.ActionItem1: ActionItem1 = value; break;
                case EquipSlotType.ActionItem2: ActionItem2 = value; break;
                case EquipSlotType.Vehicle: Vehicle = value; break;
            }
        }
    }

    /// <summary>A new character's equipment on its first page.</summary>
    public static vt_PlayerCostume CreatePlayerCostume(long playerId, List<vt_PlayerItem> equippedItemList)
    {
        var costume = new vt_PlayerCostume { PlayerId = playerId };
        foreach (var item in equippedItemList) Set(costume, item);
        return costume;
    }

    /// <summary>
    /// Puts on what can be worn: unlike equipping, this fills no action slot, and a face goes on as a costume's head piece.
    /// </summary>
    public static void Set(vt_PlayerCostume costume, vt_PlayerItem item)
    {
        if (!item.IsEquipment) return;
        var slot = SlotOf(item);
        Equip(costume, item, slot == EquipSlotType.Face ? EquipSlotType.CostumeHelmet : slot);
    }

    public static void Equip(vt_PlayerCostume costume, vt_PlayerItem playerItem) => Equip(costume, playerItem, SlotOf(playerItem));

    public static void Equip(vt_PlayerCostume costume, vt_PlayerItem playerItem, EquipSlotType slotType) =>
        costume[slotType] = playerItem.ItemUiid;

    /// <summary>Nothing is worn in its place, not even what this program's tables do not know.</summary>
    public bool HasRoomFor(vt_PlayerItem playerItem) => this[SlotOf(playerItem)] == 0;

    /// <summary>Takes the item off; a slot that holds another one is left alone.</summary>
    public static vt_PlayerCostume UnEquip(vt_PlayerCostume costume, vt_PlayerItem playerItem)
    {
        var slot = SlotOf(playerItem);
        if (slot == EquipSlotType.ActionItem1 && costume.ActionItem2 == playerItem.ItemUiid) slot = EquipSlotType.ActionItem2;
        if (costume[slot] == playerItem.ItemUiid) costume[slot] = 0;
        return costume;
    }

    /// <summary>Whether both show the same costume pieces; nothing else counts. A missing record is no difference.</summary>
    public static bool CompareCostume(vt_PlayerCostume? temp1, vt_PlayerCostume? temp2) =>
        temp1 is null || temp2 is null
        || (temp1.CostumeHelmet == temp2.CostumeHelmet && temp1.CostumeChest == temp2.CostumeChest
            && temp1.CostumeArms == temp2.CostumeArms && temp1.CostumeBoots == temp2.CostumeBoots);

    private static EquipSlotType SlotOf(vt_PlayerItem item) => l_Item.GetEquipSlotType(l_Item.Find(item.ItemId));
}
