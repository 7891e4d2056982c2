namespace Game.Lobby;

public enum PurchaseFailureReason
{
    PurchasingUnavailable, ExistingPurchasePending, ProductUnavailable, SignatureInvalid, UserCancelled, PaymentDeclined, Unknown,
}

/// <summary>A purchase that was begun and not finished. The fields stand in the file under their names, in this order.</summary>
public sealed class PendingPurchaseData
{
    /// <summary>The store's.</summary>
    public string productId = "";
    public PurchaseResult purchaseResult;
    /// <summary>The store's; empty before the payment.</summary>
    public string? transactionId;
}

public struct PurchaseResult
{
    /// <summary>The store has said that it is paid.</summary>
    public bool Success;
    public string? Receipt;
    public PurchaseFailureReason FailureReason;
    public string? CurrencyCode, PriceString;
    /// <summary>"C" with a transaction id of the store, "P" without.</summary>
    public string? PayType;
    /// <summary>The game server's number for the purchase.</summary>
    public string? Payload;
}
