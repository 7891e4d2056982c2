namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>The player's gold bars and event coins, and the ways to more of them.</summary>
public sealed partial class EventModulePopup
{
    private const int EventCoinTabid = 7;
    private const float CountingSeconds = 0.8f;

    public SceneObject Purses;
    public Label GoldBars, EventCoins;

    private long shownBars, shownCoins;

    private static long Bars => Cache.Me.TotalCash;
    private static long Coins => Cache.Me.SelectedPlayer?.EventCoin ?? 0;

    public void UpdateGoodsValue()
    {
        StartRoutine(UILabelAnimation.Instance.LabelCounting(GoldBars, shownBars, Bars, true, "{0}", null, CountingSeconds));
        StartRoutine(UILabelAnimation.Instance.LabelCounting(EventCoins, shownCoins, Coins, false, "{0}", null, CountingSeconds));
        UISoundPlayer.PlayLadelUpDownSound(shownBars, Bars);
        (shownBars, shownCoins) = (Bars, Coins);
    }

    /// <summary>Offers one of the shop's products of event coins, by chance.</summary>
    public void EventCoinPlus() => ShopRpcHelper.ProductDisplays(this.ThenQuietly<ShopDisplayResult>(display =>
    {
        if (display.Tables.Find(table => table.TabId == EventCoinTabid)?.Products is not { Count: > 0 } offers) return;
        var drawn = offers[EngineRandom.Range(0, offers.Count)];
        Offer(drawn.Status == ProductStatus.Normal ? drawn : offers[^1]);
    }));

    public void GotoShop() => OpenShop(GetShopMainTabIndex(DirectType.Cash));
    public void EventCoinShopOpen() => OpenShop(GetShopMainTabIndex(DirectType.EventCoin));

    protected override void OnDestroyed()
    {
        base.OnDestroyed();
        BuyCallback -= BuyCallBack;
    }

    private void InitGoodsValue()
    {
        Purses.IsActive = eventTypeEnum == EventTypeEnum.SuperBox && !NetworkNevlinController.IsOffline;
        (shownBars, shownCoins) = (Bars, Coins);
        (GoldBars.Text, EventCoins.Text) = (UIHelper.TextCommaFormat(Bars), $"{Coins}");
    }

    private void Offer(ShopProduct offer)
    {
        if (GetProductData(offer.ProductId) is not { } product) return;
        if (rootMain!.ShowResourcePopUp(EPopUpType.Popup_LabelOnlyPopup) is not Popup_LabelOnlyPopup box) return;
        BuyCallback = BuyCallBack;
        box.SetLabeStyle(E_LABELSTYLE.LABEL_BUYHASICON,
        [
            BuyQuestion(product), UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalLimitDetail7),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.PartsCount, product.ItemCount), ItemSubCategory.EventCoin, true,
        ]);
        box.SetButtonStyle(E_BUTTONSTYLE.BUTTON_BUYCANCEL, () => RequestBuy(product), EventCoinShopOpen);
        box.SetPriceButtonString(product.MoneyType, (int)PriceOf(product, offer), "", false);
        box.SetOnlyClose();
    }

    private void BuyCallBack(ShopProduct? _) => UpdateGoodsValue();
}
