namespace ContentBuild.Tables.Checks;

/// <summary>Rolled values have a range, and evolution ends somewhere and has a price at each step, below that of the shop.</summary>
internal sealed class Items : TableCheck
{
    public override void Run(TableSet tables)
    {
        foreach (var item in l_Item.List)
        {
            if (item.BaseOptionValueMin > item.BaseOptionValueMax)
                tables.Fault(item, "the base option's least value is above its greatest");
            if (item.NormalOptionValueMin > item.NormalOptionValueMax)
                tables.Fault(item, "the normal option's least value is above its greatest");
            if (item.EvolutionItemId == 0) continue;
            if (l_Evolution.List.Find(step => step.SubCategory == item.SubCategory && step.Rank == item.Rank) is not { } step)
                tables.Fault(item, $"evolves, but l_Evolution has no row for {item.SubCategory} of rank {item.Rank}");
            else if (l_Product.List.Exists(product => product.ItemId == item.EvolutionItemId && product.MoneyType == step.CoinType
                && product.MoneyAmount <= step.CoinCount))
                tables.Fault(step, $"the shop sells {item.EvolutionItemId} for no more gold than this");
            if (EvolvesInACircle(item)) tables.Fault(item, "evolves in a circle");
            else if (l_Item.Find(item.EvolutionItemId) is { } next && (next.SubCategory, next.Rank) != (item.SubCategory, item.Rank + 1))
                tables.Fault(item, $"evolves into {next.Id}, which is no {item.SubCategory} of rank {item.Rank + 1}");
        }
        foreach (var grade in l_ItemClass.List)
            if (grade.Id < 7 && !grade.AssetName.Contains('_'))
                tables.Fault(grade, "the filter takes the class's name from what follows _ in AssetName");
    }

    private static bool EvolvesInACircle(l_Item item)
    {
        var seen = new HashSet<int>();
        for (var next = item; next is not null; next = l_Item.Find(next.EvolutionItemId))
            if (!seen.Add(next.Id)) return true;
        return false;
    }
}
