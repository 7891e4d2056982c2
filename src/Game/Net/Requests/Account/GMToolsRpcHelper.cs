namespace Game.Net;

using static LobbyRequest;

/// <summary>Commands of game masters. Whether the player is one is the server's to check.</summary>
public static class GMToolsRpcHelper
{
    public static void GmSendCommand(long commandid, long value1, long value2, long value3, long value4, long value5,
        Action<long, Exception?>? callback = null) =>
        Plain.Send(end => Rpc.I.GmRpc.GmSendCommand(commandid, value1, value2, value3, value4, value5, end), callback);
}
