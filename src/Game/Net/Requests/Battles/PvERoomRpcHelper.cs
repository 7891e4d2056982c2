namespace Game.Net;

using static LobbyRequest;

/// <summary>A party that rides out together. The battle that it is for is noted first, and stays when the lobby refuses.</summary>
public static class PvERoomRpcHelper
{
    private static PvERoomRpc.Client Client => Rpc.I.PvERoomRpc;

    /// <summary>Sends nothing for a stage that is not known.</summary>
    public static void PvEMatchCreate(MatchType matchType, int stageID, SummonerGroup group, List<int> buffList, List<int> useList,
        Action<MatchRoomInfo?, Exception?>? callback = null)
    {
        Cache.Room.MyMatchType = matchType;
        if (matchType == MatchType.PvERaidBoss) (Cache.Status.CurrentBattleMode, PVEDataHelper.BattleId) = (BattleMode.DType, 0);
        else if (l_Stage.Find(stageID) is { } stage) Cache.Status.CurrentBattleMode = PVEDataHelper.GetBattleMode(stage);
        else return;
        Cache.Status.modeId = stageID;
        WithView.Send(end => Client.PvEMatchCreate(matchType, stageID, group, buffList, useList, end), callback);
    }

    public static void PvEMatchJoin(long matchRoomID, int modeId, Action<MatchRoomInfo?, Exception?>? callback = null)
    {
        (Cache.Room.MyMatchType, Cache.Status.CurrentBattleMode, Cache.Status.modeId) = (MatchType.PvERaidBoss, BattleMode.DType, modeId);
        WithView.Send(end => Client.PvEMatchJoin(matchRoomID, modeId, end), callback);
    }

    public static void PvEMatchQuit(Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.PvEMatchQuit(end), callback);

    public static void PvEMatchReady(Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.PvEMatchReady(end), callback);

    public static void PvEMatchReadyCancel(Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.PvEMatchReadyCancel(end), callback);

    public static void PvEMatchRoomList(int raidId, Action<List<PvERoomInfo>?, Exception?>? callback = null) =>
        WithView.Send(end => Client.PvEMatchRoomList(raidId, end), callback);

    public static void PvEMatchStart(Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.PvEMatchStart(end), callback);
}
