namespace Game.Lobby;

/// <summary>Buying for real money. One purchase at a time waits for a guest's answer; from the hand-over on it is the store's.</summary>
public static partial class ShopDataHelper
{
    private sealed record Billing(string MarketCode, Action? Completed, Action<ShopProduct?>? Release);

    private static Billing? waiting;

    public static bool IsMarketCodeEmpty() => waiting is null;

    /// <summary>None while the store has not named its products, and for one that it does not sell.</summary>
    public static ProductInfo? GetProductInfo(int productId) => GameManager.I.StoreProductList?.Find(sold => sold.productId == productId);

    /// <summary>Empty for a product that the store does not sell.</summary>
    public static string GetProductPrice(int productId) => GetProductInfo(productId) switch
    {
        null => "",
        { price: "0" } => UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustFree),
        var sold => $"{sold.price} {sold.priceCurrencyCode}",
    };

    /// <param name="callback">Runs when the store has named its products: perhaps at once, or after the asking screen has gone.</param>
    public static void OnRequestIapInfo(Action? callback)
    {
        if (GameManager.I.StoreProductList is { Count: > 0 }) callback?.Invoke();
        else GameManager.I.RequsetIAP(callback);
    }

    /// <param name="func">The purchase is complete.</param>
    /// <param name="funcCancel">Runs exactly once: at the hand-over to the store, or when it is clear that there will be none.</param>
    public static void CheckGuestBilling(string? marketCode, Action? func, Action<ShopProduct?>? funcCancel)
    {
        if (!StoreManager.IsAvailable) SimpleToastPopup.Tell(UI_MESSAGE.ShopNoStore);
        if (!StoreManager.IsAvailable || waiting is not null || string.IsNullOrEmpty(marketCode))
        {
            funcCancel?.Invoke(null);
            return;
        }
        waiting = new(marketCode, func, funcCancel);
        if (SocialManager.I.GetConnectIdpType() is LoginCode.Guest or LoginCode.TavikGuest or LoginCode.End)
            GameManager.I.StartRoutine(WarnGuest(waiting));
        else BuyProduct();
    }

    public static void BuyProduct()
    {
        if (waiting is null) return;
        GameManager.I.StoreMgr.OrNull()?.RequestBuy(waiting.MarketCode, waiting.Completed);
        ClearBillingData();
    }

    public static void ClearBillingData()
    {
        var released = waiting;
        waiting = null;
        released?.Release?.Invoke(null);
    }

    /// <summary>The box can go without an answer: by Back, for another message, or with its scene.</summary>
    private static IEnumerator WarnGuest(Billing purchase)
    {
        var warning = UIHelper.GetLocalSwitchUI(UI_MESSAGE.PaymentsCaution);
        var box = UIManager.I.Ask(warning, E_BUTTONSTYLE.BUTTON_OKCLOSE, BuyProduct, ClearBillingData);
        while (box && box.AlreadyShown(box.LabelTitle.Text, warning)) yield return null;
        if (ReferenceEquals(waiting, purchase)) ClearBillingData();
    }
}
