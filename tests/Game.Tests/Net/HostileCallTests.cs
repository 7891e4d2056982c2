using System.Text;
using Thrift;
using Thrift.Processor;

namespace Game.Tests.Net;

/// <summary>Whatever arrives, a reader takes it or raises an error of its own, and needs little memory for it.</summary>
public class HostileCallTests
{
    private const int MostBytes = 1_000_000;

    private static readonly ICallRecord[] samples =
    [
        .. CallService.All.SelectMany(service => service.Type.GetNestedTypes())
            .Where(type => type.IsAssignableTo(typeof(ICallRecord)))
            .OrderBy(type => type.FullName, StringComparer.Ordinal)
            .Select(type => (ICallRecord)Sample.Of(type)),
    ];

    /// <summary>Each is the inside of the record that answers a sign-in; field 9 is unknown to it.</summary>
    [Theory]
    [InlineData("a text cut short", "98 05 41")]
    [InlineData("a text of 2 GB", "98 FF FF FF FF 07 00 00")]
    [InlineData("a text of negative length", "98 FF FF FF FF 0F 00 00")]
    [InlineData("two billion characters", "29 FC FF FF FF FF 07 00 00")]
    [InlineData("a negative number of characters", "29 FC FF FF FF FF 0F 00 00")]
    [InlineData("so many numbers that their size overflows", "99 F7 80 80 80 80 02 00 00")]
    [InlineData("a map of two billion", "9B FF FF FF FF 07 55 00 00")]
    [InlineData("a number without end", "55 FF FF FF FF FF FF FF FF FF FF FF FF")]
    [InlineData("an unknown kind of field", "9F 00 00")]
    [InlineData("an account too short to be one", "1C 02 01 02 00 00")]
    [InlineData("bytes behind the end", "00 00 00")]
    [InlineData("records without end", "9C", "1C")]
    [InlineData("lists without end", "99", "19")]
    public void Nonsense_ends_a_call_with_an_error(string nonsense, string start, string repeated = "")
    {
        var answer = CallTests.Bytes("82 41 00 00 1C" + start + string.Concat(Enumerable.Repeat(repeated, 100_000)));
        var client = new AuthRPC.Client(new TestLine(_ => answer).For("AuthRPC"));
        var ends = new List<Exception?>();
        Assert.InRange(Allocated(() => client.Join(1, "", "", "", 1, "", (_, failure) => ends.Add(failure))), 0, MostBytes);
        Assert.True(ends is [TException], $"{nonsense}: {string.Join(", ", ends)}");
    }

    [Fact]
    public void Servers_survive_ten_thousand_damaged_messages()
    {
        var server = new TMultiplexedProcessor();
        foreach (var service in CallService.All) server.RegisterProcessor(service.Name, service.NewProcessor(SilentHandler.For(service)));
        Assault<TException>(samples.Where(sample => sample is not CallResult), Message, (_, bytes) => TestLine.Serve(server, bytes));

        static byte[] Message(ICallRecord arguments)
        {
            var name = Encoding.UTF8.GetBytes($"{arguments.GetType().DeclaringType!.Name}:{arguments.GetType().Name[..^"_args".Length]}");
            return [0x82, 0x21, 0, (byte)name.Length, .. name, .. CallRecordTests.Bytes(arguments)];
        }
    }

    [Fact]
    public void Callers_survive_ten_thousand_damaged_answers() => Assault<TException>(
        samples.Where(sample => sample is CallResult),
        CallRecordTests.Bytes,
        (type, bytes) => new CallProtocol(new Ends(bytes)).ReadToEnd((ICallRecord)Activator.CreateInstance(type)!));

    [Fact]
    public void Replays_survive_ten_thousand_damaged_recordings() => Assault<InvalidDataException>(
        samples,
        CallRecordTests.Recorded,
        (type, bytes) => ThriftSerialization.Streamer.makePacket(new(new MemoryStream(bytes)), CallService.RecordName(type), false));

    private static void Assault<TRefusal>(IEnumerable<ICallRecord> records, Func<ICallRecord, byte[]> write, Action<Type, byte[]> read)
        where TRefusal : Exception
    {
        var whole = records.Select(record => (Type: record.GetType(), Bytes: write(record))).ToArray();
        foreach (var (type, bytes) in whole) read(type, bytes);

        var random = new Random(1);
        var refused = 0;
        for (var i = 0; i < 10_000; i++)
        {
            var (type, bytes) = whole[random.Next(whole.Length)];
            var damaged = Damage(bytes, random);
            Assert.InRange(Allocated(Read), 0, MostBytes);

            void Read()
            {
                try
                {
                    read(type, damaged);
                }
                catch (TRefusal)
                {
                    refused++;
                }
            }
        }

        // Some damage leaves a sound message, most does not.
        Assert.InRange(refused, 1_000, 9_999);
    }

    private static long Allocated(Action action)
    {
        var before = GC.GetAllocatedBytesForCurrentThread();
        action();
        return GC.GetAllocatedBytesForCurrentThread() - before;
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
}
