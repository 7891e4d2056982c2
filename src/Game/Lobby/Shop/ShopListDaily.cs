namespace Game.Lobby;

/// <summary>The offers of the day, and how long they last.</summary>
public sealed class ShopListDaily : Component
{
    public ShopNewForm Parent;
    public UIDraggablePanel2 _dailyScrollView;
    public Countdown TimeLabel;
    public SceneObject RefreshPossible, RefreshImPossible;

    /// <summary>The last reset after which new offers were asked for: an answer may still name it.</summary>
    private DateTime asked;

    private List<ShopProduct> Offers => Parent.ShopDic.GetValueOrDefault(ShopNewForm.DailyTabId) ?? [];

    /// <param name="scrollAni">Begins at the start; else the list stays where it is.</param>
    public void OnRefresh(bool scrollAni)
    {
        TimeSetting();
        if (scrollAni) _dailyScrollView.Fill<ShopDailyItem>(Offers.Count, (row, i) => row.SetData(Offers[i], ShopNewForm.DailyTabId));
        else _dailyScrollView.Refill(Offers.Count);
    }

    public void TimeSetting()
    {
        var reset = Cache.Me.ShopDisplayResult?.Goldenzone ?? default;
        var isPast = reset <= ServerClock.Now;
        TimeLabel.Run(reset, left => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopTodayLeft, left.Hours, left.Minutes, left.Seconds),
            isPast ? null : Parent.AskAnew);
        // The day has turned while another tab was open.
        if (!isPast || reset == asked) return;
        asked = reset;
        Parent.AskAnew();
    }

    public void EnableButtonRefreshGoldenZone(bool enable) => (RefreshPossible.IsActive, RefreshImPossible.IsActive) = (enable, !enable);

    protected override void OnFrame() => EnableButtonRefreshGoldenZone(ShopNewForm.IsPossibleRefreshGoldenZone());
}
