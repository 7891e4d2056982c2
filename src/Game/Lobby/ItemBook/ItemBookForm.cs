namespace Game.Lobby;

/// <summary>All gear that there is, at its best, by the arena in which it is found. The rider can try on each piece.</summary>
public sealed partial class ItemBookForm : FittingForm
{
    public Label FilterStateLabel;
    public UIDraggablePanel2 dragPanel;
    public SceneObject ShowLeftArrow, ShowRightArrow;

    private ItemMainCategory currentTabType = ItemMainCategory.Weapon;

    /// <summary>0 for all, then the arenas, and last what belongs to none.</summary>
    private int currentFilter;

    public override EFormType Type => EFormType.ItemBookForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.ItemBookTitle;

    private static int maxArena => l_SystemVariable.GetData<int>(SystemVariable.ItemBookMaxArenaShow);
    private static int etcFilterIndex => maxArena + 1;

    private string FilterName => currentFilter switch
    {
        0 => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChattingForm_01),
        _ when currentFilter == etcFilterIndex => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ItemBookArenaFilterEtc),
        _ => ArenaShowUtil.NameOfArena(currentFilter),
    };

    /// <summary>The cells of the grid, in whole lines: an item id, or 0 where a row's position leaves a gap.</summary>
    public static List<int> makeGuideList(IEnumerable<l_ItemBook> rows) =>
        ColumnGrid.Arrange(rows, row => row.Position).ConvertAll(row => row?.ItemId ?? 0);

    public override void InitModel()
    {
        base.InitModel();
        oriCostume.DefaultPlayerLookSetting();
        setFilterCalculation(0);
    }

    public void WeaponTab() => ShowTab(ItemMainCategory.Weapon);
    public void ArmorTab() => ShowTab(ItemMainCategory.Armor);
    public void CostumeTab() => ShowTab(ItemMainCategory.Costume);
    public void VehicleTab() => ShowTab(ItemMainCategory.Vehicle);
    public void FilterToLeft() => setFilterCalculation(-1);
    public void FilterToRight() => setFilterCalculation(1);

    private void ShowTab(ItemMainCategory tab)
    {
        currentTabType = tab;
        SetCharOrVehicle(tab != ItemMainCategory.Vehicle);
        setDraggalbePanel();
    }

    private void setFilterCalculation(int step)
    {
        currentFilter = Math.Clamp(currentFilter + step, 0, etcFilterIndex);
        (ShowLeftArrow.IsActive, ShowRightArrow.IsActive) = (currentFilter > 0, currentFilter < etcFilterIndex);
        FilterStateLabel.Text = FilterName;
        setDraggalbePanel();
    }

    private void setDraggalbePanel()
    {
        var arena = currentFilter == etcFilterIndex ? 0 : currentFilter;
        var rows = l_ItemBook.List.Where(row => row.Tab == (int)currentTabType && (currentFilter == 0 || row.Arena == arena));
        var itemList = makeGuideList(rows).ConvertAll(id => id == 0 ? null : makeItemInfo(id));
        dragPanel.Fill<ItemCard>(itemList.Count, (card, i) =>
        {
            card.GuideCardSetting(ItemCard.ItemCardSize.Big, itemList[i], ClickItem);
            var isTriedOn = itemList[i] is { } item && IsTriedOn(item);
            card.ShowDetailTexture(isTriedOn);
            card.SelectActive(isTriedOn);
        });
    }

    private static vt_PlayerItem makeItemInfo(int itemId)
    {
        var item = vt_PlayerItem.CreateItem(0, itemId, 1, isFirst: true)!;
        (item.Rank, item.Quality) = ((int)ItemRank.Legend, (int)ItemQuality.Rank_S);
        item.Elv = l_SystemVariable.GetData<int>(SystemVariable.EnchantMaxLevel);
        return item;
    }
}
