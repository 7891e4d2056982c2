namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>New offers of the day before their time, for a price that grows each time.</summary>
public sealed partial class ShopNewForm
{
    public static int DailyTabId => Setting("dailytap");
    private static ItemSubCategory RefreshMoney => (ItemSubCategory)Setting("DailyLimitProductRefreshCostType");

    /// <summary>Not just before they come by themselves.</summary>
    public static bool IsPossibleRefreshGoldenZone() => Cache.Me.ShopDisplayResult is { } display
        && (display.Goldenzone - ServerClock.Now).TotalSeconds > Setting("PreventionDailyLimitProductRefreshSec");

    public static int GetPriceRefreshGoldenZone()
    {
        var times = TableOf(DailyTabId)?.RefreshCount ?? 0;
        var factor = Math.Truncate(Math.Pow(Setting("DailyLimitProductRefreshCostBase"), times));
        return int.CreateSaturating(factor * Setting("DailyLimitProductRefreshCostValue"));
    }

    public void OnShowPopupRefreshGoldenZone()
    {
        if (!IsPossibleRefreshGoldenZone()) return;
        var title = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopNewOffers);
        var question = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopReplaceOffers);
        var box = UIManager.I.ShowLabelOnlyPopup(title, question, E_BUTTONSTYLE.BUTTON_PRICE, E_LABELSTYLE.LABEL_ONLY, OnRefreshGoldenZone);
        if (box == null) return;
        box.SetLabeStyle(E_LABELSTYLE.LABEL_CAPTION, [question, UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopUnboughtGo)]);
        box.SetPriceButtonString(RefreshMoney, GetPriceRefreshGoldenZone(), "", false);
    }

    public void OnRefreshGoldenZone()
    {
        if (!IsPossibleRefreshGoldenZone()) SimpleToastPopup.Tell(UI_MESSAGE.ShopTooLate);
        else ShopRpcHelper.TableRefresh(DailyTabId, this.ThenQuietly<ShopTable>(table =>
        {
            LobbyTopHud.Refresh();
            // The price that was paid: the cached count is still the old one.
            if (RefreshMoney == ItemSubCategory.Goldbar) AnalyticsUtil.TrackEvent("Refresh_Daily_Product", 1, GetPriceRefreshGoldenZone());
            SimpleToastPopup.Tell(UI_MESSAGE.ShopOffersReplaced);
            RefreshData(table, true);
        }));
    }

    private static int Setting(string code) => l_SystemVariable.GetData<int>(code);
}
