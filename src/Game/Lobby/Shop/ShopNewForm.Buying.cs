namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>The chosen product, in its panel beside the list.</summary>
public sealed partial class ShopNewForm
{
    public ShopItemBuyPopup CommonItemBuyPopup;

    /// <summary>The row through which the player buys, and the dialog that stays open meanwhile.</summary>
    private BaseShopListItem? buyItem;
    private ShopItemBuyPopup? buyPopup;

    public ShopProduct? ShopData { get; private set; }

    public void SetBuyItem(BaseShopListItem? row) => buyItem = row;
    public void SetBuyPopup(ShopItemBuyPopup popup) => buyPopup = popup;

    public void SetCommomInfo(ShopProduct product, BaseShopListItem? row)
    {
        (ShopData, buyItem) = (product, row);
        CommonItemBuyPopup.Owner.IsActive = true;
        CommonItemBuyPopup.Init(product, row, true);
    }

    public void RefreshCommonInfo(ShopProduct product)
    {
        ShopData = product;
        CommonItemBuyPopup.Refresh(product);
    }

    public void HideCommonInfo() => (ShopData, CommonItemBuyPopup.Owner.IsActive) = (null, false);

    public void OnBuy()
    {
        if (TeamRoomPopup.HindersBuying()) return;
        if (ShopData is null || GetProductData(ShopData.ProductId) is not { } product) return;
        var isRealMoney = product.MoneyType == ItemSubCategory.IAP;
        if (isRealMoney && product.ProductType != ProductType.Package) ResquestBuy();
        else if (!isRealMoney && !UIHelper.IsEnoughGoods(product.MoneyType, PriceOf(product, ShopData))) LeadToMoney(product.MoneyType);
        else ShopItemBuyPopup.Ask(ShopData, buyItem);
    }

    public void ResquestBuy() => CommonItemBuyPopup.OnBuy();

    public void OnShowProbability() => CommonItemBuyPopup.OnShowProbability();

    /// <summary>Says that the player has too little of it, and turns to the tab that sells it.</summary>
    public static void LeadToMoney(ItemSubCategory money)
    {
        SimpleToastPopup.Tell(UI_MESSAGE.ShopTooLittle);
        OpenShop(GetShopTabIndex(money));
    }
}
