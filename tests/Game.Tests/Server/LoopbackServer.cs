using System.Net;
using System.Net.Sockets;

namespace Game.Tests.Server;

/// <summary>
/// Listens on this computer and takes any number of connections. It works only in <see cref="Serve"/>, on the test's own thread.
/// By itself it answers nothing: see <see cref="TestServer"/>.
/// </summary>
public class LoopbackServer : IDisposable
{
    private readonly TcpListener listener = new(IPAddress.Loopback, 0);
    private readonly List<Connection> connections = [];

    public LoopbackServer()
    {
        listener.Start();
        Port = ((IPEndPoint)listener.LocalEndpoint).Port;
    }

    public int Port { get; }
    public bool IsClosed { get; private set; }

    /// <summary>All that it ever took, the oldest first.</summary>
    public IReadOnlyList<Connection> Connections => connections;

    /// <summary>What came in, decrypted.</summary>
    public List<Packet> Heard { get; } = [];
    public bool IsMute { get; set; }

    /// <summary>Answers in reverse, in pieces or twice: what a server should not send.</summary>
    public Func<Packet, IEnumerable<byte[]>>? Answering { get; set; }

    public virtual void Serve()
    {
        if (IsClosed) return;
        while (listener.Pending()) connections.Add(new(listener.AcceptSocket()));
        foreach (var connection in connections.ToArray())
            while (connection.IsOpen && connection.Take() is { } packet)
            {
                Heard.Add(packet);
                if (!IsMute) Hear(connection, packet);
            }
    }

    /// <summary>Closes every connection, and goes on listening.</summary>
    public void Drop() => connections.ForEach(connection => connection.Dispose());

    public virtual void Dispose()
    {
        IsClosed = true;
        Drop();
        listener.Dispose();
    }

    protected virtual void Hear(Connection connection, Packet packet) { }

    /// <summary>Lets the handlers work. None for a message that wants no answer.</summary>
    protected static Packet? AnswerTo(Packet packet, TFreeLoadingServer handlers)
    {
        Packet answer;
        try
        {
            answer = new(PacketType.Response, packet.tid, 0, false, false, handlers.OnReceived(new(packet.payload)).ToArray());
        }
        catch (Orin2Exception refusal)
        {
            // The answer of this call has no place for a refusal.
            answer = ExceptionPacketWriter.FromException(new(refusal.Why ?? $"{refusal.ErrorCode}"), packet.tid);
        }
        return packet.type == PacketType.Request ? answer : null;
    }
}
