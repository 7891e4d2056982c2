namespace Game.Lobby;

/// <summary>A product in a list: what all kinds show of it, and the way to the dialog that buys it.</summary>
public abstract class BaseShopListItem : UIScrollListBase
{
    /// <summary>The <see cref="ShopProduct.InitType"/> of a limit that begins anew each day.</summary>
    private const int Daily = 3;

    public Label? DescLabel, CountLabel;
    public Label StockLabel, EventLabel;
    public Sprite RibbonSprite;
    public PriceView Price;
    public SceneObject FreeNewMark;

    /// <summary>-1 in a list that is no tab of the shop.</summary>
    protected int TabId;
    protected l_Product? ProductData;
    protected ShopMessage ShopMsg;

    public ShopProduct? ShopItem { get; private set; }

    public static bool IsBuyPossible_Stock(ShopProduct? product) => product?.Status == ProductStatus.Normal;

    /// <param name="data">None leaves the row as it looks.</param>
    public virtual void SetData(ShopProduct? data, int tabId)
    {
        (ShopItem, TabId, ProductData) = (data, tabId, data is null ? null : ShopDataHelper.GetProductData(data.ProductId));
        if (data is not null) ShopMsg = LocalSwitch.GetLocalShopMessage(data.ProductId);
        Refresh();
        if (ProductData is not null && !ShopDataHelper.IsSoldHere(ProductData))
            ShopDataHelper.OnRequestIapInfo(() => this.OrNull()?.Refresh());
    }

    public void Refresh()
    {
        if (ShopItem is not null && ProductData is not null) Draw(ProductData, ShopItem);
    }

    /// <summary>A purchase is over, however it ended. The row may be gone by then.</summary>
    /// <param name="data">What the shop says of the product now; none: nothing new.</param>
    public virtual void RefreshAfter(ShopProduct? data)
    {
        if (this) SetData(data ?? ShopItem, TabId);
    }

    public void Buy()
    {
        if (ProductData is null) return;
        if (!IsBuyPossible_Stock(ShopItem) || ShopDataHelper.LacksRoom(ProductData)) Refresh();
        else ShopItemBuyPopup.Ask(ShopItem!, this);
    }

    protected virtual void Draw(l_Product product, ShopProduct offer)
    {
        DescLabel.OrNull()?.Text = ShopMsg.ProductDesc;
        StockLabel.Owner.IsActive = offer.Stock >= 0;
        var stock = offer.InitType == Daily ? UI_MESSAGE.ShopBoughtToday : UI_MESSAGE.ShopProductSaleTotalCount;
        StockLabel.Text = UIHelper.GetLocalSwitchUI(stock, offer.Sales, offer.Stock);
        if (CountLabel)
        {
            CountLabel.Owner.IsActive = product is { ItemCount: > 1, ProductType: not (ProductType.Package or ProductType.Buff) }
                && !ShopDataHelper.IsContainFormat(ShopMsg.ProductName);
            CountLabel.Text = $"×{product.ItemCount:#,##0}";
        }
        var ribbon = l_EventLabel.List.Find(row => row.EventLabelId == offer.Ribbon);
        RibbonSprite.Owner.IsActive = ribbon is not null;
        if (ribbon is not null) (EventLabel.Text, RibbonSprite.Picture) = (LocalSwitch.GetLocalUIString(ribbon.UiMsgId), ribbon.AssetName);
        PriceInfoSetting(product, offer);
    }

    private void PriceInfoSetting(l_Product product, ShopProduct offer)
    {
        var isOnSale = IsBuyPossible_Stock(offer);
        FreeNewMark.IsActive = isOnSale && ShopDataHelper.IsFree(product, offer);
        if (isOnSale) ShopDataHelper.ShowPrice(Price, product, offer);
        else Price.Show(ShopDataHelper.GetBuyString(offer.Status));
        Price.Sum.Alpha = isOnSale && ShopDataHelper.IsSoldHere(product) ? 1 : 0.7f;
    }
}
