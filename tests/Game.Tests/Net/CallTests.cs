using Thrift;
using Thrift.Processor;
using Thrift.Protocol;

namespace Game.Tests.Net;

public class CallTests
{
    private sealed class Account : AuthRPC.Iface, AuthNotiRPC.Iface
    {
        public Func<long, bool> Withdrawn { get; init; } = _ => true;
        public Action<bool, bool> Alarm { get; init; } = (_, _) => { };
        public List<long> Pings { get; } = [];

        public bool IsWithdrawalUser(long accountId) => Withdrawn(accountId);
        public void SetPushAlarm(bool isPushAlarm, bool allowNight) => Alarm(isPushAlarm, allowNight);
        public void PingEx(long binarytime, int beforeRTT) => Pings.Add(binarytime + beforeRTT);
        public void OnPingEx(long binarytime) => Pings.Add(binarytime);
        public void Disconnect(ContentsErrorCode code) => throw new NotSupportedException();
        public void OnUINew(UINewEx a_uiData) => throw new NotSupportedException();
    }

    private static TMultiplexedProcessor Server(Account account)
    {
        var server = new TMultiplexedProcessor();
        server.RegisterProcessor("AuthRPC", new AuthRPC.Processor(account));
        server.RegisterProcessor("AuthNotiRPC", new AuthNotiRPC.Processor(account));
        return server;
    }

    [Fact]
    public void Messages_have_the_bytes_that_servers_know()
    {
        var account = new Account();
        var answer = Array.Empty<byte>();
        var line = new TestLine(message => answer = TestLine.Serve(Server(account), message));
        var client = new AuthRPC.Client(line.For("AuthRPC"));

        client.IsWithdrawalUser(300, (_, _) => { });
        Assert.Equal("82 21 00 18 41 75 74 68 52 50 43 3A 49 73 57 69 74 68 64 72 61 77 61 6C 55 73 65 72 16 D8 04 00", Hex(line.Sent));
        Assert.Equal("82 41 00 10 49 73 57 69 74 68 64 72 61 77 61 6C 55 73 65 72 11 00", Hex(answer));
        client.SetPushAlarm(true, false, _ => { });
        Assert.Equal("82 21 00 14 41 75 74 68 52 50 43 3A 53 65 74 50 75 73 68 41 6C 61 72 6D 11 12 00", Hex(line.Sent));
        Assert.Equal("82 41 00 0C 53 65 74 50 75 73 68 41 6C 61 72 6D 00", Hex(answer));
        client.PingEx(300, 45);
        Assert.Equal("82 81 00 0E 41 75 74 68 52 50 43 3A 50 69 6E 67 45 78 16 D8 04 15 5A 00", Hex(line.Sent));
        new AuthNotiRPC.Client(line.For("AuthNotiRPC")).OnPingEx(300);
        Assert.Equal("82 81 00 14 41 75 74 68 4E 6F 74 69 52 50 43 3A 4F 6E 50 69 6E 67 45 78 16 D8 04 00", Hex(line.Sent));
        Assert.Equal([345, 300], account.Pings);
        Assert.Empty(answer);

        answer = TestLine.Serve(new AuthRPC.Processor(account), Bytes("82 21 00 04 4E 6F 70 65 00"));
        Assert.Equal(
            "82 61 00 04 4E 6F 70 65 18 1B 49 6E 76 61 6C 69 64 20 6D 65 74 68 6F 64 20 6E 61 6D 65 3A 20 27 4E 6F 70 65 27 15 02 00",
            Hex(answer));
    }

    private static readonly Orin2Exception refusal = new() { ErrorCode = ContentsErrorCode.NotEnoughGold, Why = "poor" };

    public static TheoryData<string, bool> Ends
    {
        get
        {
            var ends = new TheoryData<string, bool>();
            foreach (var end in new[] { "answered", "refused", "failed", "unsent", "lost", "no service", "no method" })
            {
                ends.Add(end, false);
                ends.Add(end, true);
            }

            return ends;
        }
    }

