namespace Game.Lobby;

/// <summary>What comes back with time: golden arrows and honour.</summary>
public partial class LobbyTopHud
{
    public SceneObject GetTimeBoj;
    public Countdown _NextTimeLabel, _AllTimeLabel;

    [Filled] private int _maxHonor;
    private double silvertime;
    /// <summary>None while all are there.</summary>
    private DateTime? nextArrow;
    private GoldArrowOffer? offer;

    /// <summary>Gained since the server last told.</summary>
    public long curHonor { get; set; }

    /// <summary>Seconds until honour is next gained.</summary>
    public double SilverArrowTime { get => silvertime - Clock.RealNow; set => silvertime = Clock.RealNow + value; }

    /// <summary>Something was earned or paid: the bar shows it, where there is one.</summary>
    public static void Refresh() => UIManager.BaseScene.OrNull()?.topHud.OrNull()?.UpdateEnergyInfo();

    /// <summary>Bag and purse, where the server has changed them without saying how.</summary>
    public static void FetchBelongings()
    {
        Refresh();
        InventoryRpcHelper.GetInventoryItem();
    }

    /// <summary>Fetches account and character anew.</summary>
    /// <param name="done">Not called after a failure.</param>
    public void UpdateEnergyInfo(Action? done = null) => InventoryRpcHelper.GetStartChargeTime(this.Then<StartChargeTime>(charge =>
    {
        (curHonor, SilverArrowTime) = (0, charge.StartTimeForChargeHonor);
        nextArrow = charge.StartTimeForChargeGoldenArrow is > 0 and var wait ? ServerClock.Now.AddSeconds(wait) : null;
        if (GetTimeBoj.IsActive) ShowArrowTimes();
        // Later answers leave the labels to the count: offline they arrive before it could begin.
        if (!hasAnswer) UpdateUnLock();
        hasAnswer = true;
        GoldenArrowInfoUpdate();
        done?.Invoke();
    }));

    /// <summary>Shows or hides when the next golden arrow comes, and when the last.</summary>
    public void ShowGoldArrowGetTime()
    {
        GetTimeBoj.IsActive = !GetTimeBoj.IsActive;
        ShowArrowTimes();
    }

    /// <summary>Offers golden arrows for gold bars.</summary>
    public void HonorShopOpen() => ShopRpcHelper.ProductDisplays(this.ThenQuietly<ShopDisplayResult>(_ =>
    {
        offer = GoldArrowOffer.Next();
        ShopDataHelper.BuyCallback = _ =>
        {
            offer = null;
            TeamRoomPopup.Instance.OrNull()?.UpdateGoldArrow();
        };
        offer?.Ask(RequestBuy, EventCoinShopOpen);
    }));

    public void RequestBuy()
    {
        if (offer is { IsSoldOut: true }) SimpleToastPopup.Tell(UI_MESSAGE.PackageRepurchaseDay, 1);
        else ShopDataHelper.RequestBuy(offer?.Product);
    }

    private static string TimeText(TimeSpan left) =>
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.Time, $"{(int)left.TotalHours:D2}", $"{left.Minutes:D2}", $"{left.Seconds:D2}");

    /// <summary>The main screen fetches both times. After a fight they may be long past; the bar's own answer knows the next one.</summary>
    private void ShowArrowTimes()
    {
        var (me, now) = (Cache.Me, ServerClock.Now);
        var (next, last) = (me.GoldArrowTimesTold.AddSeconds(me.GoldArrowNextTime), me.GoldArrowTimesTold.AddSeconds(me.GoldArrowAllTime));
        if (next <= now) next = nextArrow ?? now;
        _NextTimeLabel.Run(next, TimeText);
        _AllTimeLabel.Run(last, TimeText);
        _AllTimeLabel.Transform.Parent!.Owner.IsActive = last > now || next <= now;
    }

    /// <summary>Who waits for an arrow before the map may ride out as soon as it is there.</summary>
    private void FetchArrow()
    {
        if (nextArrow is not { } time || time > ServerClock.Now) return;
        nextArrow = null;
        UpdateEnergyInfo();
    }

    private void RefillHonor()
    {
        if (curHonor >= _maxHonor || SilverArrowTime > 0) return;
        curHonor += UIHelper.GetSystemVariable(SystemVariable.HonorFillCount);
        silvertime += UIHelper.GetSystemVariable(SystemVariable.HonorRefillTime);
    }
}
