namespace Game.Tests.Battle.Duels;

using GameState = GameStateManager.GameState;

/// <summary>Whatever a battle's room says or fails to say, the duel ends once and the player comes back.</summary>
public sealed class RoomTests : DuelTest
{
    private const long NoSuchArrow = 12345;

    private static BattleRoomNotiRpc.Client Tell => Rpc.I.BattleRoomNotiRpc;

    [Fact]
    public void The_result_waits_for_the_arrow_that_decided_it_and_the_items_are_used_up()
    {
        var lobby = Rpc.I.LobbyOfflineProxy!;
        lobby.Change(() => Saved.Give(SkillIds.ArrowRain, 1, lobby.Me));
        var owned = vt_PlayerItem.GetItemCount(SkillIds.ArrowRain, Saved.Items);
        RideIn([SkillIds.ArrowRain]);
        Harden(Room.Me!, Room.Enemy!);
        Host.Key(Key.Q);
        Pass(8);

        (Room.Enemy!.Status!.health, Room.Enemy.Status.shield) = (1, 0);
        Play(() => MainStorage.ClientBattleController!.HasResult, "the deciding shot");
        Assert.Equal(GameState.BATTLE, State);
        Host.Until(() => State != GameState.BATTLE, "its landing", 2);
        Assert.Equal(owned - 1, vt_PlayerItem.GetItemCount(SkillIds.ArrowRain, Saved.Items));
    }

