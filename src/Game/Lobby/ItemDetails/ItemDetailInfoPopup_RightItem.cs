namespace Game.Lobby;

/// <summary>
/// One page of the <see cref="ItemDetailInfoPopup"/>'s list, with what can be done to its item. By the time of an answer the page may show
/// another item or be gone, so each action keeps its own item and waits with the root.
/// </summary>
public sealed class ItemDetailInfoPopup_RightItem : UIScrollListBase
{
    public ItemDetailHost Detail;
    public Label Heading, _haveItemCount;
    public SceneObject _BottomButtons, _btnEquipOn, _btnMaterial;

    private vt_PlayerItem? _equipItem;
    private ItemDetailInfoPopup _ParentForm = null!;
    private int _tabCount;
    private bool _bMaxFlag;

    /// <summary>The real record, also while its last form is shown.</summary>
    public vt_PlayerItem? PlayerItem { get; private set; }

    private static BaseFormScene Root => UIManager.BaseScene!;

    public void SetDetailListItem(vt_PlayerItem? compared, vt_PlayerItem? item, ItemDetailInfoPopup popup, int tabCount, bool showsMaximum)
    {
        _equipItem = compared;
        PlayerItem = item;
        _ParentForm = popup;
        _tabCount = tabCount;
        _bMaxFlag = showsMaximum;
        _BottomButtons.IsActive = !EquipSelectLeft.IsAlive;
        RefreshInfo();
    }

    public void RefreshInfo()
    {
        if (PlayerItem is not null) SetItemData(_equipItem, _bMaxFlag ? ItemGrowth.MaximumOf(PlayerItem) : PlayerItem);
    }

    public void SetItemData(vt_PlayerItem? compared, vt_PlayerItem item)
    {
        Detail.Show(compared, item).PresetActive(PresetDataHelper.GetPresetPageNum(item.ItemUiid));
        this.Require<ItemButtons>().Show(item);
        (_btnEquipOn.IsActive, _btnMaterial.IsActive) = (item.IsEquipment, !item.IsEquipment);
        Heading.Text = UIHelper.GetLocalSwitchUI(_bMaxFlag ? UI_MESSAGE.DetailGrown : UI_MESSAGE.DetailInBag);
        _haveItemCount.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.IhaveThisItems, (ListItem?.Index ?? 0) + 1, _tabCount);
    }

    public void OnEquip()
    {
        if (PlayerItem is not { Item: var row } item) return;
        InventoryRpcHelper.Equip(item.ItemUiid, Root.Then(() =>
        {
            _ParentForm.RefreshModel(row.MainCategory, row.SubCategory, true);
            _ParentForm.RefreshListClose(false);
        }));
    }

    public void OnSell()
    {
        if (PlayerItem is not { } item) return;
        if (item.IsLocked) Refuse(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.LOCKITEMERROR));
        else if (PresetDataHelper.GetPresetPageNum(item.ItemUiid) >= 0) Refuse(UIHelper.GetLocalSwitchUI(UI_MESSAGE.PresetItemError));
        else Root.ShowPopUpType<Popup_SellBigPopup>(EPopUpType.Popup_SellBigPopup).OrNull()?.SetItemInfo(item, () => OnSell2(item));
    }

    public void ClickLock()
    {
        if (PlayerItem is not { } item) return;
        InventoryRpcHelper.LockItem(item.ItemUiid, !item.IsLocked, Root.Then<vt_PlayerItem>(changed =>
        {
            if (this && PlayerItem?.ItemUiid == changed.ItemUiid)
            {
                PlayerItem = changed;
                RefreshInfo();
            }
            _ParentForm.RefreshListItem(changed);
            EquipSelectLeft.Instance.OrNull()?.RefreshListItem(changed);
        }));
    }

    public void OnBuildUp() => ItemButtons.Enchant(PlayerItem!);

    public void ClickAdvancement() => ItemButtons.Evolve(PlayerItem!);

    public void ClickMaterial() => Root.ShowFormType(EFormType.MaterialEditForm, false);

    private static void Refuse(string reason) => UIManager.I.Ask(reason, E_BUTTONSTYLE.BUTTON_OKONLY);

    private void OnSell2(vt_PlayerItem item) => InventoryRpcHelper.SellItem(item.ItemUiid, Root.ThenReadBag(() =>
    {
        SimpleToastPopup.Tell(UI_MESSAGE.SimpleToastGetLabel_02, item.Item.SellCoinCount);
        _ParentForm.RefreshListClose(true);
    }));
}
