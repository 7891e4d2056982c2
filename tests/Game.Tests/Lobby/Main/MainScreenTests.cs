using Thrift.Transport;

namespace Game.Tests;

public class MainScreenTests : WorldTest
{
    public MainScreenTests()
    {
        IUiMessage.LoadDictionaries();
        LocalSwitch.SetLocalLanguageState("EN");
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
    }

    private static LobbyMainForm Form => Live<LobbyMainForm>.Instance!;
    private ChestShelf Shelf => Player.Rider.Chests;

    /// <summary>Other tests expect a text's number in its place.</summary>
    public override void Dispose()
    {
        l_UiMessageEn.DicTable = null;
        base.Dispose();
    }

    [Theory, InlineData(null), InlineData("GetUINewEx"), InlineData("GetUINew"), InlineData("GetTimeBoxes")]
    public void It_hears_the_player_and_shows_no_error_when_the_server_is_silent_on(string? call)
    {
        if (call is not null) Server.Every(call).StaySilent();
        Enter();
        Assert.Equal(LobbyPopupController.Layer_HUD, Form.Ways.GoldenCampaign.Layer);
        Assert.False(Root.IsDialog());
    }

    [Fact]
    public void The_arena_is_open_without_its_chests_and_they_slide_in_later()
    {
        Server.Every("GetTimeBoxes").Refuse();
        Enter();
        Form.OnMultiBattle();
        Assert.Equal((true, 0), (BattleSettingPopup.IsAlive, Form.ArenaBoxObj.Factor));
        Server.ForgetOrders();
        Form.RequestTimeBoxes();
        Pass(2);
        Assert.Equal(1, Form.ArenaBoxObj.Factor);
    }

    [Fact]
    public void Every_sign_and_menu_button_opens_something_or_says_why_not()
    {
        Enter();
        string[] groups = ["Always", "recyclableObj", "Quiet"];
        var names = Form.AllBelow<Button>().Where(button => groups.Contains(button.Transform.Parent!.Owner.Name))
            .Select(button => button.Owner.Name).ToList();
        Assert.NotEmpty(names);
        Assert.All(names, name =>
        {
            Root.GetButton(name)!.OnClick();
            Pass(1);
            var isAnswered = Root.currentForm is not LobbyMainForm || Root.IsDialog() || Scenes.First<SimpleToastPopup>();
            Root.ClearDialog();
            Root.GotoLobbyMainForm(null);
            Pass(3);
            Assert.True(isAnswered);
        });
    }

    [Theory, InlineData(""), InlineData("https://news.example")]
    public void The_notice_board_has_a_sign_where_a_service_fills_it(string address)
    {
        File.WriteAllText(Path.Combine(Files.Data, "servers.json"), $$"""{ "notices": "{{address}}" }""");
        ServerAddresses.ReleaseInstance();
        Enter();
        Assert.Equal(address != "", Form.NoticeBoard.IsActive);
    }

    [Fact]
    public void Todays_tasks_are_back_after_a_battle_has_put_them_out_of_date()
    {
        Cache.Me.vAchievementDailyList = null;
        Server.Every("GetDailyAchievements").Answer(new List<vv_AchievementDaily>
        {
            new() { AchievementId = 1, GoalCount = 3 }, new() { AchievementId = 2, CurrentCount = 7, GoalCount = 5 },
            new() { AchievementId = 3, Completed = true }, new() { AchievementId = 4, ActionCode = (int)AchievementCode.ClearDailyMission },
        });
        Enter();
        Assert.Equal(["5", "0"], Form.lobbyTask.TaskScroll.Rows<LobbyDailyListItem>().Select(row => row.CurAchiLabel.Text));
    }

    [Fact]
    public void The_quest_is_told_as_done_once_its_goal_is_reached()
    {
        Enter();
        var (button, tasks) = (Form.Owner.Add<LobbyQuestStateButton>(), Form.lobbyTask);
        (button.QuestTitle, button.StateLabel) = (tasks.QuestTitle, tasks.StateLabel);
        Cache.Me.vQuestList = [new() { QuestId = 100, CurrentCount = 5, GoalCount = 3 }];
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        Form.SetAcitveQuestButton(true);
        Assert.Equal("Under way", tasks.StateLabel.Text);

        QuestHelper.SetCurrentQuestState(QUEST_STATE.NOTICE);
        button.UpdateQuest();
        Assert.Equal("Done", button.StateLabel.Text);
        Assert.EndsWith("(3/3)", button.QuestTitle.Text);
    }

    [Fact]
    public void Marks_are_fetched_once_a_minute_and_no_more_when_the_screen_is_gone()
    {
        Enter();
        Pass(NetOrin2.UiNewInterval + 2);
        Assert.Single(Server.CallsOf("GetUINew"));

        Form.OnStageBattle();
        Host.Until(() => !Live<LobbyMainForm>.IsAlive, "the map");
        CharacterRpcHelper.GetUINewEx();
        Pass(1);
        Assert.Single(Server.CallsOf("GetUINew"));
    }

