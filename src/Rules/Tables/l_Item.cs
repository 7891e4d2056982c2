using System.Reflection;

namespace Rules;

public sealed partial class l_Item
{
    /// <summary>The battle items that a bot may use.</summary>
    public static readonly List<int> ms_lstConsumableItems = [20007, 20008, 20009, 20010];

    // A weapon or mount says these for itself; as an item it has none.
    private static readonly string[] NotShared =
        [nameof(MainCateName), nameof(SubCateName), nameof(RewardGroup), nameof(CoolTime), nameof(SocketCount)];

    private bool isWeaponOrMount;

    /// <summary>All items by id, weapons and mounts included; see <see cref="IntegrateData"/>.</summary>
    public static Dictionary<int, l_Item>? DicTable { get; set; }

    public static void LoadDictionary() => DicTable = RowIndex<l_Item>.Build(List, static row => row.Id) ?? DicTable;

    public static l_Item find(int itemId) =>
        tryFind(itemId) ?? throw new Orin2Exception { ErrorCode = ContentsErrorCode.ItemDoesNotExist };

    public static l_Item? tryFind(int itemId) => DicTable!.GetValueOrDefault(itemId);

    /// <summary>Makes an item of every mount and weapon, in place of those of an earlier call.</summary>
    public static void IntegrateData()
    {
        List.RemoveAll(item => item.isWeaponOrMount);
        AddVehicleData();
        AddWeaponData();
    }

    public static void AddVehicleData() => AddAll(l_Vehicle.List, row => row.SpecialOption);

    public static void AddWeaponData() => AddAll(l_Weapon.List, row => row.SpecialOption);

    public static EquipSlotType GetEquipSlotType(l_Item? item) => (item?.MainCategory, item?.SubCategory) switch
    {
        (ItemMainCategory.None or ItemMainCategory.Money or ItemMainCategory.Weapon, _) => EquipSlotType.Weapon,
        (ItemMainCategory.Vehicle, _) => EquipSlotType.Vehicle,
        (ItemMainCategory.Etc, _) => EquipSlotType.ActionItem1,
        (ItemMainCategory.Armor, ItemSubCategory.Helmet) => EquipSlotType.Helmet,
        (ItemMainCategory.Armor, ItemSubCategory.Chest) => EquipSlotType.Chest,
        (ItemMainCategory.Armor, ItemSubCategory.Vambrace) => EquipSlotType.Arms,
        (ItemMainCategory.Armor, ItemSubCategory.Boots) => EquipSlotType.Boots,
        (ItemMainCategory.Armor or ItemMainCategory.Costume, ItemSubCategory.Accessory) => EquipSlotType.Accessory,
        (ItemMainCategory.Costume, ItemSubCategory.Helmet or ItemSubCategory.Hair) => EquipSlotType.CostumeHelmet,
        (ItemMainCategory.Costume, ItemSubCategory.Chest or ItemSubCategory.Top) => EquipSlotType.CostumeChest,
        (ItemMainCategory.Costume, ItemSubCategory.Arm) => EquipSlotType.CostumeArms,
        (ItemMainCategory.Costume, ItemSubCategory.Bottom) => EquipSlotType.CostumeBoots,
        (ItemMainCategory.Costume, ItemSubCategory.Face) => EquipSlotType.Face,
        _ => EquipSlotType.None,
    };

    public static int GetConsumablleItemIdForBot(BRRandom random) => ms_lstConsumableItems[random.Next(ms_lstConsumableItems.Count)];

    private static void AddAll<TRow>(List<TRow> rows, Func<TRow, List<int>> specialOption)
    {
        var shared = (from own in typeof(l_Item).GetProperties(BindingFlags.Instance | BindingFlags.Public)
                      where !NotShared.Contains(own.Name)
                      let theirs = typeof(TRow).GetProperty(own.Name)
                      where theirs is not null
                      select (own, theirs)).ToArray();
        foreach (var row in rows)
        {
            var item = new l_Item { isWeaponOrMount = true, MainCateName = "", SubCateName = "", ChooseItemID = "" };
            foreach (var (own, theirs) in shared) own.SetValue(item, theirs.GetValue(row));
            item.SpecialOption = specialOption(row);
            List.Add(item);
        }
    }
}
