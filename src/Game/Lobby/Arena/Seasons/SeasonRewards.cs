namespace Game.Lobby;

/// <summary>Reads <see cref="l_ArenaRankReward"/>: a row is for a rank that was reached, or for a place in the last arena.</summary>
public static class SeasonRewards
{
    public const int ForRank = 1, ForPlace = 2;

    /// <summary>Up to which place there are groups of their own; rows beyond are for everybody in the last arena.</summary>
    private const int LastOfGroups = 10;

    /// <summary>Those of every rank up to this one; in the last arena also what all earn there, and what the place's group does.</summary>
    /// <param name="place">0: none.</param>
    public static List<PassBuyLevelItem> Earned(int arenaRank, int place)
    {
        var rows = l_ArenaRankReward.List;
        var ofPlace = place > 0
            ? rows.Where(row => row.RewardType == ForPlace && row.RewardValue >= place).Min(row => (int?)row.RewardValue)
            : null;
        return
        [
            .. rows.Where(row => row.RewardType == ForRank
                ? row.RewardValue <= arenaRank
                : arenaRank >= ArenaShowUtil.TopRank && (row.RewardValue > LastOfGroups || row.RewardValue == ofPlace))
                .SelectMany(row => RewardText.List(row.RewardItem)),
        ];
    }
}
