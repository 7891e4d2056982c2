namespace Game.Lobby;

/// <summary>One of the products among which <see cref="EventModule_Gacha3"/> chooses.</summary>
public sealed class EventOfferItem : UIScrollListBase
{
    private const float Dimmed = 0.55f;

    public EventShowcase Showcase;
    public PriceView Price;
    public SceneObject Chosen, Light;

    public void Show(l_Product product, bool isChosen)
    {
        Showcase.ShowProduct(product.ProductId);
        ShopDataHelper.ShowPrice(Price, product, new());
        Chosen.IsActive = Light.IsActive = isChosen;
        Showcase.texture_Item.Alpha = isChosen ? 1 : Dimmed;
    }
}
