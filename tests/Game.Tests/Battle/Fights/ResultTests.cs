namespace Game.Tests.Battle.Fights;

/// <summary>What a stage's result tells is true, is paid once, and lets the player go.</summary>
public sealed class ResultTests : FightTest
{
    private const int Charm = 1305;

    private static PVEResultForm Result => Scenes.First<PVEResultForm>()!;
    private static WinResultInfoTabForPVE Panel => (WinResultInfoTabForPVE)Result.UserResultInfo!;
    private static OfflineAccount Account => Rpc.I.LobbyOfflineProxy!.Me;
    private static string? Toast => Scenes.First<SimpleToastPopup>().OrNull()?.MessageLabel.Text;
    private static PVEChapterForm? Map => Scenes.First<PVEChapterForm>().OrNull();

    [Fact]
    public void What_is_shown_is_in_the_cache_and_on_the_disk_even_with_a_full_bag()
    {
        Account.Selected.Player.Inventory = 0;
        Account.Account.Cash = 70;
        var gold = Account.Selected.Player.Gold;
        SetOut();
        Account.Selected.Learn(l_Character.GetNeedExp(1) + l_Character.GetNeedExp(2));
        WinTwoStars();
        // The window may be closed now.
        var saved = new AccountFile(SavedAccount.Folder).Load().Selected;
        AwaitWaysOut();
        Host.Run(60);

        var me = Cache.Me.SelectedPlayer!;
        Assert.Equal((saved.Player.Level, saved.Player.Exp, saved.Player.Gold), (me.Level, me.Exp, me.Gold));
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, me.Level), Panel.lvLabel!.Text);
        Assert.Equal((float)me.Exp / l_Character.GetNeedExp(me.Level), Panel.expSlider!.Value, 0.001);
        Assert.True(me.Level >= 3 && Panel.LevelUp!.IsActive);
        Assert.Equal(($"{Room.Stage!.GoldBar}", $"+{Room.Stage.Exp}"), (Panel.CashLabel.Text, Panel.LearnedLabel.Text));
        var cards = Panel.Spoils.AllBelow<ItemCard>().Select(card => card.PlayerItem!).ToList();
        var gear = Assert.Single(cards, item => item.ItemId == Room.Stage!.Reward);
        Assert.All(new[] { saved.Items, Cache.Me.ListPlayerItem }, bag => Assert.Contains(bag, item => item.ItemUiid == gear.ItemUiid));
        Assert.Equal(me.Gold - gold, Assert.Single(cards, item => l_Item.Find(item.ItemId)!.SubCategory == ItemSubCategory.Gold).Count);
        Assert.Equal(110, PVEDataHelper.GetStageInfo(1, 1)!.ClearRank);
        Assert.True(Result.SuccessAchievementList);

        // A find that beats what he wears says so.
        var worn = Cache.Me.SelectedPlayerEquipItem.Single(item => item.Item.MainCategory == ItemMainCategory.Weapon);
        foreach (var gain in new[] { 50, -50 })
        {
            var find = vt_PlayerItem.CreateItem(0, worn.ItemId, 1, isFirst: true)!;
            find.BaseStatValue = worn.BaseStatValue + gain;
            Panel.Spoils.Lay([find]);
            var face = Panel.Spoils.AllBelow<ItemCard>(true).Single(card => card.PlayerItem == find).Infos;
            Assert.Equal((gain > 0, gain < 0), (face.UpMarkObj.IsActive, face.DownMarkObj.IsActive));
        }
    }

    /// <summary>
    /// The first star was won before, the second is new, the third is not won now but was before, when it may have asked for less.
    /// </summary>
    [Fact]
    public void Only_the_box_of_a_new_star_is_lit_and_older_stars_stay()
    {
        Account.Selected.Stages.Add(new() { ChapterId = 1, StageId = 1, ClearCount = 1, ClearRank = 101 });
        BattlePVESingleRPCHelper.GetChapter(1);
        SetOut();
        WinTwoStars();
        Assert.Equal(StarCode.All, new AccountFile(SavedAccount.Folder).Load().Selected.Stages[0].ClearRank);
        Assert.All(Panel.starInfoSprite, star => Assert.True(star.Owner.IsActive));
        Assert.Equal([false, false, true], Panel.starInfoSprite.Select(star => star.Alpha < 1));
        var received = LocalSwitch.GetLocalUIString(UI_MESSAGE.StageAlreadyReceive);
        UI_MESSAGE[] tints = [UI_MESSAGE.NoticeString, UI_MESSAGE.HighlightString, UI_MESSAGE.NoticeString];
        Assert.Equal(tints.Select(tint => UIHelper.GetLocalSwitchUI(tint, received)),
            Panel.BoxInfos.Select(box => box.ChapterReceiveLabel.Text));
        Assert.Equal(Room.Stage!.Goals().Select(goal => $"{LocalSwitch.GetLocalItemMessage(goal.RewardItemId).Name}*{goal.RewardCount}"),
            Panel.BoxInfos.Select(box => box.ChapterBoxNameLabel.Text));
    }

    [Theory, InlineData("again", 1), InlineData("next", 2), InlineData("map", 0)]
    public void The_first_way_out_counts_whatever_is_pressed_after_it(string first, int stageId)
    {
        SetOut();
        Win();
        var (result, arrows) = (Result, Account.Selected.Player.GoldenArrow);
        while (!result.bottomObj.IsActive) Host.Key(Key.Escape);
        Action[] ways = [result.OnButton1, result.OnButton2, result.OnButton3, result.OnLobbyButton, result.Root!.AllClearGoLobby];
        ways[first switch { "map" => 0, "again" => 1, _ => 2 }]();
        foreach (var way in ways) way();

        if (stageId == 0) Host.Until(() => Map?.SelectStage?.Id == 2 && !LoadingViewerUtil.IsBattleLoading, "the map at the next stage");
        else
        {
            AwaitFight();
            Assert.Equal((stageId, arrows - Room.Stage!.NeedArrow), (Room.stageId, Account.Selected.Player.GoldenArrow));
        }
    }

    /// <summary>Back leaves him on the map, at the same stage.</summary>
    [Theory, InlineData(true), InlineData(false)]
    public void Who_misses_a_star_chooses_his_arrows_anew_for_the_same_stage(bool isWon)
    {
        SetOut();
        var arrows = Account.Selected.Player.GoldenArrow;
        if (isWon) WinTwoStars();
        else MainStorage.ClientBattleController!.TryPveSingleEnd();
        AwaitWaysOut();
        Host.Press("ChooseAnew");
        Host.Until(() => BattleSettingPopup.IsAlive && !LoadingViewerUtil.IsBattleLoading && !UIManager.I.IsLoadingView(), "the choice");
        Assert.Equal((1, arrows), (Map!.SelectStage!.Id, Account.Selected.Player.GoldenArrow));
        Host.Key(Key.Escape);
        Host.Run(30);
        Assert.Equal((false, true), (BattleSettingPopup.IsAlive, (bool)Map));

        Map.OnSettingSkill();
        BattleSettingPopup.Instance!.OnStart();
        AwaitFight();
        Win();
        AwaitWaysOut();
        Assert.Equal((1, false), (Room.stageId, Panel.ChooseAnew!.IsActive));
        Result.OnButton1();
        Host.Until(() => Map && !LoadingViewerUtil.IsBattleLoading, "the map");
        Host.Run(60);
        Assert.False(BattleSettingPopup.IsAlive);
    }

    /// <summary>Also of a victory that brings nothing new, and to a player who does not wait until the cards have turned.</summary>
    [Theory, InlineData(0), InlineData(111)]
    public void A_victory_tells_of_the_tasks_and_the_quest_that_it_completed(int starsBefore)
    {
        const int task = 104, another = 105;
        // Without them all tasks have one toast.
        IUiMessage.LoadDictionaries();
        // Another draw may hold one that a single victory completes, and the first charm that he finds is a deed.
        Account.Selected.Deeds.Daily = [task, another];
        vt_PlayerCostume.Equip(Account.Selected.Costume, Account.Selected.Give(Charm, 1, Account));
        if (starsBefore > 0)
            Account.Selected.Stages.Add(new() { ChapterId = 1, StageId = 1, ClearCount = 1, ClearRank = starsBefore });
        SetOut();
        WinTwoStars();
        AchievementUtil.completedAchievement.AddRange(task, another);
        Cache.Me.vQuestList = [new() { QuestId = 100 }];
        QuestHelper.SetCurrentQuestState(QUEST_STATE.NOTICE);
        AwaitWaysOut();
        Assert.Equal(AchievementUtil.getToastPopupTitle(task, false), Toast);
        if (starsBefore > 0)
        {
            Host.Until(() => QuestHelper.GetCurrentQuestState() == QUEST_STATE.FINISH, "the quest's popup", 6);
            return;
        }
        Result.OnButton3();
        AwaitFight();
        // A slow server answers only now.
        var late = l_Achievement.List.Find(row => row is { Type: AchievementType.Accrue, Code: AchievementCode.SuccessHeadShot })!;
        AchievementUtil.IncreaseAchievementList([(int)late.Code], [late.Data]);
        WinTwoStars();
        AwaitWaysOut();
        Assert.Equal(AchievementUtil.getToastPopupTitle(task, false), Toast);
        foreach (var next in new[] { another, late.Id })
            Host.Until(() => Toast == AchievementUtil.getToastPopupTitle(next, false), $"task {next}", 10);
    }

    /// <summary>The first charm that he finds goes on by itself, and is all that the quest still asks for.</summary>
    [Fact]
    public void A_quest_that_a_find_completes_is_told_when_the_finds_were_shown()
    {
        const int FineBow = 21020, QuestBefore = 122;
        foreach (var piece in Account.Selected.Items.FindAll(item => item.Item.MainCategory == ItemMainCategory.Armor))
            Account.Selected.Drop(piece, 1);
        Account.Selected.QuestsDone = [QuestBefore];
        Wear(FineBow);
        l_Stage.Find(1)!.Reward = Charm;
        SetOut();
        QuestRpcHelper.CheckOngoingQuest();
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        WinTwoStars();
        Host.Until(() => Account.Selected.Costume.Accessory != 0, "the charm");
        for (; !Result.bottomObj.IsActive; Host.Run(1)) Assert.Null(OpenBox());
        AwaitWaysOut();
        Host.Until(() => OpenBox() is not null, "the quest", 20);
    }

    [Fact]
    public void Again_without_golden_arrows_ends_on_the_map_with_a_word_about_them()
    {
        SetOut();
        Account.Selected.Player.GoldenArrow = 0;
        MainStorage.ClientBattleController!.TryPveSingleEnd();
        Leave("Retry");
        Host.Until(() => Map?.SelectStage?.Id == 1 && !LoadingViewerUtil.IsBattleLoading && !UIManager.I.IsLoadingView(), "the map");
        Assert.Contains(OpenBox()!.AllBelow<Label>(), label => label.Text.Contains("golden arrows", StringComparison.OrdinalIgnoreCase));
    }

    [Fact]
    public void A_victory_that_the_disk_refused_is_saved_when_it_takes_it_again()
    {
        SetOut();
        var obstacle = Path.Combine(SavedAccount.Folder, "account.json");
        File.Delete(obstacle);
        Directory.CreateDirectory(obstacle);
        Win();
        AwaitWaysOut();
        Directory.Delete(obstacle);
        GoToLobby();
        Assert.Equal(1, Assert.Single(new AccountFile(SavedAccount.Folder).Load().Selected.Stages).ClearCount);
    }

    [Fact]
    public void A_server_that_fails_at_every_step_pays_once_and_keeps_nobody()
    {
        var server = TestServer.Start();
        server.SignIn();
        SetOut();
        foreach (var call in new[] { "BattlePVESingleEnd", "GetAccrueAchievements", "GetStartChargeTime", "BattlePVESingleGetChapter" })
            server.Next(call).Refuse();
        Room.Enemy!.Status!.health = 1;
        Play(() => OpenBox() is not null, "the offer to send it again");
        OpenBox()!.Click_ButtonOK();
        AwaitWaysOut();
        Assert.Equal((true, false), (Result.IsAchievementSyncOver, Result.SuccessAchievementList));
        while (OpenBox() is { } box) box.Click_ButtonOK();
        GoToLobby();
        Assert.Equal(1, Assert.Single(server.Player.Rider.Stages).ClearCount);
    }

    /// <summary>The computer has changed its network: the old line looks open, and nothing comes on it.</summary>
    [Fact]
    public void A_victory_on_a_line_that_died_unnoticed_is_told_on_a_new_one()
    {
        var server = TestServer.Start();
        server.SignIn();
        SetOut();
        Pass(1);
        var lines = server.Connections.Count;
        server.Trouble = _ => server.Connections.Count == lines ? new Order("", true).StaySilent() : null;
        Room.Enemy!.Status!.health = 1;
        Play(() => OpenBox() is not null, "the offer to send it again");
        OpenBox()!.Click_ButtonOK();
        Pass(1);
        Host.Press("ReconnectButton");
        AwaitWaysOut();
        Assert.Equal(1, Assert.Single(server.Player.Rider.Stages).ClearCount);
    }

    [Fact]
    public void A_victory_that_counted_without_an_answer_leads_home_and_counts_once()
    {
        var server = SetOutOnASoundLine();
        server.Next("BattlePVESingleEnd").Late(20);
        Room.Enemy!.Status!.health = 1;
        Play(() => OpenBox() is not null, "the offer to send it again");
        OpenBox()!.Click_ButtonOK();
        AwaitLobby();
        var rider = server.Player.Rider;
        Assert.Equal((1, 1), (Assert.Single(rider.Stages).ClearCount, rider.Deeds.Ever.Counts[AchievementCode.JoinPVE]));
    }

    [Fact]
    public void A_victory_that_was_lost_on_the_way_waits_for_a_lobby_under_maintenance()
    {
        var server = SetOutOnASoundLine();
        server.Next("BattlePVESingleEnd").StaySilent();
        server.Next("BattlePVESingleEnd").Refuse(ContentsErrorCode.UnderMaintenance);
        Room.Enemy!.Status!.health = 1;
        for (var tries = 0; tries < 2; tries++)
        {
            Play(() => OpenBox() is not null, "the offer to send it again", 40);
            OpenBox()!.Click_ButtonOK();
        }
        AwaitWaysOut();
        Assert.Equal(1, Assert.Single(server.Player.Rider.Stages).ClearCount);
    }

    [Fact]
    public void Ten_rounds_of_lobby_map_stage_and_result_leave_nothing_behind()
    {
        KeepWeatherFair();
        CutSceneManager.I.SkipsBattleScenes = false;
        SetOut();
        Win();
        GoToLobby();
        var counts = new List<LifeCount>();
        for (var round = 0; round < 10; round++)
        {
            UIManager.BaseScene!.ShowFormTypeToAsync(EFormType.PVEChapterForm, null);
            Host.Until(() => Map?.SelectStage is not null, "the map");
            Map!.SetStageData(l_Stage.Find(1));
            Map.OnBattleStart();
            AwaitFight();
            if (round % 3 == 1) MainStorage.ClientBattleController!.TryPveSingleEnd();
            else Win();
            GoToLobby();
            counts.Add(CensusOfTheLobby());
        }
        Assert.Single(counts.Distinct());
        Assert.False(Pools.I.GetPool(SystemResourcePath.GetChapterAssetBundle(1)).Alive(), "The last opponent is still kept.");
    }

    [Fact]
    public void A_celebration_calls_back_once_also_when_it_cannot_be_shown()
    {
        SetOut();
        Win();
        var (ends, arrows) = (0, ResourceLoader.Load("GetGoldenArrowCutScene", "scenebattle.assetbundle"));
        Result.PlayArenaBoxCutScene(null, 13004, () => ends++);
        Result.PlayArenaBoxCutScene(arrows, 13004, () => ends++);
        Assert.Equal(2, ends);
        Result.PlayGoldenArrowCutScene(arrows, 2, () => ends++);
        Host.Until(() => Scenes.First<ResultCutScene>() == null, "its own end");
        // The cached ranking lacks the player.
        ResultCutScene.Make<RivalRankingCutSceen>(ResourceLoader.Load("RivalRankingCutSceen", "scenebattle.assetbundle"), Result.Root!)!
            .SetRivalRankingInfo(new(), () => ends++);
        Host.Until(() => Scenes.First<ResultCutScene>() == null, "the end of the ranking");
        Assert.Equal(4, ends);

        var result = Result;
        Cache.Me.SelectedPlayer!.Level++;
        result.StartRoutine(result.CheckLevelUp());
        Assert.False(result.IsCloseLevelUpPopup);
        Host.Until(() => result.IsCloseLevelUpPopup, "the end of the new level's screen");
    }

    /// <summary>One answer may be missing on it, but not all of them.</summary>
    private TestServer SetOutOnASoundLine()
    {
        var server = TestServer.Start();
        server.SignIn();
        SetOut();
        server.Every("PingEx").AnswerBy(ping =>
        {
            server.Player.Notify<AuthNotiRPC.Client>().OnPingEx((long)ping.Values[0]!);
            return null;
        });
        return server;
    }

    /// <summary>Too many arrows went astray for the third star.</summary>
    private void WinTwoStars()
    {
        AchievementUtil.Tally.Misses = 9;
        Win();
    }
}
