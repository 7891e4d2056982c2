namespace Rules;

public sealed partial class vArenaInfo
{
    /// <summary>Whether the arena screens would show the other standing differently.</summary>
    public bool CompareForRefresh(vArenaInfo? that) =>
        that?.RivalRankingInfo is null || RivalRankingInfo is null
        || (ArenaPoint, PreSeason, ContinuityWinCount, LongestContinuityWinCount)
            != (that.ArenaPoint, that.PreSeason, that.ContinuityWinCount, that.LongestContinuityWinCount)
        || (RivalRankingInfo.State, RivalRankingInfo.CurMyRank) != (that.RivalRankingInfo.State, that.RivalRankingInfo.CurMyRank);
}
