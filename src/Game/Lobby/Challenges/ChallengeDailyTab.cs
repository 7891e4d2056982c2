namespace Game.Lobby;

/// <summary>Today's tasks, below the one for doing them all. At midnight it turns to those of the new day.</summary>
public sealed class ChallengeDailyTab : MissionPage
{
    public Countdown Renewal;

    /// <summary>The server adds up what it is told: a report that is under way, or may have arrived, is not sent again.</summary>
    private bool isReporting;

    protected override IEnumerable<Mission> Missions => Cache.Me.vAchievementDailyList?.Select(Mission.Of) ?? [];
    protected override bool ClaimedLast => false;

    public override void UpdateData()
    {
        base.UpdateData();
        Renewal.RunToMidnight(left => UIHelper.GetLocalSwitchUI(UI_MESSAGE.TasksRenewed, Countdown.Digits(left)), Reload);
    }

    protected override void Request(Action<Exception?> end) => AchievementRpcHelper.GetDailyAchievements(failure =>
    {
        end(failure);
        if (failure is null && this) checkClearDailyMission();
    });

    /// <summary>A server may leave it to the client to say how many of the tasks are done.</summary>
    private void checkClearDailyMission()
    {
        var tasks = Cache.Me.vAchievementDailyList ?? [];
        if (tasks.FindLast(task => task.ActionCode == (int)AchievementCode.ClearDailyMission) is not { } allClear) return;
        var unreported = tasks.Count(task => task.ActionCode != allClear.ActionCode && task.Completed) - allClear.CurrentCount;
        if (unreported <= 0 || isReporting) return;
        isReporting = true;
        AchievementUtil.IncreaseAchievementCount(AchievementCode.ClearDailyMission, unreported, () =>
        {
            isReporting = false;
            if (this) UpdateData();
        });
    }
}
