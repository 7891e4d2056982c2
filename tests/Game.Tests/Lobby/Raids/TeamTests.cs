namespace Game.Tests;

public sealed class TeamTests : RaidLobbyTest
{
    private static TeamRoomPopup Room => TeamRoomPopup.Instance!;
    private static TeamBackRoom Bar => Room._teamBackRoom;
    private static IEnumerable<string> Seated => Room.Seats.Where(seat => seat.NoBodyObj.IsActive).Select(seat => seat.NameLabel.Text);

    private Team Own => Player.Team!;

    [Fact]
    public void An_owner_fills_his_team_by_call_request_and_invitation()
    {
        FriendService.Join(Player, World["Fenn"]);
        World["Fenn"].IsAround = true;
        Press("_uiPartyRaid", "Create", "AutoAgree", "Recruit");
        var recruit = Room._teamRecruit;
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaName1), recruit.Level1PopupList.Items[0]);
        recruit.Level2PopupList.Value = recruit.Level2PopupList.Items[0];
        recruit.Level1PopupList.Value = recruit.Level1PopupList.Items[1];
        Press("Post");
        var post = (TeamInviteMessage)Assert.Single(Server.CallsOf("SendTeamInviteMessage")).Values[0]!;
        Assert.Equal((Own.Id, 1, 1, "Everybody is welcome!"), (post.TeamId, post.MinArenaLevel, post.MaxArenaLevel, post.RoomTitle));

        foreach (var name in new[] { "Pavo", "Runa" }) World[name].Do<TeamService>(his => his.ApplyEnterRoomRequest(Own.Id, 1));
        Pass(0.3f);
        Assert.True(Room.ApplyNew.IsActive);
        Press("Requests", "Agree", "Refuse");
        Assert.False(Room.ListObj.IsActive);

        Press("AddObj", "Invite");
        World["Fenn"].Do<TeamService>(his => his.FriendReplyInviteJoinTeam(Own.Id, 0));
        Pass(0.3f);
        Assert.Equal(["Maren", "Pavo", "Fenn"], Seated);
        AssertToast(UI_MESSAGE.TeamJoined, TeamTexts.Highlighted("Fenn"));
    }

    [Fact]
    public void A_kick_hits_the_rider_who_was_meant_and_a_refused_setting_stays()
    {
        Lead("Pavo", "Runa", "Fenn");
        Press(Room.Seats[2], "OperateObj");
        Press("Kick");
        Own.Remove(World["Pavo"]);
        Pass(0.3f);
        Confirm();
        Assert.Equal(["Maren", "Fenn"], Seated);

        Server.Next("SetRaidRoomConfigRequest").Refuse();
        Press("AutoAgree");
        Assert.True(Room.AutoAgreeMark.IsActive);
        Press("OperateObj", "HandOver");
        Confirm();
        Assert.Equal((false, true), (Room.OwnerControls.IsActive, Room.PrepareButton.IsActive));
    }

    [Fact]
    public void A_member_joins_from_the_list_gets_ready_when_asked_and_leads_when_the_leader_leaves()
    {
        Press("_uiPartyRaid");
        Press(Scenes.First<TeamRaidTab>()!.ScrollContent.Rows<TeamRoomListItem>().First(), "ApplySprite");
        Assert.Equal(["Batu", "Lucia", "Maren"], Seated);
        Press("Fold");
        World["Batu"].Do<TeamService>(his => his.RaidMatchTeamStartRequest(3));
        Pass(0.3f);
        Confirm();
        Assert.True(Bar.IsRoomTeamUI && Room.IsPrepare());
        Root.OnBack();
        AssertToast(UI_MESSAGE.TeamUnreadyFirst);

        Own.Remove(World["Lucia"]);
        Own.Remove(World["Batu"]);
        Pass(0.3f);
        Assert.Equal((true, false), (Room.AutoMatchButton.IsActive, Room.PrepareButton.IsActive));
        Press("Leave");
        Assert.False(TeamRoomPopup.IsAlive || Player.Team is not null);
    }

    [Fact]
    public void A_start_finds_a_member_in_another_screen_and_a_cancelled_one_takes_nobody()
    {
        Lead("Pavo");
        Press("AutoMatchButton", "Leave");
        AssertToast(UI_MESSAGE.TeamTooLate);
        Press("CloseBtnObj");
        Notices.BattleBossRaidMatchComplete([], new(), 1, 0);
        Pass(20);
        Assert.False(RidesOut);

        Press("Fold");
        Root.ShowFormType(EFormType.InventoryForm, false);
        Pass(1);
        Player.Do<TeamService>(his => his.RaidMatchTeamStartRequest(2));
        Pass(1);
        Assert.True(TeamRoomPopup.HindersBuying());
        Cache.Status.modeId = 77;
        Host.Until(() => RidesOut, "the battle", 20);
        Assert.Equal((1, true, false), (Cache.Status.modeId, Cache.Me.RAID_CHECK, TeamRoomPopup.IsAlive));
        Assert.NotNull(ModelManager.I.GetHumanModel(World["Pavo"].PlayerId));
    }

    [Fact]
    public void Odd_members_and_notices_about_strangers_leave_the_team_together()
    {
        var figures = ModelManager.I.ModelContainer.Count;
        Lead("Pavo", "Runa");
        var users = Own.Record.Users;
        (users[1].PlayerLook, users[2].PlayerLook.VehicleLook) = (null!, 0);
        Notices.NotifyMyTeamPlayerChange(Own.Id, 1, [.. users, new() { PlayerId = 900 }, new() { PlayerId = 901 }], true);
        Notices.NotifyTeamPlayerReadyStatus(555, 1);
        Notices.NotifyTeamPlayerReadyStatus(users[1].PlayerId, 2);
        Pass(0.5f);
        Assert.Equal([false, true, false, true], Room.Seats.Select(seat => seat.NoFigure.IsActive));
        Assert.True(Room.Seats[1].DisconnectObj.IsActive);

        Notices.NotifyTeamInfoChangeToPlayer(1);
        Notices.NotifyTeamSendToPlayer(1);
        Pass(0.5f);
        Assert.Equal((false, figures), (TeamRoomPopup.IsAlive, ModelManager.I.ModelContainer.Count));
    }

    [Fact]
    public void A_team_keeps_its_rider_from_other_battles_comes_back_after_its_own_and_closes_when_it_is_gone()
    {
        _ = new Team(Player, 2);
        MainSceneManager.Instance!.GotoLobby();
        Pass(1);
        Cache.Me.RAID_CHECK = true;
        Root.ShowFormType(EFormType.WorldRaidReadyForm2, false);
        Pass(0.5f);
        Press("Fold");
        Action[] ways =
        [
            Raids.BattleStart,
            () => Open<BattleTutorialForm>(EFormType.BattleTutorialForm).ClickStartBattle(),
            () => Open<SurvivalForm>(EFormType.SurvivalForm).Click_Start(),
            () => new OptionPlayTab().ClickTutorial(),
        ];
        Assert.All(ways, way =>
        {
            way();
            AssertToast(UI_MESSAGE.InTheTeam);
        });

        Own.Remove(Player);
        Host.Minimise();
        Host.Run(2);
        Host.Minimise(false);
        Pass(1);
        Assert.False(TeamRoomPopup.IsAlive);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void After_a_lost_line_the_room_learns_what_became_of_the_team(bool isKept)
    {
        Lead("Pavo");
        var team = Own;
        Server.Drop();
        if (isKept) team.Admit(World["Runa"]);
        else team.Remove(Player);
        Pass(0.5f);
        Press("ReconnectButton");
        Pass(1);
        Assert.Equal(isKept ? 3 : null, TeamRoomPopup.Instance.OrNull()?.GetTeamNumber());
        if (!isKept) return;
        World["Runa"].Do<ChatService>(hers => hers.SendTeamInviteMessage(new() { Type = TeamChat.TeamChat, Text = "Here I am" }));
        Pass(0.3f);
        Assert.Contains("Here I am", Room.ChatMessageLabel.Text);
        team.Remove(World["Pavo"]);
        Pass(0.3f);
        Assert.Equal(["Maren", "Runa"], Seated);
    }

    [Fact]
    public void Joining_a_second_team_from_the_chat_leads_back_to_the_own_and_leaving_that_to_the_raids()
    {
        Lead();
        Press("Fold");
        LobbyChatLeftUI.Toggle(ChannelUI.LobbyChat_TAB.TEAMRECRUIT);
        World["Batu"].Do<ChatService>(his => his.SendTeamInviteMessage(new()
        {
            Type = TeamChat.TeamRecruit, TeamId = World["Batu"].Team!.Id, RaidId = 1, MinArenaLevel = 1, MaxArenaLevel = 1,
        }));
        Pass(1);
        Scenes.First<TeamRecruitItem>()!.GotoTeamRoom();
        AssertToast(UI_MESSAGE.TeamHasOne);
        Pass(1);
        Assert.Equal((true, false), (Bar.IsRoomTeamUI, LobbyChatLeftUI.IsOpen));
        Press("Leave");
        Assert.Equal(EFormType.WorldRaidReadyForm2, Root.currentForm!.Type);
    }

    [Fact]
    public void The_list_renews_itself_and_by_hand_only_after_a_rest()
    {
        Press("_uiPartyRaid", "Refresh", "Refresh");
        AssertToast(UI_MESSAGE.RefreshFrequently);
        World.Teams.Clear();
        Pass(10);
        Assert.Equal(3, Server.CallsOf("GetRaidRoomListRequest").Count());
        Assert.Empty(Scenes.First<TeamRaidTab>()!.ScrollContent.ItemList);
        Press("Quick");
        Assert.Equal((false, EFormType.RaidSearchPopup), (TeamFindPopup.IsAlive, Root.currentForm!.Type));
    }

    private static T Open<T>(EFormType screen) where T : BaseForm => (T)Root.ShowFormType(screen, false)!;

    private void Lead(params string[] mates)
    {
        Press("_uiPartyRaid", "Create");
        foreach (var name in mates) Own.Admit(World[name]);
        Pass(3);
    }
}
