namespace Game.Lobby;

/// <summary>A product as a store sells it, and the ways between the game's product ids and the store's.</summary>
/// <param name="priceAmountMicros">In millionths of the currency; 0 where the store does not tell.</param>
/// <param name="price">To be shown as it is.</param>
public sealed record ProductInfo(
    l_Product productData, string marketProductId, string title, string description, string priceCurrencyCode, long priceAmountMicros,
    string price)
{
    public int productId => productData.ProductId;

    /// <summary>Those of other stores do not count anywhere.</summary>
    public static IEnumerable<l_ProductStore> StoreRows =>
        l_ProductStore.List.Where(row => row.MarketType == (int)AppConfig.CurrentStoreType);

    public static string[] GetMarketPids() => [.. StoreRows.Where(row => !row.StopSale).Select(row => row.MarketPid)];

    public static l_ProductStore? GetIAPProduct(int productId) => StoreRows.FirstOrDefault(row => row.ProductId == productId);

    public static l_Product? FindWithMarketPid(string marketPid) =>
        StoreRows.FirstOrDefault(row => row.MarketPid.Equals(marketPid, StringComparison.OrdinalIgnoreCase)) is { } sold
            ? l_Product.Find(sold.ProductId)
            : null;

    /// <summary>Empty for a product that the store does not know.</summary>
    public static string MarketPidWithPid(int productId) => GetIAPProduct(productId)?.MarketPid ?? "";

    public override string ToString() =>
        $"[ProductInfo: productId={marketProductId}, title={title}, description={description}, price={priceAmountMicros}]";
}
