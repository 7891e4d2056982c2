namespace Game.Lobby;

/// <summary>Reads <see cref="l_ArenaRankReward"/>: a row is for a rank that was reached, or for a place in the last arena.</summary>
public static class SeasonRewards
{
    public const int ForRank = 1, ForPlace = 2;

    /// <summary>Those of every rank up to this one; in the last arena also that of the best group to which the place belongs.</summary>
    /// <param name="place">0: none.</param>
    public static List<PassBuyLevelItem> Earned(int arenaRank, int place)
    {
        var rows = l_ArenaRankReward.List;
        var ofPlace = arenaRank >= ArenaShowUtil.TopRank && place > 0
            ? rows.Where(row => row.RewardType == ForPlace && row.RewardValue >= place).Min(row => (int?)row.RewardValue)
            : null;
        return
        [
            .. rows.Where(row => row.RewardType == ForRank ? row.RewardValue <= arenaRank : row.RewardValue == ofPlace)
                .SelectMany(row => RewardText.List(row.RewardItem)),
        ];
    }
}
