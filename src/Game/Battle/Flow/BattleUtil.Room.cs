namespace Game.Battle;

/// <summary>Into the room of a battle's server, and the wait until all in it are ready.</summary>
public static partial class BattleUtil
{
    /// <summary>A raid loads long, and no ping leaves meanwhile.</summary>
    private const float RaidPingGap = 30;

    private static BattleConnector Line => NetOrin2.NevlinController.Battle;

    /// <summary>Fills the room's cache. A match has opened its line while it counted down; a raid opens it here.</summary>
    /// <param name="onCompleted">Called once, with the failure or none.</param>
    public static void NetworkJoin(Action<Exception?> onCompleted)
    {
        if (Cache.Room.MyMatchType != MatchType.PvERaidBoss) Join(onCompleted);
        else NetOrin2.NevlinController.RequestConnectToBattle(isConnected =>
        {
            if (!isConnected)
            {
                onCompleted(new RaidConnectSocketException());
                return;
            }
            Line.TooLongNoSendPingSecs = RaidPingGap;
            Join(onCompleted);
        });
    }

    /// <param name="onNetworkAllReady">Called once: when all are ready, or with the failure of the player's own report.</param>
    public static void NetworkReadyAndWaitAllReady(Action<Exception?> onNetworkAllReady)
    {
        var (battle, me, isOver) = (MainStorage.ClientBattleController!, Cache.Me.Account.LastPlayerId, false);
        Line.EnablePingChecker = false;
        if (SurvivalUtil.bInnerBattle)
        {
            battle.BattleSurvivalRoomNotiRpc_OnAllReady += OnAllReady;
            Rpc.I.SurvivalBattleRpc.SurvivalBattleReady(me, failure =>
            {
                if (failure is not null)
                {
                    End(failure);
                    return;
                }
                if (!isOver) SurvivalUtil.Set_SurvivalState(SurvivalUtil.SURVIVAL_STATE.BATTLE_READY);
                SurvivalManager.I.StartResultSearching();
            });
            return;
        }
        battle.BattleRoomNotiRpc_OnAllReady += OnAllReady;
        Rpc.I.BattleRoomRpc.Ready(me, failure =>
        {
            if (failure is not null) End(failure);
        });

        void OnAllReady() => End(null);

        void End(Exception? failure)
        {
            if (isOver) return;
            isOver = true;
            battle.BattleRoomNotiRpc_OnAllReady -= OnAllReady;
            battle.BattleSurvivalRoomNotiRpc_OnAllReady -= OnAllReady;
            onNetworkAllReady(failure);
        }
    }

    /// <summary>Closes the line to a room that is gone or silent; the player is told, and led back.</summary>
    public static void GiveUpRoom()
    {
        NetOrin2Util.TryDisconnectGameServer();
        NetworkExceptionPolicyUtil.LeaveLostBattle();
    }

    private static void Join(Action<Exception?> onCompleted)
    {
        var (room, me, roomNo) = (Cache.Room, Cache.Me.Account.LastPlayerId, Line.Config.roomNum);
        Cache.Me.IsMatchOpen |= room.MyMatchType == MatchType.PvPLeague && !ReplayManager.I.IsReplayMode;
        var onAnswer = new RpcExceptionBarrier<BattleJoinResult>(onCompleted).Wrap(result =>
        {
            // The battle may have been left meanwhile.
            if (room != Cache.Room) return;
            TakeRoom(result, roomNo);
            onCompleted(null);
        });
        if (SurvivalUtil.bInnerBattle) Rpc.I.SurvivalBattleRpc.SurvivalBattleJoin(me, roomNo, onAnswer);
        else Rpc.I.BattleRoomRpc.Join(me, roomNo, onAnswer);
    }

    public static void TakeRoom(BattleJoinResult joined, long roomNo)
    {
        BRRandom.Random.Srand((int)roomNo);
        var room = Cache.Room;
        room.roomNo = roomNo;
        room.MyPlayerId = Cache.Me.Account.LastPlayerId;
        (room.raidId, room.stageId) = room.MyMatchType == MatchType.PvERaidBoss ? (joined.ModeId, 0) : (0, joined.ModeId);
        room.Take(joined);
        // From a source of its own: recordings count on the shared one.
        room.RandSync(new((int)roomNo));
        GameStateManager.I.ChangeState(GameStateManager.GameState.JOIN_COMPLETED);
        CreateEnemyAI(player =>
            player.Monster?.AIScriptName ?? (player.IsRaidBot ? l_Raid.Find(room.raidId)?.BotAIScriptName ?? ""
                : OfflineProxyConfig.I.BotAIScpript));
    }
}
