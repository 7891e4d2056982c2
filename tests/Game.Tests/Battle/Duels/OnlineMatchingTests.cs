/*
 * Drives the search for an arena match into its failures, with the server's answers set per call.
 * Each test prepares the answer first, then calls Search, then causes the trouble. Three of them
 * must end in AwaitMainScreen, while a refused cancel leaves the search running.
 */
namespace Game.Tests.Battle.Duels;

/// <summary>A matching whose lobby refuses, is lost, or names a battle that cannot be reached.</summary>
public sealed class OnlineMatchingTests : WholeContent
{
    private readonly TestServer server;

    public OnlineMatchingTests()
    {
        server = TestServer.Start();
        server.SignIn();
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        GameManager.I.SetGameState(EGameState.Lobby);
        GameManager.I.SetGotoLobby();
        AwaitLobby();
    }

    [Fact]
    public void A_refused_request_is_told_and_leads_back()
    {
        server.Next("PvPMatchRequest").Refuse();
        Search();
        Scenes.All<Popup_LabelOnlyPopup>().Single(box => box.IsShow).OnBack();
        AwaitMainScreen();
    }

    [Fact]
    public void A_refused_cancel_only_takes_its_button_away()
    {
        // The request is accepted but no opponent follows, so the search stays open for the
        // cancel.
        server.Next("PvPMatchRequest").Answer(null);
        server.Next("PvPMatchRequestCancel").Answer(false);
        Search();
        Host.Press("CancleButton");
        Host.Run(60);
        Assert.False(MainStorage.PVPMatchingRoomForm!.CancleButton.IsActive);
    }

    [Fact]
    public void A_lobby_that_stays_lost_ends_the_matching()
    {
        server.Next("PvPMatchRequest").Answer(null);
        Search();
        server.Dispose();
        AwaitMainScreen();
    }

    [Fact]
    public void A_battle_that_cannot_be_reached_leads_back()
    {
        server.Next("PvPMatchRequest").Answer(null);
        Search();
        // The start is announced with an address where the connection is expected to fail, so the
        // way back is tested after a match was found.
        Rpc.I.pvPMatchNotiRpcProcessor.PvPMatchStartNoti(new() { Ip = "127.0.0.1", Port = 1 });
        AwaitMainScreen();
    }

    private void Search()
    {
        Assert.True(AnteroomAndMatchingLogic.StartArenaMatching());
        Host.Run(30);
    }

    /// <summary>
    /// Runs on for a while after the form appears, so that a late step of the matching would still
    /// be noticed. The flag must be down, or the next search could not begin.
    /// </summary>
    private void AwaitMainScreen()
    {
        Host.Until(() => UIManager.BaseScene!.currentForm is LobbyMainForm, "the main screen", 20);
        Host.Run(30);
        Assert.False(AnteroomAndMatchingLogic.IsMatchingAlreadyRequested);
        Assert.Equal(SceneStateId.Lobby, MainSceneManager.Instance!.StateControl.GetCurrentStateId());
    }
}
