using System.Net;
using System.Net.Sockets;
using Thrift.Protocol;

namespace Game.Tests.Server;

/// <summary>One end of a line on this computer, in encrypted packets. It never waits, and what is sent on a closed line is lost.</summary>
public sealed class Connection : IDisposable
{
    public const string Key = "0123456789abcdef0123456789abcdef";

    private readonly Socket socket;
    private readonly List<byte> received = [];

    public Connection(Socket socket)
    {
        (this.socket, socket.NoDelay) = (socket, true);
        (OwnPort, OtherPort) = (((IPEndPoint)socket.LocalEndPoint!).Port, ((IPEndPoint)socket.RemoteEndPoint!).Port);
    }

    public int OwnPort { get; }
    public int OtherPort { get; }
    public bool IsOpen { get; private set; } = true;

    /// <summary>Whole packets so far. When both ends agree on them, nothing is under way.</summary>
    public int Sent { get; private set; }
    /// <inheritdoc cref="Sent"/>
    public int Taken { get; private set; }

    public static Packet Encrypted(Packet packet) => packet with { encrypt = true, payload = AES256Cipher.EncryptAES(packet.payload, Key) };

    /// <summary>A client of notices that hands each message to <paramref name="tell"/>.</summary>
    public static ServiceClient Notices(CallService service, Action<byte[]> tell) =>
        ClientOf(service, new TAsyncCallbackTransport((_, _) => false, tell.Invoke));

    public static ServiceClient ClientOf(CallService service, CallTransport transport) =>
        service.NewClient(new TMultiplexedProtocol(new CallProtocol(transport), service.Name));

    /// <summary>The service to which a generated client belongs.</summary>
    public static CallService ServiceOf<T>() where T : ServiceClient => CallService.All.Single(one => one.Type == typeof(T).DeclaringType);

    public void Tell(byte[] message) => Send(new Packet(PacketType.Oneway, 0, 0, false, false, message));

    /// <param name="spoil">Makes the bytes of the encrypted packet, where they are to be wrong.</param>
    public void Send(Packet packet, Func<Packet, IEnumerable<byte[]>>? spoil = null)
    {
        Sent++;
        Write(spoil?.Invoke(Encrypted(packet)) ?? [PacketWriter.ToBytes(Encrypted(packet))]);
    }

    public void Write(params IEnumerable<byte[]> pieces)
    {
        foreach (var piece in pieces)
            if (IsOpen && socket.Send(piece, SocketFlags.None, out _) < piece.Length) Dispose();
    }

    /// <summary>The next packet that has come whole, decrypted.</summary>
    public Packet? Take()
    {
        // What came before the other end closed is taken before the closing is noticed.
        if (TakeReceived() is { } packet) return packet;
        Receive();
        return TakeReceived();
    }

    /// <summary>Ends the line without a goodbye.</summary>
    public void Break()
    {
        IsOpen = false;
        received.Clear();
        socket.Close(0);
    }

    public void Dispose()
    {
        IsOpen = false;
        socket.Dispose();
    }

    private Packet? TakeReceived()
    {
        if (received.Count < PacketReader.HeaderLength) return null;
        using var stream = new MemoryStream([.. received]);
        try
        {
            var packet = PacketReader.Read(stream);
            received.RemoveRange(0, (int)stream.Position);
            Taken++;
            return packet with { payload = AES256Cipher.DecryptAES(packet.payload, Key) };
        }
        catch (EndOfStreamException)
        {
            return null;
        }
    }

    private void Receive()
    {
        if (!IsOpen || !socket.Poll(0, SelectMode.SelectRead)) return;
        var waiting = new byte[Math.Max(1, socket.Available)];
        var count = socket.Receive(waiting, SocketFlags.None, out _);
        if (count == 0) Dispose();
        else received.AddRange(waiting.AsSpan(0, count));
    }
}