    /// <summary>Whatever becomes of a call, its callback runs once; in process before the call returns.</summary>
    [Theory, MemberData(nameof(Ends))]
    public void A_call_ends_exactly_once(string end, bool isRemote)
    {
        Func<bool> act = end switch
        {
            "refused" => () => throw refusal,
            "failed" => () => throw new InvalidOperationException(),
            _ => () => true,
        };
        using var log = new ExpectedLog(end == "failed" ? 2 : 0);
        var server = end switch
        {
            "no service" => new TMultiplexedProcessor(),
            "no method" => Renamed(),
            _ => Server(new Account { Withdrawn = _ => act(), Alarm = (_, _) => act() }),
        };
        var line = TestLine.To(server, isRemote);
        var failure = end switch { "unsent" or "lost" => new IOException(end), _ => null };
        if (end == "unsent") line.SendFailure = failure;
        var client = new AuthRPC.Client(line.For("AuthRPC"));

        var ends = new List<(bool Value, Exception? Failure)>();
        client.IsWithdrawalUser(1, (value, exception) => ends.Add((value, exception)));
        client.SetPushAlarm(true, true, exception => ends.Add((end == "answered", exception)));
        if (isRemote && end != "unsent") Assert.Empty(ends);
        line.Deliver(isRemote ? failure : null);
        line.Deliver();

        if (end == "lost" && !isRemote) end = "answered";
        Assert.Equal(2, ends.Count);
        Assert.Equal(end == "answered", ends[0].Value);
        Assert.All(ends, ended =>
        {
            switch (end)
            {
                case "answered":
                    Assert.Null(ended.Failure);
                    break;
                case "refused":
                    var received = Assert.IsType<Orin2Exception>(ended.Failure);
                    Assert.Equal((refusal.ErrorCode, refusal.Why), (received.ErrorCode, received.Why));
                    break;
                case "unsent" or "lost":
                    Assert.Same(failure, ended.Failure);
                    break;
                default:
                    var expected = end == "no method"
                        ? TApplicationException.ExceptionType.UnknownMethod : TApplicationException.ExceptionType.InternalError;
                    Assert.Equal(expected, Assert.IsType<TApplicationException>(ended.Failure).Type);
                    break;
            }
        });
    }

    private static TMultiplexedProcessor Renamed()
    {
        var server = new TMultiplexedProcessor();
        server.RegisterProcessor("AuthRPC", new AuthNotiRPC.Processor(new Account()));
        return server;
    }

    /// <summary>Field 1 is the value of one call and the exception of the other.</summary>
    [Theory]
    [InlineData("00", "IsWithdrawalUser failed: unknown result", "done")]
    [InlineData("12 00", "done", "done")]
    [InlineData("1C 15 04 00 00", "IsWithdrawalUser failed: unknown result", "NotEnoughGold")]
    [InlineData("2C 15 04 00 00", "NotEnoughGold", "done")]
    [InlineData("11 1C 15 04 00 00", "done", "done")]
    [InlineData("2C 15 04 00 01 02 00", "done", "done")]
    public void The_fields_of_an_answer_decide_how_a_call_ends(string fields, string withResult, string without)
    {
        var client = new AuthRPC.Client(new TestLine(_ => Bytes("82 41 00 00" + fields)).For("AuthRPC"));
        var ends = new List<string>();
        client.IsWithdrawalUser(1, (_, failure) => Note(failure));
        client.SetPushAlarm(true, true, Note);
        Assert.Equal([withResult, without], ends);

        void Note(Exception? failure) => ends.Add((failure as Orin2Exception)?.ErrorCode.ToString() ?? failure?.Message ?? "done");
    }

    /// <summary>Ends each call twice and then raises.</summary>
    private sealed class ConfusedLine : CallTransport
    {
        public ConfusedLine() => Output = new MemoryStream();

        public override IAsyncResult BeginFlush(AsyncCallback? callback, object? state)
        {
            Input = new MemoryStream(Bytes("82 41 00 00 11 00"));
            callback!(Task.CompletedTask);
            callback(Task.CompletedTask);
            throw new IOException();
        }
    }

    [Fact]
    public void Only_the_first_end_of_a_call_counts()
    {
        using var log = new ExpectedLog(1);
        var ends = new List<(bool, Exception?)>();
        new AuthRPC.Client(new CallProtocol(new ConfusedLine())).IsWithdrawalUser(1, (value, failure) => ends.Add((value, failure)));
        Assert.Equal([(true, null)], ends);
    }

    [Fact]
    public void Answers_may_end_calls_in_their_order_whatever_number_they_bear()
    {
        var (answers, ends) = (new List<byte[]>(), new List<bool>());
        var server = Server(new() { Withdrawn = id => id == 1 });
        var line = new TAsyncSingleThreadTransport((_, message) => answers.Add(TestLine.Serve(server, message.ToArray())));
        var client = new AuthRPC.Client(new TMultiplexedProtocol(new CallProtocol(line), "AuthRPC"));
        for (var id = 1; id < 3; id++) client.IsWithdrawalUser(id, (isGone, _) => ends.Add(isGone));
        Assert.Empty(ends);
        foreach (var answer in answers) line.OnReceived(7, new(answer));
        Assert.Equal([true, false], ends);
    }

