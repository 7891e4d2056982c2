namespace Game.Tests;

public class ChallengeTests : InLobbyTest
{
    [Theory]
    [InlineData(true, new[] { 4, 5, 3, 2, 1 })]
    [InlineData(false, new[] { 1, 4, 5, 3, 2 })]
    public void What_waits_comes_first_and_then_what_is_begun(bool claimedLast, int[] order)
    {
        (int Id, int Count, bool IsClaimed)[] all = [(5, 7, false), (1, 5, true), (2, 0, false), (3, 1, false), (4, 5, false)];
        var missions = all.Select(one => new Mission(one.Id, "", "", one.Count, 5, one.IsClaimed, default));
        Assert.Equal(order, Mission.InOrder(missions, claimedLast).Select(mission => mission.Id));
    }

    [Fact]
    public void Four_kinds_of_weapons_are_not_all_six()
    {
        var mission = Mission.Of(new vv_Achievement { ActionCode = (int)AchievementCode.AllWeaponUse, CurrentCount = 45, GoalCount = 6 });
        Assert.Equal((4, 6, false), (mission.Count, mission.Goal, mission.CanClaim));
    }

    [Fact]
    public void Claim_all_takes_also_what_is_out_of_view_and_is_sent_once()
    {
        DoEverything();
        var (form, page) = Challenges(ChallengeForm.AchievementTab);
        var waiting = page.Claimable.ConvertAll(mission => mission.Id);
        Assert.True(waiting.Count > page.scrollContent.ItemList.Count);
        // A later result tells only what he does not know yet.
        Cache.Me.UntoldAchievements = [waiting[^1], -1];
        form.OneClick();
        form.OneClick();
        Pass(0.3f);
        Assert.Single(Server.CallsOf("CompensateList"));
        Assert.Equal(waiting, Player.Rider.Deeds.Ever.Taken);
        Assert.Equal([-1], Cache.Me.UntoldAchievements);
    }

    [Fact]
    public void The_toast_sends_the_player_to_the_mail_only_for_what_is_there()
    {
        LoadTexts();
        DoEverything();
        var (form, page) = Challenges(ChallengeForm.DailyTab);
        Player.Rider.Gifts.Clear();
        page.allClearMissionItem!.ReceiveReward();
        Pass(0.3f);
        Assert.Equal((false, false), (SpeaksOfMail(), Player.Rider.Gifts.Count > 0));
        Pass(3);
        form.OneClick();
        Pass(0.3f);
        Assert.Equal((true, true), (SpeaksOfMail(), Player.Rider.Gifts.Count > 0));
        Assert.True(Root.BackDialog(), "Escape closed the toast, and not the window below it");

        static bool SpeaksOfMail() => Scenes.First<ContinuousToastPopup>()!.FrontLabel.Text.Contains("mail");
    }

    /// <summary>Ids do not tell the order: one quest came later into the middle of the road.</summary>
    [Fact]
    public void The_road_of_quests_marks_what_lies_behind_the_current_one()
    {
        var place = l_Quest.List.FindIndex(quest => quest.Id > l_Quest.List[^1].Id);
        Player.Rider.QuestsDone = [.. l_Quest.List.Take(place).Select(quest => quest.Id)];
        Do(QuestRpcHelper.GetQuests);
        var road = Open<QuestPopup>(EFormType.QuestPopup);
        Assert.Equal(Player.Rider.QuestsDone, l_Quest.List.FindAll(IsMarked).ConvertAll(quest => quest.Id));
        Assert.Equal(l_Quest.List.Skip(place).First(quest => quest.SpecialRewardItem != 0).SpecialRewardItem,
            road.bigItemCard.Card!.PlayerItem!.ItemId);
        road.StartRoutine(road.PlayAni());
        QuestPopup.OnToastPopup(new() { ItemId = l_Quest.List[0].RewardItem, Count = 1 }, null);
        Pass(0.3f);
        Assert.True(road.StampAni.IsPlaying && Scenes.First<ContinuousToastPopup>());

        bool IsMarked(l_Quest quest)
        {
            road.SelectQuest(quest);
            return road.CompletedMark.IsActive;
        }
    }

    [Fact]
    public void Midnight_brings_the_new_tasks_to_the_open_page()
    {
        DoEverything();
        var (form, page) = Challenges(ChallengeForm.DailyTab);
        Assert.True(form.ClaimAll.IsOn);
        PassMidnight();
        Assert.Equal((false, 0), (form.ClaimAll.IsOn, page.allClearMissionItem!.Shown!.Count));
    }

    [Fact]
    public void Tasks_that_the_server_has_not_counted_are_reported_once()
    {
        Server.Next("GetDailyAchievements").Answer(new List<vv_AchievementDaily>
        {
            new() { AchievementId = 111, ActionCode = (int)AchievementCode.ClearDailyMission, GoalCount = 2 },
            new() { AchievementId = 101, GoalCount = 1, CurrentCount = 1, Completed = true },
            new() { AchievementId = 103, GoalCount = 1, CurrentCount = 1, Completed = true },
        });
        var (_, page) = Challenges(ChallengeForm.DailyTab);
        Assert.Equal([(int)AchievementCode.ClearDailyMission, 2], Assert.Single(Server.CallsOf("Action")).Values);
        Assert.True(page.allClearMissionItem!.Shown!.CanClaim);
    }