    [Fact]
    public void What_no_tab_lists_does_not_mark_the_bag_and_the_folded_menu_tells_of_what_it_hides()
    {
        Enter();
        var frame = l_Item.List.Find(item => item.MainCategory == ItemMainCategory.ItemFrame)!;
        Cache.Me.ListPlayerItem = [new() { ItemId = frame.Id, IsNew = true }, new() { ItemId = SkillIds.Dumpling, IsNew = true }];
        (Cache.Me.newGuild, Cache.Me.newAchievement, Cache.Me.newAchievementDaily) = (true, false, true);
        Form.OnShowNewMark(false);
        Assert.True(Form.ChallengeNewMark.IsActive);
        Assert.Equal(FormCatalogue.Has(EFormType.GuildForm), Form.GuildNewMark.IsActive);

        Form.ShowsAllMarks = true;
        Form.OnShowNewMark(false);
        Assert.Equal((false, false), (Form.InvenNewMark.IsActive, Form.ScrollNewMark.IsActive));

        Form.ClickRecyclable();
        Assert.True(Form.ScrollNewMark.IsActive);
        Form.OnShowNewMark(false);
        Assert.True(Form.ScrollNewMark.IsActive);
    }

    [Fact]
    public void The_star_box_pays_what_is_left_once_however_often_it_is_pressed()
    {
        (Shelf.Stars, Shelf.StarStepsTaken) = (9, 1);
        Enter();
        var gold = Player.Rider.Player.Gold;
        Form.StarBox.OnGetStarBox();
        Form.StarBox.OnGetStarBox();
        Pass(3);
        Host.PassBox();
        Pass(1);

        Assert.Equal(2, Server.CallsOf("OpenTimeBox").Count);
        Assert.True(Player.Rider.Player.Gold > gold);
        Assert.Equal((Player.Rider.Player.Gold, "0"), (Cache.Me.SelectedPlayer!.Gold, Form.StarBox._StarCurrentNum.Text));
    }

    [Fact]
    public void Who_leaves_while_the_star_box_pays_has_its_things_and_the_quests_count()
    {
        Shelf.Stars = 9;
        Enter();
        Player.Rider.QuestsDone = [.. l_Quest.List.TakeWhile(row => row.QuestCode != (int)QuestCode.OpenStarbox).Select(row => row.Id)];
        Do(QuestRpcHelper.GetQuests);
        Cache.Me.isQuestEmpty = false;
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        Form.StarBox.OnGetStarBox();
        Host.Until(() => Server.CallsOf("OpenTimeBox").Count == 3 && Shelf.Stars == 0, "the payment");
        var things = Player.Rider.Items.Count;
        Form.OnStageBattle();
        Host.Until(() => !Live<LobbyMainForm>.IsAlive, "the map");
        Pass(1);
        Assert.Equal((things, QUEST_STATE.NOTICE), (Cache.Me.ListPlayerItem.Count, QuestHelper.GetCurrentQuestState()));
    }

    [Theory, InlineData("GetInventoryItem"), InlineData("GetStartChargeTime")]
    public void What_was_bought_and_paid_shows_though_the_server_refused_to_tell_it_at_once(string call)
    {
        Enter();
        ChangeBelongings();
        Server.Next(call).Refuse();
        LobbyTopHud.FetchBelongings();
        Pass(1);
        AssertBelongingsShow();
    }

    /// <summary>It ends the calls that wait beside it, too, and one of them was a purchase.</summary>
    [Fact]
    public void What_was_bought_shows_though_a_call_without_an_answer_left_the_line_as_it_is()
    {
        Enter();
        TimeOut();
        Pass(1);
        Host.Press("ReconnectButton");
        Pass(3);
        ChangeBelongings();
        TimeOut();
        Pass(1);
        Assert.Single(Server.CallsOf("Restore"));
        AssertBelongingsShow();
    }

    /// <summary>Each arrival asks for it, beside other things, which are answered at once.</summary>
    [Fact]
    public void A_bag_that_the_server_never_sends_costs_one_line()
    {
        Enter();
        Server.Every("GetInventoryItem").StaySilent();
        TimeOut();
        Pass(1);
        Host.Press("ReconnectButton");
        Pass(18);
        Assert.Single(Server.CallsOf("Restore"));
        Assert.True(NetOrin2.NevlinController.LobbyConnected);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void The_star_box_can_be_opened_after_an_opening_that_came_to_nothing(bool isRefused)
    {
        Shelf.Stars = 6;
        Enter();
        if (isRefused) Server.Next("OpenTimeBox").Refuse();
        else PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.OPENTIMEBOX, true);
        Form.StarBox.OnGetStarBox();
        Pass(1);
        Assert.Equal(0, Shelf.StarStepsTaken);

        PacketHolder.I.setPacketSend(PacketHolder._PACKET_TYPE_.OPENTIMEBOX, false);
        Form.StarBox.OnGetStarBox();
        Pass(3);
        Assert.Equal(2, Shelf.StarStepsTaken);
    }

