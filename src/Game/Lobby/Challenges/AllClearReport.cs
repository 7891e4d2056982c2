namespace Game.Lobby;

/// <summary>A server may leave it to the client to say how many of the tasks of a day or a week are done.</summary>
public sealed class AllClearReport
{
    /// <summary>The server adds up what it is told: a report that is under way, or may have arrived, is not sent again.</summary>
    private bool isReporting;

    /// <param name="tasks">Asked once more at the end: the list may have been fetched anew meanwhile.</param>
    /// <param name="taken">Runs only when there was something to tell.</param>
    public void checkClearDailyMission(Func<List<vv_AchievementDaily>?> tasks, Action taken)
    {
        if (isReporting || tasks() is not { } list || AllClearOf(list) is not { } allClear) return;
        var done = list.Count(task => task.ActionCode != allClear.ActionCode && task.Completed);
        if (done <= allClear.CurrentCount) return;
        isReporting = true;
        AchievementUtil.IncreaseAchievementCount(AchievementCode.ClearDailyMission, done - allClear.CurrentCount, () =>
        {
            isReporting = false;
            if (AllClearOf(tasks()) is { } present) present.CurrentCount = Math.Max(present.CurrentCount, done);
            taken();
        });
    }

    private static vv_AchievementDaily? AllClearOf(List<vv_AchievementDaily>? tasks) =>
        tasks?.FindLast(task => task.ActionCode == (int)AchievementCode.ClearDailyMission);
}
