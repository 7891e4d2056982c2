namespace Game.Net;

public sealed partial class Rpc
{
    private const int LongestQueue = 200;

    /// <summary>One-way messages that were written while the lobby was away; the oldest give way to new ones.</summary>
    private readonly Queue<byte[]> cached_SendData = [];

    private TFreeLoadingServer lobbyNotificationServer = new();

    /// <summary>The lobby server inside the program; only while no server is configured.</summary>
    public LobbyOfflineProxy? LobbyOfflineProxy { get; private set; }

    /// <summary>Builds everything that speaks to the lobby, with the login scene. Calls that still wait fail first.</summary>
    /// <param name="remote"><see cref="RpcRemoteType.Remote"/> or <see cref="RpcRemoteType.OfflineProxy"/>.</param>
    /// <param name="account">For the lobby inside the program, in place of the saved one.</param>
    public void CreateLobbyRpcs(RpcRemoteType remote, OfflineAccount? account = null)
    {
        if (remote is not (RpcRemoteType.Remote or RpcRemoteType.OfflineProxy)) throw new ArgumentException($"No lobby by {remote}");
        var lobby = NetOrin2.NevlinController.Lobby;
        lobby.AbandonCalls();
        cached_SendData.Clear();
        lobby.Transport = new(lobby.SendRequestPacket, SendRemoteLobbyOnewayPacket);
        lobby.Processor = lobbyNotificationServer = new();
        transports[(RpcServerType.Lobby, RpcRemoteType.Remote)] = lobby.Transport;
        transports[(RpcServerType.Lobby, RpcRemoteType.Notification)] = new Orin2Transport(lobbyNotificationServer.OnReceived);
        CreateNotificationHandler();
        // What was said to whoever was signed in is not for the next; and the chat listens to the old handler.
        ChattingManager.ReleaseInstance();
        FriendlyMatcRpcHelper.ForgetBoth();

        LobbyOfflineProxy = null;
        if (remote == RpcRemoteType.OfflineProxy)
        {
            foreach (var service in RpcServices.LobbyNotices) Create(service, RpcServerType.Lobby, RpcRemoteType.Notification);
            LobbyOfflineProxy = new(account ?? SavedAccount.I.Load(), TimeScheduler.I, service => clients[service.Type]);
            transports[(RpcServerType.Lobby, RpcRemoteType.OfflineProxy)] = new Orin2Transport(LobbyOfflineProxy.NewServer().OnReceived);
        }

        foreach (var service in RpcServices.Lobby) Create(service, RpcServerType.Lobby, remote);
    }

    /// <summary>Lets a handler hear a kind of notice, whoever sends it.</summary>
    public void RegisterLobbyNotificationHandler(CallService service, ServiceProcessor handler) =>
        lobbyNotificationServer.RegisterProcessor(service.Name, handler);

    /// <summary>Sends what waited for the lobby, in its order. What cannot go out waits for the next connection.</summary>
    public void SendQueued()
    {
        var lobby = NetOrin2.NevlinController.Lobby;
        try
        {
            for (; lobby.HasSocket && cached_SendData.TryPeek(out var payload); cached_SendData.Dequeue()) lobby.SendOnewayPacket(payload);
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException)
        {
            EngineLog.Write(LogKind.Message, $"The lobby was lost again: {e.Message}");
        }
    }

    /// <summary>While the lobby is away, the first message looks for it. Signing in again goes before everything that waits.</summary>
    private void SendRemoteLobbyOnewayPacket(byte[] payload)
    {
        if (cached_SendData.Count == LongestQueue) cached_SendData.Dequeue();
        cached_SendData.Enqueue(payload);
        const PacketHolder._PACKET_TYPE_ search = PacketHolder._PACKET_TYPE_.RECONNECT_LOBBY;
        if (PacketHolder.I.isPacketSend(search)) return;
        if (NetOrin2.NevlinController.LobbyConnected)
        {
            SendQueued();
            return;
        }

        // The made-up player of the first battle could not sign in.
        if (BattleTutorial.I.TutorialStart) return;
        PacketHolder.I.setPacketSend(search, true);
        NetOrin2.NevlinController.TryReconnectLobbyServer((_, _) => PacketHolder.I.setPacketSend(search, false));
    }
}
