/*
 * Takes a purchase from order to delivery. IssueIapMaterialEx opens an order and returns its
 * number, HearOfPayment records that it was paid, and ConfirmTransaction or QueryThirdPartyIap
 * delivers the goods. Delivery also counts the sale and reports it to RechargeService.
 */
namespace Game.Tests.Server;

/// <summary>Purchases for real money. Each is granted once, and only after the store itself has told of its payment.</summary>
public sealed class PurchaseService(Member caller) : WorldService(caller), IapRpc.Iface
{
    /// <summary>
    /// An order's number is its position here plus 1, so entries must not be removed or moved.
    /// </summary>
    private readonly List<int> products = [];
    private readonly HashSet<long> paid = [], granted = [];

    /// <summary>The store's word.</summary>
    public void HearOfPayment(long tid) => paid.Add(tid);

    public IapMaterial IssueIapMaterialEx(string? marketCode, int productId, string? marketProductId, string? authToken)
    {
        Require(marketCode == "Sarv" && ProductInfo.GetIAPProduct(productId) is not null, ContentsErrorCode.IapInvalidProductId);
        products.Add(productId);
        return new() { Tid = products.Count, ExtraData = $$"""{ "orderId": {{products.Count}}, "extension": { "shelf": 1 } }""" };
    }

    public ShopResult ConfirmTransaction(Receipt? receipt)
    {
        // A missing receipt has no player id and fails here as well, which is why it can be used
        // below without a test.
        Require(receipt?.PlayerId == Caller.PlayerId, ContentsErrorCode.IapInvalidTransaction);
        return QueryThirdPartyIap(receipt!.TransactionId);
    }

    public ShopResult QueryThirdPartyIap(long tid)
    {
        Require(tid > 0 && tid <= products.Count, ContentsErrorCode.IapInvalidTransaction);
        Require(paid.Contains(tid), ContentsErrorCode.IapWaitStoreResponse);
        // Has to be the last check, because Add also records the grant. An unpaid order is refused
        // before it and can be asked for again.
        Require(granted.Add(tid), ContentsErrorCode.IapAlreadyProviedProduct);
        var product = l_Product.Find(products[(int)tid - 1])!;
        var items = Receive(product.ItemId, product.ItemCount);
        Rider.Sales[product.ProductId] = Rider.Sales.GetValueOrDefault(product.ProductId) + 1;
        var offers = Caller.Service<RechargeService>();
        // The cast drops the fraction, so a price of 4.99 counts as 4.
        offers.Recharge((int)double.Parse(ProductInfo.GetIAPProduct(product.ProductId)!.DefaultPrice));
        if (l_Item.Find(product.ItemId)?.SubCategory == ItemSubCategory.Goldbar) offers.ThankForGoldBars();
        var tab = l_TabView.Find(product.ProductId)?.TabId;
        return new()
        {
            ItemList = items, Account = Me.Account, Player = Rider.Player,
            Table = Lobby.Answers<ShopAnswers>().ProductDisplays().Tables.Find(table => table.TabId == tab) ?? new() { Products = [] },
        };
    }
}
