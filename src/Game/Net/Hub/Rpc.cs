using Thrift.Protocol;
using Thrift.Transport;

namespace Game.Net;

public enum RpcServerType
{
    Lobby, Game,
}

/// <summary>Where the calls of a service go.</summary>
public enum RpcRemoteType
{
    /// <summary>To a server on the network.</summary>
    Remote,
    /// <summary>To the server inside the program that takes its place.</summary>
    OfflineProxy,
    /// <summary>To the battle server inside the program, which leads every battle against monsters of a stage.</summary>
    Local,
    /// <summary>To the client itself: what the servers inside the program tell it.</summary>
    Notification,
    /// <summary>Nowhere: a recording answers.</summary>
    Replay,
}

/// <summary>The way to all servers. Screens call the clients here and never learn where the answer comes from.</summary>
public sealed partial class Rpc : Singleton<Rpc>
{
    private readonly Dictionary<(RpcServerType Server, RpcRemoteType Remote), CallTransport> transports = [];
    private readonly Dictionary<Type, ServiceClient> clients = [];

    /// <summary>Set while a battle is recorded.</summary>
    public IPacketRecorder? Recorder { get; set; }

    /// <summary>Set while a recorded battle plays.</summary>
    public IPacketReplayServer? Replayer { get; set; }

    /// <summary>While set, the notices of a battle's rules are ignored.</summary>
    public bool BlockGameNoti { get; private set; }

    public void SetBlockGameNoti(bool block) => BlockGameNoti = block;

    public bool IsBuilt(CallService service) => clients.ContainsKey(service.Type);

    public CallTransport GetTransport(RpcServerType server, RpcRemoteType remote) =>
        transports.TryGetValue((server, remote), out var transport)
            ? transport
            : throw new ArgumentException($"No way to {server} by {remote}");

    public bool Offers<T>() where T : ServiceClient => clients.ContainsKey(typeof(T).DeclaringType!);

    /// <summary>Where the calls of a client go; a transport that is not known counts as one to the network.</summary>
    public RpcRemoteType GetRemoteTypeWith(TTransport? transport) =>
        transports.FirstOrDefault(way => way.Value == transport && way.Key.Remote != RpcRemoteType.Replay).Key.Remote;

    private T Client<T>() where T : ServiceClient => clients.TryGetValue(typeof(T).DeclaringType!, out var client)
        ? (T)client
        : throw new InvalidOperationException($"{typeof(T).DeclaringType!.Name} is not offered here");

    private void Create(CallService service, RpcServerType type, RpcRemoteType remote)
    {
        var isRecorded = RpcServices.Recorded.Contains(service);
        clients[service.Type] = service.NewClient(
            new TMultiplexedProtocol(new CallProtocol(GetTransport(type, remote)), service.Name),
            isRecorded && remote is (RpcRemoteType.Remote or RpcRemoteType.OfflineProxy) ? Recorder : null,
            isRecorded && remote == RpcRemoteType.Replay ? Replayer : null);
    }
}
