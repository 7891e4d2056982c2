namespace Game.Lobby;

/// <summary>What a survival is fought with: borrowed or own gear, always as good as it can become, so that only skill decides.</summary>
public static partial class SurvivalUtil
{
    /// <summary>What the survival's bag shows.</summary>
    public static List<vt_PlayerItem>? EquipItemList { get; set; }
    /// <summary>What the player fights with; built when it is first asked for.</summary>
    public static List<vt_PlayerItem>? CurEquipItemList { get; set; }

    private static List<vt_PlayerItem> Worn => Cache.Me.SelectedPlayerEquipItem;

    public static void Set_EquipItemList(List<vt_PlayerItem> items) => EquipItemList = items;
    public static void Clear_EquipItem() => CurEquipItemList?.Clear();

    public static vt_PlayerItem? Get_MyItem(ItemSubCategory kind) => Get_CurrentSetItem().Find(item => item.Item.SubCategory == kind);

    public static List<vt_PlayerItem> Get_CurrentSetItem()
    {
        if (CurEquipItemList is { Count: > 0 }) return CurEquipItemList;
        return CurEquipItemList = LoadoutOf(DetailInfo?.EquipSet ?? 0);
    }

    /// <param name="rentedSet">0 for the player's own gear.</param>
    public static List<vt_PlayerItem> LoadoutOf(int rentedSet)
    {
        var gear = l_SurvivalTimedRentGearSet.Find(rentedSet) is { } set
            ? new[] { set.WeaponId, set.ArmorID, set.GraveId, set.HelmetId, set.MountId, set.ShoesId, set.AccId }
                .Where(static id => id != 0).Select(static id => Get_PlayerItem(id, null))
            : Worn.Where(static item => item.IsEquipment && !IsCostume(item)).Select(static item => Get_PlayerItem(item.ItemId, item));
        return [.. Worn.Where(IsCostume), .. gear];
    }

    /// <summary>What the server has sent into the fight. It may leave that out: then he wears what he came in.</summary>
    public static void Set_SurvivalMyEquipItem()
    {
        var worn = SurvivalMyInfo?.costume;
        vt_PlayerItem?[] places =
        [
            worn?.Helmet, worn?.Chest, worn?.Arms, worn?.Boots, worn?.Weapon, worn?.Accessory, worn?.Vehicle,
            worn?.CostumeHelmet, worn?.CostumeChest, worn?.CostumeArms, worn?.CostumeBoots,
        ];
        if (places.OfType<vt_PlayerItem>().ToList() is { Count: > 0 } sent) CurEquipItemList = sent;
        else Get_CurrentSetItem();
    }

    /// <summary>He puts on a piece of the loot.</summary>
    public static void Wear(vt_PlayerItem loot) =>
        CurEquipItemList = [.. Get_CurrentSetItem().Where(worn => worn.Item.SubCategory != loot.Item.SubCategory), loot];

    /// <summary>Fully evolved and enchanted: a copy of the player's own item, or a new one with the best rolls.</summary>
    public static vt_PlayerItem Get_PlayerItem(int itemId, vt_PlayerItem? item) =>
        SurvivalCostume.GetDumyItemFromItemId(Cache.SelectedPlayerid, itemId, item)!;

    /// <summary>Everybody fights at the same level.</summary>
    public static c_PlayerStatus Get_SurvivalPlayerStatus(List<vt_PlayerItem> items)
    {
        var level = l_SystemVariable.GetData<int>(SystemVariable.SurvivalCharacterLevel);
        var character = l_Character.List.Find(row => row.Level == level)
            ?? throw new Orin2ClientException($"No l_Character of level {level}");
        var weapon = l_Weapon.Find(items.Find(static item => item.Item.MainCategory == ItemMainCategory.Weapon)?.ItemId ?? 0);
        return c_PlayerStatus.CalculatePlayerStatus(
            Cache.Me.SurvivalSkillPage.Skills, items, character, Cache.Me.SelectedPlayer!.BodyType, weapon ?? Cache.Me.WeaponLookup!);
    }

    private static bool IsCostume(vt_PlayerItem item) => item.Item.MainCategory == ItemMainCategory.Costume;
}
