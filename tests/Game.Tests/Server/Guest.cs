using System.Net;
using System.Net.Sockets;
using Thrift.Protocol.Entities;

namespace Game.Tests.Server;

/// <summary>A second client beside the game, of which a process holds only one: a line, the generated clients, and no cache.</summary>
public sealed class Guest
{
    private readonly TestServer server;
    private readonly TFreeLoadingServer listeners;
    private readonly Orin2Transport transport;
    private Packet? answer;
    private int lastCall;

    internal Guest(TestServer server, Member member)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        socket.Connect(IPAddress.Loopback, server.Port);
        (this.server, Member, Line, transport) = (server, member, new(socket), new(Exchange));
        listeners = AnyHandler.Serving([.. RpcServices.LobbyNotices, ThiefNotiRpc.Service, BroadcastNotiRpc.Service], notice =>
        {
            Notices.Add(notice);
            return null;
        });
    }

    public Member Member { get; }
    public Connection Line { get; }
    public List<Call> Notices { get; } = [];

    /// <summary>Its calls have ended, callback included, when they return; one that gets no answer at once fails.</summary>
    public T Client<T>() where T : ServiceClient => (T)Connection.ClientOf(Connection.ServiceOf<T>(), transport);

    internal void SignIn() => Client<AuthRPC.Client>().GuestAuthenticate(
        Member.Device ??= $"guest {Member.AccountId}", Member.Country, "", "", OSType.Etc, MarketType.WindowEditor, "", "", "",
        static (_, failure) => Assert.Null(failure));

    internal void Listen()
    {
        while (Line.Take() is { } packet)
            if (packet.type == PacketType.Oneway) listeners.OnReceived(new(packet.payload));
            else if (packet.tid == lastCall) answer = packet;
    }

    private MemoryStream Exchange(MemoryStream message)
    {
        var payload = message.ToArray();
        var isOneway = (TMessageType)(payload[1] >> 5) == TMessageType.Oneway;
        answer = null;
        Line.Send(new(isOneway ? PacketType.Oneway : PacketType.Request, ++lastCall, 0, false, false, payload));
        server.Settle();
        if (isOneway) return new();
        return answer is { type: PacketType.Response } reply ? new(reply.payload) : throw Refusal.Of(ContentsErrorCode.UnKnownError);
    }
}
