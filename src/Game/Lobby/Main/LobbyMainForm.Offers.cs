namespace Game.Lobby;

/// <summary>Offers for real money.</summary>
public sealed partial class LobbyMainForm
{
    /// <summary>Holds them all. Where nothing can be bought it is hidden.</summary>
    public SceneObject Offers;
    public SceneObject pushUIObj, wealthUIObj;
    public Countdown pushTime, wealthTime;

    private RechargeActivityInfo? pushInfo, wealthInfo;

    public void OnClickPayPush() => TimedOfferPopup.Open(EPopUpType.PayPushPopup, pushInfo);
    public void OnClickPayLucky() => TimedOfferPopup.Open(EPopUpType.PayWealthPopup, wealthInfo);
    public void OnClickPayFirst() => rootMain!.ShowPopUpType(EPopUpType.PayFirstPopup);
    public void OnClickPayMountBox() => rootMain!.ShowPopUpType(EPopUpType.PayMountBoxPopup);
    public void OnClickPayGrowUpBox() => rootMain!.ShowPopUpType(EPopUpType.PayGrowUpBoxPopup);
    public void ClickEventPack() => ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(DirectType.GiftPackage));

    public void SetPayPushActState(bool isShown) => pushUIObj.IsActive = isShown;
    public void SetPayWealthActState(bool isShown) => wealthUIObj.IsActive = isShown;

    private IEnumerator RequestPayPush()
    {
        Offer.RequestRunning(this, RechargeActivityType.Push, offer =>
        {
            ShowOffer(pushInfo = offer, pushUIObj, pushTime);
            if (offer is { IsPush: true }) OnClickPayPush();
        });
        yield return Wait.FrameEnd;
        Offer.RequestRunning(this, RechargeActivityType.WealthComes, offer =>
        {
            ShowOffer(wealthInfo = offer, wealthUIObj, wealthTime);
            if (offer is { IsPush: true }) OnClickPayLucky();
        });
    }

    private static void ShowOffer(RechargeActivityInfo? offer, SceneObject button, Countdown time)
    {
        button.IsActive = offer is not null;
        var row = l_RechargeActivity.List.Find(row => row.Id == offer?.RechargeActivityId);
        time.Owner.IsActive = row is not null;
        if (row is not null) time.Run(offer!.BeginTime.AddSeconds(row.TimeLimit), onEnd: () => button.IsActive = false);
    }
}
