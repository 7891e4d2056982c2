namespace Game.Net;

/// <summary>Tells the network where a matched battle is played; the line itself is opened when the battle loads.</summary>
public static class NetOrin2Util
{
    public static void SetGameRoomConnectionInfo(GameRoomConnectionInfo room) =>
        NetOrin2.NevlinController.SetGameServerInfo(room.Ip, room.Port, room.Gsk, room.RoomNo);

    public static void SetGameRoomConnectionInfo(SurviveRoomConnectionInfo room) =>
        NetOrin2.NevlinController.SetGameServerInfoForSurvival(room.Ip, room.Port, room.Gsk, room.MatchNo);

    public static void TryDisconnectGameServer() => NetOrin2.NevlinController.DisconnectGameServer();
}
