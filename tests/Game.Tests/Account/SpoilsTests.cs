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
    public void More_hands_open_two_chests_at_a_time_and_a_key_opens_one_at_once()
    {
        for (var wins = 0; wins < 12; wins++) Match(true);
        var chests = Rider.Chests.Boxes.ConvertAll(chest => chest.Itemuiid);
        Ask<InventoryAnswers>(bag => bag.StartTimeBox(chests[0]));
        Give(GoldBars, 118);
        Ask<ShopAnswers>(shop => shop.Buy(811));
        Ask<ShopAnswers>(shop => shop.Buy(812));
        Ask<InventoryAnswers>(bag => bag.StartTimeBox(chests[1]));
        Refused<InventoryAnswers>(AlreadyOpeningOtherBox, bag => bag.StartTimeBox(chests[2]));
        Restart();
        Assert.Equal([(10022, -1), (10025, 1)],
            Ask((InventoryAnswers bag) => bag.GetTimeBoxes()).Buffs.Select(buff => (buff.BuffId, buff.RemainCount)));
        var cash = Lobby.Me.Account.Cash;
        Assert.NotEmpty(Ask((InventoryAnswers bag) => bag.ChangeTimeBox(chests[2], TimeBox.ByKey)));
        Assert.True(Lobby.Me.Account.Cash >= cash);
        Refused<InventoryAnswers>(InvalidRequest, bag => bag.ChangeTimeBox(chests[3], TimeBox.ByKey));
        Restart(Monday.AddDays(7));
        Assert.Empty(Ask((InventoryAnswers bag) => bag.GetTimeBoxes()).Buffs);
    }

    [Fact]
    public void Duels_are_kept_by_weapon()
    {
        c_BattleFiredSkill Shot(HitPoint point) => new() { sourceId = Rider.Player.PlayerId, hitPoint = point };
        var rival = Lobby.Content.Opponents.Select(prepared => OfflineOutfitter.MakeOpponent(prepared))
            .First(rider => BattleSetup.WeaponOf(rider).SubCategory == ItemSubCategory.Crossbow);
        foreach (var isWin in new[] { true, false })
        {
            var result = Lobby.Answers<ArenaAnswers>().FinishMatch(rival,
                new(isWin) { Fired = [Shot(HitPoint.Head), Shot(HitPoint.HorseBody), Shot(HitPoint.MissTopLeft), Shot(HitPoint.HitItem)] });
            Assert.Equal((3, 2), (result.TotalCount, result.HitCount));
        }
        Restart();
        var record = Assert.Single(Ask((CharacterAnswers character) => character.GetBattleStatisticsInfo(Rider.Player.PlayerId)));
        var sums = record.AccureArenaBattleInfo;
        Assert.Equal((2, 1, 6, 4), (sums.TotalBattleCount, sums.WinCount, sums.ShotCount, sums.HitCount));
        Assert.Equal((2, 2, 0), (record.HeadShot, record.HorseBodyShot, record.BodyShot));
        var against = Assert.Single(record.Competitions);
        Assert.Equal((2, 1), (against.TotalBattleCount, against.WinCount));
        Assert.Equal((ItemSubCategory.CompositeBow, ItemSubCategory.Crossbow), (record.WeaponCategory, against.WeaponCategory));
        var all = Ask((CharacterAnswers character) => character.GetCharacterDetailInfo(Rider.Player.PlayerId, false)).AccureArenaBattleInfo;
        Assert.Equal((6, 4), (all.ShotCount, all.HitCount));
    }

    [Fact]
    public void The_star_box_pays_its_steps_and_begins_again()
    {
        for (var wins = 0; wins < 8; wins++) Match(true);
        var gold = Rider.Player.Gold;
        var box = Ask((InventoryAnswers bag) => bag.GetTimeBoxes()).Boxes.Single(chest => chest.State == TimeBox.cnst_iBoxStateStarBox);
        foreach (var paid in new[] { 300, 300 + 500 })
        {
            Ask<InventoryAnswers>(bag => bag.OpenTimeBox(0));
            Assert.Equal(gold + paid, Rider.Player.Gold);
        }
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
        Prepare(rider => (rider.ArenaWins, rider.WinningStreak) = (7, 3));
        var lost = Lobby.Answers<ArenaAnswers>().FinishMatch(Rider, new(false) { UsedItems = [Dumpling, Dumpling] });
        Assert.Equal((40, 50, 7, 3),
            (lost.EarnedExperience, lost.EarnedMoney[0].MoneyAmount, lost.AccrueWinCount, lost.WinningStreakCount));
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
