namespace Game.Lobby;

/// <summary>What a store says of a payment. Receipt and signature prove it, and are never logged.</summary>
/// <param name="marketProductId">Empty when the payment fits no product; nothing else is known then.</param>
/// <param name="transactionId">The store's own; some have none.</param>
public readonly record struct PurchaseParam(
    string marketProductId, string? price = null, string? currencyCode = null, string? transactionId = null, string? receipt = null,
    string? signature = null)
{
    public override string ToString() => $"Purchase of {marketProductId}";
}

public delegate void RequestProductsInfoSucceed(List<ProductInfo> products);
public delegate void ReqeustProductsInfoFailed(string error);
/// <param name="isRestoreMode">It was paid in an earlier run.</param>
public delegate void PurchaseSucceed(PurchaseParam param, bool isRestoreMode);
public delegate void PurchaseFailed(string productId, string error, int code);
public delegate void PurchaseCancel(string productId);
public delegate void ConsumeSucceed(PurchaseParam param);
public delegate void ConsumeFailed(string error);
public delegate string[]? GetMarketProductIds();
/// <param name="unfinished">All that the store still holds, by product.</param>
public delegate void PendingListCheck(Dictionary<string, PurchaseParam> unfinished);

/// <summary>
/// The bridge to a store that takes real money. Products go by the store's ids. Any answer may come before the call returns.
/// </summary>
public interface IStoreLogic
{
    event RequestProductsInfoSucceed? OnRequestProductsInfoSucceed;
    event ReqeustProductsInfoFailed? OnRequestProductsInfoFailed;
    event PurchaseSucceed? OnPurchaseSucceed;
    event PurchaseFailed? OnPurchaseFailed;
    event PurchaseCancel? OnPurchaseCancel;
    event ConsumeSucceed? OnConsumeSucceed;
    event ConsumeFailed? OnConsumeFailed;
    event GetMarketProductIds? OnGetMarketProductIds;
    event PendingListCheck? OnPendingListCheck;

    void RequestProductsInfo();

    bool CanBuy(string marketProductId);

    /// <summary>Ends in exactly one of success, failure and cancel.</summary>
    /// <param name="payload">The game server's number for this purchase.</param>
    /// <param name="extraData">What that server has to say to the store.</param>
    void Purchase(string marketProductId, string payload, string? extraData);

    /// <summary>Lets the store forget a purchase that the game's server has dealt with.</summary>
    void FinishTransaction(PurchaseParam param);
}
