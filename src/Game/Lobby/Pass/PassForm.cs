namespace Game.Lobby;

/// <summary>The season pass: its track, the missions that raise it, and the premium pass. It keeps what its pages share.</summary>
public sealed class PassForm : BaseTabForm
{
    public const int RewardTab = 0, DailyTab = 1, WeeklyTab = 2, SeasonTab = 3, CollectionTab = 4;

    public SceneObject DailyNewMark, WeekNewMark, CurrentNewMark;

    public override EFormType Type => EFormType.PassForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.BattlePass;

    /// <summary>As of the last refresh; without levels until the server has answered.</summary>
    public PassTrack Track { get; private set; } = new(new());

    private BaseTab? Page => Array.Find(TabControls, tab => tab && tab.IsShow);

    public override void Show()
    {
        RefreshNewMark();
        // The page asks by itself when nothing is known; what is known may be older than a gift or a late purchase.
        var isKnown = Cache.Me.BattlePassInfo is not null;
        base.Show();
        if (isKnown) FollowPoints();
    }

    public override bool OnBack() => Page is not PassRewardTab rewards || !rewards.ClosePanels();

    public void GoToTab(int index) => SelectTab(index);

    public override void OnSelect()
    {
        var mark = ShownTab switch { DailyTab => DailyNewMark, WeeklyTab => WeekNewMark, SeasonTab => CurrentNewMark, _ => null };
        mark.OrNull()?.IsActive = false;
    }

    public void RefreshNewMark()
    {
        DailyNewMark.IsActive = Cache.Me.newPassDaily;
        WeekNewMark.IsActive = Cache.Me.newPassWeek;
        CurrentNewMark.IsActive = Cache.Me.newPassCurrent;
    }

    /// <summary>At once, if the cache knows the pass.</summary>
    public void RefreshPassInfo(Action? action)
    {
        if (Cache.Me.BattlePassInfo is not { } counters) RequestRewardList(action);
        else
        {
            Track = new(counters);
            action?.Invoke();
        }
    }

    /// <summary>Asks the server. A failure says nothing and leaves the track as it was.</summary>
    public void RequestRewardList(Action? action, Action? failed = null) =>
        PassBattelRpcHelper.GetBattlePassInfo(this.ThenQuietly<BattlePassInfo?>(counters =>
        {
            if (counters is null) failed?.Invoke();
            else RefreshPassInfo(action);
        }, failed));

    /// <summary>A mission may have paid points, and the player may be looking at the track before the server says so.</summary>
    public void FollowPoints() => RequestRewardList(() =>
    {
        if (Page is PassRewardTab or PassCollectionTab) Page.UpdateData();
    });

    public void OneClick() => (Page as MissionPage).OrNull()?.ClaimAll();
}
