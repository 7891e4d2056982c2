namespace Game.Net;

/// <summary>How far the player has come in the lobby.</summary>
public enum LobbyConnectionState
{
    NotConnected, SocketConnected, Joined, PlayerSelected,
}

/// <summary>The connections to the lobby and to a battle's server, and the time limits of all calls.</summary>
public sealed partial class NetworkNevlinController
{
    private LobbyConnectionState LobbyConnectState;

    public NetworkNevlinController()
    {
        Lobby.OnDisconnectedHandler = OnLobbyDisconnected;
        Battle.OnDisconnectedHandler = OnBattleDisconnected;
    }

    /// <summary>No server is configured: the servers inside the program answer, and nothing is ever lost.</summary>
    public static bool IsOffline => OfflineProxyConfig.CanGetInstance() && OfflineProxyConfig.I.Enable;

    public Connector Lobby { get; } = new();
    public BattleConnector Battle { get; } = new();
    public CallTimers Timers { get; } = new();

    public bool LobbyConnected => Lobby.Connected;
    public bool BattleConnected => Battle.Connected || Battle.isEmulMode;
    public LobbyConnectionState CurrentLobbyConnnectionState => LobbyConnectState;

    public void Update()
    {
        Lobby.Update();
        if (Battle.isEmulMode) return;
        Battle.Update();
        // After a long frame, answers lie here that came in time.
        if (!Lobby.HasUnread && !Battle.HasUnread) Timers.Run();
    }

    /// <summary>A step that failed leaves the player where he was.</summary>
    public void SetLobbyConnectionState(LobbyConnectionState state, Exception? failure = null)
    {
        if (failure is null) LobbyConnectState = state;
    }

    public void RequestConnectToLobby(Action<bool> callback) => ConnectToLobby(Lobby.Config.addr, Lobby.Config.port, callback);

    public void ConnectToLobby(string address, int port, Action<bool> callback)
    {
        Lobby.OnDisconnectedHandler = OnLobbyDisconnected;
        Lobby.Connect(address, port,
            (_, _, _) =>
            {
                SetLobbyConnectionState(LobbyConnectionState.SocketConnected);
                callback(true);
            },
            (connector, from, at, code, text) =>
            {
                OnLobbyDisconnected(connector, from, at, code, text);
                callback(false);
            });
    }

    /// <summary>Both connections, without telling anyone.</summary>
    public void ForceCloseSocket()
    {
        CloseLobby();
        Battle.Close(false);
    }

    /// <summary>A fight goes on without the lobby, as long as its own server is there.</summary>
    public void CloseLobby()
    {
        Lobby.Close(false);
        SetLobbyConnectionState(LobbyConnectionState.NotConnected);
    }

    private void OnLobbyDisconnected(Connector connector, string address, int port, int code, string text)
    {
        CloseLobby();
        if (NetworkExceptionPolicyUtil.IsFightLed) NetworkExceptionPolicyUtil.AskAfterFight();
    }
}
