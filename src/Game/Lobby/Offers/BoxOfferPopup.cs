/*
 * Sells one of two products, which a subclass names in Products and unpacks in ContentsOf.
 * Choosing a tier runs ShowTier, which finds the product and lists its contents, and RefreshInfo
 * then takes status and price from the shop data. RefreshInfo runs again on later answers from the
 * shop, so the same tier can change between buyable and not.
 */
namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>Two boxes, each of which can be bought as long as the shop says so.</summary>
public abstract class BoxOfferPopup : TwoTierPopup
{
    public Label TierLabel, NoBuyLabel;
    public SceneObject BuyButton, NoBuyBoj;
    public PriceView Price;

    private l_Product? ProductData;
    private ShopProduct? data;

    protected abstract (int First, int Second) Products { get; }

    public override void Show()
    {
        base.Show();
        OnClickFirstTier();
        if (Cache.Me.ShopDisplayResult is null) AskShop();
    }

    public void Buy()
    {
        if (data is not null && BuyButton.IsActive) BuyByIapAndOther(ProductData, data, SucCallback, () => SucCallback(null));
    }

    protected abstract List<PassBuyLevelItem> ContentsOf(l_Product product);

    protected override void ShowTier(bool isFirst)
    {
        ProductData = l_Product.Find(isFirst ? Products.First : Products.Second);
        TierLabel.Text = ProductData is null ? "" : LocalSwitch.GetLocalShopMessage(ProductData.ProductId).ProductDesc;
        ShowRewards(ProductData is null ? [] : ContentsOf(ProductData));
        RefreshInfo();
        // The answer can come after the dialog has been destroyed, so it is checked again then.
        OnRequestIapInfo(() => this.OrNull()?.RefreshInfo());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Taken out so that a later purchase does not call into a destroyed dialog.
        BuyCallback -= SucCallback;
    }

    private void RefreshInfo()
    {
        data = ProductData is null ? null : RequestProductDisplays(ProductData.ProductId);
        // Without shop data the comparison is false, so the button hides and the note says that it
        // is not sold here.
        BuyButton.IsActive = data?.Status == ProductStatus.Normal;
        NoBuyBoj.IsActive = !BuyButton.IsActive;
        NoBuyLabel.Text = data is null ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopNotSoldHere) : GetBuyString(data.Status);
        if (data is not null) ShowPrice(Price, ProductData!, data);
    }

    private void AskShop() => ShopRpcHelper.ProductDisplays(this.ThenQuietly<ShopDisplayResult>(_ => RefreshInfo()));

    private void SucCallback(ShopProduct? _)
    {
        LobbyArenaBoxUtil.RequestTimeBoxes();
        AskShop();
    }
}
