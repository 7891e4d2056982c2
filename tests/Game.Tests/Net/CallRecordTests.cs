using System.Reflection;
using Thrift;
using Thrift.Processor;

namespace Game.Tests.Net;

public class CallRecordTests
{
    private static readonly Type[] records = [.. typeof(ICallRecord).Assembly.GetTypes().Where(type => type.IsAssignableTo(typeof(ICallRecord)) && !type.IsAbstract)];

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

            var writer = new ThriftSerialization.Streamer();
            CallFields.Write(received, writer);
            var replayed = (ICallRecord)Activator.CreateInstance(type)!;
            CallFields.Read(replayed, new ThriftSerialization.Streamer(new MemoryStream(writer.GetWriteBuffer().ToArray())));
            Assert.Equal(sent, Bytes(replayed));
        }
    }

    [Fact]
    public void Every_service_is_registered_with_its_records()
    {
        var services = records.Select(type => type.DeclaringType).OfType<Type>().Distinct();
        Assert.Equal(services.Select(service => service.Name).Order(), CallService.All.Select(service => service.Name).Order());
        foreach (var type in records.Where(type => type.DeclaringType is not null)) Assert.IsType(type, CallService.NewRecord(type.FullName!));
        Assert.Null(CallService.NewRecord("AuthRPC+Client"));
    }

    [Fact]
    public void Values_without_content_are_left_out_or_empty()
    {
        var user = new vPrivateRaidUser { PlayerId = 0, PlayerName = null, GuildName = "", Bodytype = BodyType.None, PlayerLook = null };
        Assert.Equal("16 00 48 00 00", CallTests.Hex(Bytes(user)));
        Assert.Equal("29 0C 00", CallTests.Hex(Bytes(new vJoin { Players = [] })));
        Assert.Equal("00", CallTests.Hex(Bytes(new CharacterRpc.GetUINew_result { Success = null })));
        Assert.Equal("11 00", CallTests.Hex(Bytes(new AuthRPC.DeletePlayer_result { Ex = new(), Success = true })));
        Assert.Equal("TermProduct(ProductId: 5, RepurchaseRemainingDays: 3)", new TermProduct { ProductId = 5, ExpiredDate = default, RepurchaseRemainingDays = 3 }.ToString());
    }

    [Fact]
    public void Unknown_and_wrongly_typed_fields_are_skipped()
    {
        // Field 1 as a text, field 2 as it should be, field 9 a list of structs.
        var record = new Orin2Exception();
        new CallProtocol(new Ends(CallTests.Bytes("18 01 41 18 02 68 69 79 1C 15 02 00 00"))).ReadToEnd(record);
        Assert.Equal((default, "hi"), (record.ErrorCode, record.Why));
    }

    /// <summary>Answers everything with nothing.</summary>
    public class SilentHandler : DispatchProxy
    {
        protected override object? Invoke(MethodInfo? method, object?[]? arguments) =>
            method!.ReturnType is { IsValueType: true } type && type != typeof(void) ? Activator.CreateInstance(type) : null;
    }

    [Fact]
    public void Ten_thousand_damaged_messages_do_no_harm()
    {
        var server = new TMultiplexedProcessor();
        var messages = new List<byte[]>();
        foreach (var service in CallService.All)
        {
            var handler = typeof(DispatchProxy).GetMethod("Create", 2, [])!.MakeGenericMethod(service.Type.GetNestedType("Iface")!, typeof(SilentHandler)).Invoke(null, null)!;
            server.RegisterProcessor(service.Name, service.NewProcessor(handler));
            foreach (var type in records.Where(type => type.DeclaringType == service.Type && type.Name.EndsWith("_args")))
                messages.Add([.. Header($"{service.Name}:{type.Name[..^5]}"), .. Bytes((ICallRecord)Sample.Of(type))]);
        }

        Assert.All(messages, message => TestLine.Serve(server, message));
        var random = new Random(1);
        var refused = 0;
        for (var i = 0; i < 10_000; i++)
        {
            var message = Damage(messages[random.Next(messages.Count)], random);
            var before = GC.GetAllocatedBytesForCurrentThread();
            try
            {
                TestLine.Serve(server, message);
            }
            catch (Exception e) when (e is TException or ArgumentException)
            {
                refused++;
            }

            Assert.InRange(GC.GetAllocatedBytesForCurrentThread() - before, 0, 1_000_000);
        }

        Assert.InRange(refused, 1_000, 9_999);
    }

    [Fact]
    public void Damaged_answers_end_a_call_once()
    {
        byte[] answer = [0x82, 0x41, 0, 4, .. "Join"u8, .. Bytes(Sample.Of<AuthRPC.Join_result>())];
        var random = new Random(1);
        var failures = 0;
        for (var i = 0; i < 1_000; i++)
        {
            var ends = 0;
            new AuthRPC.Client(new TestLine(_ => Damage(answer, random)).For("AuthRPC")).Join(1, "", "", "", 1, "", (_, failure) =>
            {
                ends++;
                if (failure is not null) failures++;
            });
            Assert.Equal(1, ends);
        }

        Assert.InRange(failures, 100, 999);
    }

    private static byte[] Damage(byte[] message, Random random)
    {
        var bytes = message.ToList();
        for (var changes = random.Next(1, 4); changes > 0; changes--)
        {
            var at = random.Next(bytes.Count);
            switch (random.Next(5))
            {
                case 0:
                    bytes[at] = (byte)random.Next(256);
                    break;
                case 1:
                    bytes.RemoveRange(at, random.Next(1, bytes.Count - at + 1));
                    if (bytes.Count == 0) return [];
                    break;
                case 2:
                    // A length or count far beyond the end, some of them negative.
                    bytes.InsertRange(at, [0xFF, 0xFF, 0xFF, 0xFF, (byte)random.Next(16)]);
                    break;
                case 3:
                    // Structs in structs in structs.
                    bytes.InsertRange(at, Enumerable.Repeat((byte)0x1C, 5_000));
                    break;
                default:
                    bytes.InsertRange(at, bytes.GetRange(at, random.Next(bytes.Count - at)));
                    break;
            }
        }

        return [.. bytes];
    }

    private static byte[] Header(string name) => [0x82, 0x21, 0, (byte)name.Length, .. System.Text.Encoding.UTF8.GetBytes(name)];

    private static byte[] Bytes(ICallRecord record)
    {
        var ends = new Ends([]);
        CallFields.Write(record, new CallProtocol(ends));
        return ends.Answer;
    }
}
