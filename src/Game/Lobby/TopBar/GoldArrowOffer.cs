namespace Game.Lobby;

/// <summary>The shop sells golden arrows in a row of offers, each once a day. This is the one whose turn it is.</summary>
public sealed record GoldArrowOffer(l_Product Product, int Price, int Bought, int Count)
{
    public const int GoldArrowTabid = 5;

    public bool IsSoldOut => Bought == Count;

    /// <summary>The last one when all are bought; none when the shop has no golden arrows.</summary>
    public static GoldArrowOffer? Next()
    {
        var offers = ShopDataHelper.TableOf(GoldArrowTabid)?.Products;
        if (offers is not { Count: > 0 }) return null;
        var bought = offers.TakeWhile(offer => offer.Status != ProductStatus.Normal).Count();
        var next = offers[Math.Min(bought, offers.Count - 1)];
        return ShopDataHelper.GetProductData(next.ProductId) is { } product
            ? new(product, (int)ShopDataHelper.PriceOf(product, next), bought, offers.Count)
            : null;
    }

    public void Ask(Action buy, Action toShop)
    {
        var root = UIManager.BaseScene!;
        if (root.ShowResourcePopUp(EPopUpType.Popup_LabelOnlyPopup) is not Popup_LabelOnlyPopup box) return;
        box.SetTitleLabel(UIHelper.GetLocalSwitchUI(UI_MESSAGE.GoldArrowsTitle));
        box.SetLabeStyle(E_LABELSTYLE.LABEL_BUYHASICON,
        [
            ShopDataHelper.BuyQuestion(Product),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopProductSaleTotalCount, Bought, Count),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.PartsCount, Product.ItemCount),
            ItemSubCategory.GoldenArrow,
            true,
        ]);
        box.SetButtonStyle(E_BUTTONSTYLE.BUTTON_BUYCANCEL, buy, toShop);
        box.SetPriceButtonString(ItemSubCategory.Goldbar, Price, "", false);
        box.SetOnlyClose();
    }
}