    [Fact]
    public void A_bare_result_whose_arrow_never_lands_comes_after_three_seconds_and_only_the_first_counts()
    {
        RideIn();
        var gold = Cache.Me.SelectedPlayer!.Gold;
        Tell.OnBattleArenaResult(new() { IsWin = true, SkillInstanceId = NoSuchArrow });
        Tell.OnBattleArenaResult(new() { IsWin = false, SkillInstanceId = NoSuchArrow });
        Pass(2.5f);
        Assert.Equal(GameState.BATTLE, State);
        Host.Until(() => State == GameState.RESULT, "the result", 1);
        Assert.Equal((true, gold), (Room.isWin, Cache.Me.SelectedPlayer.Gold));
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_fall_and_the_clock_are_both_a_loss(bool byClock)
    {
        RideIn();
        if (byClock) Harden(Room.Me!);
        else (Room.Me!.Status!.health, Room.Me.Status.shield) = (1, 0);
        var clock = BattleUIManager.BaseScene.BattleTimer;
        Host.Until(() => MainStorage.ClientBattleController!.HasResult, "the end", 300);
        Assert.Equal(byClock, clock.GameOver01.InScene);
        if (byClock)
        {
            Pass(1);
            Assert.Equal((0, true), (ModeUtil.GetTotalBattleTime(0) - (int)MathF.Round(clock.mResultTime), clock.GameOver01.InScene));
        }
        Host.Until(() => State == GameState.RESULT, "the result", 10);
        Assert.Equal((false, byClock, 1), (Room.isWin, Room.isTimeOut, Saved.MatchesToday));
        if (byClock) Assert.Equal(1, MainCamera.I.camera.Viewport.Height);
    }

    [Fact]
    public void A_sleep_takes_no_time_from_the_fight()
    {
        RideIn();
        Harden(Room.Me!, Room.Enemy!);
        Host.Run(30);
        var clock = BattleUIManager.BaseScene.BattleTimer;
        var (passed, played) = (clock.mResultTime, Clock.Played);
        Host.Sleep(600);
        Host.Run(2);
        Assert.InRange(clock.mResultTime - passed, 0, 0.5f);
        Assert.InRange((Clock.Played - played).TotalSeconds, 0, 0.5);
        Host.Until(() => MainStorage.ClientBattleController!.HasResult, "the end", 300);
        Assert.Equal(ModeUtil.GetTotalBattleTime(0), clock.mResultTime, 0.5f);
    }

    [Fact]
    public void An_opponent_who_leaves_while_the_field_is_built_gives_the_win()
    {
        OfflineProxyConfig.I.AllReadyNotiDelaySec = 1000;
        DuelStart.Begin();
        Host.Until(() => State == GameState.JOIN_COMPLETED, "the room");
        Rpc.I.BattleNotiRpc.OnBattlePlayerDisconnected(Room.Enemy!.playerId);
        Tell.OnBattleArenaResult(new() { IsWin = true });
        Host.Until(() => State == GameState.RESULT, "the result", 15);
        Assert.True(Room.isWin);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void A_result_that_comes_under_the_fight_banner_is_shown(bool isWin)
    {
        DuelStart.Begin();
        Host.Until(() => UIManager.I.GetScene<BattleSceneUI>().OrNull()?.ReadyFightUI.OrNull()?.FightFx.InScene == true, "the banner", 40);
        Tell.OnBattleArenaResult(new() { IsWin = isWin });
        Pass(15);
        Assert.Equal((GameState.RESULT, isWin), (State, Room.isWin));
    }

    [Fact]
    public void An_opponent_who_never_gets_ready_is_given_up()
    {
        OfflineProxyConfig.I.AllReadyNotiDelaySec = 1000;
        DuelStart.Begin();
        Pass(55);
        Assert.True(BattleUIManager.BaseScene.ReadyFightUI!.waitPlayerUI.InScene);
        Pass(10);
        AwaitLobbyUnbooked();
    }

    [Fact]
    public void A_room_that_never_gives_a_result_is_left_after_its_clock()
    {
        RideIn();
        Rpc.I.BattleOfflineProxy!.OnBattleEnd();
        Harden(Room.Me!);
        Pass(ModeUtil.GetTotalBattleTime(0) + 10);
        Assert.Equal(GameState.BATTLE, State);
        Pass(6);
        AwaitLobbyUnbooked();
    }

    [Theory]
    [InlineData(ESurvivialResultType.Win, true, false), InlineData(ESurvivialResultType.Runaway, false, true)]
    public void A_survivals_result_ends_the_fight_too(ESurvivialResultType type, bool isWin, bool isTimeOut)
    {
        RideIn();
        var room = Room;
        MainStorage.ClientBattleController!.OnSurvivalBattleResult(new() { ResultType = type });
        Host.Until(() => State != GameState.BATTLE, "the end", 5);
        Assert.Equal((isWin, isTimeOut), (room.isWin, room.isTimeOut));
    }

    [Fact]
    public void No_contest_leads_back_through_its_box()
    {
        RideIn();
        Tell.OnNoContest();
        Pass(1);
        OpenBox()!.OnBack();
        AwaitLobbyUnbooked();
    }

    [Fact]
    public void The_shield_is_raised_by_its_key_while_aiming_and_then_rests()
    {
        RideIn();
        Host.Steer(Vec2.Zero);
        foreach (var isHeld in new[] { true, false, true, false })
        {
            Host.Hold(Key.F, isHeld);
            Pass(0.2f);
        }
        Assert.Single(MyShots(), used => used.skillId == SkillIds.LeagueShield);
        Assert.False(BattleUIManager.BaseScene.SkillSlot.HeldShield.Owner.IsActive);
    }

    [Fact]
    public void Shots_count_for_the_first_open_mission()
    {
        RideIn();
        Harden(Room.Me!, Room.Enemy!);
        // The server draws its missions by the clock: any of them is done by hitting what it asks for.
        Host.Until(() => Asked() != HitPoint.None || Redraw(), "a mission that a steady hand can do", 60);
        var second = InGameMissionUtil.TryGetNextMission()!.MissionId;
        Hand.Goal = Asked();
        Play(() => InGameMissionUtil.GetCompletedMissionCount() == 1, "the mission");
        Assert.Equal(second, InGameMissionUtil.GetCurrentMission().MissionId);

        static HitPoint Asked() => l_PvpMission.Find(InGameMissionUtil.GetCurrentMission().MissionId) switch
        {
            { IsContinuous: 0, MissionCode: BattleMissionCode.CharacterHeadHit } => HitPoint.Head,
            { IsContinuous: 0, MissionCode: BattleMissionCode.CharacterBodyHit } => HitPoint.Body,
            _ => HitPoint.None,
        };

        static bool Redraw()
        {
            InGameMissionUtil.GetInGameMissionList(Assert.Null);
            return Asked() != HitPoint.None;
        }
    }

    [Fact]
    public void A_revival_brings_the_servers_health_and_the_controls_back()
    {
        RideIn();
        BattleUIManager.I.ActiveBattleController(false);
        var me = Room.MyPlayerId;
        Rpc.I.BattleRevivalNotiRpc.OnPlayerRevival(new() { SourceId = me, Status = new() { playerId = me, health = 77 }, Skills = [] });
        Assert.Equal((77, 2), (Room.Me!.Status!.health, Room.BattlePlayerStatusList!.Count));
        Assert.True(BattleUIManager.I.mBattleControllerActive);
    }

    [Fact]
    public void The_field_can_be_cleared_for_a_matching_in_the_same_scene()
    {
        RideIn();
        var flow = BattleSceneManager.Manager!.StateController;
        GameStateManager.I.ChangeState(GameState.GOTO_MATCH);
        Pass(1);
        Assert.Equal(SceneStateId.PvpAnteroom, flow.GetCurrentStateId());
        flow.ChangeState(SceneStateId.PvpMatching);
        Pass(1);
        Rpc.I.pvPMatchNotiRpcProcessor.PvPMatchCancelNoti(0);
        Pass(1);
        Assert.Equal(SceneStateId.PvpAnteroom, flow.GetCurrentStateId());
    }

    [Fact]
    public void A_matching_in_the_same_scene_leads_to_a_duel_of_its_own()
    {
        RideIn();
        Rpc.I.BattleNotiRpc.OnBattlePlayerDisconnected(Room.Enemy!.playerId);
        Tell.OnBattleArenaResult(new() { IsWin = false });
        Host.Until(() => State == GameState.RESULT, "the first result", 20);
        var (first, scene) = (Room.roomNo, BattleSceneManager.Manager!);
        GameStateManager.I.ChangeState(GameState.GOTO_MATCH);
        Pass(1);
        BattleUIManager.BaseScene.ShowFormType(EFormType.PVPMatchingRoomForm, false);
        AnteroomAndMatchingLogic.InitMatchUp();
        scene.StateController.ChangeState(SceneStateId.PvpMatching);
        Pass(1);
        Rpc.I.PvPMatchRpc.PvPMatchRequest([], "0", Assert.Null);
        AwaitDuel();
        Assert.Equal((true, false), (Room.roomNo > first, BattleSceneManager.Manager!.IsPlayerLeave));

        WinDuel();
        Assert.True(Room.isWin);
    }

    private void AwaitLobbyUnbooked()
    {
        AwaitLobby();
        Pass(ModeUtil.GetTotalBattleTime(0));
        Assert.Equal(0, Saved.MatchesToday);
    }
}
