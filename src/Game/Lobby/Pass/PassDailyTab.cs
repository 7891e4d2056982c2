namespace Game.Lobby;

/// <summary>The missions of the day, or those of the week. At midnight it asks for them anew.</summary>
public sealed class PassDailyTab : PassMissionPage
{
    /// <summary>"daily" or "weekly".</summary>
    public string type = "daily";

    private readonly AllClearReport allClear = new();

    protected override IEnumerable<Mission> Missions => Entries.Select(Mission.Of);
    protected override bool ClaimedLast => false;

    private bool IsWeekly => type == "weekly";
    private List<vv_AchievementDaily> Entries => (IsWeekly ? Cache.Me.vPassWeeklyList : Cache.Me.vPassDailyList) ?? [];

    /// <summary>In the last hour of the coming Sunday, which may be today.</summary>
    public static DateTime GetDayTime(DateTime now) => now.AddDays((7 - (int)now.DayOfWeek) % 7).AddHours(23 - now.Hour);

    protected override void RequestList(Action<Exception?> end)
    {
        if (IsWeekly) PassBattelRpcHelper.GetPassWeekAchievements(Answered);
        else PassBattelRpcHelper.GetPassDailyAchievements(Answered);

        void Answered(Exception? failure)
        {
            end(failure);
            if (failure is null && this) allClear.checkClearDailyMission(() => Entries, Redraw);
        }
    }

    protected override void ShowEnd(DateTime serverTime) => resetTimeLabel.RunToMidnight(
        left => IsWeekly ? WeekLeft(ServerClock.Now) : UIHelper.GetLocalSwitchUI(UI_MESSAGE.TasksRenewed, Countdown.Digits(left)), Reload);

    private string WeekLeft(DateTime now)
    {
        var end = GetDayTime(now);
        return EndText(UI_MESSAGE.PassWeekEnds, end, (end - now).Days, (end - now).Hours);
    }
}
