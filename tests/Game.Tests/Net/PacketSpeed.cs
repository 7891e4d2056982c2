namespace Game.Tests.Net;

/// <summary>What <c>./test bench</c> measures of the connections.</summary>
public static class PacketSpeed
{
    private sealed class Notices : AINotiRpc.Iface
    {
        public void OnPlayAnimation(string animationName) { }
        public void OnPlaySound(int soundIndex) { }
        public void OnPlayBGM(int bgmIndex) { }
        public void OnPlaySpeech(int speechIndex) { }
        public void OnVibrate(long acctId, int lengthMs) { }
        public void OnShakeCamera(long acctId, int patternIndex) { }
        public void OnPlayHUDEffect(long acctId, int effectIndex) { }
        public void OnPlayStunAction(long playerId, int loopSec) { }
        public void OnPlayAngryAction(long playerId) { }
        public void OnChangeMonsterSpeed(long playerId, int percent) { }
        public void OnChangeSkyBox(int phaseIndex) { }
        public void OnRaidBotRevival(long playerId, int revivalType) { }
    }

    /// <summary>Microseconds to frame and encrypt a notice of 1 KB, read it again and let its handler hear of it.</summary>
    public static double Notice()
    {
        var server = TFreeLoadingServer.Of([AINotiRpc.Service], new Notices());
        byte[] message = [];
        new AINotiRpc.Client(new Thrift.Protocol.TMultiplexedProtocol(
            new CallProtocol(new TAsyncCallbackTransport((_, _) => false, bytes => message = bytes)), "AINotiRpc"))
            .OnPlayAnimation(new('x', 1000));
        return CallSpeed.Best(() =>
        {
            var sent = PacketWriter.ToBytes(Connection.Encrypted(new(PacketType.Oneway, 0, 0, false, false, message)));
            var packet = PacketReader.Read(new MemoryStream(sent));
            server.OnReceived(new MemoryStream(AES256Cipher.DecryptAES(packet.payload, Connection.Key)));
        });
    }

    /// <summary>Microseconds of a frame's pump when nothing comes in, with the lobby connected.</summary>
    public static double IdlePump()
    {
        using var lobby = new IdleLobby();
        lobby.Open();
        return CallSpeed.Best(NetOrin2.Update);
    }

    private sealed class IdleLobby : ServerTest
    {
        public void Open()
        {
            Connect(true);
            Until(() => Line.Connections.Count == 1);
        }
    }
}
