namespace Game.Lobby;

/// <summary>The right side: a list that shows one item at a time.</summary>
public sealed partial class ItemDetailInfoPopup
{
    public SceneObject RightSide, _LeftArrow, _RightArrow;
    public UIDraggablePanel2 _RightInventory;
    public CentreOnChild _childCenter;

    /// <summary>The opener's own list, as it is now.</summary>
    private List<vt_PlayerItem> Items => EquipSelectLeft.Instance.OrNull()?.LISTITEMS ?? InvenForm.OrNull()?.LISTITEMS ?? [];

    public void OnLeftArrow()
    {
        _RightInventory.MoveItemLeft();
        Settle();
    }

    public void OnRightArrow()
    {
        _RightInventory.MoveItemRight();
        Settle();
    }

    protected override void OnCreated()
    {
        _RightInventory.DragStarted.Add(OnStartDrag);
        _childCenter.Finished.Add(OnFinishDrag);
    }

    private void RefreshList()
    {
        RightSide.IsActive = _bShowRight;
        if (!_bShowRight) return;
        var count = Items.Count;
        _RightInventory.Fill<ItemDetailInfoPopup_RightItem>(
            count, (row, i) => row.SetDetailListItem(ShownLeft, Items.ElementAtOrDefault(i), this, count, _leftMaxFlag));
        var first = Math.Max(0, Items.FindIndex(item => item.ItemUiid == _rightItem?.ItemUiid));
        if (first != 0) _RightInventory.StartSetPosition(first);
        ShowArrows(first);
    }

    /// <summary>An arrow turns the page at once, so the left side need not wait for the spring.</summary>
    private void Settle()
    {
        _childCenter.Centre();
        OnFinishDrag();
    }

    private void OnStartDrag() => _LeftArrow.IsActive = _RightArrow.IsActive = false;

    /// <summary>The left side follows: it shows what is worn in the place of the item that has come to rest.</summary>
    private void OnFinishDrag()
    {
        var row = _childCenter.Centred.OrNull()?.Get<ItemDetailInfoPopup_RightItem>();
        if (row == null || row.PlayerItem is not { } item) return;
        ShowArrows(row.ListItem!.Index);
        if (_leftItem is not null && EquipHelper.WornInPlaceOf(item, [_leftItem]) is not null) return;
        _leftItem = EquipHelper.WornInPlaceOf(item);
        _leftMaxFlag &= _leftItem is not null;
        SetData();
        CompareRows();
    }

    private void ShowArrows(int index) => (_LeftArrow.IsActive, _RightArrow.IsActive) = (index > 0, index < _RightInventory.ItemCount - 1);

    private void CompareRows()
    {
        foreach (var row in _RightInventory.Rows<ItemDetailInfoPopup_RightItem>())
            row.SetDetailListItem(ShownLeft, row.PlayerItem, this, _RightInventory.ItemCount, _leftMaxFlag);
    }
}
