/*
 * Takes a purchase from the question to the showing of what was bought. BuyByIapAndOther sends
 * real money to CheckGuestBilling and the game's own money to RequestBuy, after Confirm or by way
 * of ShopItemBuyPopup where a question is due. RequestBuy checks the balance and sends the
 * request; TakeOver then stores the items and the new table, runs BuyCallback and shows the
 * result. BuyCallback is one static field for all purchases, so it must be set before the answer
 * arrives.
 */
namespace Game.Lobby;

/// <summary>Buying for the game's own money.</summary>
public static partial class ShopDataHelper
{
    /// <summary>Hears of every purchase for the game's own money, with what the shop now says of the product.</summary>
    public static Action<ShopProduct?>? BuyCallback;

    /// <summary>Buys any product, and asks first where the store does not.</summary>
    /// <param name="func">A purchase for real money is complete.</param>
    /// <param name="funcCancel">A purchase for real money has left the game's hands, whatever comes of it.</param>
    public static void BuyByIapAndOther(l_Product? pinfo, ShopProduct? ShopData, Action<ShopProduct?>? callback, Action? func = null,
        Action<ShopProduct?>? funcCancel = null)
    {
        // Nothing starts, and none of the callbacks runs, while an earlier real-money purchase
        // still waits for a guest's answer.
        if (pinfo is null || TeamRoomPopup.HindersBuying() || !IsMarketCodeEmpty()) return;
        var isRealMoney = pinfo.MoneyType == ItemSubCategory.IAP;
        // Leaves before BuyCallback is set, so callback hears nothing of these purchases; func and
        // funcCancel report them instead. A package for real money goes on to the question below.
        if (isRealMoney && pinfo.ProductType != ProductType.Package)
        {
            OnBuy();
            return;
        }
        BuyCallback = callback;
        // Without an offer there is nothing to hand to the shop's dialog, so a plain question box
        // takes its place and runs OnBuy on a yes.
        if (ShopData is null) Confirm(pinfo, OnBuy);
        else ShopItemBuyPopup.Ask(ShopData, null, func);

        void OnBuy()
        {
            if (isRealMoney) CheckGuestBilling(ProductInfo.MarketPidWithPid(pinfo.ProductId), func, funcCancel);
            else if (CanPay(pinfo.MoneyType, pinfo.MoneyAmount + pinfo.MoneyExtraAmount)) RequestBuy(pinfo);
        }
    }

    public static void RequestBuy(l_Product? product)
    {
        // Tested before the request, so a player who cannot pay gets the charge dialog and nothing
        // is sent.
        if (product is null || !CanPay(product.MoneyType, product.MoneyAmount)) return;
        ShopRpcHelper.Buy(product.ProductId, (result, failure) =>
        {
            if (failure is not null) return;
            if (result is not null) TakeOver(product, result);
            if (product.ProductType == ProductType.FreeGacha) AchievementUtil.IncreaseAchievementCount(AchievementCode.UseMagicCard, 1);
        });
    }

