namespace Game.Lobby;

/// <summary>Today's tasks, below the one for doing them all. At midnight it turns to those of the new day.</summary>
public sealed class ChallengeDailyTab : MissionPage
{
    public Countdown Renewal;

    private readonly AllClearReport allClear = new();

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
        if (failure is null && this) allClear.checkClearDailyMission(static () => Cache.Me.vAchievementDailyList, Redraw);
    });
}
