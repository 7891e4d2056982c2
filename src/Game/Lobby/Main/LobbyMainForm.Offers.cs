namespace Game.Lobby;

/// <summary>Offers for real money.</summary>
public sealed partial class LobbyMainForm
{
    private const int Running = 1;

    /// <summary>Holds them all. Where nothing can be bought it is hidden, and no offer is asked for.</summary>
    public SceneObject Offers;
    public SceneObject pushUIObj, wealthUIObj;
    public Countdown pushTime, wealthTime;

    private RechargeActivityInfo? pushInfo, wealthInfo;

    public void OnClickPayPush() => OpenOffer(EPopUpType.PayPushPopup, pushInfo);
    public void OnClickPayLucky() => OpenOffer(EPopUpType.PayWealthPopup, wealthInfo);
    public void OnClickPayFirst() => rootMain!.ShowPopUpType(EPopUpType.PayFirstPopup);
    public void OnClickPayMountBox() => rootMain!.ShowPopUpType(EPopUpType.PayMountBoxPopup);
    public void OnClickPayGrowUpBox() => rootMain!.ShowPopUpType(EPopUpType.PayGrowUpBoxPopup);
    public void ClickEventPack() => rootMain!.ShowPopUpType(EPopUpType.ShopPackagePopup);

    public void SetPayPushActState(bool isShown) => pushUIObj.IsActive = isShown;
    public void SetPayWealthActState(bool isShown) => wealthUIObj.IsActive = isShown;

    private IEnumerator RequestPayPush()
    {
        if (!Offers.IsActive) yield break;
        RequestOffer(RechargeActivityType.Push, offer =>
        {
            ShowOffer(pushInfo = offer, pushUIObj, pushTime);
            if (offer is { IsPush: true }) OnClickPayPush();
        });
        yield return Wait.FrameEnd;
        RequestOffer(RechargeActivityType.WealthComes, offer =>
        {
            ShowOffer(wealthInfo = offer, wealthUIObj, wealthTime);
            if (offer is { IsPush: true }) OnClickPayLucky();
        });
    }

    /// <param name="take">Gets the running offer of this kind, or none.</param>
    private void RequestOffer(RechargeActivityType kind, Action<RechargeActivityInfo?> take) =>
        RechargeActivityRpcHelper.GetRechargeActivityList((int)kind, this.ThenQuietly<RechargeActivityList>(list =>
        {
            if (list?.TaskList is { } offers) take(offers.Find(offer => offer.ActivityStatus == Running));
        }));

    private static void ShowOffer(RechargeActivityInfo? offer, SceneObject button, Countdown time)
    {
        button.IsActive = offer is not null;
        var row = l_RechargeActivity.List.Find(row => row.Id == offer?.RechargeActivityId);
        time.Owner.IsActive = row is not null;
        if (row is not null) time.Run(offer!.BeginTime.AddSeconds(row.TimeLimit), onEnd: () => button.IsActive = false);
    }

    private void OpenOffer(EPopUpType dialog, RechargeActivityInfo? offer)
    {
        if (offer is not null) rootMain!.ShowPopUpType(dialog);
    }
}
