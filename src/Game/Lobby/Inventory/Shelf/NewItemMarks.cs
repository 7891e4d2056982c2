namespace Game.Lobby;

using static ItemMainCategory;

/// <summary>What is new counts as seen as soon as its tab is shown, but keeps its mark until the player leaves that tab.</summary>
public sealed class NewItemMarks
{
    private readonly HashSet<long> onShow = [];
    private ItemMainCategory tab;

    /// <summary>What a tab of the bag holds.</summary>
    public static ItemMainCategory[] CategoriesOf(ItemMainCategory tab) =>
        tab == WeaponMaterial ? [WeaponMaterial, ItemMaterial, VehicleMaterial] : [tab];

    public bool IsNew(vt_PlayerItem item) => item.IsNew || onShow.Contains(item.ItemUiid);

    public bool HasNew(ItemMainCategory of) => of == tab ? onShow.Count > 0 : CategoriesOf(of).Any(Cache.Me.HasNewItem);

    /// <param name="buttons">Each has a mark called "New".</param>
    public void ShowOn(IEnumerable<Toggle> buttons, IEnumerable<ItemMainCategory> tabs)
    {
        foreach (var (button, its) in buttons.Zip(tabs)) BaseForm.GetChildObj(button.Owner, "New")!.IsActive = HasNew(its);
    }

    /// <summary>Also for the tab that is on show, which may have got more.</summary>
    public void ShowTab(ItemMainCategory shown)
    {
        if (shown != tab)
        {
            foreach (var left in CategoriesOf(tab)) Cache.Me.ClearNewItem(left, []);
            onShow.Clear();
            tab = shown;
        }
        var categories = CategoriesOf(tab);
        List<long> seen = [];
        foreach (var item in Cache.Me.ListPlayerItem)
            if (item.IsNew && categories.Contains(item.Item.MainCategory) && onShow.Add(item.ItemUiid)) seen.Add(item.ItemUiid);
        if (seen.Count > 0) InventoryRpcHelper.HideNewMark(seen, failure => RpcExceptionHandling.ShowCommonPopup(failure));
    }
}
