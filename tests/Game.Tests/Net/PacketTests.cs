namespace Game.Tests.Net;

public class PacketTests
{
    [Fact]
    public void Packets_have_the_bytes_that_servers_know()
    {
        var payload = Enumerable.Range(0, 32).Select(i => (byte)i).ToArray();
        var bytes = PacketWriter.ToBytes(new(PacketType.Request, 1, 0, true, false, payload));
        Assert.Equal("01010000000000000000000000010020000000", Convert.ToHexString(bytes[..19]));
        Assert.Equal(payload, bytes[19..]);

        var far = new Packet(PacketType.Oneway, -2, long.MaxValue - 1, false, true, [9]);
        var read = PacketReader.Read(new MemoryStream(PacketWriter.ToBytes(far)));
        Assert.Equal(far with { payload = read.payload }, read);
        Assert.Equal([9], read.payload);
        bytes[13] = 2;
        Assert.True(PacketReader.Read(new MemoryStream(bytes)).encrypt);
    }

    [Fact]
    public void A_reader_may_tell_of_a_packet_or_its_failure_by_a_call()
    {
        var packet = PacketWriter.ToBytes(new(PacketType.Oneway, 7, 0, false, false, [9]));
        Assert.Equal("Oneway 7 1 ", Told(packet));
        Assert.Equal("Oneway 7  IOException", Told(packet[..^1]));
        Assert.Equal("None 0  PacketException", Told([0, .. packet[1..]]));

        static string Told(byte[] bytes)
        {
            var told = "";
            var steps = PacketReader.ReceiveSteps(new MemoryStream(bytes),
                (type, tid, payload, failure) => told += $"{type} {tid} {payload?.Length} {failure?.GetType().Name}");
            while (steps.MoveNext()) Assert.Empty(told);
            return told;
        }
    }

    [Theory, InlineData(0, 16), InlineData(15, 16), InlineData(16, 32), InlineData(1000, 1008)]
    public void Payloads_are_padded_to_whole_blocks(int length, int encrypted)
    {
        var text = Enumerable.Repeat((byte)7, length).ToArray();
        var cipher = AES256Cipher.EncryptAES(text, Connection.Key);
        Assert.Equal(encrypted, cipher.Length);
        Assert.Equal(text, AES256Cipher.DecryptAES(cipher, Connection.Key));
    }

    /// <summary>FIPS 197, appendix C.3, as the first block.</summary>
    [Fact]
    public void The_cipher_is_the_standard_one()
    {
        var key = new string([.. Enumerable.Range(0, 32).Select(i => (char)i)]);
        var cipher = AES256Cipher.EncryptAES(Convert.FromHexString("00112233445566778899AABBCCDDEEFF"), key);
        Assert.Equal("8EA2B7CA516745BFEAFC49904B496089", Convert.ToHexString(cipher[..16]));
    }

    [Fact]
    public void Ticks_and_session_ids_are_eight_bytes()
    {
        Assert.Equal(258, KeepAlivePacketReader.FromPayload([2, 1, 0, 0, 0, 0, 0, 0, 9]));
        Assert.Equal(-1, SessionIdPacketReader.FromPayload(SessionIdPacketWriter.FromSessionId(ulong.MaxValue).payload));
        Assert.Throws<PacketException>(() => KeepAlivePacketReader.FromPayload(KeepAlivePacketWriter.FromTick(1).payload[..7]));
    }

    [Fact]
    public void A_failure_report_carries_its_text()
    {
        Assert.Equal("full", ExceptionPacketReader.FromPayload(ExceptionPacketWriter.FromException(new("full")).payload).Message);
        Assert.Throws<PacketException>(() => ExceptionPacketReader.FromPayload([]));
    }
}
