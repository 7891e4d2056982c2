namespace Game.Lobby;

/// <summary>What every way into a raid has to note before the battle's scene reads it.</summary>
public static class RaidParty
{
    public const int Places = 4;

    public static void Choose(l_Raid raid) =>
        (Cache.Room.MyMatchType, Cache.Status.modeId, Cache.Room.mapId) = (MatchType.PvERaidBoss, raid.Id, raid.RaidMapId);

    /// <summary>With the riders whom the server has named.</summary>
    public static void RideOut(GameRoomConnectionInfo room)
    {
        (Cache.Status.CurrentBattleMode, PVEDataHelper.BattleId) = (BattleMode.DType, 0);
        ModelManagerUtil.CreateAllyModels(Cache.Status.ListBossRoommUserInfo);
        MainSceneManager.Instance.OrNull()?.GotoBattle(room);
    }
}
