namespace Game.Lobby;

using static ItemCard;

/// <summary>The player's materials, one family at a time. The chosen stack can be sold, or reworked into another rank.</summary>
public sealed class MaterialEditForm : BaseForm
{
    public SceneObject _leftItemInfo, _leftItemInfoNotShow;
    public CardSlot _itemObject;
    public Label _itemName, _itemTip, _itemCount;

    /// <summary>The same stacks on big and on small cards; each list stands in a frame that is shown or hidden with its sign.</summary>
    public UIDraggablePanel2 _bigScrollView, _smallScrollView;
    public SceneObject _bigScrollIcon, _smallScrollIcon;

    private bool _showBigScroll = true;
    private ItemMainCategory family = ItemMainCategory.WeaponMaterial;
    private vt_PlayerItem? _targetItem;

    public override EFormType Type => EFormType.MaterialEditForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.UIInven_Equip_01;

    private UIDraggablePanel2 ShownList => _showBigScroll ? _bigScrollView : _smallScrollView;

    public override void Show()
    {
        base.Show();
        ChangeIcon(true);
        RefreshTargetItem();
    }

    public void ClickWeaponMaterial() => ShowFamily(ItemMainCategory.WeaponMaterial);
    public void ClickArmorMaterial() => ShowFamily(ItemMainCategory.ItemMaterial);
    public void ClickVehicleMaterial() => ShowFamily(ItemMainCategory.VehicleMaterial);
    public void ClickChangeItemScale() => ChangeIcon(!_showBigScroll);

    public void ChangeIcon(bool isBigIcon)
    {
        _showBigScroll = isBigIcon;
        _bigScrollView.Transform.Parent!.Owner.IsActive = _bigScrollIcon.IsActive = isBigIcon;
        _smallScrollView.Transform.Parent!.Owner.IsActive = _smallScrollIcon.IsActive = !isBigIcon;
        RefreshItem();
    }

    public void OnClickInven(object? item, ItemCard? card)
    {
        _targetItem = item as vt_PlayerItem;
        ShownList.Refill();
        RefreshTargetItem();
    }

    public void ClickSellItem()
    {
        if (_targetItem is not null)
            Root!.ShowPopUpType<Popup_SellBigPopup>(EPopUpType.Popup_SellBigPopup).OrNull()?.SetItemInfo(_targetItem, OnSelling);
    }

    public void OnSelling()
    {
        if (_targetItem is not { } stack) return;
        var gold = (long)stack.Item.SellCoinCount * stack.Count;
        InventoryRpcHelper.SellItem(stack.ItemUiid, this.ThenReadBag(() =>
        {
            SimpleToastPopup.Tell(UI_MESSAGE.SimpleToastGetLabel_02, gold);
            RefreshItmes();
        }));
    }

    public void ClickDissambleItem()
    {
        if (_targetItem is not null)
            Root!.ShowPopUpType<MaterialEditPopup>(EPopUpType.MaterialEditPopup).OrNull()?.SetTargetItem(_targetItem, RefreshItmes);
    }

    /// <summary>Lists the stacks anew, with none chosen.</summary>
    public void RefreshItmes()
    {
        if (!this) return;
        _targetItem = null;
        RefreshTargetItem();
        RefreshItem();
    }

    private void ShowFamily(ItemMainCategory chosen)
    {
        family = chosen;
        RefreshItmes();
    }

    private void RefreshItem()
    {
        // Its own material first, from common to fine.
        List<vt_PlayerItem> stacks = [.. Cache.Me.ListPlayerItem.Where(item => MaterialRecipe.Serves(item.Item, family))
            .OrderByDescending(item => item.Item.MainCategory == family).ThenBy(item => item.Item.SubCategory).ThenBy(item => item.ItemId)];
        ShownList.Fill<ItemCard>(stacks.Count, (card, i) =>
        {
            card.UpdateItem(_showBigScroll ? ItemCardSize.Big : ItemCardSize.Small, stacks[i]);
            card.SetClick(OnClickInven);
            card.SelectActive(stacks[i].ItemUiid == _targetItem?.ItemUiid);
        });
    }

    private void RefreshTargetItem()
    {
        (_leftItemInfo.IsActive, _leftItemInfoNotShow.IsActive) = (_targetItem is not null, _targetItem is null);
        if (_targetItem is not { } stack) return;
        var texts = ItemMessage.GetItemMessage(stack.ItemId);
        _itemObject.Show(stack);
        (_itemName.Text, _itemTip.Text) = (UIHelper.GetRankColorStr(texts.Name, stack.Item.Rank), texts.Desc);
        _itemCount.Text = UIHelper.TextCommaFormat(stack.Count);
    }
}