    private sealed class Arena : ArenaRPC.Iface
    {
        public vArenaInfo GetArenaInfo() => new() { ArenaPoint = 7 };
        public vWeaponRankingInfo GetWeaponRankings(int offset, int count, bool passed, bool local, ItemSubCategory weapon) =>
            new() { Rankings = [new(), null] };
    }

    [Fact]
    public void Calls_go_on_after_refusals_and_messages_that_broke_off()
    {
        using var log = new ExpectedLog(1);
        var line = new Orin2Transport(TFreeLoadingServer.Of([ArenaRPC.Service], new Arena()).OnReceived);
        var client = new ArenaRPC.Client(new TMultiplexedProtocol(new CallProtocol(line), "ArenaRPC"));
        var ends = new List<object?>();

        // The first call declares no exception, the second one's answer cannot be written, nor can the third call itself.
        client.GetArenaRankingInfo((_, failure) => ends.Add((failure as Orin2Exception)?.ErrorCode));
        client.GetWeaponRankings(0, 2, false, false, ItemSubCategory.LongBow, (_, failure) => ends.Add(failure?.Message));
        new CheatRpc.Client(client.OutputProtocol).SendCheatItem([new(), null], failure => ends.Add(failure is not null));
        client.GetArenaInfo((info, _) => ends.Add(info?.ArenaPoint));
        Assert.Equal([ContentsErrorCode.ErrorWithMessage, "GetWeaponRankings failed in its handler", true, 7], ends);
    }

    [Fact]
    public void A_failing_callback_is_logged_and_not_called_again()
    {
        using var log = new ExpectedLog(1);
        var calls = 0;
        new AuthRPC.Client(TestLine.To(Server(new Account())).For("AuthRPC")).IsWithdrawalUser(1, (_, _) =>
        {
            calls++;
            throw new InvalidOperationException();
        });
        Assert.Equal(1, calls);
    }

    private sealed class Recorder : IPacketRecorder, IPacketReplayServer
    {
        public List<object?> Heard { get; } = [];

        public void OnRecvResponseHooked(Type resultType, ICallRecord? result, bool isVoid, Exception? exception) =>
            Heard.Add((resultType, isVoid));
        public void OnRecvOnewayHooked(ICallRecord arguments) => Heard.Add(arguments);
        public void RegisterReplayHandler(Delegate resultCallback, Type resultType) => Heard.Add(resultCallback);
    }

    [Fact]
    public void Recorders_hear_calls_and_notices_and_can_play_them_back()
    {
        var recorder = new Recorder();
        var account = new Account();
        var server = new TMultiplexedProcessor();
        var processor = new AuthRPC.Processor(account, recorder);
        server.RegisterProcessor("AuthRPC", processor);
        var client = new AuthRPC.Client(TestLine.To(server).For("AuthRPC"), recorder, recorder);
        Action<Exception?> callback = _ => recorder.Heard.Add("called back");
        client.SetPushAlarm(true, true, callback);
        Assert.Equal([callback, recorder.Heard[1], (typeof(AuthRPC.SetPushAlarm_result), true), "called back"], recorder.Heard);

        client.PingEx(300, 45);
        var notice = Assert.IsType<AuthRPC.PingEx_args>(recorder.Heard[^1]);
        var writer = new ThriftSerialization.Streamer();
        notice.Write(writer);
        var stored = writer.GetWriteBuffer().ToArray();
        writer.Release();
        Assert.Equal("0B 50 69 6E 67 45 78 5F 61 72 67 73 01 0A 2C 01 00 00 00 00 00 00 02 08 2D 00 00 00 00 00", Hex(stored));
        var heard = recorder.Heard.Count;
        Assert.True(processor.InvokeBack(ThriftSerialization.Streamer.makePacket(new(new MemoryStream(stored)),
            CallService.RecordName(notice.GetType()), false)));
        Assert.Equal([345, 345], account.Pings);
        Assert.Equal(heard, recorder.Heard.Count);
        Assert.Throws<InvalidDataException>(() => ThriftSerialization.Streamer.makePacket(null, "System.Object", true));
    }

    internal static string Hex(byte[] bytes) => BitConverter.ToString(bytes).Replace('-', ' ');

    internal static byte[] Bytes(string hex) => Convert.FromHexString(hex.Replace(" ", ""));
}