    /// <summary>He would see the page of events, which has no tab while none runs.</summary>
    [Fact]
    public void Today_comes_first_also_for_who_was_on_the_third_page_of_another_screen()
    {
        Open<PassForm>(EFormType.PassForm).GoToTab(PassForm.WeeklyTab);
        Root.topHud!.OnQuickMenu(LobbyTopHud.EQuickMenuNum.Daily);
        Pass(0.5f);
        Assert.True(Assert.IsType<ChallengeForm>(Root.currentForm).TabControls[ChallengeForm.DailyTab].OrNull()?.IsShow);
    }

    [Fact]
    public void A_quest_is_open_until_its_reward_is_claimed()
    {
        Player.Rider.QuestsDone.Add(101);
        Player.Rider.QuestCount = l_Quest.Find(102)!.Data;
        Cache.Me.vQuestList.Clear();
        BaseTabForm.currentType = ChallengeForm.QuestTab;
        var page = (ChallengeQuestTab)Open<ChallengeForm>(EFormType.ChallengeForm).TabControls[ChallengeForm.QuestTab]!;
        Pass(0.5f);
        var open = page.processingMissionItem;
        Assert.Equal((102, true, 1), (open.Shown!.Id, open.Go.IsActive, page.scrollContent.ItemCount));
    }

    [Fact]
    public void The_hunt_keeps_tomorrow_shut_until_midnight_and_pays_a_day_once()
    {
        DoEverything();
        var hunt = Open<PatrolHuntForm>(EFormType.PatrolHuntForm);
        Pass(0.5f);
        Host.Press("Day2");
        Assert.Equal((1, true), (hunt.ShownDay, hunt.TopInfos[0].TopToggle.Value));
        hunt.OneClick();
        hunt.OneClick();
        Pass(0.3f);
        Assert.Single(Server.CallsOf("GetPatrolHuntDayReward"));
        Assert.Equal(("20", false), (hunt.PointCountLabel.Text, hunt.ClaimAll.IsOn));

        PassMidnight();
        Host.Press("Day2");
        Assert.Equal((2, true), (hunt.ShownDay, hunt.ClaimAll.IsOn));
    }

    [Fact]
    public void A_claim_that_the_hunt_refuses_is_not_celebrated()
    {
        DoEverything();
        var hunt = Open<PatrolHuntForm>(EFormType.PatrolHuntForm);
        Pass(0.5f);
        Server.Next("GetPatrolHuntDayReward").Refuse();
        hunt.OneClick();
        Pass(0.3f);
        Assert.Equal((false, true), (Scenes.First<ContinuousToastPopup>().Alive(), hunt.ClaimAll.IsOn));
    }

    [Fact]
    public void A_bonus_of_the_hunt_is_paid_once_and_its_box_is_opened()
    {
        Player.Rider.HuntTasksTaken.AddRange(l_SevenDayEvent.List.Select(task => task.Id));
        var hunt = Open<PatrolHuntForm>(EFormType.PatrolHuntForm);
        var box = l_SevenDayEventReward.List.First(bonus => l_Item.find(bonus.RewardItemId).MainCategory != ItemMainCategory.Money);
        Pass(0.5f);
        hunt.ReceivePointReward(box);
        hunt.ReceivePointReward(box);
        Pass(0.5f);
        Root.BackDialog();
        Assert.True(Scenes.First<ShopGatchyaPopup>().Alive());
        hunt.ReceivePointReward(box);
        Pass(0.3f);
        Assert.Single(Server.CallsOf("GetPatrolHuntScoreBonus"));
    }

    /// <summary>In two it would lie upon the buttons of a result.</summary>
    [Fact]
    public void A_task_that_is_done_is_told_in_one_line_in_every_language()
    {
        foreach (var language in Enum.GetNames<LocalLanguage>())
        {
            LocalSwitch.SetLocalLanguageState(language);
            IUiMessage.LoadDictionaries();
            var text = SimpleToastPopup.CreateSimpleToastPopup("Done", stayMillis: 0)!.MessageLabel;
            Host.Run();
            var line = text.Size.Y;
            Assert.All(l_Achievement.List, row =>
            {
                text.Text = AchievementUtil.getToastPopupTitle(row.Id, false);
                Host.Run();
                Assert.InRange(text.Size.Y, 0, line);
            });
        }
    }

    private void DoEverything()
    {
        foreach (var row in l_Achievement.List) Player.Rider.Deeds.Count(row.Code, row.Data);
        Player.Rider.Stages =
            [.. Enumerable.Range(1, 10).Select(id => new BattlePVESingleStage { ChapterId = 1, StageId = id, ClearRank = 111 })];
    }

    private void PassMidnight()
    {
        Host.SkipTo(Clock.Local.Date.AddDays(1).AddSeconds(-1));
        Pass(4);
    }

    private (ChallengeForm, MissionPage) Challenges(int tab)
    {
        BaseTabForm.currentType = tab;
        var form = Open<ChallengeForm>(EFormType.ChallengeForm);
        Pass(0.5f);
        return (form, (MissionPage)form.TabControls[tab]!);
    }
}
