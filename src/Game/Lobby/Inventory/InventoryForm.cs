namespace Game.Lobby;

using static ItemMainCategory;

/// <summary>The bag: the player's things in five tabs, beside the rider who wears the rest.</summary>
public sealed partial class InventoryForm : FittingForm
{
    /// <summary>In the order of <see cref="_tabs"/>.</summary>
    private static readonly ItemMainCategory[] Tabs = [Weapon, Armor, Costume, Vehicle, WeaponMaterial];

    private static readonly Dictionary<ItemMainCategory, InvenFilter> InvenSortMap = [];

    public TutorialUIExchange TutorialUI;
    public ItemShelf Shelf;
    public QuickSale Sale;
    public Toggle[] _tabs = [];
    public Label _InvenLimt, _SimpleSellTextLabel;
    public Button _InvenLimitBtn, SimpleSell;

    private vt_PlayerItem? _leftItem, _rightItem;

    public override EFormType Type => EFormType.InventoryForm;
    public override UI_MESSAGE? TopBarTitle => SurvivalUtil.bInnerSurvival ? UI_MESSAGE.SurvivalGearTitle : UI_MESSAGE.ButtonInven;

    /// <summary>What the tab on show lists, in its order.</summary>
    public List<vt_PlayerItem> LISTITEMS => Shelf.Items;

    /// <summary>Provisions and frames can be new too, but no tab would take their marks away.</summary>
    public static bool HasNewItem => Tabs.SelectMany(NewItemMarks.CategoriesOf).Any(Me.HasNewItem);

    private static UserCache Me => Cache.Me;
    private static vt_Player Player => Me.SelectedPlayer!;

    /// <summary>Every tab begins at its top again. The filters stay.</summary>
    public static void ResetRelocator()
    {
        foreach (var filter in InvenSortMap.Values) filter.offsetIndex = 0;
    }

    public override void InitModel()
    {
        BgmUtil.PlayLobbySubBgm();
        base.InitModel();
        Shelf.Init(InvenSortMap, ClickInventory, Sale.Mark);
        SetInventoryType();
        ShowHeader();
        if (SurvivalUtil.bInnerSurvival) return;
        RefrechStat();
        SelectTab(Math.Max(0, Array.IndexOf(Tabs, UIManager.I.GetLastInvenTab())));
        AchievementUtil.UpdateWornQuest();
        var weapon = Gear.AllBelow<EquipSlot>().First(slot => slot.Category == Weapon).Card.Card.OrNull()?.Owner;
        QuestHelper.PointToSmith(weapon, weapon);
        if (QuestHelper.SellEnable && QuestHelper.IsOn(QuestCode.SellGuide)) TutorialUI.Play();
    }

    public void SelectTab(int index)
    {
        var tab = Tabs[index];
        _tabs[index].Value = true;
        SetCharOrVehicle(tab != Vehicle);
        if (tab != Shelf.Tab) _bCostume = tab == Costume;
        RefreshEquip();
        Shelf.ShowTab(tab);
        SimpleSell.IsOn = tab != WeaponMaterial;
        Shelf.NewMarks.ShowOn(_tabs, Tabs);
        RefreshInvenLimitCount();
    }

    public void ShowShelf(ItemMainCategory category)
    {
        if (category != Shelf.Tab) SelectTab(Array.IndexOf(Tabs, category));
    }

    public void SelectTabWeapon() => SelectTab(0);

    public void RefreshScrollView() => Shelf.Redraw();

    /// <summary>Reads slots and list anew from the cache.</summary>
    public void RefreshSelectList()
    {
        if (this && Array.IndexOf(Tabs, Shelf.Tab) is var index and >= 0) SelectTab(index);
    }

    /// <summary>One thing has changed in the cache, as by being locked.</summary>
    public void RefreshListItem(vt_PlayerItem item)
    {
        LISTITEMS.Upsert(item, known => known.ItemUiid == item.ItemUiid);
        RefreshSelectList();
    }

    /// <summary>Reads all that the screen shows anew from the cache. The survival mode's side shows nothing of it.</summary>
    public void RefreshSeverList()
    {
        if (!this || SurvivalUtil.bInnerSurvival) return;
        RefreshSelectList();
        RefrechStat();
    }

    /// <summary>Switches the quick sale on or off; either drops what was chosen.</summary>
    public void ClickSimpleSell()
    {
        var isOn = !Sale.IsOpen;
        Gear.IsActive = !isOn;
        Sale.SetOpen(isOn);
        _SimpleSellTextLabel.Text = UIHelper.GetLocalSwitchUI(isOn ? UI_MESSAGE.JustClose : UI_MESSAGE.SimpleSell);
        UIHelper.SetUsable(_tabs[^1], !isOn);
        Shelf.Redraw();
    }

    public void ClickInvenBuy()
    {
        if (Sale.IsOpen) ClickSimpleSell();
        var box = UIManager.I.ShowLabelOnlyPopup(
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.BagMoreRoom), UIHelper.GetLocalSwitchUI(UI_MESSAGE.InvenAddPopupCaption, BagRoom.AddCount),
            E_BUTTONSTYLE.BUTTON_PRICE, E_LABELSTYLE.LABEL_ONLY, () => BagRoom.Buy(RefreshSelectList));
        if (box) box.SetPriceButtonString(ItemSubCategory.Goldbar, BagRoom.AddPrice, "", false);
    }

    /// <summary>Opens the details of what was pressed last once more.</summary>
    public void ClickRefresh()
    {
        if (_leftItem is not null || _rightItem is not null) ShowDetails(showRight: true, showOnly: false);
    }

    protected override void OnCreated() => Me.LOBBY_RESULT = 0;

    private void RefreshInvenLimitCount()
    {
        var count = Me.GetInvenEquipItems().Count;
        (_InvenLimt.Text, _InvenLimt.Colour) = ($"{count}/{Player.Inventory}", count < Player.Inventory ? Palette.Text : Palette.Red);
        _InvenLimitBtn.IsOn = BagRoom.CanGrow;
    }

    private void ClickInventory(object? pressed, ItemCard? card)
    {
        if (pressed is not vt_PlayerItem item) return;
        if (Sale.IsOpen)
        {
            Sale.Toggle(item);
            return;
        }
        _rightItem = TutorialManager.I.IsPlaying ? item : Me.ListPlayerItem.Find(owned => owned.ItemUiid == item.ItemUiid);
        if (_rightItem is null || rootMain!.IsAsking()) return;
        _leftItem = EquipHelper.WornInPlaceOf(_rightItem);
        Shelf.memoryRelocator();
        QuestHelper.HideIndicator();
        if (Shelf.Tab != WeaponMaterial) ShowDetails(showRight: true, showOnly: false);
        else if (rootMain.ShowFormType(EFormType.MaterialDetailPopup, false) is MaterialDetailPopup chain)
            chain.SelectItem(_rightItem, RefreshSelectList);
    }

    private void ShowDetails(bool showRight, bool showOnly)
    {
        if (rootMain!.ShowFormType(EFormType.ItemDetailInfoPopup, false) is ItemDetailInfoPopup details)
            details.SetDetailItem(_leftItem, _rightItem, showRight, this, showOnly, BodyType.None);
    }
}
