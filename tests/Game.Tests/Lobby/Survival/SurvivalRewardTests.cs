namespace Game.Tests;

public class SurvivalRewardTests : GameTest
{
    /// <summary>Rewards for 1, 2, 3 and 4 to 10, each with a message of its number.</summary>
    [Theory, InlineData(1, 1), InlineData(3, 3), InlineData(4, 10), InlineData(10, 10), InlineData(11, 10), InlineData(0, 10)]
    public void The_list_and_the_words_at_the_end_share_the_places_of_a_reward(int place, int last)
    {
        l_SurvivalReward.List = [.. new[] { 1, 2, 3, 10 }.Select(Reward), new() { RewardType = 2, RewardValue = 1 }];
        Assert.Equal(last, SurvivalPlaces.RewardOf(place)?.RewardValue);
        Assert.Equal($"{last}", SurvivalPlaces.MessageOf(place));

        static l_SurvivalReward Reward(int last) => new() { RewardType = 1, RewardValue = last, RewardMessageId = last };
    }
}
