using System.Net;
using System.Net.Sockets;
using Thrift.Protocol;

namespace Game.Tests.Net;

/// <summary>
/// A server on this computer that speaks in packets and lets a handler answer. It answers when told to, on the test's own thread.
/// </summary>
internal sealed class LoopbackServer : IDisposable
{
    public const string Key = "0123456789abcdef0123456789abcdef";

    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<byte> received = [];
    private TFreeLoadingServer server = new();
    private TcpClient? client;
    private bool isClosed;

    public LoopbackServer() => listener.Start();

    public int Port => ((IPEndPoint)listener.LocalEndpoint).Port;

    /// <summary>What came in, decrypted.</summary>
    public List<Packet> Heard { get; } = [];
    public bool IsMute { get; set; }
    public int Connects { get; private set; }

    /// <summary>Packets in reverse, pieces of them or twice the same: what a server should not send.</summary>
    public Func<Packet, IEnumerable<byte[]>> Answering { get; set; } = packet => [PacketWriter.ToBytes(packet)];

    public static Packet Encrypted(Packet packet) => packet with { encrypt = true, payload = AES256Cipher.EncryptAES(packet.payload, Key) };

    /// <summary>Lets the lobby of the program answer here, notices and all.</summary>
    public LobbyOfflineProxy ServeLobby()
    {
        var lobby = new LobbyOfflineProxy(OfflineAccount.Begin(), TimeScheduler.I, service => service.NewClient(Notices(service.Name)));
        server = lobby.NewServer();
        return lobby;

        TProtocol Notices(string service) => new TMultiplexedProtocol(new CallProtocol(new TAsyncCallbackTransport((_, _) => false, Tell)), service);
    }

    public void Serve()
    {
        if (isClosed) return;
        if (listener.Pending())
        {
            client?.Dispose();
            client = listener.AcceptTcpClient();
            client.NoDelay = true;
            received.Clear();
            Connects++;
        }

        if (client is null) return;
        var waiting = new byte[client.Available];
        client.GetStream().ReadExactly(waiting);
        received.AddRange(waiting);
        while (Take() is { } packet) Answer(packet);
    }

    /// <summary>Tells the client something by itself.</summary>
    public void Tell(byte[] message) => Send(PacketWriter.ToBytes(Encrypted(new(PacketType.Oneway, 0, 0, false, false, message))));

    public void Send(params IEnumerable<byte[]> pieces)
    {
        foreach (var piece in pieces) client!.GetStream().Write(piece);
    }

    public void Drop()
    {
        client?.Dispose();
        client = null;
    }

    /// <summary>Ends the connection without a goodbye.</summary>
    public void Break()
    {
        client!.Client.Close(0);
        client = null;
    }

    public void Dispose()
    {
        isClosed = true;
        Drop();
        listener.Dispose();
    }

    private Packet? Take()
    {
        if (received.Count < PacketReader.HeaderLength) return null;
        using var stream = new MemoryStream([.. received]);
        Packet packet;
        try
        {
            packet = PacketReader.Read(stream);
        }
        catch (EndOfStreamException)
        {
            return null;
        }

        received.RemoveRange(0, (int)stream.Position);
        return packet with { payload = AES256Cipher.DecryptAES(packet.payload, Key) };
    }

    private void Answer(Packet packet)
    {
        Heard.Add(packet);
        if (IsMute) return;
        try
        {
            var answer = server.OnReceived(new MemoryStream(packet.payload));
            if (packet.type == PacketType.Request) Send(Answering(Encrypted(new(PacketType.Response, packet.tid, 0, false, false, answer.ToArray()))));
        }
        catch (Orin2Exception refusal)
        {
            // The answer of this call has no place for a refusal.
            Send(PacketWriter.ToBytes(Encrypted(ExceptionPacketWriter.FromException(new(refusal.Why), packet.tid))));
        }
    }
}
