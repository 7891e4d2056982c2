namespace Game.Lobby;

/// <summary>A task with a reward as its row shows it, whichever list of the server it comes from.</summary>
public sealed record Mission(int Id, string Title, string Text, int Count, int Goal, bool IsClaimed, RewardToast.Reward Reward)
{
    public AchievementCode Code { get; init; }
    /// <summary>Of a task of an event.</summary>
    public long? EventId { get; init; }
    public bool IsReached => Count >= Goal;
    public bool CanClaim => IsReached && !IsClaimed;
    /// <summary>It counts the others of its list.</summary>
    public bool IsAllClear => Code is AchievementCode.ClearDailyMission or AchievementCode.OtherClear;

    public static Mission Of(vv_AchievementDaily entry) =>
        Achievement(entry.AchievementId, entry.ActionCode, entry.CurrentCount, entry.GoalCount, entry.IsReward);

    public static Mission Of(vv_Achievement entry)
    {
        var (count, goal) = (entry.CurrentCount, l_Achievement.Find(entry.AchievementId)?.Data ?? entry.GoalCount);
        AchievementUtil.ConvertBitToCount(entry, ref count, ref goal);
        return Achievement(entry.AchievementId, entry.ActionCode, entry.IsReward ? goal : count, goal, entry.IsReward);
    }

    public static Mission Of(vv_AchievementEvent entry)
    {
        var row = l_AchievementEvent.List.Find(one => one.Id == entry.AchievementId);
        var text = LocalSwitch.GetLocalEventAchievementMessage(row?.Textid ?? 0);
        return new(entry.AchievementId, text.TitleText, text.Text, entry.CurrentCount, entry.GoalCount, entry.IsReward,
            new(row?.RewardItemId ?? 0, row?.RewardItemStack ?? 0))
        { Code = (AchievementCode)entry.ActionCode, EventId = entry.EvtId };
    }

    /// <summary>What is reached, then what is begun, then the rest.</summary>
    /// <param name="claimedLast">Else what was claimed keeps its place.</param>
    public static List<Mission> InOrder(IEnumerable<Mission> missions, bool claimedLast = true) =>
    [
        .. from mission in missions
           orderby claimedLast && mission.IsClaimed, !mission.IsReached, !mission.IsReached && mission.Count == 0, mission.Id
           select mission,
    ];

    private static Mission Achievement(int id, int code, int count, int goal, bool isClaimed)
    {
        var (row, text) = (l_Achievement.Find(id), LocalSwitch.GetLocalAchievementMessage(id));
        return new(id, text.TitleText, text.Text, count, goal, isClaimed, new(row?.RewardItemId ?? 0, row?.RewardItemStack ?? 0))
        {
            Code = (AchievementCode)code,
        };
    }
}
