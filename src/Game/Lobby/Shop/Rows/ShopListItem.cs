/*
 * Buys an event's product and redraws the row when the shared BuyCallback reports a purchase.
 */
namespace Game.Lobby;

/// <summary>A product of an event's shop.</summary>
public sealed class ShopListItem : ShopProductTile
{
    public override void OnBuy()
    {
        if (ProductData is null || TeamRoomPopup.HindersBuying()) return;
        ShowBuying(true);
        ShopDataHelper.BuyCallback = SucCallback;
        Buy();
    }

    protected override void OnExpired()
    {
        base.OnExpired();
        if (EventModule_NewShop.IsAlive) ShopRpcHelper.ProductDisplays((_, _) => EventModule_NewShop.Instance.OrNull()?.RefreshData());
    }

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        // Takes out only this row's handler, so a listener set by another row stays.
        ShopDataHelper.BuyCallback -= SucCallback;
    }

    private void SucCallback(ShopProduct? bought)
    {
        // News of another product counts as none; the row is then redrawn from what it had.
        RefreshAfter(bought?.ProductId == ShopItem?.ProductId ? bought : null);
        ShopRpcHelper.ProductDisplays();
    }
}
