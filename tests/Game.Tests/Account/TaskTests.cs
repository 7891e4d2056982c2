using static Rules.ContentsErrorCode;

namespace Game.Tests.Account;

/// <summary>Achievements, quests, calendar, pass and hunt: each pays once, and only what was done.</summary>
public sealed class TaskTests : AccountTest
{
    private const int HeadShot = (int)AchievementCode.SuccessHeadShot, TwentyHeads = 1020;

    [Fact]
    public void An_achievement_is_told_once_paid_once_and_followed_by_the_next()
    {
        Assert.DoesNotContain(TwentyHeads, Ask((AchievementAnswers deeds) => deeds.ActionList([HeadShot], [19])));
        Refused<AchievementAnswers>(TaskDontComplete, deeds => deeds.Compensate(TwentyHeads));
        Assert.Equal(TwentyHeads, Ask((AchievementAnswers deeds) => deeds.Action(HeadShot, 100)));
        Assert.Equal(-1, Ask((AchievementAnswers deeds) => deeds.Action(HeadShot, 1)));
        Refused<AchievementAnswers>(TaskDontComplete, deeds => deeds.Compensate(TwentyHeads + 1));
        Refused<AchievementAnswers>(InvalidRequest, deeds => deeds.CompensateList([TwentyHeads, TwentyHeads]));

        Ask<AchievementAnswers>(deeds => deeds.Compensate(TwentyHeads));
        Restart(Monday.AddDays(9));
        Refused<AchievementAnswers>(InvalidRequest, deeds => deeds.Compensate(TwentyHeads));
        var next = Ask((AchievementAnswers deeds) => deeds.GetAccrueAchievements()).Single(row => row.ActionCode == HeadShot);
        Assert.Equal((TwentyHeads + 1, 120, true, false), (next.AchievementId, next.CurrentCount, next.Completed, next.IsReward));
        Assert.Equal([(Gold, 500)], Mailed);
    }

    [Fact]
    public void Nobody_is_asked_for_what_takes_a_guild_where_there_is_none()
    {
        Assert.Contains(l_Achievement.List, row => row.Code == AchievementCode.AttendanceGuild);
        Assert.DoesNotContain(Ask((AchievementAnswers deeds) => deeds.GetAccrueAchievements()),
            row => Deeds.InCompany.Contains((AchievementCode)row.ActionCode));
    }

    [Fact]
    public void Skills_are_marked_only_while_the_points_buy_one()
    {
        Prepare(rider => (rider.Player.Level, rider.SkillPages[0]) = (30, [.. l_StatOption.List.Where(row => row.NeedArenaRank == 1)
            .GroupBy(row => row.StatType, (stat, levels) =>
                new vt_StatOption { StatType = stat, StatOptionLevel = levels.Max(row => row.StatOptionLevel) })]));
        Assert.False(Ask((CharacterAnswers character) => character.GetUINew()).Skill);
        Prepare(rider => rider.Player.TopArenaRank = 2);
        Assert.True(Ask((CharacterAnswers character) => character.GetUINew()).Skill);
    }

    [Fact]
    public void What_the_lobby_knows_itself_cannot_be_reported()
    {
        Ask<AchievementAnswers>(deeds => deeds.ActionList([(int)AchievementCode.WinArena, (int)AchievementCode.GetLevel], [50, 50]));
        Assert.False(Ask((CharacterAnswers character) => character.GetUINew()).Achievement);
        Match(true);
        Assert.Contains(1012, Ask((AchievementAnswers deeds) => deeds.ActionList([], [])));
        Assert.True(Ask((CharacterAnswers character) => character.GetUINew()).Achievement);

        foreach (var count in new[] { -1, int.MaxValue })
            Refused<AchievementAnswers>(InvalidRequest, deeds => deeds.ActionList([HeadShot, HeadShot], [1, count]));
        Refused<AchievementAnswers>(InvalidRequest, deeds => deeds.ActionList([HeadShot], []));
        Refused<AchievementAnswers>(InvalidAchievementData, deeds => deeds.Action(9999, 1));
    }

    /// <summary>The result once named what was strengthened before the ride.</summary>
    [Fact]
    public void What_was_completed_in_the_camp_is_shown_there_and_not_told_by_the_next_battle()
    {
        const int threeMonsters = 104;
        Prepare(rider => rider.Deeds.Daily = [threeMonsters]);
        Match(true);
        var marks = Ask((CharacterAnswers character) => character.GetUINew());
        Assert.Equal((true, false), (marks.Achievement, marks.DailyAchievement));
        Assert.Empty(Ask((AchievementAnswers deeds) => deeds.ActionList([], [])));
    }

