namespace Game.Tests.Server;

/// <summary>A rider's way through one survival.</summary>
public sealed class SurvivalRun
{
    /// <summary>Of how many riders.</summary>
    public required int Riders { get; init; }
    /// <summary>0 while he is in.</summary>
    public int Rank { get; set; }
    public int Kills { get; set; }
    public int Flights { get; set; }
    public int Chases { get; set; }
    public TimeSpan Lasted { get; set; }

    public int Points => (int)Lasted.TotalMinutes * Worth(SystemVariable.SurvivalPointCalTimeVariable)
        + Kills * Worth(SystemVariable.SurvivalPointCalKillVariable) + Flights * Worth(SystemVariable.SurvivalPointCalGetawayVariable)
        + Chases * Worth(SystemVariable.SurvivalPointCalChaseVariable)
        + (Riders - Rank) * Worth(SystemVariable.SurvivalPointCalRankVariable);

    public void AddTo(SurvivalBattleInfo info)
    {
        info.HighRank = info.HighRank == 0 ? Rank : Math.Min(info.HighRank, Rank);
        info.HighKillCnt = Math.Max(info.HighKillCnt, Kills);
        info.HighSurvivedRecord = Math.Max(info.HighSurvivedRecord, Lasted.Ticks);
        info.JoinCnt++;
        if (Rank == 1) info.WinCnt++;
        else info.DeathCnt++;
        if (Rank <= 3) info.TopSurvivalCnt++;
        (info.AccureKillCnt, info.AccureSurviveRecord) = (info.AccureKillCnt + Kills, info.AccureSurviveRecord + Lasted.Ticks);
        (info.RunawayCnt, info.ChaseCnt) = (info.RunawayCnt + Flights, info.ChaseCnt + Chases);
    }

    private static int Worth(SystemVariable variable) => l_SystemVariable.GetData(variable, 0);
}
