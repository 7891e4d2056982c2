/*
 * Names two products for the box dialog and builds their contents from the package table, one
 * reward for each line of the product, leaving out lines whose item is unknown.
 */
namespace Game.Lobby;

/// <summary>Two packages of material.</summary>
public sealed class PayGrowUpBoxPopup : BoxOfferPopup
{
    private const int product1Id = 708, product6Id = 707;

    public override EPopUpType Type => EPopUpType.PayGrowUpBoxPopup;

    protected override (int, int) Products => (product1Id, product6Id);

    protected override List<PassBuyLevelItem> ContentsOf(l_Product product) =>
    [
        .. from line in l_ProductPackage.List
           where line.ProductId == product.ProductId
           let item = l_Item.Find(line.ItemId)
           where item is not null
           select new PassBuyLevelItem(item, line.ItemCount),
    ];
}
