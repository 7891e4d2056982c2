namespace Game.Tests.Net;

public class CallRecordTests
{
    private static readonly Type[] records =
        [.. typeof(ICallRecord).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(ICallRecord)) && !type.IsAbstract)];

    [Fact]
    public void Every_record_survives_both_protocols()
    {
        foreach (var type in records)
        {
            var record = (ICallRecord)Sample.Of(type);
            var sent = Bytes(record);
            var received = (ICallRecord)Activator.CreateInstance(type)!;
            var ends = new Ends(sent);
            new CallProtocol(ends).ReadToEnd(received);
            Assert.Equal(sent, Bytes(received));

            var replayed = (ICallRecord)Activator.CreateInstance(type)!;
            replayed.Read(new ThriftSerialization.Streamer(new MemoryStream(Recorded(received), writable: false)));
            Assert.Equal(sent, Bytes(replayed));
        }
    }

    [Fact]
    public void Every_service_is_registered_with_its_records()
    {
        var services = records.Select(type => type.DeclaringType).OfType<Type>().Distinct();
        Assert.Equal(services.Select(service => service.Name).Order(), CallService.All.Select(service => service.Name).Order());
        foreach (var type in records.Where(type => type.DeclaringType is not null))
            Assert.IsType(type, ThriftSerialization.Streamer.makePacket(null, CallService.RecordName(type), true));
        Assert.Null(ThriftSerialization.Streamer.tryGetType("AuthRPC+Client"));
    }

    [Fact]
    public void Values_without_content_are_left_out_or_empty()
    {
        var user = new vPrivateRaidUser { PlayerId = 0, PlayerName = null, GuildName = "", Bodytype = BodyType.None, PlayerLook = null };
        Assert.Equal("16 00 48 00 00", CallTests.Hex(Bytes(user)));
        Assert.Equal("29 0C 00", CallTests.Hex(Bytes(new vJoin { Players = [] })));
        Assert.Equal("00", CallTests.Hex(Bytes(new CharacterRpc.GetUINew_result { Success = null })));
        Assert.Equal("11 00", CallTests.Hex(Bytes(new AuthRPC.DeletePlayer_result { Ex = new(), Success = true })));
        Assert.Equal("TermProduct(ProductId: 5, RepurchaseRemainingDays: 3)",
            new TermProduct { ProductId = 5, ExpiredDate = default, RepurchaseRemainingDays = 3 }.ToString());
    }

    [Fact]
    public void Unknown_and_wrongly_typed_fields_are_skipped()
    {
        // Field 1 as a text, field 2 as it should be, field 9 a list of structs.
        var record = new Orin2Exception();
        new CallProtocol(new Ends(CallTests.Bytes("18 01 41 18 02 68 69 79 1C 15 02 00 00"))).ReadToEnd(record);
        Assert.Equal((default, "hi"), (record.ErrorCode, record.Why));
    }

    internal static byte[] Bytes(ICallRecord record)
    {
        var ends = new Ends([]);
        record.Write(new CallProtocol(ends));
        return ends.Answer;
    }

    internal static byte[] Recorded(ICallRecord record)
    {
        using var writer = new ThriftSerialization.Streamer();
        record.Write(writer);
        return [.. writer.GetWriteBuffer()];
    }
}
