namespace Game.Tests.Balance.Year;

/// <summary>
/// What he buys. Better gear comes first, from wherever it is to be had; then levels for it; then what he likes to look at.
/// </summary>
internal sealed partial class Regular
{
    /// <summary>What can wait may take a fourth of his gold.</summary>
    private const int ShareForWishes = 4;
    private const int SavedBars = 400, GoldItem = 2, MostPurchases = 50;

    /// <summary>Sold every day for the game's own money.</summary>
    private static IEnumerable<l_Product> Shelf =>
        from row in l_TabView.List
        where row.BuyCount == 0 && l_Tab.Find(row.TabId)!.ViewPlace is ViewPlace.Normal or ViewPlace.GoldenZone
        where row.Product.MoneyType is ItemSubCategory.Gold or ItemSubCategory.Goldbar
        select row.Product;

    /// <summary>What the shop sells for looks only and he does not own yet, the cheapest first.</summary>
    public List<l_Product> Dreams => [.. Shelf.Where(product => product.MainCategory == ItemMainCategory.Costume
        && Owned(product.ItemId) == 0).OrderBy(product => product.MoneyAmount)];

    private IEnumerable<l_Product> Offers => Ask<ShopAnswers>().ProductDisplays().Tables.SelectMany(table => table.Products)
        .Where(offer => offer.Status == ProductStatus.Normal).Select(offer => l_Product.Find(offer.ProductId)!);

    private void Spend()
    {
        for (var i = 0; i < MostPurchases && (Evolve() || BuyGear() || Exchange() || Strengthen() || Treat() || TakeOffer()); i++)
        {
            purchases++;
            Dress();
        }

        if (!Rider.HasBuff(UserCache.MoreOpeningBoxes) && Bars > SavedBars) Buy(SellerOf(UserCache.MoreOpeningBoxes));
        while (Bars > 2 * SavedBars && Dreams.TrueForAll(product => product.MoneyType != ItemSubCategory.Goldbar))
            Buy(Shelf.Last(product => product.ItemId == GoldItem));
        if (IsComplete)
            foreach (var material in Materials.Where(item => Owned(item.Id) > 0)) Ask<InventoryAnswers>().SellMaterialItem(material.Id);
        SellWhatIsLeft();
    }

    private static l_Product? SellerOf(int item) => Shelf.FirstOrDefault(product => product.ItemId == item);

    private bool Buy(l_Product? wanted)
    {
        if (wanted is null) return false;
        MakeRoom();
        Ask<ShopAnswers>().Buy(wanted.ProductId);
        return true;
    }

    private bool CanPay(l_Product product, int share = 1) => product.MoneyType switch
    {
        ItemSubCategory.Gold => product.MoneyAmount * share <= Rider.Player.Gold,
        ItemSubCategory.Goldbar => product.MoneyAmount <= Bars,
        _ => false,
    };

    private bool BuyGear() => Buy(Offers.FirstOrDefault(product => CanPay(product) && Promises(product.ItemId).Any(IsBetter)));

    /// <summary>The piece itself, or what a box of one kind holds.</summary>
    private static IEnumerable<l_Item> Promises(int itemId) => l_Item.Find(itemId) is not { } item ? []
        : item is { SubCategory: ItemSubCategory.RandomBox, Rank: > 1 }
            ? Rewards.Groups(item.RewardGroup).SelectMany(rows => rows).Select(row => l_Item.Find(row.ItemID)!)
            : [item];

    /// <summary>First what he would put on, then the best of what he has not got that far.</summary>
    private bool Exchange()
    {
        var offers = l_Exchange.List.FindAll(
            offer => offer.Arena <= Rider.Arena && offer.FragmentCount <= Rider.Player.FragmentCount);
        var wanted = offers.FindLast(offer => Promises(offer.ItemId).Any(IsBetter))
            ?? offers.Find(offer => families.Contains(offer.ItemId) && !Rider.Items.Exists(piece => piece.ItemId == offer.ItemId));
        if (wanted is null) return false;
        MakeRoom();
        Ask<InventoryAnswers>().BuyExchangeItem(wanted.Id);
        return true;
    }

    private bool Treat() => Buy(Dreams.Find(product => CanPay(product, IsComplete ? 1 : ShareForWishes)));

    /// <summary>Fine material, on days when the shop has some.</summary>
    private bool TakeOffer() => !IsComplete && Buy(Offers.FirstOrDefault(product =>
        l_TabView.Find(product.ProductId)!.BuyCount > 0 && Materials.Contains(l_Item.Find(product.ItemId)!)
        && CanPay(product, ShareForWishes)));
}
