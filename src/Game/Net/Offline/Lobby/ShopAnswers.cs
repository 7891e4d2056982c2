namespace Game.Net;

/// <summary>The shop sells what its tabs show, as the tables price it, for the game's own money. Offers of the day are limited.</summary>
public sealed class ShopAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), ShopRpc.Iface
{
    private const int Endless = -1;

    public ShopDisplayResult ProductDisplays() =>
        new() { Tables = l_Tab.List.ConvertAll(tab => Table(tab.TabId)), Goldenzone = Clock.Local.Date.AddDays(1) };

    public List<vt_PlayerFreeGacha> GetFreeGachaList() => l_ProductFreeGacha.List.ConvertAll(row => FreeDraws(row.ProductId));

    public ShopResult Buy(int productId)
    {
        var shown = l_TabView.Find(productId) ?? throw Refuse(ContentsErrorCode.ShopProductInvalidCondition);
        var (product, sales) = (shown.Product, Rider.Sales.GetValueOrDefault(productId));
        if (product.MoneyType == ItemSubCategory.IAP) throw Orin2Exception.NotServed();
        Require(IsOnShow(shown), ContentsErrorCode.ShopProductInvalidCondition);
        Require(shown.BuyCount == 0 || Offers.StockOf(shown) > 0, ContentsErrorCode.ShopProductInvalidCondition);
        Require(!IsInTheWardrobe(product), ContentsErrorCode.ShopProductInvalidCondition);
        Require(product.SubCategory != ItemSubCategory.GoldenArrow || !Rider.IsQuiverFull, ContentsErrorCode.GoldArrowExceedingLimitCount);

        List<(int ItemId, int Count)> goods = product.ProductType == ProductType.Package
            ? [.. l_ProductPackage.List.Where(row => row.ProductId == productId).Select(row => (row.ItemId, row.ItemCount))]
            : [(product.ItemId, product.ItemCount)];
        Rider.RequireRoomFor(goods.Select(line => line.ItemId));
        if (product.ProductType == ProductType.FreeGacha) TakeFreeDraw(productId);
        else Spend(product.MoneyType, product.MoneyAmount + (long)product.MoneyExtraAmount * sales);
        Rider.Sales[productId] = sales + 1;
        if (shown.BuyCount > 0) Offers.Bought[productId] = Offers.Bought.GetValueOrDefault(productId) + 1;
        return new()
        {
            ItemList = [.. goods.SelectMany(line => Receive(line.ItemId, line.Count))],
            Account = Me.Account, Player = Rider.Player, Table = Table(shown.TabId),
        };
    }

    /// <summary>New offers of the day before their time. Each change until midnight costs more than the one before.</summary>
    public ShopTable TableRefresh(int tabId)
    {
        Require(tabId == DailyOffers.TabId);
        var factor = Math.Pow(Setting(SystemVariable.DailyLimitProductRefreshCostBase), Offers.Refreshes);
        var price = long.CreateSaturating(factor * Setting(SystemVariable.DailyLimitProductRefreshCostValue));
        Spend((ItemSubCategory)Setting(SystemVariable.DailyLimitProductRefreshCostType), price);
        Offers.Replace(Rider);
        return Table(tabId);
    }

    private DailyOffers Offers
    {
        get
        {
            Rider.Offers.CatchUp(Rider);
            return Rider.Offers;
        }
    }

    /// <summary>A second costume of the same kind would be good for nothing.</summary>
    private bool IsInTheWardrobe(l_Product product) =>
        product.MainCategory == ItemMainCategory.Costume && Rider.Items.Exists(item => item.ItemId == product.ItemId);

    private bool IsOnShow(l_TabView row) => row.BuyCount == 0 || Offers.Shown.Contains(row.Id);

    private ShopTable Table(int tabId) => new()
    {
        TabId = tabId, RefreshCount = tabId == DailyOffers.TabId ? Offers.Refreshes : 0,
        Products = [.. l_TabView.List.Where(row => row.TabId == tabId && IsOnShow(row)).OrderBy(row => row.Order).Select(Offer)],
    };

    private ShopProduct Offer(l_TabView row)
    {
        var (product, isLimited) = (row.Product, row.BuyCount > 0);
        var isGone = isLimited ? Offers.StockOf(row) <= 0
            : product.ProductType == ProductType.FreeGacha && FreeDraws(product.ProductId).RewardCount == 0;
        return new()
        {
            ProductId = product.ProductId, Discount = product.Discount, Ribbon = product.EventLabel, InitType = row.InitType,
            Stock = isLimited ? row.BuyCount : Endless,
            Sales = (isLimited ? Offers.Bought : Rider.Sales).GetValueOrDefault(product.ProductId),
            Status = IsInTheWardrobe(product) ? ProductStatus.Empty : isGone ? ProductStatus.SoldOut : ProductStatus.Normal,
        };
    }

    /// <summary>
    /// As of now, in a record of its own: looking changes nothing. A clock that was set back brings no draws and takes none.
    /// </summary>
    private vt_PlayerFreeGacha FreeDraws(int productId)
    {
        var draws = vt_PlayerFreeGacha.CreatePlayerFreeGacha(Rider.Player.PlayerId, productId);
        if (Rider.FreeDraws.Find(known => known.ProductId == productId) is { } kept)
            (draws.RewardCount, draws.FreeGachaDt) = (kept.RewardCount, kept.FreeGachaDt);
        if (draws.FreeGachaDt <= Clock.Local) return vt_PlayerFreeGacha.GetFreeGachaCount(draws);
        var next = draws.FreeGachaDt.AddMinutes(l_ProductFreeGacha.Find(productId)!.Delay);
        draws.StartTimeForChargeFreeGacha = (int)(next - Clock.Local).TotalSeconds;
        return draws;
    }

    private void TakeFreeDraw(int productId)
    {
        var draws = FreeDraws(productId);
        Require(draws.RewardCount-- > 0, ContentsErrorCode.CantBuyFreeGacha);
        Rider.FreeDraws.RemoveAll(known => known.ProductId == productId);
        Rider.FreeDraws.Add(draws);
    }
}