    [Fact]
    public void Offers_are_asked_for_only_where_they_can_be_bought_and_go_at_their_time()
    {
        Enter();
        Form.InitLobby();
        Pass(1);
        Assert.Empty(Server.CallsOf("GetRechargeActivityList"));

        var row = l_RechargeActivity.List.Find(row => row.TimeLimit > 0)!;
        var begin = ServerClock.Now.AddSeconds(5 - row.TimeLimit);
        Server.Next("GetRechargeActivityList").Answer(
            new RechargeActivityList { TaskList = [new() { RechargeActivityId = row.Id, ActivityStatus = 1, BeginTime = begin }] });
        TestStore.Open();
        Form.Offers.IsActive = true;
        Form.InitLobby();
        Pass(2);
        Assert.True(Form.pushUIObj.IsActive);
        Pass(4);
        Assert.False(Form.pushUIObj.IsActive);
    }

    [Fact]
    public void Fatigue_and_the_time_between_seasons_are_told_once_before_the_arena()
    {
        Enter();
        Cache.Me.Buffers = [new() { BuffId = 90001 }];
        Cache.Me.ArenaInfo = new() { PreSeason = true, PreSeasonRemainTime = ServerClock.Now.AddHours(26.51) };
        Form._OnMultiBattle();
        var box = Root.Below<Popup_LabelOnlyPopup>()!;
        Assert.Equal("Ride on", box.m_okButtonLabel.Text);
        box.Click_ButtonOK();
        Assert.Contains(box.AllBelow<Label>(), label => label.Text == "26 h 30 min");
        box.Click_CloseButton();
        Pass(1);

        Form._OnMultiBattle();
        Assert.True(Root.Below<Popup_LabelOnlyPopup>() == null);
    }

    [Fact]
    public void Who_closes_the_word_about_his_unspent_points_stays_in_the_camp()
    {
        Enter();
        PresetDataHelper.ResetPageStat(false);
        Cache.Me.SkillBookInfo!.SkillPoints = 5;
        Form._OnMultiBattle();
        var box = Root.Below<Popup_LabelOnlyPopup>()!;
        box.Click_CloseButton();
        Pass(1);
        Assert.IsType<LobbyMainForm>(Root.currentForm);
        Form._OnMultiBattle();
        box.Click_ButtonCancel();
        Host.Until(() => Root.currentForm is PVPMatchingRoomForm, "the arena");
    }

    [Fact]
    public void The_chat_line_passes_over_blocked_riders_and_ends_long_words_in_dots()
    {
        Enter();
        var line = Form.chatMessageLabel;
        Cache.Me.BlockPlayerIds.Add(7);
        Form.OnReceiveChatMessage(new() { SenderNumber = 8, SenderName = "Ilse", Text = "[FF0000]" + new string('w', 200) });
        Form.OnReceiveChatMessage(new() { SenderNumber = 7, SenderName = "Boor", Text = "hello" });
        Assert.Contains("Ilse", line.Text);
        Assert.DoesNotContain("[FF0000]", line.Text, StringComparison.Ordinal);
        Assert.EndsWith("...", line.Shown);
    }

    [Theory]
    [InlineData(1, 0, 0.5, "#1  ", "1 min left", 2)]
    [InlineData(3, 5, 65, "#3  [8BE6AE]▲ 2[-]", "1 h 05 min left", 3)]
    [InlineData(3, 2, 1570, "#3  [FF7A66]▼ 1[-]", "1 d 02 h 10 min left", 3)]
    public void The_board_of_rivals_tells_rank_time_leader_and_gap(
        int rank, int before, double minutes, string standing, string time, int count)
    {
        List<vRivalRanking> rivals = [.. Enumerable.Range(1, 4).Select(i =>
            new vRivalRanking { Rank = i, TotalArenaPoint = 100 - i * i, Profile = new() { PlayerId = i, PlayerName = $"R{i}" } })];
        var end = ServerClock.Now.AddMinutes(minutes + 0.1);
        var news = RivalNews.Of(rivals, new() { CurMyRank = rank, BeforeMyRank = before, RemainTime = end }, rank);
        RivalNews[] all = [new(standing, time), new("R1 is in the lead."), new("5 points behind R2, who is #2")];
        Assert.Equal(all[..count], news);
    }

    private void Enter()
    {
        GoToMainScreen();
        Server.Calls.Clear();
    }

    private static void TimeOut() =>
        RpcExceptionHandling.ShowCommonPopup(new TTransportException(TTransportException.ExceptionType.TimedOut, "late"));

    /// <summary>The server sells him something.</summary>
    private void ChangeBelongings()
    {
        Player.Rider.Give(1001, 1, Player.Account);
        Player.Rider.Player.Gold -= 300;
    }

    private void AssertBelongingsShow() => Assert.Equal(
        (Player.Rider.Items.Count, Player.Rider.Player.Gold), (Cache.Me.ListPlayerItem.Count, Cache.Me.SelectedPlayer!.Gold));
}
