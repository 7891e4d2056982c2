namespace Game.Lobby;

/// <summary>What the place that a run ends on is worth. A reward serves the places after the one before it, up to its own value.</summary>
public static class SurvivalPlaces
{
    public static List<l_SurvivalReward> Rewards => l_SurvivalReward.List.FindAll(row => row.RewardType == (int)SurviveRewardType.Rank);

    /// <summary>The last one serves every place beyond the table.</summary>
    public static l_SurvivalReward? RewardOf(int place) =>
        Rewards is var all && place > 0 && all.Find(row => place <= row.RewardValue) is { } reward ? reward : all.LastOrDefault();

    /// <summary>The words for a rider whose run is over.</summary>
    public static string MessageOf(int place) =>
        LocalSwitch.GetLocalUIString(RewardOf(place) is { RewardMessageId: not 0 and var id } ? id : (int)UI_MESSAGE.SurvivalBattleResult1);
}
