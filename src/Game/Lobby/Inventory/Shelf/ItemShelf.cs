namespace Game.Lobby;

/// <summary>
/// The player's things of one tab, as big or small cards under four filters. Its owner has the tabs, and says what a press does.
/// The tab <see cref="ItemMainCategory.WeaponMaterial"/> holds all materials.
/// </summary>
public sealed partial class ItemShelf : Component
{
    public UIDraggablePanel2 _BigScrollView, _SmallScrollView;
    public SceneObject BigCards, SmallCards, _ItemIconBig, _ItemIconSmall;

    /// <summary>What is worn, on any page, is listed too, and first.</summary>
    public bool ListsWorn;
    public bool HasToolTips;

    private Dictionary<ItemMainCategory, InvenFilter> memory = [];
    private List<vt_PlayerItem> worn = [];
    private Click? press;
    private Action<ItemCard, vt_PlayerItem>? mark;
    private bool _SelectBigIcon = true;

    /// <summary>In the order shown. Each change of tab or filter makes a new list.</summary>
    public List<vt_PlayerItem> Items { get; private set; } = [];

    /// <summary>Lists other things than the tab's, in an order of its own. What is new among them stays so.</summary>
    public Func<InvenFilter, List<vt_PlayerItem>>? Source { get; set; }

    public ItemMainCategory Tab { get; private set; }
    public NewItemMarks NewMarks { get; } = new();
    public UIDraggablePanel2 List => _SelectBigIcon ? _BigScrollView : _SmallScrollView;

    private InvenFilter Filter => memory.TryGetValue(Tab, out var known)
        ? known
        : memory[Tab] = InvenFilter.New(0, 0, 0, ItemSubCategory.None, (int)UI_MESSAGE.ChattingForm_01);

    /// <param name="filters">Where each tab's filter and line are kept, beyond the life of the screen.</param>
    /// <param name="marking">Sets the owner's marks on a card, after those for new, locked, better or worse, and the page.</param>
    public void Init(Dictionary<ItemMainCategory, InvenFilter> filters, Click pressed, Action<ItemCard, vt_PlayerItem>? marking = null)
    {
        (memory, press, mark) = (filters, pressed, marking);
        OfferFilters();
        ShowSize();
    }

    /// <summary>Another tab comes back as it was left. The one on show is read anew from the cache, and stays where it is.</summary>
    public void ShowTab(ItemMainCategory tab)
    {
        var isSame = tab == Tab;
        if (!isSame) memoryRelocator();
        Tab = tab;
        if (Source is null) NewMarks.ShowTab(tab);
        UpdateListItems();
        if (isSame)
        {
            Redraw();
            return;
        }
        ShowFilters();
        DrawFromTop();
        if (Filter.offsetIndex > 0 && Items.Count > 0) List.RelocateWithStep(Filter.offsetIndex, Items.Count);
    }

    /// <summary>Draws <see cref="Items"/> again, without scrolling.</summary>
    public void Redraw()
    {
        foreach (var card in List.Rows<ItemCard>()) card.RefreshUI();
        List.Refill(Items.Count);
    }

    /// <summary>Notes the line in view, for the next time that this tab is shown.</summary>
    public void memoryRelocator()
    {
        if (Tab != ItemMainCategory.None) Filter.offsetIndex = List.OffsetToIndex();
    }

    public void SwitchIconSize()
    {
        _SelectBigIcon = !_SelectBigIcon;
        foreach (var filter in memory.Values) filter.offsetIndex = 0;
        ShowSize();
        DrawFromTop();
    }

    private void ShowSize()
    {
        BigCards.IsActive = _ItemIconBig.IsActive = _SelectBigIcon;
        SmallCards.IsActive = _ItemIconSmall.IsActive = !_SelectBigIcon;
    }

    private void UpdateListItems()
    {
        if (Source is not null)
        {
            Items = Source(Filter);
            return;
        }
        var found = Filter switch
        {
            _ when Tab == ItemMainCategory.WeaponMaterial => EquipHelper.GetInventoryOnlyMaterial(),
            { sortQual: 0, sortGrade: 0, filter: ItemSubCategory.None } => EquipHelper.GetInventoryOnlyMainCategory(Tab, ListsWorn),
            var wish => EquipHelper.GetInventoryEquipItems(Tab, wish.filter, wish.sortQual, wish.sortGrade, ListsWorn),
        };
        worn = Cache.Me.SelectedPlayerEquipItem;
        foreach (var item in found.Concat(worn))
            if (item.Item.MainCategory == ItemMainCategory.Weapon) item.calcWeaponAtk();
        Items = ItemOrder.Sorted(found, Filter, NewMarks.IsNew, ListsWorn);
    }

    private void DrawFromTop()
    {
        List.Init(Items.Count, (row, index) => Draw(row.Target.Require<ItemCard>(), Items[index]), removeAllItem: false);
        List.ResetPosition();
    }

    private void Draw(ItemCard card, vt_PlayerItem item)
    {
        card.UpdateItem(_SelectBigIcon ? ItemCard.ItemCardSize.Big : ItemCard.ItemCardSize.Small, item, HasToolTips);
        card.NewActive(NewMarks.IsNew(item));
        card.LockActive(item.IsLocked);
        card.MarkActive(EquipHelper.IsUpDownType(item, worn));
        card.PresetActive(PresetDataHelper.GetPresetPageNum(item.ItemUiid));
        card.SetClick(press);
        mark?.Invoke(card, item);
    }
}
