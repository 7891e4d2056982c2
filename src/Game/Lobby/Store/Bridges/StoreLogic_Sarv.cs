using System.Globalization;
using System.Text.Json;

namespace Game.Lobby;

using static MigrationConfig;

/// <summary>
/// Sells through the channel's kit, which only takes money: names and prices come from the game's tables, and it remembers no purchase.
/// Where the kit takes no money, nothing is on sale.
/// </summary>
public sealed partial class StoreLogic_Sarv : StoreBridge
{
    private string _transactionId = "";

    private static ChannelSdkInterface Kit => ChannelSdkInterface.Instance;

    /// <summary>Where the store tells of a payment. The live stores know that themselves.</summary>
    private static string PayNotifyUrl =>
        MigrationEnum is Migration.Live or Migration.ChinaDEMO || ServerAddresses.I.Purchases == ""
            ? ""
            : $"{ServerAddresses.I.Purchases}/IapSarvi/pingback";

    public override void RequestProductsInfo()
    {
        if (l_ProductStore.List is not { Count: > 0 }) return;
        if (NeedToFetchProductsInfo) products = Kit.TakesPayments ? ProductsOfTheTables() : [];
        TellProducts();
    }

    public override void Purchase(string marketProductId, string payload, string? extraData)
    {
        (_transactionId, _LastTriedMarketId) = (payload, marketProductId);
        if (products?.GetValueOrDefault(marketProductId) is not { } product) Sarv_purchaseFailedEvent("Invalid PID");
        else if (TryOrder(product, extraData) is { } order) Kit.Pay(order);
    }

    public override void FinishTransaction(PurchaseParam param) => TellFinished(param);

    public void Sarv_billingSupportedEvent() => RequestProductsInfo();
    public static void Sarv_billingNotSupportedEvent() => TellNotSupported();

    protected override void OnEnabled() =>
        (Kit.OnPaySuc, Kit.OnPayFail, Kit.OnPayCancel) = (Sarv_purchaseSucceededEvent, Sarv_purchaseFailedEvent, TellCancelled);

    protected override void OnDisabled() => (Kit.OnPaySuc, Kit.OnPayFail, Kit.OnPayCancel) = (null, null, null);

    private static Dictionary<string, ProductInfo> ProductsOfTheTables()
    {
        Dictionary<string, ProductInfo> known = [];
        foreach (var row in ProductInfo.StoreRows)
        {
            if (l_Product.Find(row.ProductId) is not { } goods) continue;
            var texts = LocalSwitch.GetLocalShopMessage(row.ProductId);
            known[row.MarketPid] =
                new(goods, row.MarketPid, texts.ProductName, texts.ProductDesc, row.DefaultCurrency, 0, row.DefaultPrice);
        }
        return known;
    }

    /// <summary>None, and the purchase has failed, when the server's order or the price cannot be read.</summary>
    private ChannelPayParams? TryOrder(ProductInfo product, string? extraData)
    {
        var player = Cache.Me.SelectedPlayer!;
        try
        {
            var order = JsonSerializer.Deserialize<JsonElement>(extraData ?? "");
            return new()
            {
                productId = $"{product.productId}", productName = product.description, productDesc = product.description,
                price = (int)double.Parse(product.price, CultureInfo.InvariantCulture), buyNum = 1,
                coinNum = unchecked((int)Cache.Me.Account.Cash),
                serverId = "0", serverName = "Live", vip = "vip1",
                roleId = $"{player.PlayerId}", roleName = player.PlayerName, roleLevel = player.Level,
                orderID = $"{long.Parse(order.Text("orderID") ?? order.Text("orderId") ?? "")}",
                extension = JsonSerializer.Serialize(order.GetProperty("extension")), payNotifyUrl = PayNotifyUrl,
            };
        }
        catch (Exception e) when (e is JsonException or FormatException or OverflowException or KeyNotFoundException)
        {
            Sarv_purchaseFailedEvent($"response got exception : {e.Message}");
            return null;
        }
    }

    private void Sarv_purchaseSucceededEvent(ChannelPayResult result)
    {
        if (int.TryParse(result.productID, out var productId) && ProductInfo.GetIAPProduct(productId) is { } row)
            TellPaid(new(row.MarketPid, row.DefaultPrice, row.DefaultCurrency, _transactionId, result.extension, ""), isRestoreMode: false);
        else Sarv_purchaseFailedEvent("pay failed");
    }

    private void Sarv_purchaseFailedEvent(string error) => TellFailed(error, (int)ContentsErrorCode.IapCannotPurchaseProduct);
}
