namespace Game.Lobby;

/// <summary>What all bridges share: the events, the products on sale, and which of them was tried last.</summary>
public abstract class StoreBridge : Component, IStoreLogic
{
    /// <summary>By the store's ids; none before they were asked for.</summary>
    protected Dictionary<string, ProductInfo>? products;
    /// <summary>A store does not say which purchase has failed.</summary>
    protected string _LastTriedMarketId = "";

    public event RequestProductsInfoSucceed? OnRequestProductsInfoSucceed;
    public event ReqeustProductsInfoFailed? OnRequestProductsInfoFailed;
    public event PurchaseSucceed? OnPurchaseSucceed;
    public event PurchaseFailed? OnPurchaseFailed;
    public event PurchaseCancel? OnPurchaseCancel;
    public event ConsumeSucceed? OnConsumeSucceed;
    public event ConsumeFailed? OnConsumeFailed;
    public event GetMarketProductIds? OnGetMarketProductIds;
    public event PendingListCheck? OnPendingListCheck;

    public bool NeedToFetchProductsInfo => products is not { Count: > 0 };

    public bool CanBuy(string marketProductId) => products?.ContainsKey(marketProductId) ?? false;

    public abstract void RequestProductsInfo();
    public abstract void Purchase(string marketProductId, string payload, string? extraData);
    public abstract void FinishTransaction(PurchaseParam param);

    protected static void TellNotSupported() =>
        StoreMessages.ShowErrorPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.GooglePlayStoreUpdateError));

    protected string[]? AskForIds() => OnGetMarketProductIds?.Invoke();
    protected void TellProducts() => OnRequestProductsInfoSucceed?.Invoke([.. products!.Values]);
    protected void TellNoProducts(string error) => OnRequestProductsInfoFailed?.Invoke(error);
    protected void TellUnfinished(Dictionary<string, PurchaseParam> unfinished) => OnPendingListCheck?.Invoke(unfinished);
    protected void TellPaid(PurchaseParam param, bool isRestoreMode) => OnPurchaseSucceed?.Invoke(param, isRestoreMode);
    protected void TellNotFinished(string error) => OnConsumeFailed?.Invoke(error);

    protected void TellFinished(PurchaseParam param)
    {
        if (!string.IsNullOrEmpty(param.marketProductId)) OnConsumeSucceed?.Invoke(param);
    }

    protected void TellFailed(string error, int code)
    {
        if (_LastTriedMarketId != "") OnPurchaseFailed?.Invoke(_LastTriedMarketId, error, code);
    }

    protected void TellCancelled()
    {
        if (_LastTriedMarketId != "") OnPurchaseCancel?.Invoke(_LastTriedMarketId);
    }
}
