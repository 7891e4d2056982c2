using Game.Tests.Balance;

namespace Game.Tests.Guide;

/// <summary>What he buys: something that the smith lacks, or, on a whim, all that his gold can pay.</summary>
public sealed partial class WeakPlayer
{
    private const int BoxOfGear = 101;

    /// <summary>The dearest thing that he can pay.</summary>
    private static l_Product? Temptation => l_TabView.List.Select(row => row.Product)
        .Where(product => product is { MoneyType: ItemSubCategory.Gold } && product.MoneyAmount <= Me.SelectedPlayer!.Gold)
        .MaxBy(product => product.MoneyAmount);

    /// <summary>What the shop has for him: the gear that he is to wear, a box in which another piece may be, or a material.</summary>
    private static l_Product? OfferFor(vt_PlayerItem piece, UI_MESSAGE lack)
    {
        if (Goal == QuestCode.AllPartRareEquip) return Campaigner.Wanted().FirstOrDefault();
        if (lack == UI_MESSAGE.AdvanceEquipNotEnough) return l_Product.Find(BoxOfGear);
        var needs = ItemGrowth.NextRankOf(piece)!;
        var missing = EvolutionChain.Owned(needs.MaterialId1) < needs.MaterialCount1 ? needs.MaterialId1 : needs.MaterialId2;
        return lack != UI_MESSAGE.AdvanceMaterialNotEnough ? null
            : l_Product.List.Find(product => product.ItemId == missing && product.MoneyType == ItemSubCategory.Gold);
    }

    private void Spend()
    {
        for (var before = long.MaxValue; Me.SelectedPlayer!.Gold < before && Temptation is { } next;)
        {
            before = Me.SelectedPlayer.Gold;
            Buy(next);
        }
    }

    private void Buy(l_Product product)
    {
        Note($"buys {product.ProductName}");
        ShopRpcHelper.Buy(product.ProductId, static (_, _) => InventoryRpcHelper.GetInventoryItem());
        Pass(1);
        Host.Until(() => !Root.IsLoadingUI, "the goods");
    }
}
