namespace Game.Lobby;

/// <summary>Shows things that were chosen elsewhere with what they bring, and sells them together.</summary>
public sealed class InvenSimpleSellPopup : BaseDialog
{
    public UIDraggablePanel2 _SmallScrollView;
    public Label _sellCoinLabel;

    private readonly ItemSale sale = new();
    private List<vt_PlayerItem> _sendSellList = [];

    public override EPopUpType Type => EPopUpType.InvenSimpleSellPopup;

    /// <summary>Leaves out what the quick sale would not take either.</summary>
    public void SetItems(IEnumerable<vt_PlayerItem> items)
    {
        _sendSellList = [.. items.Where(QuickSale.IsForSale)];
        _sellCoinLabel.Text = $"{_sendSellList.Sum(item => item.Item.SellCoinCount):#,0}";
        _SmallScrollView.Fill<ItemCard>(_sendSellList.Count, (card, i) => card.UpdateItem(ItemCard.ItemCardSize.Small, _sendSellList[i]));
    }

    public void SellItemList() => sale.Send(_sendSellList, () =>
    {
        if (this) OnClose();
    });
}
