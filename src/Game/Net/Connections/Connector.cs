using System.Net;
using System.Net.Sockets;

namespace Game.Net;

/// <summary>
/// One connection to a server: calls and notices go out and come in as encrypted packets. Without servers it counts as connected and has no
/// socket; the servers inside the program answer then.
/// </summary>
public partial class Connector
{
    public const int DroppedCode = -1;

    private static readonly TimeSpan LongestConnect = TimeSpan.FromSeconds(5);

    private NetworkStream? socket_;
    private string conAddr = "";
    private int conPort;

    public delegate void OnConnected(Connector connector, string address, int port);

    /// <param name="code">0 after closing it, a socket error after a failed attempt, else <see cref="DroppedCode"/>.</param>
    public delegate void OnDisconnected(Connector connector, string address, int port, int code, string text);

    public ConnectorConfig Config { get; } = new();

    /// <summary>Serves what the server sends by itself. One for each set of services, so that old handlers end with theirs.</summary>
    public TFreeLoadingServer Processor { get; set; } = new();

    /// <summary>Hears of the answers to this client's calls.</summary>
    public TAsyncCallbackTransport? Transport { get; set; }

    /// <summary>The battle room that all packets are for, or 0.</summary>
    public long Destination { get; set; }

    /// <summary>Told once, then forgotten: set anew before each connection.</summary>
    public OnDisconnected? OnDisconnectedHandler { private get; set; }

    public bool Connected => NetworkNevlinController.IsOffline || HasSocket;

    /// <summary>A line that broke counts until <see cref="Update"/> has read what came before the break and told of it.</summary>
    public bool HasSocket => socket_ is not null;

    /// <summary>More has come than <see cref="Update"/> has taken.</summary>
    public bool HasUnread => socket_ is { DataAvailable: true } || packetEnumerator_ is { Current.type: not PacketType.None };

    /// <summary>Waits for the connection, a few seconds at most. One of the two callbacks has run when this returns.</summary>
    public virtual void Connect(string address, int port, OnConnected connected, OnDisconnected disconnected)
    {
        (conAddr, conPort) = (address, port);
        Close(false);
        if (!NetworkNevlinController.IsOffline && Open() is var (code, text))
        {
            disconnected(this, address, port, code, text);
            return;
        }

        invokeOnConnected(address, port, connected);
    }

    public virtual void Close(bool useCallback)
    {
        if (!HasSocket) return;
        Drop();
        if (useCallback) invokeOnDisconnected(conAddr, conPort, 0, "");
    }

    /// <summary>Once a frame: takes at most one packet, so that a flood of notices cannot stop the game.</summary>
    public virtual void Update()
    {
        if (!HasSocket) return;
        try
        {
            OnReceivedPacket_();
        }
        catch (Exception e) when (e is IOException or ObjectDisposedException or SocketException or UnrecoverableException)
        {
            Drop();
            invokeOnDisconnected(conAddr, conPort, DroppedCode, e.ToString());
        }
    }

    /// <summary>Nobody will ask for what still waits here: it fails at once.</summary>
    public void AbandonCalls() => Transport?.OnReceivedException(new IOException("The services are built anew."));

    protected virtual void invokeOnConnected(string address, int port, OnConnected connected) => connected(this, address, port);

    protected virtual void invokeOnDisconnected(string address, int port, int code, string text)
    {
        var handler = OnDisconnectedHandler;
        OnDisconnectedHandler = null;
        handler?.Invoke(this, address, port, code, text);
    }

    /// <summary>Null when it is open, else what went wrong.</summary>
    private (int Code, string Text)? Open()
    {
        if (!ServerAddresses.I.HasPayloadKey) return ((int)SocketError.AccessDenied, "The servers' payload key is not configured.");
        var client = new Socket(SocketType.Stream, ProtocolType.Tcp) { NoDelay = true };
        try
        {
            using var limit = new CancellationTokenSource(LongestConnect);
            client.ConnectAsync(conAddr, conPort, limit.Token).AsTask().GetAwaiter().GetResult();
            socket_ = new(client, ownsSocket: true);
            Traffic = (((IPEndPoint)client.LocalEndPoint!).Port, 0, 0);
            return null;
        }
        catch (Exception e)
        {
            client.Dispose();
            // The exception's own text may name the address.
            var error = e switch
            {
                SocketException socket => socket.SocketErrorCode,
                OperationCanceledException => SocketError.TimedOut,
                _ => SocketError.SocketError,
            };
            EngineLog.Write(LogKind.Message, $"No connection to {Config.serverName}: {error}");
            return ((int)error, error.ToString());
        }
    }

    private void Drop()
    {
        socket_?.Dispose();
        socket_ = null;
        packetEnumerator_ = null;
    }
}
