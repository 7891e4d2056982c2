namespace Game.Tests.Balance.Year;

/// <summary>
/// What he makes of his goods. Better gear comes first, from wherever it is to be had; then levels for it; then what he likes to look at.
/// </summary>
internal sealed partial class Regular
{
    private const int Fullest = 45, DearestLevel = 4, SavedBars = 400, GoldItem = 2;

    private static readonly ItemMainCategory[] OfGear = [ItemMainCategory.Weapon, ItemMainCategory.Armor, ItemMainCategory.Vehicle];

    /// <summary>Sold every day for the game's own money.</summary>
    private static IEnumerable<l_Product> Shelf => l_TabView.List.Where(row => row.BuyCount == 0
        && l_Tab.Find(row.TabId)!.ViewPlace is ViewPlace.Normal or ViewPlace.GoldenZone).Select(row => row.Product)
        .Where(product => product.MoneyType is ItemSubCategory.Gold or ItemSubCategory.Goldbar);

    /// <summary>What the shop sells for looks only and he does not own yet.</summary>
    public List<l_Product> Dreams => [.. Shelf.Where(product => l_Item.Find(product.ItemId) is { } item && Owned(item.Id) == 0
        && item.MainCategory is ItemMainCategory.Costume or ItemMainCategory.ItemFrame).OrderBy(product => product.MoneyAmount)];

    public int DearestForGold =>
        Dreams.Where(product => product.MoneyType == ItemSubCategory.Gold).Select(product => product.MoneyAmount).DefaultIfEmpty().Max();

    private int Rank(ItemMainCategory kind) => Worn.Where(item => item.MainCategory == kind).Min(item => item.Rank);

    /// <summary>A kind of weapon, a piece of one outfit, a mount: each grows through the ranks by itself.</summary>
    private List<int> Families { get; } = [.. l_ItemBook.List.Select(row => l_Item.Find(row.ItemId)!).Where(item =>
        OfGear.Contains(item.MainCategory) && item.Rank == (int)ItemRank.Legend && Gear.Fits(item.Id, BodyType.Normal)).Select(FamilyOf).Distinct()];

    /// <summary>He has the best of everything that makes stronger.</summary>
    public bool IsComplete => Collection.Count(piece => piece.Rank == (int)ItemRank.Legend) == Families.Count;

    /// <summary>Of each family, the piece that he keeps.</summary>
    private IEnumerable<vt_PlayerItem> Collection => Rider.Items.Where(piece => Families.Contains(FamilyOf(piece.Item)))
        .GroupBy(piece => FamilyOf(piece.Item)).Select(family => family.MaxBy(piece => (Rider.Costume.Parts.Contains(piece.ItemUiid), piece.Rank))!);

    private static int FamilyOf(l_Item item) => item.EvolutionItemId == 0 ? item.Id : FamilyOf(l_Item.Find(item.EvolutionItemId)!);

    private void Spend()
    {
        for (var i = 0; i < 50 && (Evolve() || BuyGear() || Exchange() || Strengthen() || Treat() || TakeOffer()); i++)
        {
            purchases++;
            Dress();
        }

        if (!Rider.HasBuff(UserCache.MoreOpeningBoxes) && Bars > SavedBars)
            Ask<ShopAnswers>().Buy(Shelf.First(product => product.ItemId == UserCache.MoreOpeningBoxes).ProductId);
        while (Bars > 2 * SavedBars && Dreams.TrueForAll(product => product.MoneyType != ItemSubCategory.Goldbar))
            Ask<ShopAnswers>().Buy(Shelf.Last(product => product.ItemId == GoldItem).ProductId);
        if (IsComplete)
            foreach (var material in Materials.Where(item => Owned(item.Id) > 0)) Ask<InventoryAnswers>().SellMaterialItem(material.Id);
        SellWhatIsLeft();
    }

    private bool IsBetter(l_Item piece) => Gear.Fits(piece.Id, Rider.Player.BodyType) && OfGear.Contains(piece.MainCategory)
        && !Worn.Any(worn => l_Item.GetEquipSlotType(worn) == l_Item.GetEquipSlotType(piece) && worn.Rank >= piece.Rank);

