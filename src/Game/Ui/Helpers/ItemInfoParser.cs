namespace Game.Ui;

/// <summary>The names, pictures and colours that stand for an item's rank, kind and place.</summary>
public static class ItemInfoParser
{
    private static readonly string[] RankWords = ["Rare", "Normal", "High", "Unique", "Hero", "Legend"];

    public static string GetItemRankString(ItemRank rank) => LocalSwitch.GetLocalUIString(rank switch
    {
        ItemRank.Rare => UI_MESSAGE.RankRare,
        ItemRank.Hero => UI_MESSAGE.RankHeroic,
        ItemRank.Legend => UI_MESSAGE.RankLegendary,
        _ => UI_MESSAGE.RankCommon,
    });

    public static string GetItemTierIcon(int tier) => $"Tier0{(tier is >= 2 and <= 8 ? tier : 1)}";
    public static string GetItemGradBGIcon(int grade) => $"BG_ItemInvenBox0{(grade is >= 3 and <= 5 ? grade - 1 : 1)}";
    public static string GetItemGradBigBGIcon(int grade) => "Bg_Big" + GradeWord(grade);
    public static string GetItemGradSmallBGIcon(int grade) => "Bg_Small" + GradeWord(grade);
    public static void GetItemGradBgIcon(int grade, Sprite sprite) => sprite.Picture = GetItemGradBGIcon(grade);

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

    public static void GetItemGradeGradientColor(int grade, out Colour top, out Colour bottom)
    {
        var (upper, lower) = grade switch
        {
            1 => ("FFFFFF", "C0D6DB"),
            2 => ("FAFFF6", "C4FF8B"),
            3 => ("F6FDFF", "8BC0FF"),
            4 => ("FFF6FE", "D19EFF"),
            5 => ("FFFAE3", "FF8585"),
            6 => ("FFFAE3", "FFD885"),
            _ => ("FFFFFF", "FFFFFF"),
        };
        (top, bottom) = (Colour.Parse(upper), Colour.Parse(lower));
    }

    public static void GetShopItemIcon(string picture, Sprite sprite) => sprite.Picture = picture;
    public static string GetItemOptionSprite(StatOption stat) => stat == StatOption.Attack ? "inven_icon_power" : "com_icon_arrow_green";
    public static string GetPositiveAndNegativeColor(bool positive) => positive ? "[00ff00]" : "[ff0000]";

    /// <summary>A value, and by how much it differs from another.</summary>
    public static string GetItemCompareValue(int value, int other) =>
        $"{value:#,0} [ff0000]{(long)value - other:+#,0;-#,0}[-]";

    /// <summary>The item that a look shows in a slot; 0 for a slot that is not seen.</summary>
    public static int GetSlotTypeTOLookInfoID(EquipSlotType slot, NetLookInfo look) => slot switch
    {
        EquipSlotType.Weapon => look.weapon,
        EquipSlotType.Helmet or EquipSlotType.CostumeHelmet => look.helmet,
        EquipSlotType.Chest or EquipSlotType.CostumeChest => look.chest,
        EquipSlotType.Arms or EquipSlotType.CostumeArms => look.arms,
        EquipSlotType.Boots or EquipSlotType.CostumeBoots => look.boots,
        EquipSlotType.Vehicle => look.vehicle,
        _ => 0,
    };

    public static bool IsCrossBowType(int subCategory) => ((ItemSubCategory)subCategory).IsCrossbowType();

    public static List<vt_PlayerItem> GetMyMaterialList(int tier, int rank) => Cache.Me.ListPlayerItem.FindAll(owned =>
        owned.Item is { SubCategory: ItemSubCategory.EnchantMaterial } item && item.Tier == tier && item.Rank == rank);

    /// <summary>The name of a stat.</summary>
    public static string GetPropertyIndexToString(int stat) => LocalSwitch.GetLocalStatOptionMessage(stat).Text;

    private static string GradeWord(int grade) => grade switch { 3 => "Rare", 4 => "Unique", 5 => "Legend", _ => "Nomal" };
}
