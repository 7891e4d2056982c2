namespace Game.Tests;

public sealed class RaidSearchTests : RaidLobbyTest
{
    private const string Request = "BattleBossRaidMatchRequest", Cancel = "BattleBossRaidMatchRequestCancel";

    private static RaidSearchPopup2 Private => Root.GetActiveForm<RaidSearchPopup2>()!;

    [Fact]
    public void The_chosen_raid_is_searched_and_ridden_into_with_its_party()
    {
        Raids.MoveScrollRaid(1);
        Press("Facts/_BattleStart/Start", "UI_Lobby_Battle_Start");
        Assert.Equal(2, Assert.Single(Server.CallsOf(Request)).Values[0]);
        Host.Until(() => RidesOut, "the party");
        Assert.Equal((2, l_Raid.Find(2)!.RaidMapId, 3), (Cache.Status.modeId, Cache.Room.mapId, ModelManager.I.GetHumanModelListCount));
        Assert.Empty(Server.CallsOf(Cancel));
    }

    [Fact]
    public void Its_help_opens_the_handbook_at_raids()
    {
        Raids.OnHelp();
        Assert.Equal("Raids", HelpPopup.Instance!.Subject.Text);
    }

    [Fact]
    public void A_search_ends_by_its_time_but_stays_while_the_server_says_no()
    {
        Server.Next(Request).Answer(null);
        Server.Next(Cancel).Answer(false);
        Raids.BattleStart();
        Host.Until(() => Server.CallsOf(Cancel).Any(), "the time", 70);
        Pass(0.3f);
        Assert.Equal("61 s", Root.GetActiveForm<RaidSearchPopup>()!._LabelTime.Text);
        Pass(1.5f);
        Assert.Equal((2, EFormType.WorldRaidReadyForm2), (Server.CallsOf(Cancel).Count(), Root.currentForm!.Type));
    }

    [Fact]
    public void A_search_ends_with_its_line()
    {
        Server.Next(Request).Answer(null);
        Raids.BattleStart();
        Pass(1);
        Server.Drop();
        Host.Until(() => Scenes.All<Popup_ReconnectPopup>().Any(question => question.IsShow), "the question", 2);
    }

