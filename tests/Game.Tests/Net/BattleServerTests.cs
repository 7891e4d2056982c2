namespace Game.Tests.Net;

/// <summary>Battles that the program leads itself: the client computes, the server tells of it a moment later.</summary>
public sealed class BattleServerTests : ServerTest
{
    private BattleRuleRunner rules = null!;
    private List<(string Name, object?[] Values)> battle = null!, rooms = null!;
    private long me, enemy;

    private static ClientRoomCache Room => Cache.Room;

    [Fact]
    public void A_stage_is_fought_to_its_end_without_a_server()
    {
        Connect(false);
        MakeRider();
        EnterStage(Realm.Dumpling);
        Begin(BattleMode.BType, false);

        Shoot(HitPoint.Body);
        Assert.Empty(battle);
        Pass(0);
        Assert.Equal("OnFireSkillNonParts", Assert.Single(battle).Name);
        Rpc.I.GetAiNotifyHandler!.CommandCastSkill(enemy, me, 3001, Clock.Local, 1);
        rules.CastSkill(3001, enemy, me, Clock.Local);
        Rpc.I.GetAiNotifyHandler.CommandFireSkill(enemy, me, 3001, Clock.Local, HitType.Hit, HitPoint.Body, 1, false);
        Assert.Equal(["OnCastSkill", "OnFireSkillM2HTargetOne"], battle[1..].Select(notice => notice.Name));
        Assert.InRange(((c_BattleFiredSkill)battle[2].Values[7]!).damage, 1, 200);

        // A shot that the client never computed is passed over, and the next one counts.
        Host.Expect("GetLastFiredSkill");
        Rpc.I.BattleRpc.FireSkill(me, enemy, 99, Clock.Local, 1, HitPoint.Head, 0, 1, false);
        Pass(0);
        rules.UseItem(3, me, me, Clock.Local, out _, out _, out _);
        Rpc.I.BattleRpc.UseItem(me, me, 3, Clock.Local, 0);
        Pass(0);
        Assert.Equal("OnUseItem", battle[^1].Name);

        Room.Me!.Weapon!.AimCancelRate = 100;
        for (var shots = 0; !Room.Enemy!.Status!.isDead; shots++)
        {
            Assert.True(shots < 50);
            Shoot(HitPoint.Head);
            Pass(0);
        }

        Assert.True(((c_BattleFiredSkill)battle[^1].Values[9]!).isDead);
        Assert.DoesNotContain(Room.BattleFiredSkillList, shot => shot.isPvpSkillCancel);
        Rpc.I.BattleLocal!.OnBattleEnd();
        battle.Clear();
        Pass(5);
        Assert.Empty(battle);
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_match_begins_when_both_are_ready_and_ends_with_a_death(bool isWin)
    {
        Match();
        var missions = Ask<List<c_InGameMission>>(end => Rpc.I.InGameMissionRpc.GetMissions(me, end));
        foreach (var code in new[] { BattleMissionCode.CharacterHeadHit, BattleMissionCode.MissShot, BattleMissionCode.CharacterHeadHit,
            BattleMissionCode.CharacterHeadHit })
            missions = [Ask<c_InGameMission>(end => Rpc.I.InGameMissionRpc.Action(me, 1, code, 1, end))];
        Assert.True(Assert.Single(missions).Completed);

        for (var shots = 0; !Room.GetPlayer(isWin ? enemy : me)!.Status!.isDead; shots++)
        {
            Assert.True(shots < 50);
            if (isWin) Shoot(HitPoint.Head);
            else
            {
                rules.CastSkill(Realm.Arrow, enemy, me, Clock.Local.AddSeconds(-1));
                Rpc.I.GetAiNotifyHandler!.CommandFireSkill(enemy, me, Realm.Arrow, Clock.Local, HitType.Knock, HitPoint.Head, 1, false);
            }

            Pass(0);
        }

        Pass(200);
        Assert.Equal(["OnAllReady", "OnPvPBattleEndEx01", "OnBattleArenaResult"], rooms.Select(notice => notice.Name));
        var result = (BattleArenaResult)rooms[2].Values[0]!;
        Assert.Equal((isWin, false, 1001, isWin ? 1002 : 1001, isWin ? 30 : 10),
            (result.IsWin, result.IsTimeOut, result.BeforeArenaPoint, result.CurrentArenaPoint, result.EarnedExperience));
        Assert.Equal((isWin ? 3100 : 3020, "Corvin"), (result.Me.Gold, result.Enemy.PlayerName));
        Assert.Equal(isWin ? 1 : 0, Lobby.Me.Selected.ArenaWins);
    }

    [Fact]
    public void A_buff_begins_when_its_arrow_has_landed_and_ticks_to_its_end()
    {
        Match();
        Room.BattlePlayerSkillList!.Find(row => row.playerId == me && row.skillId == Realm.Arrow)!.buffId = 5;
        Room.BattlePlayerBuffList!.Add(
            new()
            {
                playerId = me, buffId = 5, buffTime = 3000, buffTick = 1000,
                functionList = [new() { function = SkillFunction.TakeDotVal, rawValue = 4 }]
            });
        Shoot(HitPoint.Body);
        Pass(2.5f);
        Assert.Equal([SkillStatus.Start, SkillStatus.Doing, SkillStatus.Doing], Steps());
        Pass(9);
        Assert.Equal([SkillStatus.End], Steps().Skip(3));

        IEnumerable<SkillStatus> Steps() =>
            battle.Where(notice => notice.Name == "OnFireBuff").Select(notice => (SkillStatus)notice.Values[3]!);
    }

    [Fact]
    public void What_an_enemy_lets_a_player_feel_goes_to_his_account()
    {
        Match();
        var shown = Listener.To(AINotiRpc.Service, Rpc.I.RegisterGameNotificationHandler);
        Room.Me!.accountId = 77;
        Rpc.I.GetAiNotifyHandler!.CommandShakeCamera(me, 1);
        Rpc.I.GetAiNotifyHandler.CommandShakeCamera(0, 1);
        Assert.Equal([77L, 0L], shown.Select(notice => notice.Values[0]));
    }

    [Fact]
    public void A_match_that_nobody_decides_is_lost_when_its_time_is_over()
    {
        Match();
        Pass(119);
        Assert.Single(rooms);
        Pass(2);
        var result = (BattleArenaResult)rooms[2].Values[0]!;
        Assert.Equal((false, true, 120L), (result.IsWin, result.IsTimeOut, result.Elapsed));
    }

    [Fact]
    public void A_match_that_was_left_has_no_result_later()
    {
        Match();
        Rpc.I.BattleServer!.OnBattleEnd();
        Pass(200);
        Assert.Equal((1, 0), (rooms.Count, Lobby.Me.Selected.MatchesToday));
    }

    [Fact]
    public void A_replay_is_led_by_its_recording_also_without_servers()
    {
        Connect(false);
        Rpc.I.Replayer = new SilentReplay();
        Rpc.I.CreateBattleRpcs(BattleMode.PvP, true);
        Assert.Null(Rpc.I.BattleServer);
    }

    [Theory, InlineData(true, 1), InlineData(false, -1)]
    public void A_raid_ends_once_with_the_team_that_won(bool isWin, int team)
    {
        Connect(false);
        MakeRider();
        Ask<MatchRoomInfo>(end => Rpc.I.PvERoomRpc.PvEMatchCreate(MatchType.PvERaidBoss, 1, SummonerGroup.Random, [], [], end));
        Room.MyMatchType = MatchType.PvERaidBoss;
        Begin(BattleMode.DType, true, () => Room.raidId = Join().ModeId);
        Do(end => Rpc.I.BattleRoomRpc.Ready(me, end));
        Pass(1);

        // The client does this when it hears of the cast.
        rules.CastSkill(3001, enemy, me, Clock.Local);
        Rpc.I.BattleOfflineProxyTool!.NotifyBattleEndByPlayerDead(isWin);
        if (isWin) Shoot(HitPoint.Body);
        Pass(90);
        Assert.Equal(["OnAllReady", "OnPvEBattleEndEx01", "OnPvEBattleResult"], rooms.Select(notice => notice.Name));
        var result = (PvEBattleResult)rooms[2].Values[0]!;
        Assert.Equal((team, Room.BattleFiredSkillList[^1].skillInstanceId), (result.WinnerTeamId, result.SkillInstanceId));
    }

    [Theory]
    [InlineData(BattleMode.PvP, MatchType.PvPLeague, RpcRemoteType.Remote)]
    [InlineData(BattleMode.DType, MatchType.PvE, RpcRemoteType.Local)]
    [InlineData(BattleMode.DType, MatchType.PvERaidBoss, RpcRemoteType.Remote)]
    [InlineData(BattleMode.Survival, MatchType.Survival, RpcRemoteType.Remote)]
    public void With_servers_only_stages_are_led_by_the_program(BattleMode mode, MatchType match, RpcRemoteType shots)
    {
        Connect(true);
        Room.MyMatchType = match;
        Rpc.I.CreateBattleRpcs(mode, false);
        Assert.Equal((shots, RpcRemoteType.Remote), (Way(Rpc.I.BattleRpc), Way(Rpc.I.BattleRoomRpc)));
        Assert.Equal(shots == RpcRemoteType.Local, Rpc.I.IsLocalBattleRule);

        static RpcRemoteType Way(ServiceClient client) => Rpc.I.GetRemoteTypeWith(client.OutputProtocol.Transport);
    }

    private void Match()
    {
        Connect(false);
        MakeRider();
        Do(end => Rpc.I.PvPMatchRpc.PvPMatchRequest([], "0", end));
        Ask<bool>(end => Rpc.I.PvPMatchRpc.PvPMatchRequestCancel(end));
        Begin(BattleMode.PvP, true, () =>
        {
            var accuracy = Assert.Single(Join().BattlePlayerAccuracyList);
            Assert.Equal((1L, -40), (accuracy.PlayerId, accuracy.TotalPer));
        });
        Do(end => Rpc.I.BattleRoomRpc.Ready(me, end));
        Assert.Empty(rooms);
        Pass(1);
    }

    private BattleJoinResult Join()
    {
        var join = Ask<BattleJoinResult>(end => Rpc.I.BattleRoomRpc.Join(1, 0, end));
        Room.Take(join);
        return join;
    }

    private void Begin(BattleMode mode, bool offline, Action? join = null)
    {
        Rpc.I.CreateBattleRpcs(mode, offline);
        join?.Invoke();
        Room.MyPlayerId = me = Lobby.Me.Selected.Player.PlayerId;
        Room.UpdateContainer();
        enemy = Room.Enemy!.playerId;
        rules = new(Room, mode);
        rules.BattleStart();
        Rpc.I.BattleServer!.SetBattleRuleRunner(rules);
        battle = Listener.To(BattleNotiRpc.Service, Rpc.I.RegisterGameNotificationHandler);
        rooms = Listener.To(BattleRoomNotiRpc.Service, Rpc.I.RegisterGameNotificationHandler);
        Listener.To(InGameMissionNotiRpc.Service, Rpc.I.RegisterGameNotificationHandler);
    }

    /// <summary>What the client does for a shot: compute it, show it, tell of it.</summary>
    private void Shoot(HitPoint at)
    {
        rules.CastSkill(Realm.Arrow, me, enemy, Clock.Local.AddSeconds(-1));
        rules.FireSkill(Realm.Arrow, me, enemy, Clock.Local, 0, at, out var fired, out _);
        Rpc.I.BattleRpc.FireSkill(me, enemy, Realm.Arrow, Clock.Local, (int)fired.hitType, at, 0, 1, false);
        Rpc.I.BattleRpc.HitTarget(me, fired, null);
    }

    private sealed class SilentReplay : IPacketReplayServer
    {
        public void RegisterReplayHandler(Delegate resultCallback, Type resultType) { }
    }
}
