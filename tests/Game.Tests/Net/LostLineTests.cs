namespace Game.Tests.Net;

/// <summary>The lobby's line breaks in the lobby, and is found again.</summary>
public sealed class LostLineTests : WorldLobbyTest
{
    private static NetworkNevlinController Network => NetOrin2.NevlinController;

    public LostLineTests()
    {
        EnterLobby();
        Network.ForceCloseSocket();
    }

    [Fact]
    public void What_a_lost_call_has_bought_is_in_the_bag_when_the_line_is_back()
    {
        Player.Rider.Player.Gold -= 500;
        var bought = Player.Rider.Receive(20010, 1, Player.Account)[0];
        Assert.True(Ask<bool>(Network.TryReconnectLobbyServer));
        Pass(0.5f);
        Assert.Equal(Player.Rider.Player.Gold, Cache.Me.SelectedPlayer!.Gold);
        Assert.Contains(Cache.Me.ListPlayerItem, item => item.ItemUiid == bought.ItemUiid);
    }

    [Fact]
    public void The_chat_is_heard_again_when_the_line_is_back()
    {
        List<string> heard = [];
        Rpc.I.chatNotiRpcProcessor.OnReceiveChatMessage += line => heard.Add(line.Text);
        Assert.True(Ask<bool>(Network.TryReconnectLobbyServer));
        Pass(0.5f);
        World["Bo"].Do<ChatService>(his => his.Say("Evening"));
        Server.Settle();
        Assert.Equal(["Evening"], heard);
    }

    [Fact]
    public void The_new_line_is_measured_though_a_ping_was_lost_with_the_old_one()
    {
        PingCheck.I.doLobbypingcheck = false;
        Assert.True(Ask<bool>(Network.TryReconnectLobbyServer));
        Pass(21);
        Assert.NotEmpty(Server.CallsOf("PingEx"));
    }

    [Fact]
    public void A_line_on_which_nobody_is_signed_in_is_none()
    {
        Server.Next("Restore").Refuse();
        Refused(ContentsErrorCode.InvalidRequest, () => Ask<bool>(Network.TryReconnectLobbyServer));
        Assert.False(Network.LobbyConnected);
        Assert.True(Ask<bool>(Network.TryReconnectLobbyServer));
    }
}
