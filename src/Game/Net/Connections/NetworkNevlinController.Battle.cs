namespace Game.Net;

public sealed partial class NetworkNevlinController
{
    /// <summary>Where the next battle is. It connects nothing yet.</summary>
    public void SetGameServerInfo(string address, int port, long sessionKey, long roomNumber)
    {
        SetAddress(address, port, sessionKey);
        Battle.Config.roomNum = roomNumber;
    }

    public void SetGameServerInfoForSurvival(string address, int port, long sessionKey, long matchNumber)
    {
        SetAddress(address, port, sessionKey);
        Battle.Config.matchNum = matchNumber;
    }

    public void RequestConnectToBattle(Action<bool> callback)
    {
        Battle.SendPingDelegate = null;
        if (Battle.HasSocket) callback(true);
        else ConnectToBattle(Battle.Config.addr, Battle.Config.port, Battle.Config.roomNum, callback);
    }

    public void ConnectToBattle(string host, int port, long roomNumber, Action<bool> callback)
    {
        Battle.RoomNo = Battle.Destination = roomNumber;
        Battle.OnDisconnectedHandler = OnBattleDisconnected;
        if (Battle.isEmulMode)
        {
            callback(true);
            return;
        }

        Battle.Connect(host, port,
            (_, _, _) =>
            {
                if (!LobbyConnected) NetworkExceptionPolicyUtil.AskAfterFight();
                callback(true);
            },
            (connector, from, at, code, text) =>
            {
                OnBattleDisconnected(connector, from, at, code, text);
                callback(false);
            });
    }

    public void DisconnectGameServer()
    {
        if (!BattleConnected) return;
        Battle.SendPingDelegate = null;
        Battle.Close(true);
    }

    private void SetAddress(string address, int port, long sessionKey) =>
        (Battle.Config.addr, Battle.Config.port, Battle.Config.sessionKey) = (address, port, sessionKey);

    /// <summary>
    /// A battle that was closed in order, or has its result, leaves the lobby open; after a failure the player signs in again.
    /// </summary>
    private void OnBattleDisconnected(Connector connector, string address, int port, int code, string text)
    {
        if (code == 0 || MainStorage.ClientBattleController is { HasResult: true }) return;
        ForceCloseSocket();
        NetworkExceptionPolicyUtil.AskAfterFight();
    }
}
