using Thrift.Transport;

namespace Game.Tests.Net;

/// <summary>Every call ends exactly once, whatever becomes of the connection, and nothing is held longer than its call.</summary>
public sealed class ConnectionTests : ServerTest
{
    private readonly List<string> ends = [];

    private static NetworkNevlinController Network => NetOrin2.NevlinController;

    [Fact]
    public void A_silent_server_ends_all_its_calls_after_15_seconds()
    {
        Connect(true);
        Line.IsMute = true;
        Ping("first");
        Pass(10);
        Ping("second");
        Pass(4.9f);
        Assert.Empty(ends);
        Pass(0.2f);
        Assert.Equal(["first: Transport Timeout = 15sec", "second: Transport Timeout = 15sec"], ends);

        // The time limit of the second call went with it: a fresh call has its own.
        Line.IsMute = false;
        Ping("third");
        Until(() => ends.Count == 3);
        Pass(20);
        Assert.Equal("third: ", ends[2]);
        AssertNothingHeld();
    }

    [Fact]
    public void Answers_that_came_during_a_long_frame_are_read_before_their_calls_run_out_of_time()
    {
        Connect(true);
        string[] calls = ["first", "second", "third"];
        foreach (var call in calls) Ping(call);
        while (Line.Connections is not [{ Sent: 3 }]) Line.Serve();
        Host.Sleep(20);
        Host.Run(30);
        Assert.Equal(calls.Select(call => $"{call}: "), ends);
    }

    [Fact]
    public void A_failure_report_ends_all_calls_and_a_call_made_by_their_callbacks_goes_on()
    {
        Connect(true);
        Line.IsMute = true;
        Rpc.I.AuthRpc.Ping(Clock.Local, (_, failure) =>
        {
            ends.Add(failure!.Message);
            Ping("again");
        });
        Ping("second");
        Until(() => Line.Heard.Count == 2);
        Line.IsMute = false;
        Line.Connections[^1].Send(ExceptionPacketWriter.FromException(new("The server is full")));
        Until(() => ends.Count == 3);
        Assert.Equal(["The server is full", "second: The server is full", "again: "], ends);
        AssertNothingHeld();
    }

    [Fact]
    public void A_battle_is_pinged_and_told_of_gaps()
    {
        Connect(true);
        using var battle = new LoopbackServer();
        var pings = new List<DateTime>();
        Network.ConnectToBattle("127.0.0.1", battle.Port, 1, Assert.True);
        Network.Battle.Transport = Network.Lobby.Transport;
        Network.Battle.SendPingDelegate = (time, end) =>
        {
            pings.Add(time);
            if (pings.Count == 2) end(default, new IOException("lost"));
        };
        Pass(2.9f);
        Assert.Single(pings);
        Pass(0.2f);
        Assert.Equal([false, false, true], pings.Select(time => time == DateTime.MinValue));
        Network.Battle.TooLongNoSendPingSecs = 2;
        Pass(2.1f);
        Assert.Equal([false, false, true, true], pings.Select(time => time == DateTime.MinValue));
        Network.DisconnectGameServer();
        Pass(9);
        Assert.Equal(4, pings.Count);
    }

    [Fact]
    public void Odd_answers_harm_no_call()
    {
        Connect(true);
        Line.Answering = packet =>
            [PacketWriter.ToBytes(packet with { tid = 77 }), PacketWriter.ToBytes(packet), PacketWriter.ToBytes(packet)];
        Ping("answered twice, and to somebody else");
        Until(() => ends.Count == 1);
        Line.Answering = packet => PacketWriter.ToBytes(packet).Select(b => new[] { b });
        Ping("byte by byte");
        Until(() => ends.Count == 2);
        Line.Answering = packet =>
        [
            PacketWriter.ToBytes(packet with { payload = [1, 2, 3] }),
            PacketWriter.ToBytes(packet with { type = PacketType.KeepAlive, encrypt = false, payload = new byte[8] }),
            PacketWriter.ToBytes(packet),
        ];
        Ping("behind one that cannot be decrypted");
        Until(() => ends.Count == 3);
        Assert.All(ends, end => Assert.EndsWith(": ", end));
        Assert.True(Network.LobbyConnected);
        AssertNothingHeld();
    }

    [Theory]
    [InlineData(new byte[] { 9 }, "PacketType is invalid (9)")]
    [InlineData(new byte[] { 0 }, "PacketType is invalid (0)")]
    [InlineData(new byte[] { 2, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 255, 255, 255, 127 }, "Payload length is invalid (2147483647)")]
    [InlineData(new byte[] { 2, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 255, 255, 255, 255 }, "Payload length is invalid (-1)")]
    [InlineData(new byte[] { 2, 1, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 0, 1, 0, 32, 0, 0, 0, 5, 5 }, "Disconnected or End of stream")]
    public void A_malformed_packet_ends_the_connection(byte[] start, string why)
    {
        Connect(true);
        var reported = "";
        Network.Lobby.OnDisconnectedHandler = (_, _, _, code, text) => reported = $"{code} {text}";
        Until(() => Line.Connections.Count == 1);
        Line.Connections[^1].Write(start, start.Length == 1 ? new byte[PacketReader.HeaderLength - 1] : []);
        if (start.Length > PacketReader.HeaderLength) Line.Drop();
        Until(() => reported != "");
        Assert.StartsWith("-1 ", reported);
        Assert.Contains(why, reported);
        Assert.False(Network.LobbyConnected);
    }

