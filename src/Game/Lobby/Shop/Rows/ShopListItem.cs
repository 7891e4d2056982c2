namespace Game.Lobby;

/// <summary>A product of an event's shop.</summary>
public sealed class ShopListItem : ShopProductTile
{
    public override void OnBuy()
    {
        if (ProductData is null) return;
        ShowBuying(true);
        ShopDataHelper.BuyCallback = SucCallback;
        Buy();
    }

    private static void SucCallback(ShopProduct? _) => ShopRpcHelper.ProductDisplays();
}
