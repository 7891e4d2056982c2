namespace Game.Tests.Balance.Year;

/// <summary>What he wears, keeps and has the smith make better.</summary>
internal sealed partial class Regular
{
    private const int SparePlaces = 15, MostAlike = 4;

    private static readonly ItemMainCategory[] ofGear = [ItemMainCategory.Weapon, ItemMainCategory.Armor, ItemMainCategory.Vehicle];

    /// <summary>
    /// A kind of weapon, a piece of one outfit, a mount: each grows through the ranks by itself. A closed chapter keeps its outfit
    /// (1000 x chapter and on) to itself.
    /// </summary>
    private readonly HashSet<int> families =
    [
        .. from row in l_ItemBook.List
           let item = l_Item.Find(row.ItemId)
           where ofGear.Contains(item.MainCategory) && item.Rank == (int)ItemRank.Legend && Gear.Fits(item.Id, BodyType.Normal)
               && (item.MainCategory != ItemMainCategory.Armor
                   || item.Id / 1000 <= l_SystemVariable.GetData(SystemVariable.ChapterOpenLimit, 0))
           select item.Id,
    ];

    /// <summary>He has the best of everything that makes stronger.</summary>
    public bool IsComplete => Best == families.Count;

    /// <summary>The smith can do no more for any of it.</summary>
    public bool IsFinished => IsComplete && Collection.TrueForAll(piece => Gear.LevelRow(piece) is { NeedExp: 0 });

    private int Best => Collection.Count(piece => piece.Rank == (int)ItemRank.Legend);

    /// <summary>Of each family the piece that he keeps, first what he wears.</summary>
    private List<vt_PlayerItem> Collection =>
    [
        .. Rider.Items.Where(piece => families.Contains(FamilyOf(piece.Item))).GroupBy(piece => FamilyOf(piece.Item))
            .Select(family => family.MaxBy(piece => (IsWorn(piece), piece.Rank))!).OrderByDescending(IsWorn),
    ];

    private IEnumerable<vt_PlayerItem> Unworn => Rider.Items.Where(piece => piece.IsEquipment && !IsWorn(piece));

    private static int FamilyOf(l_Item item) => item.EvolutionItemId == 0 ? item.Id : FamilyOf(l_Item.Find(item.EvolutionItemId)!);

    private bool IsWorn(vt_PlayerItem piece) => Rider.Costume.Parts.Contains(piece.ItemUiid);

    private int Rank(ItemMainCategory kind) => Worn.Where(item => item.MainCategory == kind).Min(item => item.Rank);

    private bool IsBetter(l_Item piece) => Gear.Fits(piece.Id, Rider.Player.BodyType) && ofGear.Contains(piece.MainCategory)
        && !Worn.Any(worn => l_Item.GetEquipSlotType(worn) == l_Item.GetEquipSlotType(piece) && worn.Rank >= piece.Rank);

    private void Dress()
    {
        var wearable = Rider.Items.Where(piece => piece.IsEquipment && Gear.Fits(piece.ItemId, Rider.Player.BodyType));
        foreach (var slot in wearable.GroupBy(piece => l_Item.GetEquipSlotType(piece.Item)).ToList())
        {
            var best = slot.MaxBy(piece => (piece.Rank, -WinsWith(piece) / 100, piece.Elv, piece.BaseStatValue))!;
            if (!IsWorn(best)) Ask<InventoryAnswers>().Equip(best.ItemUiid);
        }
    }

    /// <summary>Of weapons that are equally good, he takes turns.</summary>
    private int WinsWith(vt_PlayerItem piece) =>
        WeaponCodes.Of(piece.Item.SubCategory) is { } deeds ? Rider.Deeds.Ever.Counts.GetValueOrDefault(deeds.ArenaWin) : 0;

    private bool Evolve() => Collection.OrderBy(piece => (!IsWorn(piece), piece.Rank)).Any(Evolve);

