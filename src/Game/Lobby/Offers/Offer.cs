namespace Game.Lobby;

/// <summary>What the offers around purchases share.</summary>
public static class Offer
{
    /// <summary>An offer's status: not reached yet; to be claimed or bought; claimed or bought.</summary>
    public const int Locked = 0, Running = 1, Over = 2;

    public static List<l_RechargeActivity> RowsOf(RechargeActivityType kind) => l_RechargeActivity.List.FindAll(row => row.Type == kind);

    /// <summary>Nobody hears of a failure, nor of an answer without a list.</summary>
    public static void Request(Component screen, RechargeActivityType kind, Action<RechargeActivityList> take) =>
        RechargeActivityRpcHelper.GetRechargeActivityList((int)kind, screen.ThenQuietly<RechargeActivityList>(list =>
        {
            if (list?.TaskList is not null) take(list);
        }));

    /// <summary>Nothing is asked for a player who cannot buy.</summary>
    /// <param name="take">Gets the running offer of this kind, or none.</param>
    public static void RequestRunning(Component screen, RechargeActivityType kind, Action<RechargeActivityInfo?> take)
    {
        if (StoreManager.IsAvailable) Request(screen, kind, list => take(list.TaskList.Find(offer => offer.ActivityStatus == Running)));
    }

    /// <summary>None when the server has left it out.</summary>
    public static RechargeActivityInfo? StateOf(this RechargeActivityList list, l_RechargeActivity? row) =>
        list.TaskList.Find(info => info.RechargeActivityId == row?.Id);

    /// <summary>A claim is answered with a bare yes, so bag and purse are asked for anew.</summary>
    public static void TellReceived(List<PassBuyLevelItem> rewards)
    {
        if (rewards.Count > 0) ContinuousToastPopup.CreateContinuousToastPopup(rewards);
        LobbyTopHud.FetchBelongings();
    }

    public static void LeaveForShop(BaseDialog offer)
    {
        offer.OnClose();
        ShopDataHelper.OpenShop(ShopDataHelper.GetShopMainTabIndex(DirectType.Cash));
    }
}