    [Fact]
    public void A_line_that_breaks_is_noticed()
    {
        Connect(true);
        Ping("answered");
        Until(() => ends.Count == 1);
        Step();
        Line.Connections[^1].Break();
        // The socket learns of it on another thread, before the game asks.
        Thread.Sleep(50);
        Until(() => Network.CurrentLobbyConnnectionState == LobbyConnectionState.NotConnected);
    }

    [Fact]
    public void A_lost_lobby_is_found_again_and_gets_what_waited_in_order()
    {
        Connect(true);
        Cache.Me.recentCertificate = new() { AccountId = 1, Token = "secret" };
        MakeRider();
        Line.Drop();
        Until(() => !Network.LobbyConnected);
        Assert.Equal(LobbyConnectionState.NotConnected, Network.CurrentLobbyConnnectionState);
        Line.Heard.Clear();

        for (var i = 1; i <= 3; i++) Rpc.I.AuthRpc.PingEx(i, 0);
        Until(() => Network.CurrentLobbyConnnectionState == LobbyConnectionState.PlayerSelected && Line.Heard.Count == 4);
        Assert.Equal([PacketType.Request, PacketType.Oneway, PacketType.Oneway, PacketType.Oneway],
            Line.Heard.Select(packet => packet.type));
        Assert.Contains("Restore", System.Text.Encoding.UTF8.GetString(Line.Heard[0].payload));
        Assert.Equal([2, 4, 6], Line.Heard[1..].Select(packet => (int)packet.payload[^4]));
        AssertNothingHeld();
    }

    [Fact]
    public void Without_a_way_to_the_lobby_calls_run_out_of_time_and_messages_wait()
    {
        Connect(true);
        Line.Dispose();
        Until(() => !Network.LobbyConnected);
        Rpc.I.AuthRpc.PingEx(1, 0);
        LobbyRequest.WithView.Send<DateTime>(end => Rpc.I.AuthRpc.Ping(Clock.Local, end),
            callback: (_, failure) => ends.Add(failure!.GetType().Name));
        Assert.False(UIManager.I.IsLoadingView());
        Pass(15.1f);
        Assert.Equal([nameof(TTransportException)], ends);
        AssertNothingHeld();
    }

    [Fact]
    public void Nothing_connects_without_a_key_and_no_text_tells_it()
    {
        var told = new List<string>();
        EngineLog.Written += (text, _, _) => told.Add(text);
        Connect(true);
        var port = Line.Port;
        Line.Dispose();
        Network.ForceCloseSocket();
        bool? isConnected = null;
        Network.RequestConnectToLobby(answer => isConnected = answer);
        Assert.False(isConnected);
        Configure("too short");
        Network.RequestConnectToLobby(answer => isConnected = answer);
        Assert.False(isConnected);
        Host.Run();
        Assert.NotEmpty(told);
        Assert.DoesNotContain(told, text => new[] { Connection.Key, "too short", "127.0.0.1", $"{port}" }.Any(text.Contains));
    }

    [Fact]
    public void A_refused_battle_closes_the_lobby_and_one_that_was_left_does_not()
    {
        Connect(true);
        bool? isConnected = null;
        Network.SetGameServerInfo("127.0.0.1", Line.Port, 5, 42);
        Network.RequestConnectToBattle(answer => isConnected = answer);
        Assert.Equal((true, 42L), (isConnected, Network.Battle.Destination));
        isConnected = null;
        Network.RequestConnectToBattle(answer => isConnected = answer);
        Assert.True(isConnected);
        Network.DisconnectGameServer();
        Assert.Equal((true, false), (Network.LobbyConnected, Network.BattleConnected));

        Network.SetGameServerInfo("127.0.0.1", 1, 5, 42);
        Network.RequestConnectToBattle(answer => isConnected = answer);
        Assert.Equal((false, false), (isConnected, Network.LobbyConnected));
    }

    /// <summary>An hour of a bad line: nothing grows, nothing hangs.</summary>
    [Fact]
    public void An_hour_of_drops_time_outs_and_reconnects_leaves_nothing_behind()
    {
        Connect(true);
        Cache.Me.recentCertificate = new() { AccountId = 1, Token = "" };
        MakeRider();
        var (random, sent) = (new Random(7), 0);
        for (var second = 0; second < 3600; second++)
        {
            if (random.Next(20) == 0) Line.Drop();
            if (random.Next(30) == 0) Line.IsMute = !Line.IsMute;
            if (random.Next(3) == 0)
            {
                Ping($"{++sent}");
                LobbyRequest.WithView.Send(end => Rpc.I.AuthRpc.Leave(end));
            }

            if (random.Next(10) == 0) Rpc.I.AuthRpc.PingEx(second, 0);
            Pass(1);
        }

        Line.IsMute = false;
        Pass(16);
        Assert.Equal(sent, ends.Select(end => end.Split(':')[0]).Distinct().Count());
        Assert.Equal(sent, ends.Count);
        AssertNothingHeld();
    }

    private void Ping(string name) => Rpc.I.AuthRpc.Ping(Clock.Local, (_, failure) => ends.Add($"{name}: {failure?.Message}"));

    private static void AssertNothingHeld()
    {
        Assert.False(UIManager.I.IsLoadingView());
        Assert.Equal((0, 0), (Network.Timers.Count, Network.Lobby.Transport!.WaitingCalls));
        Assert.All(Enum.GetValues<PacketHolder._PACKET_TYPE_>().SkipLast(1), kind => Assert.False(PacketHolder.I.isPacketSend(kind)));
    }
}
