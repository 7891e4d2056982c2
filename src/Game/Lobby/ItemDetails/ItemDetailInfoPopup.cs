namespace Game.Lobby;

/// <summary>What is worn at the left, and at the right the opener's list, one item at a time and measured against it.</summary>
public sealed partial class ItemDetailInfoPopup : BasePopupForm
{
    public ItemButtons _LeftEquip;
    public ItemDetailHost LeftDetail;
    public Label LeftHeading, _CompareVsUnequip;
    public SceneObject _TabLock, _BottomButtons;

    /// <summary>Keeps the left side's room, so that the arrows stay under the pointer while the player pages.</summary>
    public SceneObject NothingWorn;

    private vt_PlayerItem? _leftItem, _rightItem;
    private bool _bShowRight, _onlyShow;
    private BodyType _bodyType;

    /// <summary>Both sides show what their items can grow into. The buttons still act on the real ones.</summary>
    private bool _leftMaxFlag;

    public override EFormType Type => EFormType.ItemDetailInfoPopup;

    /// <summary>The bag that opened it; none for other openers, and once the bag has closed.</summary>
    public InventoryForm? InvenForm { get => field.OrNull(); private set; }

    /// <summary>After closing it stays for a moment, and answers may come later still.</summary>
    private bool IsInFront => this && Root!.currentForm == this;

    private vt_PlayerItem? ShownLeft => _leftMaxFlag && _leftItem is not null ? ItemGrowth.MaximumOf(_leftItem) : _leftItem;

    /// <param name="rightItem">Where the list begins.</param>
    /// <param name="onlyShow">The left side has no buttons.</param>
    /// <param name="bodyType">Whose clothes the left card shows; none means the player's own.</param>
    public void SetDetailItem(
        vt_PlayerItem? leftItem, vt_PlayerItem? rightItem, bool showRight, InventoryForm? parent, bool onlyShow, BodyType bodyType)
    {
        _leftItem = leftItem;
        _rightItem = rightItem;
        InvenForm = parent;
        _onlyShow = onlyShow;
        _bodyType = bodyType;
        _leftMaxFlag = false;
        _bShowRight = showRight && !SurvivalUtil.bInnerSurvival && Items.Count > 0;
        _BottomButtons.IsActive = _TabLock.IsActive = !_onlyShow;
        SetData();
        RefreshList();
        if (!_onlyShow) QuestHelper.PointToSmith(_LeftEquip.BuildUp.Owner, _LeftEquip.Advancement.Owner);
    }

    /// <summary>Finds both items again in a bag that was read anew.</summary>
    public void RefreshDetailList()
    {
        if (InvenForm == null) return;
        InvenForm.RefreshSelectList();
        SetDetailItem(Fresh(_leftItem), Fresh(_rightItem), _bShowRight, InvenForm, false, BodyType.None);

        static vt_PlayerItem? Fresh(vt_PlayerItem? item) => Cache.Me.ListPlayerItem.Find(owned => owned.ItemUiid == item?.ItemUiid);
    }

    public void RefreshModel(ItemMainCategory category, ItemSubCategory kind, bool isEquipped)
    {
        if (InvenForm) InvenForm.RefreshModel(category, kind, isEquipped);
        else PresetDataHelper.RefreshEquipItem();
    }

    public void RefreshListItem(vt_PlayerItem item) => InvenForm.OrNull()?.RefreshListItem(item);

    public void RefreshListClose(bool refresh)
    {
        if (refresh) InvenForm.OrNull()?.RefreshSeverList();
        if (IsInFront) OnClose();
    }

    public void OnBuildUp() => ItemButtons.Enchant(_leftItem!);

    public void ClickAdvancement() => ItemButtons.Evolve(_leftItem!);

    /// <summary>Only a costume can be taken off; for all else the same button turns the look at the last forms on and off.</summary>
    public void OnUnEquip()
    {
        if (_leftItem is not { } item) return;
        if (item.Item.MainCategory == ItemMainCategory.Costume)
        {
            InventoryRpcHelper.UnEquip(item.ItemUiid, Root!.Then(() => TakenOff(item.Item)));
            return;
        }
        _leftMaxFlag = !_leftMaxFlag;
        SetData();
        CompareRows();
    }

    public void ClickItemLock()
    {
        if (_leftItem is not { } item) return;
        InventoryRpcHelper.LockItem(item.ItemUiid, !item.IsLocked, Root!.Then<vt_PlayerItem>(changed =>
        {
            RefreshListItem(changed);
            InvenForm.OrNull()?.RefreshEquip();
            if (!this || _leftItem?.ItemUiid != changed.ItemUiid) return;
            _leftItem = changed;
            SetData();
        }));
    }

    private void TakenOff(l_Item costume)
    {
        RefreshModel(costume.MainCategory, costume.SubCategory, false);
        RefreshListClose(false);
    }

    private void SetData()
    {
        _LeftEquip.Owner.IsActive = _leftItem is not null;
        NothingWorn.IsActive = _leftItem is null;
        if (ShownLeft is not { } shown) return;
        LeftDetail.Show(null, shown, _bodyType);
        _LeftEquip.Show(shown);
        LeftHeading.Text = UIHelper.GetLocalSwitchUI(_leftMaxFlag ? UI_MESSAGE.DetailGrown : UI_MESSAGE.DetailWorn);
        _CompareVsUnequip.Text = UIHelper.GetLocalSwitchUI(
            !ItemGrowth.Grows(shown) ? UI_MESSAGE.Unequip : _leftMaxFlag ? UI_MESSAGE.DetailAsItIs : UI_MESSAGE.FinalGrowthCompare);
    }
}