    [Fact]
    public void The_newest_gift_is_seen_however_many_wait()
    {
        for (var boxes = 0; boxes < 120; boxes++) Prepare(rider => rider.Post(ShortBow, 1, Lobby.Me, UI_MESSAGE.MailTitle_Quest));
        Ask<AttendanceAnswers>(calendar => calendar.GetAttendanceReward());
        Assert.Equal(Mailed[^1].ItemId, Ask((MailAnswers mail) => mail.GetGifts(0, 100))[0].ItemId);
        Assert.NotEqual(ShortBow, Mailed[^1].ItemId);
    }

    [Fact]
    public void The_tasks_of_a_day_and_of_a_week_stay_until_their_time_is_over()
    {
        var drawn = Daily().ConvertAll(task => task.AchievementId);
        var week = Weekly().AchievementId;
        Prepare(rider => l_Achievement.List.ForEach(row => rider.Deeds.Count(row.Code, 20)));
        Assert.Equal(50 + 10, Ask((AchievementAnswers deeds) => deeds.CompensateList([.. drawn, week])).Cash);
        foreach (var days in new[] { -2, 0.4 })
        {
            Restart(Monday.AddDays(days));
            Assert.Equal(drawn, Daily().Where(task => task.IsReward).Select(task => task.AchievementId));
        }

        Restart(Monday.AddDays(6));
        Assert.Equal([(0, false)], Daily().Select(task => (task.CurrentCount, task.IsReward)).Distinct());
        Assert.True(Weekly().IsReward);
        Restart(Monday.AddDays(6.5));
        Assert.Equal((0, false), (Weekly().CurrentCount, Weekly().IsReward));
        Assert.NotEqual(week, Weekly().AchievementId);

        List<vv_AchievementDaily> Daily() => Ask((AchievementAnswers deeds) => deeds.GetDailyAchievements());
        vv_AchievementDaily Weekly() => Ask((AchievementAnswers deeds) => deeds.GetPassWeekAchievements())[0];
    }

    [Fact]
    public void Mastery_counts_the_wins_of_before_it_was_asked_for()
    {
        Prepare(rider =>
        {
            rider.Deeds.Ever.Counts[AchievementCode.ShortBowWinArena] = 60;
            rider.Deeds.Ever.Counts[AchievementCode.CrossBowWinArena] = 10;
        });
        Assert.Equal(
            ["AllWeaponPractice True", "AllWeaponMaster False"],
            Ask((AchievementAnswers deeds) => deeds.GetAccrueAchievements())
                .Where(row => (AchievementCode)row.ActionCode is AchievementCode.AllWeaponPractice or AchievementCode.AllWeaponMaster)
                .Select(row => $"{(AchievementCode)row.ActionCode} {row.Completed}"));
    }

    [Fact]
    public void The_guide_is_led_through_every_quest()
    {
        foreach (var quest in l_Quest.List)
        {
            Assert.Equal(quest.Id, Guided().QuestId);
            Refused<QuestAnswers>(TaskDontComplete, quests => quests.QuestCompensate(quest.Id));
            Refused<QuestAnswers>(InvalidTaskId, quests => quests.QuestAction(quest.QuestCode + 1, 1));
            Ask<QuestAnswers>(quests => quests.QuestAction(quest.QuestCode, quest.Data));
            Assert.True(Guided().Completed);
            Ask<QuestAnswers>(quests => quests.QuestCompensate(quest.Id));
            Refused<QuestAnswers>(InvalidTaskId, quests => quests.QuestCompensate(quest.Id));
            Assert.Contains((quest.RewardItem, quest.RewardCount), Mailed[^Math.Min(2, Mailed.Length)..]);
        }

        Assert.Equal((l_Quest.List[^1].Id, true), (Guided().QuestId, Guided().IsReward));
        Ask<MailAnswers>(mail => mail.ReceiveAllGifts());
        Assert.All(Rider.Gifts, gift =>
            Assert.True(l_Item.find(gift.ItemId) is { SubCategory: ItemSubCategory.ChooseBox } or { RewardGroup: > 0 }));
        foreach (var box in Rider.Gifts.ToList())
            if (RewardText.List(l_Item.find(box.ItemId).ChooseItemID) is [.., var choice])
                Ask<MailAnswers>(mail => mail.ReceiveCanSelectGift(box.GiftId, choice.Item.Id));
            else Ask<MailAnswers>(mail => mail.ReceiveGift(box.GiftId));
        Assert.Empty(Rider.Gifts);

        vv_Quest Guided()
        {
            Cache.Me.vQuestList = Ask((QuestAnswers quests) => quests.GetQuests());
            return QuestHelper.GetCurrentQuest()!;
        }
    }

