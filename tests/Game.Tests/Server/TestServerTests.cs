/*
 * Scripts the server through Server.Next or Server.Every before the game calls it, then checks
 * what reached the callbacks, the connection or the log of calls. Requests that must stay open are
 * sent without waiting and report to a shared list, while Pass moves the time on. The last two
 * tests give no order and act on the sign-in and the host instead.
 */
using Thrift.Transport;

namespace Game.Tests.Server;

/// <summary>Each way of telling the server what to do, as the game then sees it.</summary>
public sealed class TestServerTests : WorldTest
{
    /// <summary>
    /// Filled by the callbacks as they come, so an empty list means that the request is still open.
    /// </summary>
    private readonly List<(List<vt_Guild>? Guilds, Exception? Failure)> ends = [];

    [Fact]
    public void Orders_are_used_up_in_turn_and_a_standing_one_stays()
    {
        // The standing order is given first and still yields to the single ones. Bo's order does
        // not fit, as the calls come from Maren: she is refused, then gets Given, then twice the
        // standing empty list.
        Server.Every("GetGuildList").Answer(new List<vt_Guild>());
        Server.Next("GetGuildList").From(World["Bo"]).DropLine();
        Server.Next("GetGuildList").Refuse(ContentsErrorCode.GuildNotFound);
        Server.Next("GuildRpc.GetGuildList").Answer(new List<vt_Guild> { new() { Name = "Given" } });

        Refused(ContentsErrorCode.GuildNotFound, () => Guilds());
        Assert.Equal([["Given"], [], []], new[] { Guilds(), Guilds(), Guilds() });
        Server.ForgetOrders();
        Assert.Equal(["DawnRiders", "GreyWolves"], Guilds());
        // The refused call is logged too: one refused, three answered by orders, one answered as
        // usual.
        Assert.Equal(Enumerable.Repeat("Maren: GetGuildList(0, 10)", 5), Server.Calls.Select(call => $"{call.From!.Name}: {call}"));
        Assert.Throws<ArgumentException>(() => Server.Next("GetGuildLists"));

        string[] Guilds() => [.. Ask<List<vt_Guild>>(GuildRpcHelper.GetGuildList).Select(guild => guild.Name)];
    }

    [Fact]
    public void A_late_answer_is_overtaken_and_its_notice_follows_it()
    {
        // Stays -1 if no notice comes. The 1 expected below shows that the late answer was already
        // in when the notice arrived.
        var endsAtNotice = -1;
        Rpc.I.authNotiRpcProcessor.EvtOnPingEx += _ => endsAtNotice = ends.Count;
        Server.Next("GetGuildList").Late(2).Then(() => Player.Notify<AuthNotiRPC.Client>().OnPingEx(7));
        AskForGuilds();
        Ask<GuildEntrance>(GuildRpcHelper.EnterGuild);
        Pass(1.9f);
        Assert.Empty(ends);
        Pass(0.2f);
        Assert.Equal((2, 1), (Assert.Single(ends).Guilds!.Count, endsAtNotice));
    }

    [Fact]
    public void Silence_runs_out_of_time_and_changes_nothing()
    {
        Server.Next("SubmitGuildMember").StaySilent();
        GuildRpcHelper.SubmitGuildMember(World.Guilds[1].Record.GuildId, (_, failure) => ends.Add((null, failure)));
        Pass(15.1f);
        Assert.IsType<TTransportException>(Assert.Single(ends).Failure);
        Assert.Null(Player.Guild);
    }

    [Fact]
    public void A_dropped_line_takes_nobody_else_and_leads_back_to_the_same_account()
    {
        // A second client, there to show that dropping the player's line leaves other lines open.
        var guest = Server.Connect(World["Wren"]);
        Server.Next("GetGuildList").DropLine();
        AskForGuilds();
        Pass(0.1f);
        Assert.Equal((false, false, true), (NetOrin2.NevlinController.LobbyConnected, Player.IsOnline, guest.Line.IsOpen));

        Assert.True(Ask<bool>(NetOrin2.NevlinController.TryReconnectLobbyServer));
        Assert.Equal((Player, true), (Server.CallsOf("Restore").Single().From, Player.IsOnline));
    }

    [Fact]
    public void A_second_sign_in_ends_the_first()
    {
        // TestServer.Caller sends the notice before it closes the earlier line; the other way
        // round it could not arrive.
        var isTold = false;
        Rpc.I.authNotiRpcProcessor.OnBattleDisconnectNoti += () => isTold = true;
        Server.Connect(Player);
        Assert.Equal((true, false), (isTold, NetOrin2.NevlinController.LobbyConnected));
    }

    [Fact]
    public void The_server_ends_with_the_game()
    {
        Host.Dispose();
        Assert.True(Server.IsClosed);
    }

    private void AskForGuilds() => GuildRpcHelper.GetGuildList((guilds, failure) => ends.Add((guilds, failure)));
}
