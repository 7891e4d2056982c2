using System.Text.Json;

namespace Game.Lobby;

using static IBillingPlugin;

/// <summary>A payment in the form in which stores hand it on.</summary>
public readonly record struct StoreReceipt(string Store, string TransactionID, string Payload);

/// <summary>
/// Sells through a phone's billing service, which itself remembers unfinished purchases. The <see cref="StoreManager"/> takes this bridge
/// where it finds one on its object.
/// </summary>
public sealed class StoreLogic_Android : StoreBridge, IListener
{
    private const decimal cMEGA = 1_000_000;

    public string publicKey = "";

    private bool didQueryInventoryForProductsInfo;

    /// <summary>A desktop has none.</summary>
    public static IBillingPlugin? Plugin { get; set; }

    public bool IsNotSupport { get; private set; }

    public static StoreReceipt ReceiptOf(Order order) =>
        new("GooglePlay", order.OrderId ?? "", JsonSerializer.Serialize(new { json = order.Json, signature = order.Signature }));

    /// <summary>Signatures are the server's to check.</summary>
    public void Init()
    {
        if (Plugin is null) Ports.Billing.Ask(((IListener)this).BillingNotSupported);
        else Plugin.Init(this, publicKey, verifiesSignatures: false);
    }

    public override void RequestProductsInfo()
    {
        if (AskForIds() is not { } ids) return;
        (products, didQueryInventoryForProductsInfo) = ([], true);
        Plugin?.QueryInventory(ids);
    }

    public override void Purchase(string marketProductId, string payload, string? extraData)
    {
        _LastTriedMarketId = marketProductId;
        Plugin?.Purchase(marketProductId);
    }

    public override void FinishTransaction(PurchaseParam param) => ConsumeProduct(param.marketProductId);

    public void ConsumeProduct(params string[] marketProductIds) => Plugin?.Consume(marketProductIds);

    void IListener.BillingSupported() => RequestProductsInfo();

    void IListener.BillingNotSupported(string error)
    {
        IsNotSupport = true;
        TellNotSupported();
    }

    void IListener.InventoryAnswered(List<Order> unfinished, List<Product> details)
    {
        products = CreateProductsInfo(details);
        var pending = unfinished.Select(CreatePurchaseParam).DistinctBy(paid => paid.marketProductId)
            .ToDictionary(paid => paid.marketProductId);
        TellUnfinished(pending);
        foreach (var paid in pending.Values) TellPaid(paid, isRestoreMode: true);
        if (didQueryInventoryForProductsInfo) TellProducts();
    }

    void IListener.InventoryFailed(string error)
    {
        if (didQueryInventoryForProductsInfo) TellNoProducts(error);
    }

    void IListener.Purchased(Order order)
    {
        if (CreatePurchaseParam(order) is { marketProductId: not "" } paid) TellPaid(paid, isRestoreMode: false);
    }

    void IListener.NotPurchased(string error, int code) => TellFailed(error, code);
    void IListener.Consumed(Order order) => TellFinished(CreatePurchaseParam(order));
    void IListener.NotConsumed(string error) => TellNotFinished(error);

    protected override void OnEnabled() => Init();
    protected override void OnDisabled() => Plugin?.Unbind();

    private static Dictionary<string, ProductInfo> CreateProductsInfo(List<Product> details)
    {
        Dictionary<string, ProductInfo> known = [];
        foreach (var sold in details)
            if (ProductInfo.StoreRows.FirstOrDefault(row => row.MarketPid == sold.Id) is { } row
                && l_Product.Find(row.ProductId) is { } goods)
                known[sold.Id] = new(goods, sold.Id, sold.Title, sold.Description, sold.Currency, sold.PriceMicros, sold.Price);
        return known;
    }

    private PurchaseParam CreatePurchaseParam(Order order) => products?.GetValueOrDefault(order.ProductId) is { } sold
        ? new(order.ProductId, $"{sold.priceAmountMicros / cMEGA}", sold.priceCurrencyCode, order.OrderId, order.Json, order.Signature)
        : new("");
}
