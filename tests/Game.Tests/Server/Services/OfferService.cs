namespace Game.Tests.Server;

/// <summary>Sells also the packages that stand in no tab of the shop, and that only offers and events show.</summary>
public sealed class OfferService(Member caller) : WorldService(caller), ShopRpc.Iface
{
    private int refreshes;

    /// <summary>The same offers, turned by one place each time.</summary>
    public ShopTable TableRefresh(int TabId)
    {
        var offers = Lobby.Answers<ShopAnswers>().ProductDisplays().Tables.Find(table => table.TabId == TabId)?.Products;
        Require(offers is { Count: > 0 });
        Spend(ItemSubCategory.Goldbar, l_SystemVariable.GetData<int>("DailyLimitProductRefreshCostValue") << refreshes);
        var turn = ++refreshes % offers.Count;
        return new() { TabId = TabId, RefreshCount = refreshes, Products = [.. offers[turn..], .. offers[..turn]] };
    }

    public ShopResult Buy(int productId)
    {
        if (l_TabView.Find(productId) is not null || World.Events.Count == 0
            || l_Product.List.Find(row => row.ProductId == productId) is not { ProductType: ProductType.Package } offer)
            return Lobby.Answers<ShopAnswers>().Buy(productId);

        Spend(offer.MoneyType, offer.MoneyAmount);
        Rider.Sales[productId] = Rider.Sales.GetValueOrDefault(productId) + 1;
        var lines = l_ProductPackage.List.Where(row => row.ProductId == productId);
        return new()
        {
            ItemList = [.. lines.SelectMany(line => Receive(line.ItemId, line.ItemCount))],
            Account = Me.Account, Player = Rider.Player, Table = new() { Products = [] },
        };
    }
}
