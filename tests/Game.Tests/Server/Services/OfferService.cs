/*
 * Answers shop calls on top of the player's own lobby, which supplies the displays and handles
 * ordinary purchases. It adds a paid reshuffle of a tab, products that can be bought only once,
 * and packages outside every tab while an event runs. Sales are counted in Rider.Sales, which
 * decides whether a one-time product may still be bought.
 */
namespace Game.Tests.Server;

/// <summary>Sells also the packages that stand in no tab of the shop, and that only offers and events show.</summary>
public sealed class OfferService(Member caller) : WorldService(caller), ShopRpc.Iface
{
    private const int OnceOnlyTab = 14;

    /// <summary>
    /// Counts over all tabs together, and sets both the price and the turn of the next refresh.
    /// </summary>
    private int refreshes;

    /// <summary>The same offers, turned by one place each time.</summary>
    public ShopTable TableRefresh(int TabId)
    {
        var offers = Lobby.Answers<ShopAnswers>().ProductDisplays().Tables.Find(table => table.TabId == TabId)?.Products;
        Require(offers is { Count: > 0 });
        // The price doubles with each refresh: from a base of 10 it is 10, 20, then 40.
        Spend(ItemSubCategory.Goldbar, l_SystemVariable.GetData<int>("DailyLimitProductRefreshCostValue") << refreshes);
        // With 4 offers, the fifth refresh gives 5 % 4 = 1, so the list starts at the second
        // offer. The check above rules out a division by 0.
        var turn = ++refreshes % offers.Count;
        return new() { TabId = TabId, RefreshCount = refreshes, Products = [.. offers[turn..], .. offers[..turn]] };
    }

    public ShopDisplayResult ProductDisplays()
    {
        var display = Lobby.Answers<ShopAnswers>().ProductDisplays();
        foreach (var box in display.Tables.Where(table => table.TabId == OnceOnlyTab).SelectMany(table => table.Products))
            (box.Stock, box.Status) = (1, box.Sales > 0 ? ProductStatus.SoldOut : ProductStatus.Normal);
        return display;
    }

    public ShopResult Buy(int productId)
    {
        var tab = l_TabView.Find(productId)?.TabId;
        // The lobby sells whatever stands in another tab, is no package, or is asked for while no
        // event runs.
        if (tab is not (null or OnceOnlyTab) || World.Events.Count == 0
            || l_Product.List.Find(row => row.ProductId == productId) is not { ProductType: ProductType.Package } offer)
            return Lobby.Answers<ShopAnswers>().Buy(productId);

        // Only the one-time tab has this limit; a package in no tab can be bought again.
        Require(tab is null || !Rider.Sales.ContainsKey(productId), ContentsErrorCode.ShopProductExceedBuyCount);
        Spend(offer.MoneyType, offer.MoneyAmount);
        Rider.Sales[productId] = Rider.Sales.GetValueOrDefault(productId) + 1;
        return new()
        {
            ItemList = [.. l_ProductPackage.List.Where(row => row.ProductId == productId).SelectMany(Deliver)],
            Account = Me.Account, Player = Rider.Player,
            Table = ProductDisplays().Tables.Find(table => table.TabId == tab) ?? new() { Products = [] },
        };
    }

    /// <summary>A choice is made in the mail.</summary>
    private List<vt_PlayerItem> Deliver(l_ProductPackage line)
    {
        if (l_Item.find(line.ItemId).SubCategory != ItemSubCategory.ChooseBox) return Receive(line.ItemId, line.ItemCount);
        Post(line.ItemId, line.ItemCount, UI_MESSAGE.MailTitle_Package2, line.ProductId);
        return [];
    }
}
