namespace Game.Lobby;

/// <summary>The one thing that an event is about: its picture in a light, its name, and what it is.</summary>
public sealed class EventShowcase : Component
{
    public GameUITexture texture_Item;
    public Label label_ItemName;
    public Label? label_ItemInfo;

    /// <summary>What the tables lack leaves it as it is.</summary>
    public void ShowItem(int itemId)
    {
        if (l_Item.Find(itemId) is not { } item) return;
        var texts = LocalSwitch.GetLocalItemMessage(itemId);
        Show(BaseItem.PictureOf(item), texts.Name, texts.Desc);
    }

    /// <inheritdoc cref="ShowItem"/>
    public void ShowProduct(int productId)
    {
        if (l_Product.Find(productId) is not { } product) return;
        var texts = LocalSwitch.GetLocalShopMessage(productId);
        var about = texts.ProductDetail != "" ? texts.ProductDetail
            : texts.ProductDesc != "" ? texts.ProductDesc : ShopItemBuyPopup.Describe(product.ItemId);
        Show(product.Icon, ShopDataHelper.GetTitleStr(product, texts), about);
    }

    private void Show(string picture, string name, string about)
    {
        UIHelper.ShowImage(texture_Item, picture);
        label_ItemName.Text = name;
        label_ItemInfo.OrNull()?.Text = about;
    }
}
