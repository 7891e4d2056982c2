using System.Text.Json;
using System.Text.Json.Nodes;

namespace Game.Tests.Guide;

public sealed class QuestGuideTests : GuidedTest
{
    /// <summary>Nobody has a word to say: only the ways are tried here.</summary>
    public QuestGuideTests() : base(isOnline: true) => l_QuestDialog.List = [];

    private static TestServer Server => TestServer.Running!;

    [Theory]
    [InlineData(QuestCode.JoinRaid, EFormType.WorldRaidReadyForm2)]
    [InlineData(QuestCode.AllPartBreakCampaign, EFormType.PVEChapterForm)]
    [InlineData(QuestCode.PracticeDefeatedBattle3, EFormType.CharDetailInfo)]
    [InlineData(QuestCode.RivalRankingRank1, EFormType.RivalRankingViewPopup)]
    [InlineData(QuestCode.TrainingGuide, EFormType.BattleTutorialForm)]
    public void A_link_opens_its_screen_and_Back_leaves_it(QuestCode code, EFormType screen)
    {
        EnterLobby();
        List<EFormType> shownAtCallback = [];
        QuestHelper.LinkHelper.LinkQuestCode((int)code, () => shownAtCallback.Add(Root.currentForm!.Type));
        Pass(3);
        Assert.Equal([screen], shownAtCallback);
        Assert.Null(OpenBox());
        Host.Key(Key.Escape);
        Host.Until(() => Root.currentForm is LobbyMainForm or AdventureForm, "the screen above it");
    }

    [Fact]
    public void A_link_chooses_its_raid_or_where_attacks_can_be_interrupted()
    {
        Account.Selected.Stages.Add(new() { ChapterId = 6, StageId = 60, ClearCount = 1 });
        Me.LastClearStage = Account.Selected.LastStage;
        EnterLobby();
        QuestHelper.LinkHelper.LinkQuestCode((int)QuestCode.Clear6Rank1Raid, null);
        Pass(3);
        Assert.Equal(6, WorldRaidReadyForm.Instance!.Selected?.Id);
        QuestHelper.LinkHelper.LinkQuestCode((int)QuestCode.Skill3CancelCampaign, null);
        Pass(3);
        Assert.Equal(60, (Root.currentForm as PVEChapterForm).OrNull()?.SelectStage?.Id);
    }

    [Fact]
    public void Home_leads_to_the_camp_also_while_the_guide_wants_a_stage()
    {
        WantLessons(0);
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        EnterLobby();
        QuestHelper.LinkHelper.LinkQuestCode((int)QuestCode.Clear1by1, null);
        Host.Until(() => Root.currentForm is PVEChapterForm, "the map");
        Pass(1);
        Host.Press("Home");
        Pass(3);
        Assert.IsType<LobbyMainForm>(Root.currentForm);
    }

    /// <summary>It once stayed on the screen, or led back to the map.</summary>
    [Theory]
    [InlineData(EFormType.PVEChapterForm, "Quest", false)]
    [InlineData(EFormType.PVEChapterForm, "Daily", false)]
    [InlineData(EFormType.PVEChapterForm, "Quest", true)]
    [InlineData(EFormType.InventoryForm, "Quest", false)]
    [InlineData(EFormType.SurvivalSkillForm, "Daily", true)]
    [InlineData(EFormType.ShopNewForm, "Quest", false)]
    [InlineData(EFormType.LobbyMainForm2, "Challenges", false)]
    public void Go_there_leads_from_each_screen_to_the_pointer_in_the_camp_or_to_the_reward(EFormType screen, string way, bool isReached)
    {
        BeginQuest(QuestCode.EnchantAnyGear);
        Host.Until(() => Points(TutorialButtonName.InvenButton), "the pointer in the camp");
        Root.ShowFormTypeToAsync(screen, null);
        Host.Until(() => Root.currentForm.OrNull()?.Type == screen, "the screen");
        Pass(1);
        if (isReached) AchievementUtil.IncreaseQuestCount(QuestCode.EnchantAnyGear, false, 1);
        if (way != "Challenges") Host.Press("Menu");
        Host.Press(way);
        Host.Until(() => Root.currentForm is QuestPopup or ChallengeForm, "the list");
        LobbyPopupController.MainForm.OrNull()?.SetRecyclableActive(false);
        Pass(1);
        if (Root.currentForm is ChallengeForm tasks) tasks.SelectTab(ChallengeForm.QuestTab);
        Press(Root.currentForm is QuestPopup list ? list.LinkButton : Root.currentForm!.Below<QuestListItem>()!.Go);
        if (isReached) Host.Until(() => Scenes.First<Popup_TitleIconTipPopup>(), "the reward");
        else Host.Until(() => Points(TutorialButtonName.InvenButton), "the pointer in the camp");
    }

