/*
 * Takes one box for nothing and buys another, then compares gold and bag with what they were
 * before the shop opened. Both boxes are opened before anything is checked, so one sum covers the
 * two.
 */
namespace Journeys;

/// <summary>A new player takes the free box, and buys a second one with the gold that he began with.</summary>
public sealed class ShopJourney : TitleJourney
{
    public override IEnumerator Play()
    {
        yield return base.Play();
        yield return PassGreetings();
        var (gold, pieces) = (Cache.Me.SelectedPlayer!.Gold, Cache.Me.ListPlayerItem.Count);
        ShopDataHelper.OpenShop();
        yield return Press("CommonItemBuyPopup/PriceButton");
        yield return Press("SkipBtnObj");
        yield return Press("OkButtonObj");

        yield return Press("Products/List/item index:1");
        yield return Press("CommonItemBuyPopup/PriceButton");
        yield return Press("Buttons/PriceButton");
        yield return Press("SkipBtnObj");
        yield return Press("RetryButtonObj/Enough");
        // The price is taken off once: had the first box cost anything, the gold would be lower
        // than this.
        Check(Cache.Me.SelectedPlayer!.Gold == gold - l_Product.Find(101)!.MoneyAmount, "only the second box was paid");
        Check(Cache.Me.ListPlayerItem.Count == pieces + 2, "two pieces are in the bag");
        Check(Books.Difference() is null, $"cache and account agree: {Books.Difference()}");
    }
}
