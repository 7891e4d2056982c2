namespace Game.Lobby;

/// <summary>The missions of the day, or those of the week. At midnight it asks for them anew.</summary>
public sealed class PassDailyTab : PassMissionPage
{
    /// <summary>"daily" or "weekly".</summary>
    public string type = "daily";

    /// <summary>The server adds up what it is told: a report that is under way, or may have arrived, is not sent again.</summary>
    private bool isReporting;

    protected override IEnumerable<Mission> Missions => Entries.Select(Mission.Of);
    protected override bool ClaimedLast => false;

    private bool IsWeekly => type == "weekly";
    private List<vv_AchievementDaily> Entries => (IsWeekly ? Cache.Me.vPassWeeklyList : Cache.Me.vPassDailyList) ?? [];
    private vv_AchievementDaily? AllClear => Entries.FindLast(entry => entry.ActionCode == (int)AchievementCode.ClearDailyMission);

    /// <summary>In the last hour of the coming Sunday, which may be today.</summary>
    public static DateTime GetDayTime(DateTime now) => now.AddDays((7 - (int)now.DayOfWeek) % 7).AddHours(23 - now.Hour);

    protected override void RequestList(Action<Exception?> end)
    {
        if (IsWeekly) PassBattelRpcHelper.GetPassWeekAchievements(Answered);
        else PassBattelRpcHelper.GetPassDailyAchievements(Answered);

        void Answered(Exception? failure)
        {
            end(failure);
            if (failure is null && this) checkClearDailyMission();
        }
    }

    protected override void ShowEnd(DateTime serverTime) => resetTimeLabel.RunToMidnight(
        left => IsWeekly ? WeekLeft(ServerClock.Now) : UIHelper.GetLocalSwitchUI(UI_MESSAGE.TasksRenewed, Countdown.Digits(left)), Reload);

    private string WeekLeft(DateTime now)
    {
        var end = GetDayTime(now);
        return EndText(UI_MESSAGE.PassWeekEnds, end, (end - now).Days, (end - now).Hours);
    }

    /// <summary>A server may leave it to the client to say how many of the missions are done.</summary>
    private void checkClearDailyMission()
    {
        if (AllClear is not { } allClear) return;
        var done = Entries.Count(entry => entry.ActionCode != allClear.ActionCode && entry.Completed);
        if (done <= allClear.CurrentCount || isReporting) return;
        isReporting = true;
        AchievementUtil.IncreaseAchievementCount(AchievementCode.ClearDailyMission, done - allClear.CurrentCount, () =>
        {
            isReporting = false;
            // The list may have been fetched anew meanwhile.
            if (AllClear is { } present) present.CurrentCount = Math.Max(present.CurrentCount, done);
            if (this) UpdateData();
        });
    }
}
