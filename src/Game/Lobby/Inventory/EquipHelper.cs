namespace Game.Lobby;

/// <summary>Which of the player's things the bag shows, and which may be used up for another. In the order of the bag.</summary>
/// <remarks>As a wish for a kind, a class or a rank, 0 takes everything that has one.</remarks>
public static partial class EquipHelper
{
    private static UserCache Me => Cache.Me;

    /// <summary>A new picker, beside the screens: it outlives the change from one screen of the forge to the other.</summary>
    public static EquipSelectLeft GetEquipSelectLeft() => SceneObjectAllocator
        .AllocatePool(nameof(EquipSelectLeft), SystemResourcePath.NewUIAssetBundle, UIManager.BaseScene!.anchors[0])!
        .Require<EquipSelectLeft>();

    public static List<vt_PlayerItem> GetAdvancementEquipList(vt_PlayerItem _targetItem) => GetSpareOfRank(_targetItem, _targetItem.Rank);

    public static List<vt_PlayerItem> GetSpareOfRank(vt_PlayerItem target, int rank) =>
        Spare(target, Me.SelectedPlayerEquipItem).FindAll(item => item.Item.MainCategory == target.Item.MainCategory && item.Rank == rank);

    public static List<vt_PlayerItem> GetPlayerItemByClass(vt_PlayerItem _targetItem, int _sortClass) =>
        GetAdvancementEquipList(_targetItem).FindAll(item => Meets(item.Quality, _sortClass));

    public static List<vt_PlayerItem> GetEnchantEquipList(vt_PlayerItem _enchantItem) =>
        Spare(_enchantItem, Me.SelectedPlayerEquipItem).FindAll(item => item.Item.SubCategory == _enchantItem.Item.SubCategory);

    public static List<vt_PlayerItem> GetPlayerItemByClassAndRank(vt_PlayerItem _enchantItem, int quality, int rank) =>
        Spare(_enchantItem, Me.ListPlayerEquipItem).FindAll(item =>
            item.Item.SubCategory == _enchantItem.Item.SubCategory && Meets(item.Quality, quality) && Meets(item.Rank, rank));

    /// <param name="include">What is worn is listed too.</param>
    public static List<vt_PlayerItem> GetInventoryOnlyMainCategory(ItemMainCategory itemCategory, bool include) =>
        Without(include ? [] : Me.ListPlayerEquipItem).FindAll(item => item.Item.MainCategory == itemCategory);

    /// <param name="rank">Costumes have none.</param>
    public static List<vt_PlayerItem> GetInventoryEquipItems(
        ItemMainCategory itemCategory, ItemSubCategory itemSubCategory, int quality, int rank, bool include) =>
        GetInventoryOnlyMainCategory(itemCategory, include).FindAll(item =>
            Meets((int)item.Item.SubCategory, (int)itemSubCategory) && Meets(item.Quality, quality)
            && (itemCategory == ItemMainCategory.Costume || Meets(item.Rank, rank)));

    public static List<vt_PlayerItem> GetInventoryOnlyMaterial() => Without(Me.ListPlayerEquipItem).FindAll(item =>
        item.Item.MainCategory is ItemMainCategory.ItemMaterial or ItemMainCategory.WeaponMaterial or ItemMainCategory.VehicleMaterial);

    /// <summary>What nobody would miss: not locked, and on no page of any character. What has been strengthened comes last.</summary>
    private static List<vt_PlayerItem> Spare(vt_PlayerItem target, List<vt_PlayerItem> worn) =>
        [.. Without([target, .. worn]).Where(item => !item.IsLocked && !IsOnPage(item)).OrderBy(item => item.Elv).ThenBy(item => item.Exp)];

    private static List<vt_PlayerItem> Without(List<vt_PlayerItem> others)
    {
        var uiids = others.Select(item => item.ItemUiid).ToHashSet();
        return Me.ListPlayerItem.FindAll(item => !uiids.Contains(item.ItemUiid));
    }

    private static bool Meets(int value, int wish) => wish == 0 ? value != 0 : value == wish;
}
