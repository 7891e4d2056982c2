namespace Game.Lobby;

/// <summary>A stall with wares of the event's own, paid in one currency.</summary>
public sealed class EventModule_Shop : EventModuleBase
{
    private const int NoTab = -1;

    public GameUITexture tex_Icon;
    public Label label_eventCoin;
    public UIDraggablePanel2 scroll_List;

    private l_Item? costItem;
    private List<ShopProduct> _products = [];

    public override void SetData()
    {
        costItem = l_Item.Find(jsonObj.Number("costId")) ?? costItem;
        if (costItem is not null) UIHelper.ShowImage(tex_Icon, costItem.AssetName);
        ShowBalance();
        EventAchievementRpcHelper.GetEventProductDisplays(eventElement.EventId, ShowWares);
        startEndTimer();
    }

    private void ShowBalance() => label_eventCoin.Text = costItem is null ? "-" : $"{Cache.Me.GetCostToType(costItem.SubCategory)}";

    private void ShowWares(List<ShopProduct> products)
    {
        if (!this) return;
        _products = products.FindAll(offer => l_Product.Find(offer.ProductId) is not null);
        scroll_List.Fill<ShopListItem>(_products.Count, (row, index) =>
        {
            row.SetData(_products[index], NoTab);
            row.SetRefreshFunc(Refresh);
        });
    }

    /// <summary>All rows are drawn anew: their prices tell whether the player can still pay them.</summary>
    private void Refresh(ShopProduct? product)
    {
        ShowBalance();
        if (_products.FindIndex(known => known.ProductId == product?.ProductId) is >= 0 and var index) _products[index] = product!;
        scroll_List.Refill();
    }
}
