namespace Game.Tests.Battle.Duels;

public sealed class MatchingTests : DuelTest
{
    public MatchingTests()
    {
        Preferences.Set(GuestLoginChecker.GUEST_LOGIN_KEY, Clock.Utc.Day);
        GameManager.I.SetGameState(EGameState.Lobby);
        GameManager.I.SetGotoLobby();
        AwaitLobby();
    }

    [Fact]
    public void A_match_leads_from_the_lobby_to_its_result()
    {
        Assert.True(AnteroomAndMatchingLogic.StartArenaMatching());
        AwaitDuel();
        Room.Enemy!.Status!.health = 1;
        Play(() => Room.BattleArenaResult is not null, "the result");
        Assert.True(Room.isWin);
        Assert.Equal((1, Saved.Player.Exp), (Saved.ArenaWins, Cache.Me.SelectedPlayer!.Exp));
    }
}
