namespace Game.Developer;

/// <summary>The short way into a duel: the lobby's own match, without its room, its stage and its waits.</summary>
public static class DuelStart
{
    /// <summary>The player is signed in, and the lobby is the one inside the program.</summary>
    /// <param name="items">The battle items that he takes along.</param>
    /// <param name="mapId">In place of his arena's.</param>
    /// <param name="hour">One of the arenas' rows of l_MapEnvironment, or its place among them.</param>
    public static void Begin(List<int>? items = null, int mapId = 1, int hour = 0)
    {
        var lobby = Rpc.I.LobbyOfflineProxy!;
        var matches = lobby.Answers<MatchAnswers>();
        lobby.Change(() => matches.PvPMatchRequest(items ?? [], "0"));
        TimeScheduler.I.ClearSchedule();

        ReplayManager.I.RecordInit();
        var opponent = matches.Opponent!.MatchInfo;
        Rpc.I.pvPMatchNotiRpcProcessor.doPvPMatchCompleteNotiImpl([opponent], mapId, hour, 0, []);
        (Cache.Status.CurrentBattleMode, Cache.Status.modeId) = (BattleMode.PvP, 0);
        var room = Cache.Room;
        room.MyMatchType = MatchType.PvPLeague;
        (room.HumanEnemyPlayerTable, room.PvpEnemyArenaPoint) = (opponent.player, opponent.arenaPoint);
        room.randAnimContType = AnimationControllerType.CUT_SCENE_PVP_WIN_RAND1;
        MainStorage.EnemyVehicleModel = ModelManagerUtil.CreateAndAddMatchedUserModel(opponent);
        MainStorage.EnemyVehicleModel.Link(ModelManager.I.HumanEnemySkeletalModel!);
        NetOrin2Util.SetGameRoomConnectionInfo(new GameRoomConnectionInfo { Ip = "localhost", RoomNo = 7 });
        GameManager.I.SetNextScene(SceneType.Pvp);
    }

    /// <summary>The next duel is with that arena's opponent.</summary>
    public static void ClimbTo(int arena, OfflineCharacter? rider = null)
    {
        var me = rider ?? Rpc.I.LobbyOfflineProxy!.Me.Selected;
        me.Player.ArenaRank = l_ArenaRank.List.First(rank => ArenaRanks.ArenaOf(rank.ArenaRankId) == arena).ArenaRankId;
        me.ArenaPoint = me.Player.ArenaRank * 1000 + 1;
    }
}
