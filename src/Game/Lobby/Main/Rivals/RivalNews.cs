namespace Game.Lobby;

/// <summary>One message of the rivals' board, and the line below it.</summary>
public readonly record struct RivalNews(string Message, string SubMessage = "")
{
    /// <summary>All that there is to tell the player about a round.</summary>
    public static List<RivalNews> Of(List<vRivalRanking> rivals, vRivalRankingStateInfo? round, long playerId)
    {
        if (round?.State == RivalRankingState.End) return [new(Text(UI_MESSAGE.RankingFreeTime))];
        List<RivalNews> news = [];
        if (round is not null) news.Add(new(Standing(round.BeforeMyRank, round.CurMyRank), TimeLeft(round.RemainTime - ServerClock.Now)));
        if (rivals.Find(rival => rival.Rank == 1) is { } leader) news.Add(new(Text(UI_MESSAGE.RivalRanking_Notice_1, 1, Name(leader))));
        if (round is { CurMyRank: > 1 } && rivals.Find(rival => rival.Profile?.PlayerId == playerId) is { } mine
            && rivals.Where(rival => rival.Rank < mine.Rank).MaxBy(rival => rival.Rank) is { } above)
            news.Add(new(Text(UI_MESSAGE.RivalRanking_Notice_2, above.Rank, Name(above), above.TotalArenaPoint - mine.TotalArenaPoint)));
        return news;
    }

    private static string Standing(int before, int now) => Text(UI_MESSAGE.RankCount_001, now) + "  "
        + (before == 0 || before == now ? "" : Text(now < before ? UI_MESSAGE.Result_high : UI_MESSAGE.Result_Low, Math.Abs(before - now)));

    private static string TimeLeft(TimeSpan left)
    {
        var form = left switch
        {
            { Days: > 0 } => UI_MESSAGE.DDHHMM_Remain,
            { Hours: > 0 } => UI_MESSAGE.AttendancePopup_connect_02,
            { Minutes: > 0 } => UI_MESSAGE.AttendancePopup_connect_10,
            _ => UI_MESSAGE.AttendancePopup_connect_11,
        };
        return StringUtilEx.Replace(LocalSwitch.GetLocalUIString(form), new
        {
            DD = left.Days,
            HH = left.Hours.ToString(left.Days > 0 ? "00" : "0"),
            MM = left.TotalMinutes < 1 ? "1" : left.Minutes.ToString(left.Hours > 0 ? "00" : "0"),
        });
    }

    private static string Name(vRivalRanking rival) => ForeignText.Line(rival.Profile?.PlayerName);
    private static string Text(UI_MESSAGE id, params object[] values) => UIHelper.GetLocalSwitchUI(id, values);
}
