using static Rules.ContentsErrorCode;

namespace Game.Tests.Account;

/// <summary>What battles cost and bring besides their experience: golden arrows, sweeps, chests and the arena's day.</summary>
public sealed class SpoilsTests : AccountTest
{
    [Fact]
    public void Golden_arrows_are_spent_and_come_back_with_time()
    {
        Prepare(rider => rider.Player.GoldenArrow = 3);
        Win(1, 0);
        Refused<StageAnswers>(NotEnoughGoldenArrow, stages => stages.BattlePVESingleStart(1, 2, [], []));
        Restart(Monday.AddSeconds(700));
        var marks = Ask((CharacterAnswers character) => character.GetUINew());
        Assert.Equal((3, 200, 200 + 96 * 300), (Rider.Player.GoldenArrow, marks.GoldenArrowAddNeedTime, marks.GoldenArrowRefreshTime));
        foreach (var (days, arrows) in new[] { (-1, 3), (30, 100) })
        {
            Restart(Monday.AddDays(days));
            Assert.Equal(arrows, Ask((InventoryAnswers bag) => bag.GetStartChargeTime()).Player.GoldenArrow);
        }
    }

    [Fact]
    public void Practice_is_no_step_on_the_road()
    {
        Win(1, 0);
        Win(81, 0);
        Assert.Equal(1, Rider.LastStage.StageId);
    }

    [Fact]
    public void A_stage_with_all_stars_is_swept_some_times_a_day()
    {
        Win(1, 101);
        Refused<StageAnswers>(NotEnoughClearRank, stages => stages.BattlePVEApplyMopUp(1, 1));
        Win(1, 10);
        for (var left = 4; left >= 0; left--)
        {
            var gold = Rider.Player.Gold;
            var swept = Ask((StageAnswers stages) => stages.BattlePVEApplyMopUp(1, 1));
            Assert.Equal((l_Stage.Find(1)!.Exp / 10, gold + Assert.Single(swept.Rewards).Count),
                (swept.IncreaseExperience, Rider.Player.Gold));
            Assert.Equal(left, Ask((StageAnswers stages) => stages.BattlePVESingleGetChapter(2)).LeftMopUpCount);
        }

        Refused<StageAnswers>(OverRewardedCountForMiniGame, stages => stages.BattlePVEApplyMopUp(1, 1));
        Restart(Monday.AddDays(1));
        Ask<StageAnswers>(stages => stages.BattlePVEApplyMopUp(1, 1));
    }

    [Fact]
    public void Wins_bring_chests_that_open_one_at_a_time_or_for_their_price()
    {
        var shown = Enumerable.Range(0, 15).Select(_ => Match(true).RewardBox).ToList();
        Assert.Equal([(1, 0), (2, 0), (3, 1), (1, 0)], shown[..4].Select(result => (result.ArenaBoxRewardBattleCount, result.Boxes.Count)));
        var chests = shown.SelectMany(result => result.Boxes).Select(chest => chest.Itemuiid).ToList();
        Assert.Equal(4, chests.Count);
        Prepare(rider => rider.Chests.Boxes.ForEach(chest => chest.ItemId = 14001));
        Refused<InventoryAnswers>(LockedBox, bag => bag.OpenTimeBox(chests[0]));
        Ask<InventoryAnswers>(bag => bag.StartTimeBox(chests[0]));
        Refused<InventoryAnswers>(AlreadyOpeningOtherBox, bag => bag.StartTimeBox(chests[1]));
        Refused<InventoryAnswers>(InvalidRequest, bag => bag.ChangeTimeBox(chests[1], 1));

        Restart(Monday.AddHours(1));
        Ask<InventoryAnswers>(bag => bag.StartTimeBox(chests[1]));
        Assert.NotEmpty(Ask((InventoryAnswers bag) => bag.OpenTimeBox(chests[0])));
        Refused<InventoryAnswers>(NotFoundBox, bag => bag.OpenTimeBox(chests[0]));

        Restart(Monday.AddMinutes(85));
        var price = LobbyArenaBoxUtil.CalcChargeForChagne(Rider.Chests.Boxes[0].OpenTime, ItemSubCategory.Goldbar).MoneyAmount;
        Ask<InventoryAnswers>(bag => bag.ChangeTimeBox(chests[1], 0));
        Ask<InventoryAnswers>(bag => bag.ChangeTimeBox(chests[2], 0));
        Assert.Equal((4, 50 - 4 - 6), (price, Lobby.Me.Account.Cash));
    }

    [Fact]
    public void The_star_box_pays_its_steps_and_begins_again()
    {
        for (var wins = 0; wins < 8; wins++) Match(true);
        var gold = Rider.Player.Gold;
        var box = Ask((InventoryAnswers bag) => bag.GetTimeBoxes()).Boxes.Single(chest => chest.State == TimeBox.cnst_iBoxStateStarBox);
        Ask<InventoryAnswers>(bag => bag.OpenTimeBox(0));
        Ask<InventoryAnswers>(bag => bag.OpenTimeBox(0));
        Assert.Equal(gold + 300 + 500, Rider.Player.Gold);
        Refused<InventoryAnswers>(LockedBox, bag => bag.OpenTimeBox(box.Itemuiid));
        Match(true);
        Ask<InventoryAnswers>(bag => bag.StartTimeBox(box.Itemuiid));
        Assert.NotEmpty(Ask((InventoryAnswers bag) => bag.OpenTimeBox(box.Itemuiid)));
        Refused<InventoryAnswers>(LockedBox, bag => bag.OpenTimeBox(0));
    }

    [Fact]
    public void A_match_uses_up_its_items_and_counts_for_the_day()
    {
        Refused<ArenaAnswers>(TaskDontComplete, arena => arena.RequestDailyReward(1));
        Lobby.Answers<ArenaAnswers>().FinishMatch(Rider, new(false) { UsedItems = [Dumpling, Dumpling] });
        Ask<ArenaAnswers>(arena => arena.RequestDailyReward(1));
        Restart();
        Refused<ArenaAnswers>(AlreadyRewardedForAttendance, arena => arena.RequestDailyReward(1));
        Refused<ArenaAnswers>(InvalidTaskId, arena =>
            arena.RequestDailyReward(l_ArenaDailyReward.List.Find(row => row.DayOfWeek == 2)!.Id));
        Assert.Equal((3, (Gold, 200)), (Owned(Dumpling), Assert.Single(Mailed)));
    }

    private void Win(int stage, int stars) => Ask<StageAnswers>(stages =>
        stages.BattlePVESingleEnd(stages.BattlePVESingleStart(1, stage, [], []).BattleId, true, 1, 1, [], [], 9, stars));
}