    /// <summary>Whether the player wants to buy this.</summary>
    public static string BuyQuestion(l_Product product)
    {
        var title = GetTitleStr(product, LocalSwitch.GetLocalShopMessage(product.ProductId));
        return UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalGearPopUpBuyConfirm1, $"\n[FFE300]【{title}】[-]");
    }

    /// <summary>Shows the player what he has bought.</summary>
    public static void UpdateShopResultData(l_Product product, l_Item? item, List<vt_PlayerItem>? items, ProductStatus status)
    {
        if (item is null) return;
        LobbyTopHud.Refresh();
        var thanks = product.ProductType == ProductType.Buff ? UI_MESSAGE.BuyResultPopup_03 : UI_MESSAGE.BuyResultPopup_02;
        if (product.ProductType is ProductType.Gacha or ProductType.FreeGacha) UpdateGachaResult(items, product, status);
        else SimpleToastPopup.Tell(thanks);
    }

    /// <summary>
    /// The product goes along only while its status is Normal; after SoldOut, for example, the
    /// reveal gets null.
    /// </summary>
    public static void UpdateGachaResult(List<vt_PlayerItem>? items, l_Product product, ProductStatus status) =>
        ShopGatchyaPopup.Reveal(items, product.ItemId, null, status == ProductStatus.Normal ? product : null);

    /// <summary>Says how much is missing, and leads to the tab that sells it, if there is one.</summary>
    public static void ShowGoodsCharge(long missing, ItemSubCategory money)
    {
        var dialog = UIManager.BaseScene!.ShowPopUpType<Popup_IconLabelPopup>(EPopUpType.Popup_IconLabelPopup);
        if (dialog == null) return;
        var isSold = IsPossibleCharegeGoods(money);
        if (isSold) dialog.SetButtonType(Popup_IconLabelPopup.EButtonType.Charge, dialog.OnOpenShop);
        else dialog.SetButtonType(Popup_IconLabelPopup.EButtonType.Ok, null);
        // Only gold and gold bars have a tab name here. Another currency that the shop sells
        // leaves the text empty, which the warning below reports.
        var text = !isSold ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChargeResourceMessage2)
            : money == ItemSubCategory.Gold ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.Shop_Tab_01)
            : money == ItemSubCategory.Goldbar ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.Shop_Tab_02)
            : "";
        if (text == "") EngineLog.Write(LogKind.Warning, "subCategory default!");
        dialog.ChargeLabelSetting(Popup_IconLabelPopup.GetIconTexture(money), GetPriceIconAlpha(money), money, missing, text);
    }

    private static void Confirm(l_Product product, Action buy)
    {
        var box = UIManager.I.Ask(BuyQuestion(product), E_BUTTONSTYLE.BUTTON_PRICE, buy);
        if (box == null) return;
        var isRealMoney = product.MoneyType == ItemSubCategory.IAP;
        box.SetPriceButtonString(isRealMoney ? ItemSubCategory.Goldbar : product.MoneyType, product.MoneyAmount, "", isRealMoney);
        // Comes after the button is set up, so that the store's price text is what stays in the
        // label, not MoneyAmount.
        if (isRealMoney) box.PriceLabel.Text = GetProductPrice(product.ProductId);
    }

    /// <summary>When he cannot, the player has been told.</summary>
    public static bool CanPay(ItemSubCategory money, int price)
    {
        if (UIHelper.IsEnoughGoods(money, price)) return true;
        ShowGoodsCharge(UIHelper.GetDifferenceGoods(money, price), money);
        return false;
    }

    private static void TakeOver(l_Product product, ShopResult result)
    {
        result.ItemList?.ForEach(Cache.Me.AddNewItem);
        AnalyticsUtil.TrackEvent("Buy_Shop_Item", result.ItemList);
        // Null when the answer brings no table or the table does not list the product; BuyCallback
        // then hears null.
        var offer = result.Table?.Products?.Find(listed => listed.ProductId == product.ProductId);
        // Comes before BuyCallback, so that a listener which reads the shop's table finds the new
        // one.
        TakeTable(result.Table);
        BuyCallback?.Invoke(offer);
        var item = l_Item.Find(product.ItemId);
        // Money is shown at once. Other purchases wait until the inventory has been fetched, and a
        // failure there brings the error popup in place of the result.
        if (item?.MainCategory == ItemMainCategory.Money) Show(null);
        else InventoryRpcHelper.GetInventoryItem(Show);

        void Show(Exception? failure)
        {
            // A product that the new table does not list counts as sold out, so a gacha reveal
            // gets no product along with its items.
            if (failure is null) UpdateShopResultData(product, item, result.ItemList, offer?.Status ?? ProductStatus.SoldOut);
            else RpcExceptionHandling.ShowCommonPopup(failure);
        }
    }
}