    [Fact]
    public void The_calendar_gives_a_day_for_each_visit_and_begins_anew_when_it_is_full()
    {
        for (var visit = 0; visit <= 28; visit++)
        {
            Restart(Monday.AddDays(visit * 2));
            Assert.Equal(visit % 28, Assert.Single(Ask((AttendanceAnswers calendar) => calendar.GetAttendanceList())).Day);
            var shown = l_ItemGroup.List.Single(row => row.RewardGroup == l_Attendance.List[visit % 28].RewardGroup);
            Ask<AttendanceAnswers>(calendar => calendar.GetAttendanceReward());
            Assert.Equal((shown.ItemID, shown.Count), Mailed[^1]);
            Refused<AttendanceAnswers>(AlreadyRewardedForAttendance, calendar => calendar.GetAttendanceReward());
        }

        Restart(Monday.AddDays(1));
        Refused<AttendanceAnswers>(AlreadyRewardedForAttendance, calendar => calendar.GetAttendanceReward());
    }

    [Fact]
    public void Each_day_in_a_row_brings_a_chest_more_up_to_three_and_a_missed_one_begins_anew()
    {
        Refused<AttendanceAnswers>(AlreadyRewardedForAttendance, calendar => calendar.ClaimAttendanceReward());
        var marks = Ask((CharacterAnswers character) => character.GetUINew());
        Assert.Equal((true, false), (marks.AccrueAttendance, marks.ContinueAttendance));
        foreach (var (day, chests) in new[] { (1, 1), (2, 2), (3, 3), (4, 3), (6, 1), (7, 2) })
        {
            Restart(Monday.AddDays(day));
            Assert.True(Ask((CharacterAnswers character) => character.GetUINew()).ContinueAttendance);
            var given = Ask((AttendanceAnswers calendar) => calendar.ClaimAttendanceReward()).ConvertAll(chest => chest.Reward);
            Assert.Equal(chests, given.Count);
            Assert.Equal(given.Select(reward => (reward.ItemId, reward.Count)), Mailed[^chests..]);
            Restart();
            Refused<AttendanceAnswers>(AlreadyRewardedForAttendance, calendar => calendar.ClaimAttendanceReward());
            Assert.Equal(given.Select(reward => reward.ItemId), Ask((AttendanceAnswers calendar) => calendar.GetAttendanceList())
                .Where(record => record.Type == AttendanceType.Continue).Select(record => record.RewardedItem));
        }
    }

    [Fact]
    public void A_clock_that_was_a_year_ahead_holds_up_no_day_and_no_chest()
    {
        const int FreeBox = 103;
        Give(UserCache.MoreOpeningBoxes);
        Give(UserCache.ChestKey, 2);
        Restart(Monday.AddYears(1));
        Assert.Empty(Rider.RunningBuffs);
        Give(UserCache.MoreOpeningBoxes, 2);
        TakeTheDaysGifts();
        for (var wins = 0; wins < 3; wins++) Match(true);
        Ask<InventoryAnswers>(bag => bag.StartTimeBox(Rider.Chests.Boxes[0].Itemuiid));

        Restart(Monday);
        Refused<AttendanceAnswers>(AlreadyRewardedForAttendance, calendar => calendar.GetAttendanceReward());
        Refused<ShopAnswers>(CantBuyFreeGacha, shop => shop.Buy(FreeBox));
        Assert.Equal(3, Rider.MatchesToday);
        Assert.Equal([(UserCache.ChestKey, 7), (UserCache.MoreOpeningBoxes, 14)],
            Rider.RunningBuffs.Select(buff => (buff.BuffId, (int)Math.Round((buff.BuffUntil - Monday).TotalDays))));

        Restart(Monday.AddHours(25));
        TakeTheDaysGifts();
        Ask<InventoryAnswers>(bag => bag.OpenTimeBox(Rider.Chests.Boxes[0].Itemuiid));
        Assert.Equal(0, Rider.MatchesToday);

        void TakeTheDaysGifts()
        {
            Ask<AttendanceAnswers>(calendar => calendar.GetAttendanceReward());
            Ask<ShopAnswers>(shop => shop.Buy(FreeBox));
        }
    }

