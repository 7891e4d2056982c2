namespace Game.Developer;

/// <summary>The short way into a raid: the lobby's own match, without its screens.</summary>
public static class RaidStart
{
    /// <summary>The player is signed in, and the lobby is the one inside the program.</summary>
    public static void Begin(int raidId, List<int>? items = null, Action<List<MatchUserInfo>>? prepare = null)
    {
        FollowParty(raidId, prepare);
        BattleBossRaidRPCHelper.BattleBossRaidMatchRequest(raidId, items ?? [], static failure =>
        {
            if (failure is not null) throw failure;
        });
    }

    /// <summary>Sets out with the next party that the lobby tells of.</summary>
    /// <param name="prepare">May change what was told, before the riders are built.</param>
    public static void FollowParty(int raidId, Action<List<MatchUserInfo>>? prepare = null)
    {
        var notices = Rpc.I.battleBossRaidNotiRpcProcessor;
        notices.OnBattleRaidCompleteNoti += SetOut;

        void SetOut(GameRoomConnectionInfo room)
        {
            notices.OnBattleRaidCompleteNoti -= SetOut;
            (Cache.Status.CurrentBattleMode, Cache.Status.modeId, Cache.Room.MyMatchType) =
                (BattleMode.DType, raidId, MatchType.PvERaidBoss);
            prepare?.Invoke(Cache.Status.ListBossRoommUserInfo);
            ModelManagerUtil.CreateAllyModels(Cache.Status.ListBossRoommUserInfo);
            NetOrin2Util.SetGameRoomConnectionInfo(room);
            GameManager.I.SetNextScene(SceneType.Pve);
        }
    }
}
