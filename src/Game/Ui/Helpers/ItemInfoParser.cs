namespace Game.Ui;

/// <summary>The names, pictures and colours that stand for an item's rank, kind and place.</summary>
public static class ItemInfoParser
{
    private static readonly string[] RankWords = ["Rare", "Normal", "High", "Unique", "Hero", "Legend"];

    public static string GetItemTierIcon(int tier) => $"Tier0{(tier is >= 2 and <= 8 ? tier : 1)}";
    public static string GetItemGradBGIcon(int grade) => $"BG_ItemInvenBox0{(grade is >= 3 and <= 5 ? grade - 1 : 1)}";

    /// <summary>The frame behind an item's picture.</summary>
    public static string GetWeaponRankTextureName(int rank, Equip_BowItem.BowIconType size)
    {
        var word = RankWords.ElementAtOrDefault(rank);
        if (word is null) EngineLog.Write(LogKind.Warning, "rank Default! check it!!!! : " + rank);
        var sizeWord = size switch
        {
            Equip_BowItem.BowIconType.Large => "Big",
            Equip_BowItem.BowIconType.Middle => "Small",
            _ => "VerySmall",
        };
        return $"Bg_{sizeWord}{word ?? "Normal"}";
    }

    public static string GetCoinIconName(ItemSubCategory currency) => currency switch
    {
        ItemSubCategory.Goldbar or ItemSubCategory.Gold or ItemSubCategory.GoldenArrow => UIHelper.GetGoodsAssetName(currency),
        ItemSubCategory.FreeCash => "Icon_Jwel",
        _ => "",
    };

    /// <summary>What a slot shows while nothing is worn in it.</summary>
    public static string GetEquipIconName(EquipSlotType slot) => slot switch
    {
        EquipSlotType.Weapon => "inven_icon_arw",
        EquipSlotType.Accessory => "inven_icon_acc",
        EquipSlotType.MonsterCard => "inventory_Icon_Card",
        EquipSlotType.Helmet or EquipSlotType.CostumeHelmet => "inven_icon_head",
        EquipSlotType.Chest or EquipSlotType.CostumeChest => "inven_icon_armor",
        EquipSlotType.Arms or EquipSlotType.CostumeArms => "inven_icon_arm",
        EquipSlotType.Boots or EquipSlotType.CostumeBoots or EquipSlotType.Saddle => "inven_icon_shoes",
        EquipSlotType.ActionItem1 or EquipSlotType.ActionItem2 => "inven_icon_item01",
        EquipSlotType.BattleBuff or EquipSlotType.SpecialArrow1 or EquipSlotType.SpecialArrow2 => "inven_icon_item02",
        EquipSlotType.Vehicle => "inven_icon_horse",
        EquipSlotType.Dress => "inventory_Icon_SaddleAcc",
        EquipSlotType.Hoof => "inventory_Icon_horseshoe",
        _ => "",
    };

    /// <summary>The name of a stat.</summary>
    public static string GetPropertyIndexToString(int stat) => LocalSwitch.GetLocalStatOptionMessage(stat).Text;
}
