using Thrift;
using Thrift.Transport;

namespace Game.Tests.Net;

/// <summary>What the player sees of failed calls.</summary>
public sealed class FailureTests : ServerTest
{
    private readonly List<string> heard = [];

    public FailureTests() : base(true)
    {
        Connect(true);
        Cache.Me.Account.LastPlayerId = MakeRider().Player.PlayerId;
        Network.SetLobbyConnectionState(LobbyConnectionState.PlayerSelected);
    }

    private static NetworkNevlinController Network => NetOrin2.NevlinController;
    private static Popup_LabelOnlyPopup? Box => Scenes.All<Popup_LabelOnlyPopup>().SingleOrDefault(box => box.IsShow);
    private static Popup_ReconnectPopup Question => Assert.Single(Scenes.All<Popup_ReconnectPopup>(), dialog => dialog.IsShow);
    private static bool IsHeldBack => PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SHOP_BUY);

    [Theory]
    [InlineData(ContentsErrorCode.InventoryIsFull, "", "\n(4050)", true, "closed")]
    [InlineData(ContentsErrorCode.ErrorWithMessage, " Too late ", "Too late\n(1000)", true, "closed")]
    [InlineData(ContentsErrorCode.ErrorWithMessage, " ", null, true, "closed")]
    [InlineData(ContentsErrorCode.NotPopUpThrowOut, "", null, true, "")]
    [InlineData(ContentsErrorCode.KickPeopleMessage, "", "KickPeopleMessage", true, "quit")]
    [InlineData(ContentsErrorCode.DuplicationAccess, "", "DuplicationAccess", false, "quit")]
    [InlineData(ContentsErrorCode.UnderMaintenance, "", "UnderMaintenance", false, "restart")]
    [InlineData(null, "", "\n(65537)", true, "closed")]
    public void A_refusal_is_told_and_leads_on(ContentsErrorCode? code, string why, string? ending, bool staysConnected, string then)
    {
        Exception failure = code is { } refusal ? new Orin2Exception { ErrorCode = refusal, Why = why } : new TApplicationException();
        RpcExceptionHandling.ShowCommonPopup(failure, () => heard.Add("closed"));
        Assert.Equal(staysConnected, Network.LobbyConnected);
        Assert.Equal(ending is not null, Box.Alive());
        if (Box is var box && box)
        {
            Assert.EndsWith(ending!, box.Label1Basic.Text);
            box.Click_ButtonOK();
        }
        if (Scenes.Find("RestartHelper")) heard.Add("restart");
        else Host.Run();
        if (Host.HasQuit) heard.Add("quit");
        Assert.Equal(then, string.Join(" ", heard));
    }

    [Fact]
    public void The_same_refusal_twice_is_one_box_that_answers_both()
    {
        foreach (var name in new[] { "first", "second" })
            RpcExceptionHandling.ShowCommonPopup(Orin2Exception.NotServed(), () => heard.Add(name));
        Box!.Click_ButtonOK();
        Assert.Equal(["first", "second"], heard);
    }

    [Fact]
    public void After_a_time_out_the_player_is_asked_once_and_everyone_hears_the_end()
    {
        TimeOut("first");
        TimeOut("second");
        UIManager.BaseScene!.BackDialog();
        Assert.True(IsHeldBack);
        Question.ReconnectButton.Clicked.Call();
        Until(() => heard.Count == 2);
        Assert.Equal(["first", "second"], heard);
        Assert.True(Network.LobbyConnected);
        Assert.False(UIManager.I.IsLoadingView() || IsHeldBack);

        // Some calls are never answered. They would cost one line after the other.
        TimeOut("third");
        Assert.True(Network.LobbyConnected && Box.Alive());

        // A line that has said nothing else meanwhile is dead.
        Pass(16.1f);
        TimeOut("fourth");
        Assert.False(Network.LobbyConnected);
    }

    /// <summary>The lobby does not know him, so it cannot take him back.</summary>
    [Fact]
    public void Who_has_no_rider_yet_begins_again_with_the_title()
    {
        Cache.Me.Account.LastPlayerId = 0;
        TimeOut("first");
        TimeOut("second");
        Question.ReconnectButton.Clicked.Call();
        Until(() => Scenes.First<RestartHelper>());
        Assert.Single(Scenes.All<RestartHelper>());
    }

    [Fact]
    public void A_dialog_that_went_with_its_scene_holds_no_request_back()
    {
        TimeOut("first");
        Question.Owner.DestroyNow();
        TimeScheduler.I.Run(0.1f);
        Assert.Equal(["first"], heard);
        Assert.False(IsHeldBack);
    }

    [Theory, InlineData(MatchType.PvPLeague, 1), InlineData(MatchType.PvE, 0)]
    public void Only_a_match_is_lost_with_its_server(MatchType match, int toasts)
    {
        Cache.Room.MyMatchType = match;
        RpcExceptionHandling.ShowBattleException(new Orin2NetException());
        Pass(2.2f);
        Assert.Equal(toasts, Scenes.All<SimpleToastPopup>().Count());
        Pass(0.3f);
        Assert.Empty(Scenes.All<SimpleToastPopup>());
    }

    private void TimeOut(string name) =>
        RpcExceptionHandling.ShowCommonPopup(new TTransportException(TTransportException.ExceptionType.TimedOut, "late"),
            () => heard.Add(name));
}
