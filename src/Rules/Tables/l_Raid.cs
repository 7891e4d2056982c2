namespace Rules;

public partial class l_Raid
{
    /// <summary>The seconds within which a victory earns each of its three stars.</summary>
    public int[] TimeRanks =>
        l_ClearRank.Find(ClearRankId) is { } ranks ? [ranks.BattleTimeRank1, ranks.BattleTimeRank2, ranks.BattleTimeRank3] : [0, 0, 0];
}