    /// <summary>With material that he makes or buys, and with other pieces of its rank, of which he buys the cheapest.</summary>
    private bool Evolve(vt_PlayerItem piece)
    {
        var (row, kept) = (piece.Item, Collection);
        if (row.EvolutionItemId == 0 || StepFrom(row) is not { } step) return false;
        var lacking = Math.Max(0, step.NeedItemCount - Others().Count);
        var another = Shelf.Where(product => product.MoneyType == ItemSubCategory.Gold && product.MainCategory == row.MainCategory
            && l_Item.Find(product.ItemId)!.Rank == piece.Rank).MinBy(product => product.MoneyAmount);
        if (lacking > 0 && another is null) return false;
        var needs = step.MaterialId.Zip(step.MaterialCount).Where(need => need.First != 0).ToList();
        var price = step.CoinCount + needs.Sum(need => CostOf(need.First, need.Second)) + (long)lacking * (another?.MoneyAmount ?? 0);
        if (Rider.Player.Gold < price) return false;

        for (; lacking > 0; lacking--) Ask<ShopAnswers>().Buy(another!.ProductId);
        foreach (var (item, count) in needs) Make(item, count);
        Ask<WorkshopAnswers>().Evolution(piece.ItemUiid, Others().ConvertAll(other => other.ItemUiid));
        return true;

        List<vt_PlayerItem> Others() => [.. Unworn.Except(kept)
            .Where(other => other.Rank == piece.Rank && other.Item.MainCategory == row.MainCategory).Take(step.NeedItemCount)];
    }

    private static l_Evolution? StepFrom(l_Item item) =>
        l_Evolution.List.Find(row => row.SubCategory == item.SubCategory && row.Rank == item.Rank);

    /// <summary>What he lacks is made of lower material, and the simplest is for sale.</summary>
    private long CostOf(int item, int count)
    {
        if (count - Owned(item) is not (> 0 and var lacking)) return 0;
        if (l_Item.List.Find(row => row.EvolutionItemId == item) is { } lower && StepFrom(lower) is { } step)
            return CostOf(lower.Id, lacking * step.MaterialCount1) + (long)lacking * step.CoinCount;
        var seller = SellerOf(item)!;
        return (long)Math.Ceiling(lacking / (double)seller.ItemCount) * seller.MoneyAmount;
    }

    private void Make(int item, int count)
    {
        if (count - Owned(item) is not (> 0 and var lacking)) return;
        if (l_Item.List.Find(row => row.EvolutionItemId == item) is { } lower)
        {
            Make(lower.Id, lacking * StepFrom(lower)!.MaterialCount1);
            Ask<WorkshopAnswers>().Mix(item, lacking);
            return;
        }

        while (Owned(item) < count) Ask<ShopAnswers>().Buy(SellerOf(item)!.ProductId);
    }

    private bool Strengthen()
    {
        var share = IsComplete ? 1 : ShareForWishes;
        var next = Collection.OrderBy(piece => (!IsWorn(piece), piece.Elv)).FirstOrDefault(piece => piece.Elv < Rider.Player.Level
            && Gear.LevelRow(piece) is { NeedExp: > 0 } step && step.OnlyCoinCount * share <= Rider.Player.Gold);
        if (next is not null) Ask<WorkshopAnswers>().EnchantImmediately(next.ItemUiid);
        return next is not null;
    }

    private void MakeRoom()
    {
        if (IsFull()) SellWhatIsLeft();
        // He keeps one of each, so his bag has to grow with the road.
        if (IsFull() && Bars >= l_SystemVariable.GetData(SystemVariable.InventoryAddPrice, 0)) Ask<InventoryAnswers>().BuyInventory();

        bool IsFull() => Unworn.Count() > Rider.Player.Inventory - SparePlaces;
    }

    /// <summary>He keeps some of what his next ranks take.</summary>
    private void SellWhatIsLeft()
    {
        Dress();
        var kept = Collection.ToHashSet();
        var growing = kept.Where(piece => piece.Rank < (int)ItemRank.Legend)
            .Select(piece => (piece.Item.MainCategory, piece.Rank)).ToHashSet();
        foreach (var alike in Unworn.GroupBy(piece => (piece.Item.MainCategory, piece.Rank)).Where(alike => growing.Contains(alike.Key)))
            kept.UnionWith(alike.Take(MostAlike + 1));
        var spare = Unworn.Where(piece => ofGear.Contains(piece.Item.MainCategory) && !kept.Contains(piece)).ToList();
        if (spare.Count > 0) Ask<InventoryAnswers>().SellItemList(spare.ConvertAll(piece => piece.ItemUiid));
    }
}
