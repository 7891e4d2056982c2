namespace Game.Lobby;

/// <summary>What the place that a run ends on is worth. A reward serves the places after the one before it, up to its own value.</summary>
public static class SurvivalPlaces
{
    public static List<l_SurvivalReward> Rewards => SurvivalRewards.Of(SurviveRewardType.Rank);

    /// <summary>The last one serves every place beyond the table.</summary>
    public static l_SurvivalReward? RewardOf(int place) =>
        Rewards is var all && place > 0 && all.Find(row => place <= row.RewardValue) is { } reward ? reward : all.LastOrDefault();

    /// <summary>"3" or "4~10".</summary>
    public static string PlacesOf(l_SurvivalReward reward)
    {
        var before = Rewards.TakeWhile(row => row != reward).LastOrDefault()?.RewardValue ?? reward.RewardValue - 1;
        return before + 1 == reward.RewardValue ? $"{reward.RewardValue}" : $"{before + 1}~{reward.RewardValue}";
    }

    /// <summary>The words for a rider whose run is over.</summary>
    public static string MessageOf(int place) =>
        LocalSwitch.GetLocalUIString(RewardOf(place) is { RewardMessageId: not 0 and var id } ? id : (int)UI_MESSAGE.SurvivalBattleResult1);
}