    /// <summary>The server's clock is seven hours ahead: by its zone, which it does not tell, or as this computer's is wrong.</summary>
    [Theory, InlineData(DateTimeKind.Unspecified, 8), InlineData(DateTimeKind.Local, 1)]
    public void A_code_lasts_as_long_as_its_server_says(DateTimeKind kind, int hours)
    {
        (ServerClock.Interval, ServerClock.Kind) = (-ScriptedServer.ZonesAhead, kind);
        Assert.Equal(hours, PackedTime.Left(Clock.Utc.AddHours(8).ToBinary()).TotalHours, 0.1);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void The_purse_knows_what_a_search_that_was_called_off_has_cost(bool isRefused)
    {
        Server.Next(Request).Answer(null);
        if (isRefused) Server.Next(Cancel).Refuse();
        Raids.BattleStart();
        Pass(0.5f);
        Player.Rider.Player.Gold += 40;
        Root.GetActiveForm<RaidSearchPopup>()!.ClickCancel();
        Pass(0.5f);
        Assert.Equal(Player.Rider.Player.Gold, Cache.Me.SelectedPlayer!.Gold);
    }

    [Theory]
    [InlineData(0.1f)]
    [InlineData(1.5f)]
    public void Who_leaves_for_another_screen_is_not_searched_for_any_more(float seconds)
    {
        Server.Next(Request).Answer(null).Late(1);
        Raids.BattleStart();
        Pass(seconds);
        MainSceneManager.Instance!.GotoLobby();
        Pass(2);
        Assert.Single(Server.CallsOf(Cancel));
    }

    [Fact]
    public void The_giants_time_runs_from_the_answer_and_an_empty_answer_lists_nothing()
    {
        Host.SkipTo(Clock.Local.AddHours(4));
        Raids.MoveScrollRaid(0);
        Assert.Equal((true, false), (Raids._raidLockObject.IsActive, Raids._BattleStart.IsActive));

        Server.Next("BattleBossRaidEnterEx").Answer(new vEnterBossRaidEx { Monsters = [] });
        Raids.ClickMode1();
        Pass(0.5f);
        Raids.BattleStart();
        Assert.False(Raids.Chosen.IsActive);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void Hunting_again_searches_without_a_press_but_not_at_a_later_visit(bool isRefused)
    {
        MainSceneManager.Instance!.GotoLobby();
        Pass(1);
        (BattleUIManager.I.ReMatch, Cache.Status.modeId) = (true, 2);
        if (isRefused)
        {
            Cache.Me.EnterBossRaid = null;
            Server.Next("BattleBossRaidEnterEx").Refuse();
            Root.ShowFormType(EFormType.WorldRaidReadyForm2, false);
            Pass(0.5f);
            MainSceneManager.Instance.GotoLobby();
            Pass(1);
        }
        Root.ShowFormType(EFormType.WorldRaidReadyForm2, false);
        Pass(0.5f);
        if (isRefused)
        {
            Assert.Empty(Server.CallsOf(Request));
            return;
        }
        Assert.Equal((2, EFormType.RaidSearchPopup), (Assert.Single(Server.CallsOf(Request)).Values[0], Root.currentForm!.Type));
    }

    [Fact]
    public void A_code_is_made_and_entered_and_its_room_goes_public_until_the_time_is_up()
    {
        OpenCodes();
        Press("Make");
        var room = Assert.Single(World.PrivateRooms);
        Assert.Equal(room.Code, Clipboard.Text);
        Press("CodeRequestPopup/Frame/Buttons/Ok", "Enter");
        Scenes.First<Popup_LabelMessageInput>()!.OnOk();
        Pass(1);
        room.Admit(World["Quill"]);
        room.Admit(World["Runa"]);
        room.Remove(World["Quill"]);
        Notices.BattleBossRaidJoinUser(false, [new() { PlayerId = 987_654 }]);
        Pass(0.5f);
        Assert.Equal([Player.PlayerId, 0, World["Runa"].PlayerId, 0], Private.PartyUserInfos.Select(place => place.PlayerId));

        Press("StartButton");
        Confirm();
        Assert.False(Private.StartButton.IsActive);
        Pass(18);
        Assert.Single(Server.CallsOf("BattleBossRaidWaitExpire"));
        Assert.Equal(EFormType.WorldRaidReadyForm2, Root.currentForm!.Type);
    }

    [Fact]
    public void A_full_private_room_rides_out()
    {
        var room = new PrivateRoom(Player, 2);
        foreach (var name in new[] { "Quill", "Runa", "Pavo" }) room.Admit(World[name]);
        Raids.BattleStartWithCode(room.Code, 2);
        Pass(1);
        Press("StartButton");
        Confirm();
        Host.Until(() => RidesOut, "the battle");
        Assert.Equal((2, 3), (Cache.Status.modeId, ModelManager.I.GetHumanModelListCount));
    }

    [Fact]
    public void Back_leaves_a_private_room_and_only_its_lowest_id_may_start()
    {
        Cache.Me.Account.LastPlayerId = Cache.Me.SelectedPlayer!.PlayerId = 12;
        var room = new PrivateRoom(World["Quill"], 1);
        Server.Next("BattleBossRaidEnterPrivateRequest").AnswerBy(_ =>
        {
            var entered = room.Admit(Player);
            entered.Users = [new() { PlayerId = 30 }, new() { PlayerId = 12 }, new() { PlayerId = 7 }];
            return entered;
        });
        Raids.BattleStartWithCode(room.Code, 1);
        Pass(1);
        Assert.False(Private.StartButton.IsActive);
        Root.OnBack();
        Pass(1);
        Assert.Empty(room.Members);
    }

    [Fact]
    public void A_private_room_finds_its_lobby_again_and_gives_up_when_no_match_follows()
    {
        var room = EnterPrivateRoom();
        Server.Drop();
        Pass(1);
        room.Admit(World["Quill"]);
        Pass(1);
        Assert.Equal(World["Quill"].PlayerId, Private.PartyUserInfos[1].PlayerId);
        Host.Until(() => !room.Members.Contains(Player), "the time-out", 130);
        Pass(1);
        Assert.Equal(EFormType.WorldRaidReadyForm2, Root.currentForm!.Type);
    }

    [Fact]
    public void A_private_room_closes_when_its_lobby_stays_away()
    {
        EnterPrivateRoom();
        Server.Dispose();
        Host.Until(() => Root.currentForm!.Type == EFormType.WorldRaidReadyForm2, "the room's end", 60);
        Assert.Contains(Scenes.All<Popup_ReconnectPopup>(), question => question.IsShow);
        Host.Press("ReconnectButton");
        Pass(1);
        Assert.False(PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.RECONNECT_LOBBY));
        Assert.False(UIManager.I.IsLoadingView());
    }

    [Fact]
    public void Heroic_raids_have_a_list_of_their_own_which_opens_politely()
    {
        Raids.ClickMode2();
        AssertToast(UI_MESSAGE.RaidHeroicTooEarly);
        Cache.Me.SelectedPlayer!.Level = 50;
        var shown = Cache.Me.EnterBossRaid!.Monsters;
        shown.RemoveAll(static giant => l_Raid.Find(giant.RaidId)!.RaidType == WorldRaidReadyForm.Heroic);
        Raids.ClickMode2();
        Assert.Equal(1, Raids.Selected!.Id);
        shown.Add(new() { RaidId = 101, Count = 1, RemainTime = 60 });
        Raids.ClickMode2();
        Assert.Equal((101, "?"), (Raids.Selected!.Id, Raids.Strength.RecommendArry[0].Text));
        Raids.ClickMode1();
        Assert.Equal((1, "150"), (Raids.Selected!.Id, Raids.Strength.RecommendArry[0].Text));
        Raids.Choose(l_Raid.Find(101)!);
        Assert.Equal(101, Raids.Selected!.Id);
    }

    [Theory]
    [InlineData(-1, 1)]
    [InlineData(5, 99)]
    public void A_code_that_has_run_out_or_names_no_raid_is_refused(int minutes, int raidId)
    {
        var codes = OpenCodes();
        Server.Next("BattleBossRaidQueryPrivateCode")
            .Answer(new vPrivateBossRaid { Code = "7", RaidId = raidId, UtcExpire = Clock.Utc.AddMinutes(minutes).ToBinary() });
        Press("Enter");
        var input = Scenes.First<Popup_LabelMessageInput>()!;
        input.CheckInput.Value = "7";
        input.OnOk();
        Pass(1);
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.CodeGenNotFound), Box.Label1Basic.Text);
        Root.OnBack();
        Assert.True(codes.IsShow);
    }

    [Fact]
    public void A_party_forgets_who_has_left_and_still_hears_after_a_refused_leave()
    {
        Server.Every("PvEMatchReady").Answer(null);
        Server.Next("PvEMatchQuit").Refuse();
        Cache.Status.ListBossRoommUserInfo = [World["Yuki"].MatchInfo, Player.MatchInfo];
        var room = (PVEMatchingRoom)Root.ShowFormType(EFormType.PVEMatchingRoom, false)!;
        Pass(0.5f);
        Assert.False(room.StartButton.IsActive);
        Press("CancleButton");
        var notices = Player.Notify<PvERoomNotiRpc.Client>();
        notices.PvEMatchUserQuitNoti(World["Yuki"].AccountId);
        notices.PvEMatchUserJoinNoti(World["Batu"].MatchInfo);
        Pass(0.5f);
        Assert.Equal((true, "Batu"), (room.StartButton.IsActive, room.PlayerName[1].Text));
    }

    private PrivateRoom EnterPrivateRoom()
    {
        var room = new PrivateRoom(Player, 1);
        Raids.BattleStartWithCode(room.Code, 1);
        Pass(1);
        return room;
    }

    private CodeGenPopup OpenCodes()
    {
        var codes = Root.ShowPopUpType<CodeGenPopup>(EPopUpType.CodeGenPopup)!;
        codes.ShowFinalize(1, Raids.BattleStartWithCode);
        Pass(0.6f);
        return codes;
    }
}
