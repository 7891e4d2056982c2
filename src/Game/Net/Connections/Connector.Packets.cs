using System.Net.Sockets;
using System.Security.Cryptography;

namespace Game.Net;

public partial class Connector
{
    /// <summary>Seconds: what was asked together with the call that runs out of time is answered about when that one was sent.</summary>
    private const float Together = 1;

    private IEnumerator<Packet>? packetEnumerator_;
    private double heardAt;

    /// <summary>This end's port, and its packets so far. With the server's counts they tell whether any is under way.</summary>
    internal (int Port, int Sent, int Taken) Traffic;

    /// <summary>Something has come since a call was sent that runs out of time now. A line that is dead may look open for long.</summary>
    public bool IsSpeaking => Clock.RealNow - heardAt < Transport?.TimeoutSec + Together;

    private static string Key => ServerAddresses.I.PayloadKey;

    /// <summary>Answers that the call may run out of time. On a line that is gone it is never sent, and that is how it ends.</summary>
    public bool SendRequestPacket(int tid, byte[] payload)
    {
        if (HasSocket) Send(new(PacketType.Request, tid, Destination, false, false, payload));
        else UIManager.I.HideLoadingView();
        return true;
    }

    public void SendOnewayPacket(byte[] payload) => Send(new(PacketType.Oneway, 0, Destination, false, false, payload));

    /// <summary>A connection that cannot be written to is closed, and the sender hears of it.</summary>
    private void Send(in Packet packet)
    {
        try
        {
            SendPacket_(packet);
        }
        catch
        {
            Close(true);
            throw;
        }
    }

    private void SendPacket_(in Packet packet)
    {
        var socket = socket_ ?? throw new SocketException((int)SocketError.NotConnected);
        PacketWriter.WriteAsync(socket, packet with { encrypt = true, payload = AES256Cipher.EncryptAES(packet.payload, Key) });
        Traffic.Sent++;
    }

    private void OnReceivedPacket_()
    {
        packetEnumerator_ ??= PacketReader.ReceiveSteps(socket_!);
        if (packetEnumerator_.MoveNext()) return;
        var packet = packetEnumerator_.Current;
        packetEnumerator_ = null;
        Traffic.Taken++;
        heardAt = Clock.RealNow;
        try
        {
            Dispatch(packet.encrypt ? packet with { payload = AES256Cipher.DecryptAES(packet.payload, Key) } : packet);
        }
        catch (Exception e) when (e is not (IOException or SocketException or UnrecoverableException))
        {
            EngineLog.Write(LogKind.Warning, $"A packet ({packet.type}) from {Config.serverName} was dropped: "
                + $"{(e is CryptographicException ? "it cannot be decrypted" : e.Message)}");
        }
    }

    private void Dispatch(in Packet packet)
    {
        switch (packet.type)
        {
            case PacketType.Response:
                Transport?.OnReceivedResponse(packet.tid, packet.payload);
                break;
            case PacketType.Exception:
                Transport?.OnReceivedException(ExceptionPacketReader.FromPayload(packet.payload));
                break;
            case PacketType.Request or PacketType.Oneway:
                var answer = Processor.OnReceived(new MemoryStream(packet.payload));
                if (packet.type == PacketType.Request && answer.Length > 0)
                    SendPacket_(new(PacketType.Response, packet.tid, 0, false, false, answer.ToArray()));
                break;
        }
    }
}