    private void Dress()
    {
        foreach (var slot in Rider.Items.Where(piece => piece.IsEquipment && Gear.Fits(piece.ItemId, Rider.Player.BodyType))
            .GroupBy(piece => l_Item.GetEquipSlotType(piece.Item)).ToList())
            if (slot.MaxBy(piece => (piece.Rank, -WinsWith(piece) / 100, piece.Elv, piece.BaseStatValue))! is var best && !Rider.Costume.Parts.Contains(best.ItemUiid))
                Ask<InventoryAnswers>().Equip(best.ItemUiid);
    }

    /// <summary>Of weapons that are equally good, he takes turns.</summary>
    private int WinsWith(vt_PlayerItem piece) =>
        WeaponCodes.Of(piece.Item.SubCategory) is { } deeds ? Rider.Deeds.Ever.Counts.GetValueOrDefault(deeds.ArenaWin) : 0;

    /// <summary>What he wears before the rest of his collection, and the lowest piece first.</summary>
    private bool Evolve()
    {
        var collection = Collection.ToList();
        foreach (var piece in collection.OrderBy(piece => (!Rider.Costume.Parts.Contains(piece.ItemUiid), piece.Rank)))
        {
            if (piece.Item.EvolutionItemId == 0 || l_Evolution.List.Find(row =>
                row.SubCategory == piece.Item.SubCategory && row.Rank == piece.Rank) is not { } step) continue;
            var needs = step.MaterialId.Zip(step.MaterialCount).Where(need => need.First != 0).ToList();
            var lacking = Math.Max(0, step.NeedItemCount - Others().Count);
            var another = lacking == 0 ? null : Shelf.Where(product => product.MoneyType == ItemSubCategory.Gold
                && l_Item.Find(product.ItemId)!.Rank == piece.Rank && product.MainCategory == piece.Item.MainCategory).MinBy(product => product.MoneyAmount);
            if (lacking > 0 && another is null) continue;
            var price = step.CoinCount + needs.Sum(need => CostOf(need.First, need.Second)) + (long)lacking * (another?.MoneyAmount ?? 0);
            if (Rider.Player.Gold < price) continue;
            for (; lacking > 0; lacking--) Ask<ShopAnswers>().Buy(another!.ProductId);
            foreach (var (item, count) in needs) Make(item, count);
            Ask<WorkshopAnswers>().Evolution(piece.ItemUiid, Others().ConvertAll(other => other.ItemUiid));
            return true;

            List<vt_PlayerItem> Others() => [.. Unworn.Except(collection)
                .Where(other => other.Rank == piece.Rank && other.Item.MainCategory == piece.Item.MainCategory).Take(step.NeedItemCount)];
        }

        return false;
    }

    private IEnumerable<vt_PlayerItem> Unworn => Rider.Items.Where(piece => piece.IsEquipment && !Rider.Costume.Parts.Contains(piece.ItemUiid));

    /// <summary>What he lacks is made of lower material, and the simplest is for sale.</summary>
    private long CostOf(int item, int count)
    {
        if (count - Owned(item) is not (> 0 and var lacking)) return 0;
        if (l_Item.List.Find(row => row.EvolutionItemId == item) is { } lower && OfALower(lower) is var step)
            return CostOf(lower.Id, lacking * step.MaterialCount1) + (long)lacking * step.CoinCount;
        var seller = SellerOf(item)!;
        return (long)Math.Ceiling(lacking / (double)seller.ItemCount) * seller.MoneyAmount;
    }

    private void Make(int item, int count)
    {
        if (count <= Owned(item)) return;
        if (l_Item.List.Find(row => row.EvolutionItemId == item) is not { } lower)
        {
            while (Owned(item) < count) Ask<ShopAnswers>().Buy(SellerOf(item)!.ProductId);
            return;
        }

        var lacking = count - Owned(item);
        Make(lower.Id, lacking * OfALower(lower).MaterialCount1);
        Ask<WorkshopAnswers>().Mix(item, lacking);
    }

    private static l_Evolution OfALower(l_Item lower) =>
        l_Evolution.List.Find(row => row.SubCategory == lower.SubCategory && row.Rank == lower.Rank)!;

    private static l_Product? SellerOf(int item) => Shelf.FirstOrDefault(product => product.ItemId == item);

    private bool CanPay(l_Product product) => product.MoneyAmount <= (product.MoneyType == ItemSubCategory.Gold ? Rider.Player.Gold : Bars);