    /// <summary>It once did nothing there.</summary>
    [Theory]
    [InlineData(QuestCode.EnchantAnyGear, TutorialButtonName.InvenButton, EFormType.InventoryForm)]
    [InlineData(QuestCode.GoldEnchant, TutorialButtonName.InvenButton, EFormType.InventoryForm)]
    [InlineData(QuestCode.SetItem5, TutorialButtonName.InvenButton, EFormType.InventoryForm)]
    [InlineData(QuestCode.EquipPassive, TutorialButtonName.SkillButton, EFormType.SurvivalSkillForm)]
    [InlineData(QuestCode.Clear2by9, TutorialButtonName.SimpleQuestButton, EFormType.PVEChapterForm)]
    public void Go_there_leads_on_in_the_camp_too(QuestCode code, string pointed, EFormType screen)
    {
        BeginQuest(code);
        Host.Until(() => Points(pointed), "the pointer in the camp");
        Host.Press(TutorialButtonName.SimpleQuestButton);
        Host.Until(() => Root.currentForm.OrNull()?.Type == screen, "the screen");
    }

    [Fact]
    public void Who_is_to_learn_something_is_shown_what_he_can_learn()
    {
        Account.Selected.Player.Level = 5;
        BeginQuest(QuestCode.EquipPassive);
        Host.Until(() => Points(TutorialButtonName.SkillButton), "the pointer in the camp");
        Host.Press(TutorialButtonName.SimpleQuestButton);
        Host.Until(() => Root.currentForm is SkillStatForm form && form.Below<Tutorial_Indicator>(), "the pointer on the tree");
        Pass(1);
        Press(Root.Below<Tutorial_Indicator>()!.PointedButton!.Owner);
        SkillDetailPopup.Instance!.Save();
        Host.Until(() => QuestHelper.OwesReward, "the goal");
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_menu_that_the_guide_folds_to_speak_is_as_the_player_left_it_afterwards(bool isFolded)
    {
        Me.LOBBY_RECYCLE = !isFolded;
        BeginQuest(QuestCode.UseSkillArena);
        Host.Until(() => Points(TutorialButtonName.ArenaButton), "the pointer in the camp");
        Assert.Equal(!isFolded, LobbyPopupController.MainForm!._recyclableObj.IsActive);
        Assert.Equal(!isFolded, Me.LOBBY_RECYCLE);
    }

    /// <summary>A lesson, or a slow server, may put the guide off for long.</summary>
    [Fact]
    public void The_quest_is_seen_in_the_camp_before_the_guide_speaks()
    {
        BeginQuest(QuestCode.EnchantAnyGear);
        Host.Until(() => Points(TutorialButtonName.InvenButton), "the pointer in the camp");
        var before = LobbyPopupController.MainForm!;
        Root.ShowFormTypeToAsync(EFormType.InventoryForm, null);
        Host.Until(() => Root.currentForm is InventoryForm, "the bag");
        Server.Next("GetUINew").Late(9);
        Root.AllClearGoLobby();
        Host.Until(() => LobbyPopupController.MainForm is var camp && camp && camp != before, "the camp");
        Pass(0.5f);
        Assert.True(Root.GetButton(TutorialButtonName.SimpleQuestButton)!.Owner.InScene);
    }

    /// <summary>The guide once took the second for a visit to the camp, from which it leads on.</summary>
    [Theory, InlineData(0.1f), InlineData(0.3f), InlineData(1f)]
    public void Two_presses_of_Escape_lead_from_the_map_to_the_camp_however_quick_they_are(float between)
    {
        BeginQuest(QuestCode.Clear1by10);
        Host.Until(() => Points(TutorialButtonName.RideOutButton), "the pointer on the map");
        Host.Key(Key.Escape);
        Host.Until(() => Root.currentForm is AdventureForm, "the screen before it");
        Pass(between);
        Host.Key(Key.Escape);
        Host.Until(() => LobbyPopupController.IsAtHome, "the camp");
        Pass(3);
        Assert.IsType<LobbyMainForm>(Root.currentForm);
        Assert.True(Points(TutorialButtonName.SimpleQuestButton), "Nothing shows the way back to the stage");
    }

    [Fact]
    public void The_bag_teaches_to_sell_whenever_it_is_opened_during_that_quest()
    {
        BeginQuest(QuestCode.SellGuide);
        Host.Until(() => Points(TutorialButtonName.InvenButton), "the way to the bag");
        foreach (var screen in (EFormType[])[EFormType.PVEChapterForm, EFormType.LobbyMainForm2, EFormType.InventoryForm])
        {
            Root.ShowFormTypeToAsync(screen, null);
            Host.Until(() => Root.currentForm.OrNull()?.Type == screen, "the screen");
            Pass(2);
        }
        Assert.True(Lessons.IsPlaying);
        FollowLesson();
        Host.Until(() => QuestHelper.OwesReward, "the goal");
    }

    [Fact]
    public void The_two_arrows_of_a_newcomer_are_no_goal_before_the_lesson_on_them()
    {
        BeginQuest(QuestCode.EquipAnySkill, TutorialCode.Skill);
        Host.Until(() => Points(TutorialButtonName.SkillButton), "the way to the skills");
        Host.Press(TutorialButtonName.ArenaButton);
        Host.Until(() => BattleSettingPopup.IsAlive, "the last look before a duel");
        Pass(1);
        Assert.False(QuestHelper.OwesReward);
    }

    [Fact]
    public void What_was_done_for_one_quest_does_not_complete_the_next_when_the_answer_comes_late()
    {
        WantLessons(TutorialCode.Skill);
        Account.Selected.QuestsDone = [l_Quest.List[0].Id];
        Assert.Equal(QuestCode.OpenMail, (QuestCode)l_Quest.List[1].QuestCode);
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        EnterLobby();
        Root.ShowFormType(EFormType.PostForm, false);
        Pass(1);
        // As long as the mail is open, nothing leads away from the gifts.
        Assert.Empty(Server.CallsOf("QuestAction"));
        Server.Next("QuestAction").Late(8);
        Host.Key(Key.Escape);
        Pass(10);
        Assert.Equal(l_Quest.List[2].QuestCode, QuestHelper.GetCurrentQuestCode());
        Assert.Equal(QUEST_STATE.LINK, QuestHelper.GetCurrentQuestState());
    }

    [Fact]
    public void While_the_stage_of_a_quest_is_closed_the_guide_points_at_the_way_into_the_next()
    {
        WantLessons(0);
        Account.Selected.QuestsDone = [.. l_Quest.List.TakeWhile(row => row.QuestCode != (int)QuestCode.Clear1by4).Select(row => row.Id)];
        Account.Selected.Stages.Add(new() { ChapterId = 1, StageId = 1, ClearCount = 1 });
        Me.LastClearStage = Account.Selected.LastStage;
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        EnterLobby();
        QuestHelper.LinkHelper.LinkQuestCode((int)QuestCode.Clear1by4, null);
        Host.Until(() => Root.currentForm is PVEChapterForm && Root.Below<Tutorial_Indicator>(), "the pointer on the map");
        Assert.Equal(TutorialButtonName.RideOutButton, Root.Below<Tutorial_Indicator>()!.Transform.Parent!.Owner.Name);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void After_a_failed_claim_the_screen_hears_and_the_reward_comes_when_he_asks_or_at_the_next_visit(bool isAsked)
    {
        WantLessons(0);
        (Account.Selected.QuestsDone, Account.Selected.QuestCount) = ([l_Quest.List[0].Id], 1);
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        Server.Next("QuestCompensate").Refuse(ContentsErrorCode.UnknownUser);
        EnterLobby();
        Host.Until(() => OpenBox() != null, "the message");
        Host.Key(Key.Escape);
        Host.Until(() => !LobbyPopupController.isPlaying, "the end of the start popups");
        Pass(1);
        Assert.Single(Account.Selected.QuestsDone);

        if (isAsked) QuestHelper.StartQuest(null);
        else
        {
            Host.Press(TutorialButtonName.ArenaButton);
            Host.Until(() => BattleSettingPopup.IsAlive, "an answer to the press");
            Root.ShowFormTypeToAsync(EFormType.InventoryForm, null);
            Pass(1);
            Host.Key(Key.Escape);
        }
        Host.Until(() => Scenes.First<Popup_TitleIconTipPopup>(), "the reward");
        Assert.Equal(2, Account.Selected.QuestsDone.Count);
    }

    [Fact]
    public void The_reward_of_a_quest_comes_before_the_chest_that_was_won_with_it()
    {
        WantLessons(0);
        (Account.Selected.QuestsDone, Account.Selected.QuestCount) = ([l_Quest.List[0].Id], 1);
        var chest = l_Item.List.First(item => item.SubCategory == ItemSubCategory.ArenaBox).Id;
        Account.Selected.Chests.Boxes.Add(Me.newTimeBox = new() { Itemuiid = 99, ItemId = chest, State = TimeBox.cnst_iBoxStateLocked });
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        QuestRpcHelper.CheckOngoingQuest();
        Host.Until(() => QuestHelper.OwesReward, "the quests");
        EnterLobby();
        Host.Until(() => Scenes.First<Popup_TitleIconTipPopup>() || Scenes.First<ArenaChestOpenPopup>(), "the first window");
        Assert.False(Scenes.First<ArenaChestOpenPopup>());
        Host.Until(() => Scenes.First<ArenaChestOpenPopup>(), "the chest");
    }

    /// <summary>A new version may lead to another quest than the one that he was on. It once began without a word.</summary>
    /// <param name="done">So many quests when the quests are asked for the first time, and from the third time on one more.</param>
    /// <param name="first">The first time nothing is noted, as after an update from a version that did not do so.</param>
    [Theory]
    [InlineData(2, QUEST_STATE.LINK)]
    [InlineData(3, QUEST_STATE.START)]
    public void The_guide_speaks_of_a_quest_that_came_in_between_and_of_no_other_twice(int done, QUEST_STATE first)
    {
        Assert.Equal([119, 126], l_Quest.List[2..4].Select(quest => quest.Id));
        List<QUEST_STATE> states = [];
        foreach (var count in (int[])[done, done, done + 1, done + 1])
        {
            Account.Selected.QuestsDone = [.. l_Quest.List.Take(count).Select(quest => quest.Id)];
            QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
            QuestRpcHelper.CheckOngoingQuest(_ => states.Add(QuestHelper.GetCurrentQuestState()));
            Host.Until(() => !QuestHelper.RequestRpc, "the quests");
        }
        Assert.Equal([first, QUEST_STATE.LINK, QUEST_STATE.START, QUEST_STATE.LINK], states);
    }

    /// <summary>He reached it on another computer, or this one has lost what it knew.</summary>
    [Theory, InlineData(QUEST_STATE.END), InlineData(QUEST_STATE.START), InlineData(QUEST_STATE.LINK), InlineData(QUEST_STATE.FINISH)]
    public void A_goal_that_the_server_knows_as_reached_is_paid_wherever_the_guide_stood(QUEST_STATE state)
    {
        WantLessons(0);
        (Account.Selected.QuestsDone, Account.Selected.QuestCount) = ([l_Quest.List[0].Id], 1);
        QuestHelper.SetCurrentQuestState(state);
        EnterLobby();
        Host.Until(() => Account.Selected.QuestsDone.Count > 1, "the reward", 20);
    }

    /// <summary>The road ended with number 119 once.</summary>
    [Fact]
    public void Who_had_come_to_the_end_of_the_road_is_led_on()
    {
        WantLessons(0);
        Account.Selected.QuestsDone = [.. Enumerable.Range(101, 19)];
        QuestHelper.SetCurrentQuestState(QUEST_STATE.END);
        QuestRpcHelper.CheckOngoingQuest();
        EnterLobby();
        Host.Until(() => QuestHelper.IsOn(QuestCode.Emoticon3) && Points(TutorialButtonName.ArenaButton), "the way to the next goal");
    }

    [Fact]
    public void A_stage_that_was_won_before_the_guide_asks_for_it_counts()
    {
        Account.Selected.Stages.Add(new() { ChapterId = 1, StageId = 10, ClearCount = 1 });
        Me.LastClearStage = Account.Selected.LastStage;
        BeginQuest(QuestCode.Clear1by10);
        Host.Until(() => QuestHelper.GetCurrentQuest() is { Completed: true }, "the goal that was reached before");
    }

    [Fact]
    public void What_was_done_ahead_of_a_quest_outlives_a_report_that_is_refused()
    {
        QuestHelper.Remember(QuestCode.UseSkillArena, 2);
        Server.Next("QuestAction").Refuse(ContentsErrorCode.UnknownUser);
        BeginQuest(QuestCode.UseSkillArena);
        Host.Until(() => OpenBox() != null, "the message");
        Host.Key(Key.Escape);
        Host.Until(() => QuestHelper.GetCurrentQuest() is { Completed: true }, "the goal that was reached before", 20);
    }

    /// <summary>It may be the answer that was lost, or the report itself.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void A_deed_counts_once_though_its_report_has_no_answer(bool hasCounted)
    {
        QuestHelper.Remember(QuestCode.Emoticon3, 1);
        var report = Server.Next("QuestAction");
        _ = hasCounted ? report.Late(60) : report.StaySilent();
        BeginQuest(QuestCode.Emoticon3);
        Host.Until(() => Scenes.Find("ReconnectButton") != null, "the question", 60);
        // Another one, whose report does not even leave.
        QuestHelper.BeginReport(QuestHelper.GetCurrentQuest()!, 1);
        QuestHelper.EndReport(QuestHelper.GetCurrentQuest()!, 1, false);
        Host.Press("ReconnectButton");
        Host.Until(() => Account.Selected.QuestCount > 1, "both deeds", 20);
        Pass(5);
        Assert.Equal((2, 2), (Account.Selected.QuestCount, Server.CallsOf("QuestAction").Count));
    }

    [Fact]
    public void A_deed_whose_report_was_refused_counts_beside_the_next_one()
    {
        BeginQuest(QuestCode.Emoticon3);
        Host.Until(() => Points(TutorialButtonName.ArenaButton), "the way");
        Server.Next("QuestAction").Refuse(ContentsErrorCode.UnknownUser);
        for (var deed = 0; deed < 2; deed++) AchievementUtil.IncreaseQuestCount(QuestCode.Emoticon3, false, 1);
        Host.Until(() => OpenBox() != null, "the message");
        Host.Key(Key.Escape);
        Host.Until(() => Account.Selected.QuestCount == 2, "both deeds", 20);
    }

    /// <summary>Reports are taken, refused, lost with their line, not heard, or counted without an answer, and overlap.</summary>
    [Theory, InlineData(1), InlineData(2), InlineData(3)]
    public void Every_deed_counts_once_whatever_becomes_of_its_report(int seed)
    {
        const int Deeds = 12;
        var luck = new Random(seed);
        l_Quest.List.Find(row => row.QuestCode == (int)QuestCode.Emoticon3)!.Data = 1000;
        BeginQuest(QuestCode.Emoticon3);
        Host.Until(() => Points(TutorialButtonName.ArenaButton), "the way");
        Server.Trouble = call => !call.Is("QuestAction") ? null : luck.Next(5) switch
        {
            0 => new Order("", true).Refuse(),
            1 => new Order("", true).StaySilent(),
            2 => new Order("", true).Late(60),
            3 => new Order("", true).DropLine(),
            _ => null,
        };
        for (var deed = 0; deed < Deeds; deed++)
        {
            AchievementUtil.IncreaseQuestCount(QuestCode.Emoticon3, false, 1);
            for (var frames = luck.Next(8) * 30; frames > 0; frames--)
            {
                AnswerBox();
                Host.Run();
            }
        }
        Server.Trouble = null;
        AwaitHome(static () => { }, 20, 200);
        // One that gets through brings the others along.
        AchievementUtil.IncreaseQuestCount(QuestCode.Emoticon3, false, 1);
        Pass(1);
        Cache.ControlTower!.LobbyFullRefresh();
        Pass(5);
        Assert.Equal(Deeds + 1, Account.Selected.QuestCount);
    }

    /// <summary>The message once came back as soon as it was closed, and he could not leave the camp.</summary>
    [Theory, InlineData("GetQuests"), InlineData("GetRivalRankingInfo"), InlineData("QuestAction")]
    [InlineData("GetQuests", "GetRivalRankingInfo")]
    public void What_the_server_refuses_every_time_is_told_a_few_times(params string[] calls)
    {
        foreach (var call in calls) Server.Every(call).Refuse();
        QuestHelper.Remember(QuestCode.Emoticon3, 1);
        BeginQuest(QuestCode.Emoticon3);
        Host.Until(() => OpenBox() != null, "the message");
        for (var second = 0; second < 20; second++)
        {
            OpenBox().OrNull()?.OnBack();
            Pass(1);
        }
        Assert.All(calls, call => Assert.InRange(Server.CallsOf(call).Count, 1, 4));
    }

    /// <summary>The star box is listed with the chests, and everybody has it.</summary>
    [Theory, InlineData(false), InlineData(true)]
    public void Only_a_chest_that_was_won_counts_for_the_quest_about_one(bool hasWon)
    {
        if (hasWon) Account.Selected.Chests.Boxes.Add(new() { ItemId = 14001, Itemuiid = 99, State = TimeBox.cnst_iBoxStateLocked });
        BeginQuest(QuestCode.GetArenaChest);
        Host.Until(() => Me.GetStarChestBox() != null, "the chests");
        Pass(5);
        Assert.Equal(hasWon, Account.Selected.QuestsDone.Contains(107));
        Assert.Equal(!hasWon, Points(TutorialButtonName.ArenaButton));
    }

    [Theory, InlineData(QuestCode.LimitBreak), InlineData(QuestCode.AllPartRareEquip)]
    public void Who_is_to_have_better_gear_fetches_what_it_takes_from_his_mail_first(QuestCode code)
    {
        Account.Selected.Gifts.Clear();
        Account.Selected.Post(501, 6, Account, UI_MESSAGE.MailTitle_Quest);
        BeginQuest(code);
        Host.Until(() => Points(TutorialButtonName.PostButton), "the way to the mail");
        Host.Press(TutorialButtonName.PostButton);
        Host.Until(() => Me.ListGift is { Count: > 0 }, "the gifts");
        Pass(1);
        Host.Press("ReceiveAll");
        Host.Until(() => !Me.newPostFlag, "the materials");
        Me.newPostFlag = true;
        // The first press closes what he was told there.
        for (Pass(1); Root.currentForm is PostForm; Pass(1)) Root.OnBack();
        Host.Until(() => Points(TutorialButtonName.InvenButton), "the way to the bag");
    }

    /// <summary>The guide points at the weapon that he wears, and once left him there.</summary>
    [Theory, InlineData(21019), InlineData(21020), InlineData(21020, TutorialCode.Evolve)]
    public void Whose_weapon_must_wait_is_led_on_to_his_other_pieces(int weapon, TutorialCode skipped = 0)
    {
        var bow = Account.Selected.Give(weapon, 1, Account);
        Account.Selected.Give(501, 20, Account);
        Account.Selected.Give(531, 20, Account);
        BeginQuest(QuestCode.LimitBreak, skipped);
        Host.Until(() => Points(TutorialButtonName.InvenButton) || Points(TutorialButtonName.PostButton), "the pointer in the camp");
        ItemButtons.Evolve(Me.ListPlayerItem.Find(item => item.ItemUiid == bow.ItemUiid)!);
        Host.Until(() => Root.currentForm is ItemAdvancementForm, "the smith");
        Pass(1);
        Lessons.ClearTutorial();
        Pass(1);
        var smith = (ItemAdvancementForm)Root.currentForm!;
        Assert.Equal(weapon == 21020, (bool)smith.OtherItem.Below<Tutorial_Indicator>());
        // The card on the anvil offers them, too.
        Press(smith.Anvil.Below<ItemCard>()!.Owner);
        Assert.False(smith.OtherItem.Below<Tutorial_Indicator>());
    }

    /// <summary>The road has got new quests in between since then. Some had only a reward to fetch.</summary>
    [Theory]
    [InlineData(104, 1, false, 119, 0)]
    [InlineData(104, 1, true, 119, 1)]
    [InlineData(104, 2, false, 106, 0)]
    [InlineData(106, 0, false, 120, 0)]
    [InlineData(106, 1, false, 108, 0)]
    [InlineData(109, 1, false, 121, 0)]
    public void An_account_from_the_old_order_of_quests_goes_on(int lastDone, int countThen, bool hasWonStages, int next, int count)
    {
        var rider = Account.Selected;
        (rider.QuestsDone, rider.QuestCount) = ([.. Enumerable.Range(101, lastDone - 100)], countThen);
        if (hasWonStages) rider.Stages.Add(new() { ChapterId = 1, StageId = 4, ClearCount = 1 });
        Account.Version = 3;
        var read = EarlierSaves.Read(JsonSerializer.SerializeToUtf8Bytes(JsonNode.Parse(SavedRecords.Write(Account))), false).Selected;
        Assert.Equal(count, read.QuestCount);
        Assert.Equal(next == 106, read.Gifts.Exists(gift => (gift.ItemId, gift.Count) == (2, 600)));
        (rider.QuestsDone, rider.QuestCount) = (read.QuestsDone, count);
        Me.vQuestList = [];
        QuestRpcHelper.GetQuests();
        Host.Until(() => QuestHelper.GetCurrentQuest()?.QuestId == next, "the next quest");
    }

    /// <summary>What he had done for his quest is neither lost nor counted for the new one before it.</summary>
    [Theory]
    [InlineData(302, 0, 306)]
    [InlineData(302, 1, 304)]
    [InlineData(305, 1, 402)]
    [InlineData(303, 1, 304)]
    [InlineData(815, 0, 817)]
    public void An_account_from_before_the_quest_for_a_raid_goes_on(int lastDone, int countThen, int next)
    {
        var rider = Account.Selected;
        int[] added = [306, 406, 506, 817];
        var road = l_Quest.List.Select(quest => quest.Id).Except(added).ToList();
        (rider.QuestsDone, rider.QuestCount) = (road[..(road.IndexOf(lastDone) + 1)], countThen);
        Account.Version = 6;
        var gifts = rider.Gifts.Count;
        var read = EarlierSaves.Read(JsonSerializer.SerializeToUtf8Bytes(JsonNode.Parse(SavedRecords.Write(Account))), false).Selected;
        (rider.QuestsDone, rider.QuestCount) = (read.QuestsDone, read.QuestCount);
        Me.vQuestList = [];
        QuestRpcHelper.GetQuests();
        Host.Until(() => QuestHelper.GetCurrentQuest()?.QuestId == next, "the next quest");
        Assert.Equal(read.QuestsDone[^1] != lastDone, read.Gifts.Count > gifts);
    }

    [Theory]
    [InlineData(2, true)]
    [InlineData(3, false)]
    public void An_account_from_before_the_lessons_is_spared_them(int version, bool isSpared)
    {
        Account.Account.FinishedTutorial = 0;
        var file = JsonNode.Parse(SavedRecords.Write(Account))!;
        file[nameof(OfflineAccount.Version)] = version;
        var read = EarlierSaves.Read(JsonSerializer.SerializeToUtf8Bytes(file), false);
        Assert.Equal(isSpared, ((TutorialCode)read.Account.FinishedTutorial).HasFlag(TutorialCode.Skill));
    }

    /// <summary>In the lobby, when all quests before it are done.</summary>
    private void BeginQuest(QuestCode code, TutorialCode lesson = 0)
    {
        WantLessons(lesson);
        Account.Selected.QuestsDone = [.. l_Quest.List.TakeWhile(row => row.QuestCode != (int)code).Select(row => row.Id)];
        QuestHelper.SetCurrentQuestState(QUEST_STATE.START);
        EnterLobby();
    }

    private static bool Points(string name) => Root.GetButton(name) is { } button && button.Below<Tutorial_Indicator>();
}
