namespace Rules;

public partial class l_Raid
{
    public const int FirstHeroic = 101;

    private const int OpenToAll = 2;

    /// <summary>The chapter that belongs to it: a giant is met again by whoever has beaten it there, and heroic ones at the road's end.</summary>
    public int Chapter => Id >= FirstHeroic ? l_Chapter.Last : Id;

    /// <summary>The first ones wait for everybody.</summary>
    /// <param name="lastStage">The last one that he has won.</param>
    public bool IsOpenTo(int lastStage) => Id <= OpenToAll || lastStage >= Chapter * l_Chapter.Stages;

    /// <summary>The seconds within which a victory earns each of its three stars.</summary>
    public int[] TimeRanks =>
        l_ClearRank.Find(ClearRankId) is { } ranks ? [ranks.BattleTimeRank1, ranks.BattleTimeRank2, ranks.BattleTimeRank3] : [0, 0, 0];
}
