namespace Game.Tests.Net;

public sealed class PingCheckTests : WorldTest
{
    private static string? Sign => PingCheck.I.PingSprite!.IsOn ? PingCheck.I.PingSprite.Picture : null;

    [Theory]
    [InlineData(0, null)]
    [InlineData(0.2f, "Wireless_fair")]
    [InlineData(0.6f, "Wireless_error")]
    [InlineData(120, "Wireless_error")]
    public void The_time_that_a_stamp_takes_to_come_back_chooses_the_sign(float seconds, string? sign)
    {
        var stamp = Send();
        Echo(stamp + 1);
        Assert.False(PingCheck.I.doLobbypingcheck);
        Pass(seconds);
        Echo(stamp);
        Assert.Equal((sign, true), (Sign, PingCheck.I.doLobbypingcheck));
        Pass(1.6f);
        Assert.Null(Sign);
    }

    [Fact]
    public void A_lost_ping_stops_the_measuring_until_the_line_is_new()
    {
        Send();
        PingCheck.I.LobbyPingCheck();
        Server.Settle();
        Assert.Single(Server.Calls);
        PingCheck.I.doLobbypingcheck = true;
        Send();
        Assert.Equal(2, Server.Calls.Count);
    }

    private long Send()
    {
        Host.Run(2);
        Server.Next("PingEx").StaySilent();
        PingCheck.I.LobbyPingCheck();
        var stamp = Clock.Utc.ToBinary();
        Server.Settle();
        return stamp;
    }

    private void Echo(long stamp)
    {
        Player.Notify<AuthNotiRPC.Client>().OnPingEx(stamp);
        Server.Settle();
    }
}