    [Fact]
    public void The_pass_rises_by_missions_and_for_gold_bars()
    {
        var mission = Ask((AchievementAnswers deeds) => deeds.GetPassDailyAchievements())[^1];
        Ask<AchievementAnswers>(deeds => deeds.Action(mission.ActionCode, mission.GoalCount));
        Ask<AchievementAnswers>(deeds => deeds.Compensate(mission.AchievementId));
        Ask<PassAnswers>(pass => pass.BuyBattlePassLevel(1));
        Refused<PassAnswers>(NotEnoughCash, pass => pass.BuyBattlePassLevel(1));
        foreach (var levels in new[] { 0, -1, 30, int.MaxValue })
            Refused<PassAnswers>(InvalidRequest, pass => pass.BuyBattlePassLevel(levels));
        Refused<PassAnswers>(NotEnoughLevel, pass => pass.GetBattlePassBonus(2));
        Ask<PassAnswers>(pass => pass.GetBattlePassBonus(1));
        Restart();
        Refused<PassAnswers>(InvalidRequest, pass => pass.GetBattlePassBonus(1));
        var info = Ask((PassAnswers pass) => pass.GetBattlePassInfo());
        Assert.Equal((1, 20, 1, 20), (info.BattlePassLevel, info.BattlePassExp, info.BattlePassGetLevel, Lobby.Me.Account.Cash));
        Assert.Equal([(Gold, 300)], Mailed);
    }

    [Fact]
    public void A_full_pass_begins_anew_with_the_next_mark_once_its_last_reward_was_taken_and_loses_none()
    {
        var tasks = Tasks();
        foreach (var (task, count) in tasks.Zip([tasks[0].GoalCount, tasks[1].GoalCount, 7]))
            Prepare(rider => rider.Deeds.Count((AchievementCode)task.ActionCode, count));
        var news = Ask((CharacterAnswers character) => character.GetUINew());
        Assert.Equal((false, true), (news.PassDaily, news.PassCurrent));
        Ask<AchievementAnswers>(deeds => deeds.Compensate(tasks[0].AchievementId));
        Assert.Equal((30, 0, 0), After(marks: 2720));
        Ask<PassAnswers>(pass => pass.GetBattlePassBonus(30));
        Assert.Equal((0, 40, 0), After(marks: 20));
        // What was paid is asked for again; what waits, or is half done, stays.
        Assert.Equal([(0, false), (tasks[1].GoalCount, true), (7, false)],
            Tasks().Take(3).Select(task => (task.CurrentCount, task.Completed)));
        Assert.DoesNotContain(Tasks(), task => task.IsReward);

        List<vv_Achievement> Tasks() => Ask((AchievementAnswers deeds) => deeds.GetPassAccrueAchievements());

        (int Level, int Exp, int Taken) After(int marks)
        {
            Prepare(rider => rider.Pay(ItemSubCategory.PassExp, marks, Lobby.Me));
            var info = Ask((PassAnswers pass) => pass.GetBattlePassInfo());
            return (info.BattlePassLevel, info.BattlePassExp, info.BattlePassGetLevel);
        }
    }

    [Fact]
    public void A_rider_made_on_a_clock_that_was_a_year_ahead_has_seven_days_all_the_same()
    {
        Prepare(rider => rider.Player.CreateDt = Monday.AddYears(1));
        for (var day = 1; day < 4; day++)
        {
            Restart(Monday.AddDays(day));
            Assert.Equal(day, Ask((HuntAnswers hunt) => hunt.GetPatrolHuntInfo()).PatrolHuntDay);
        }
    }

    [Fact]
    public void The_hunt_opens_day_by_day_and_ends_after_a_week()
    {
        Prepare(rider => l_SevenDayEvent.List.ForEach(task => rider.Deeds.Count(task.Code, task.Data)));
        Ask<HuntAnswers>(hunt => hunt.GetPatrolHuntDayReward(1));
        Refused<HuntAnswers>(TaskDontComplete, hunt => hunt.GetPatrolHuntReward(1));
        Refused<HuntAnswers>(TaskDontComplete, hunt => hunt.GetPatrolHuntReward(3));
        Refused<HuntAnswers>(TaskDontComplete, hunt => hunt.GetPatrolHuntScoreBonus(1));
        Assert.Equal([(Gold, 500), (Horn, 2), (Wax, 3)], Mailed);

        Restart(Monday.AddHours(13));
        Ask<HuntAnswers>(hunt => hunt.GetPatrolHuntReward(3));
        Ask<HuntAnswers>(hunt => hunt.GetPatrolHuntScoreBonus(1));
        Refused<HuntAnswers>(TaskDontComplete, hunt => hunt.GetPatrolHuntScoreBonus(1));
        var info = Ask((HuntAnswers hunt) => hunt.GetPatrolHuntInfo());
        Assert.Equal((2, 30, 3000), (info.PatrolHuntDay, info.PatrolHuntScore, Rider.Player.Gold));
        Assert.Equal([1, 1, 1, 2, 0], info.TaskInfo.SelectMany(day => day.TaskDay).Take(5).Select(task => task.TaskStatus));

        foreach (var days in new[] { 7, 3 })
        {
            Restart(Monday.AddDays(days));
            Assert.False(Ask((CharacterAnswers character) => character.GetUINew()).PatrolHuntHide);
        }
    }
}
