/*
 * Presents a single pushed product and sells it. OpenIfPushed asks for the running offer and opens
 * the dialog, whose base class finds the table row and hands both to Fill, and Fill sets the info
 * and product that OnClickBuy needs. A successful purchase ends in SucCallback, which closes the
 * dialog. While it is open, Live holds it for others to find.
 */
namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>One product at a special price, for a time.</summary>
public sealed class PayPushPopup : TimedOfferPopup
{
    public CardSlot ProductItemCardPos;
    public GameUITexture DiscountIcon;
    public Label NameLabel, DescLabel;
    public SceneObject BuyButton;
    public PriceView Price;

    private RechargeActivityInfo? info;
    private l_Product? ProductData;

    public static PayPushPopup? Instance => Live<PayPushPopup>.Instance;
    public static bool IsAlive => Live<PayPushPopup>.IsAlive;

    public override EPopUpType Type => EPopUpType.PayPushPopup;

    protected override RechargeActivityType Kind => RechargeActivityType.Push;

    /// <summary>Opens it if the server has an offer that is to be seen now.</summary>
    public static void OpenIfPushed(Component screen) => Offer.RequestRunning(screen, RechargeActivityType.Push, offer =>
    {
        // The pattern also turns away a missing offer, so nothing opens without one.
        if (offer is { IsPush: true }) Open(EPopUpType.PayPushPopup, offer);
    });

    public override void Show()
    {
        base.Show();
        Live<PayPushPopup>.Set(this);
    }

    public override void OnClose()
    {
        // Cleared before the base closes the dialog, so that Instance no longer hands out one that
        // is closing.
        Live<PayPushPopup>.Set(null);
        base.OnClose();
    }

    public void OnClickBuy()
    {
        if (info is null || ProductData is null) return;
        // An offer already bought gets the message for an exceeded buy count, and no purchase is
        // begun.
        if (info.ActivityStatus == Offer.Over)
            SimpleToastPopup.CreateSimpleToastPopup(RpcExceptionHandling.GetErrorString((int)ContentsErrorCode.ShopProductExceedBuyCount));
        else BuyByIapAndOther(ProductData, RequestProductDisplays(ProductData.ProductId), SucCallback, () => SucCallback(null));
    }

    protected override void Fill(RechargeActivityInfo offer, l_RechargeActivity act)
    {
        (info, ProductData) = (offer, l_Product.Find(act.ProductId));
        UIHelper.ShowImage(DiscountIcon, act.AssetName);
        BuyButton.IsActive = ProductData is not null;
        if (ProductData is not { } product) return;
        var texts = LocalSwitch.GetLocalShopMessage(product.ProductId);
        (NameLabel.Text, DescLabel.Text) = (GetTitleStr(product, texts), texts.ProductDesc);
        ProductItemCardPos.Show(product.ItemId, product.ItemCount);
        // If the shop data lacks the product, an empty entry is shown in its place.
        ShowOffer(Price, product, RequestProductDisplays(product.ProductId) ?? new());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BuyCallback -= SucCallback;
    }

    private void SucCallback(ShopProduct? _)
    {
        Live<LobbyMainForm>.Instance.OrNull()?.SetPayPushActState(false);
        ShopRpcHelper.ProductDisplays();
        // The purchase may be answered after the dialog has gone, so the lobby and shop are
        // updated first, whether it lives or not.
        if (this) OnClose();
    }
}
