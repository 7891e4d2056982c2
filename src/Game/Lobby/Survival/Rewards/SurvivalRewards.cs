namespace Game.Lobby;

/// <summary>The rewards of a season, and how far the player has come with them.</summary>
public static class SurvivalRewards
{
    /// <summary>In the order of the player's way.</summary>
    public static List<l_SurvivalReward> Of(SurviveRewardType kind)
    {
        var rows = l_SurvivalReward.List.Where(row => row.RewardType == (int)kind);
        return kind is SurviveRewardType.Rank or SurviveRewardType.Point ? [.. rows] : [.. rows.OrderByDescending(row => row.Id)];
    }

    /// <summary>None before the server has told.</summary>
    public static vSurviveReward? ProgressOf(SurviveRewardType kind) => (SurvivalUtil.DetailInfo?.RewardPage, kind) switch
    {
        (null, _) => null,
        (var page, SurviveRewardType.Rank) => page.RankReward,
        (var page, SurviveRewardType.Kill) => page.KillReward,
        (var page, SurviveRewardType.Record) => page.RecordReward,
        (var page, _) => page.PointReward,
    };

    public static bool IsReceived(l_SurvivalReward row) => TimesReceived(row) >= Math.Max(1, row.RewardlimitCount);

    /// <summary>Of a reward that comes several times; once that is over, how much of the other one follows.</summary>
    public static string CountText(l_SurvivalReward row) => row.RewardlimitCount == 0 ? ""
        : IsReceived(row) ? $"{row.AlterRewardItemCount}"
        : $"{TimesReceived(row)}/{row.RewardlimitCount}";

    private static int TimesReceived(l_SurvivalReward row) =>
        ProgressOf((SurviveRewardType)row.RewardType)?.Rewards?.Find(entry => entry.Id == row.Id)?.CurRecvCnt ?? 0;
}
