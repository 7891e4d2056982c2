namespace Rules;

public partial class l_Raid
{
    private const int OpenToAll = 2, FirstHeroic = 101, StagesOfChapter = 10;

    /// <summary>The chapter whose giant it is.</summary>
    public int Chapter => Id >= FirstHeroic ? Id - FirstHeroic + 1 : Id;

    /// <summary>The first ones wait for everybody; another, or a heroic one, for whoever has beaten its giant on the road.</summary>
    /// <param name="lastStage">The last one that he has won.</param>
    public bool IsOpenTo(int lastStage) => Id <= OpenToAll || lastStage >= Chapter * StagesOfChapter;

    /// <summary>The seconds within which a victory earns each of its three stars.</summary>
    public int[] TimeRanks =>
        l_ClearRank.Find(ClearRankId) is { } ranks ? [ranks.BattleTimeRank1, ranks.BattleTimeRank2, ranks.BattleTimeRank3] : [0, 0, 0];
}