    private bool BuyGear()
    {
        MakeRoom();
        var offers = Ask<ShopAnswers>().ProductDisplays().Tables.SelectMany(table => table.Products)
            .Where(offer => offer.Status == ProductStatus.Normal).Select(offer => l_Product.Find(offer.ProductId)!);
        var wanted = offers.FirstOrDefault(product => product.MoneyType is ItemSubCategory.Gold or ItemSubCategory.Goldbar
            && CanPay(product) && Promises(product.ItemId).Any(IsBetter));
        if (wanted is not null) Ask<ShopAnswers>().Buy(wanted.ProductId);
        return wanted is not null;
    }

    /// <summary>The piece itself, or what a box of one kind holds.</summary>
    private static IEnumerable<l_Item> Promises(int itemId) => l_Item.Find(itemId) is not { } item ? []
        : item is { SubCategory: ItemSubCategory.RandomBox, Rank: > 1 }
            ? Rewards.Groups(item.RewardGroup).SelectMany(rows => rows).Select(row => l_Item.Find(row.ItemID)!)
            : [item];

    private bool Exchange()
    {
        var wanted = l_Exchange.List.Where(offer => offer.Arena <= Rider.Arena && offer.FragmentCount <= Rider.Player.FragmentCount)
            .LastOrDefault(offer => Promises(offer.ItemId).Any(IsBetter));
        if (wanted is null) return false;
        MakeRoom();
        Ask<InventoryAnswers>().BuyExchangeItem(wanted.Id);
        return true;
    }

    /// <summary>Only what leaves most of his savings.</summary>
    private bool Strengthen()
    {
        foreach (var piece in Collection.OrderBy(piece => (!Rider.Costume.Parts.Contains(piece.ItemUiid), piece.Elv)))
            if (piece.Elv < Rider.Player.Level && Gear.LevelRow(piece) is { NeedExp: > 0 } step
                && step.OnlyCoinCount * DearestLevel <= Rider.Player.Gold)
            {
                Ask<WorkshopAnswers>().EnchantImmediately(piece.ItemUiid);
                return true;
            }
        return false;
    }

    /// <summary>As long as better gear waits, only what leaves most of his gold.</summary>
    private bool Treat()
    {
        var dream = Dreams.Find(product => CanPay(product)
            && (IsComplete || product.MoneyType == ItemSubCategory.Goldbar || product.MoneyAmount * DearestLevel <= Rider.Player.Gold));
        if (dream is null) return false;
        MakeRoom();
        Ask<ShopAnswers>().Buy(dream.ProductId);
        return true;
    }

    /// <summary>Fine material, on days when the shop has some.</summary>
    private bool TakeOffer()
    {
        if (IsComplete) return false;
        var offers = Ask<ShopAnswers>().ProductDisplays().Tables.Find(table => table.TabId == DailyOffers.TabId)!.Products
            .Where(offer => offer is { Stock: > 0, Status: ProductStatus.Normal }).Select(offer => l_Product.Find(offer.ProductId)!);
        var wanted = offers.FirstOrDefault(product => Materials.Contains(l_Item.Find(product.ItemId)!)
            && product.MoneyAmount * DearestLevel <= Rider.Player.Gold);
        if (wanted is not null) Ask<ShopAnswers>().Buy(wanted.ProductId);
        return wanted is not null;
    }

    private void MakeRoom()
    {
        if (Unworn.Count() > Fullest) SellWhatIsLeft();
    }

    /// <summary>He keeps what his next ranks take.</summary>
    private void SellWhatIsLeft()
    {
        Dress();
        var kept = Collection.ToHashSet();
        foreach (var kind in OfGear)
            foreach (var rank in Collection.Where(piece => piece.Item.MainCategory == kind).Select(piece => piece.Rank).Distinct().ToList())
                kept.UnionWith(Unworn.Where(piece => piece.Item.MainCategory == kind && piece.Rank == rank && rank < (int)ItemRank.Legend).Take(4));
        var spare = Unworn.Where(piece => piece.Item.MainCategory != ItemMainCategory.Costume && !kept.Contains(piece))
            .Select(piece => piece.ItemUiid).ToList();
        if (spare.Count > 0) Ask<InventoryAnswers>().SellItemList(spare);
    }
}
