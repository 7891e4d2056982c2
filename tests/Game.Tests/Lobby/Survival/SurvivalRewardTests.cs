namespace Game.Tests;

public class SurvivalRewardTests : GameTest
{
    /// <summary>Rewards for 1, 2, 3 and 4 to 10, each with a message of its number.</summary>
    [Theory, InlineData(1, 1, "1"), InlineData(3, 3, "3"), InlineData(4, 10, "4~10"), InlineData(11, 10, "4~10"), InlineData(0, 10, "4~10")]
    public void The_list_and_the_words_at_the_end_share_the_places_of_a_reward(int place, int last, string places)
    {
        l_SurvivalReward.List = [.. new[] { 1, 2, 3, 10 }.Select(Reward), new() { RewardType = 2, RewardValue = 1 }];
        var reward = SurvivalPlaces.RewardOf(place)!;
        Assert.Equal((last, $"{last}", places), (reward.RewardValue, SurvivalPlaces.MessageOf(place), SurvivalPlaces.PlacesOf(reward)));

        static l_SurvivalReward Reward(int last) => new() { RewardType = 1, RewardValue = last, RewardMessageId = last };
    }

    /// <summary>How often it may be received (0: once), how often it was, and what its card tells.</summary>
    [Theory, InlineData(3, 2, false, "2/3"), InlineData(3, 3, true, "500"), InlineData(0, 0, false, ""), InlineData(0, 1, true, "")]
    public void A_reward_that_has_come_often_enough_makes_way_for_the_smaller_one(int limit, int count, bool isReceived, string told)
    {
        var reward = new l_SurvivalReward { Id = 7, RewardType = 4, RewardlimitCount = limit, AlterRewardItemCount = 500 };
        SurvivalUtil.DetailInfo = new() { RewardPage = new() { PointReward = new() { Rewards = [new() { Id = 7, CurRecvCnt = count }] } } };
        Assert.Equal((isReceived, told), (SurvivalRewards.IsReceived(reward), SurvivalRewards.CountText(reward)));
    }
}
