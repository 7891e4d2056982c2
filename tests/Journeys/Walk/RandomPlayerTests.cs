/*
 * Runs the random player from fixed seeds, so a failure can be played again. Two tests expect
 * walks without complaint; the last one breaks something before each move and expects Play to
 * return the matching fault.
 */
namespace Journeys;

public class RandomPlayerTests
{
    private const int ShortWalk = 150;
    /// <summary>The lobby has much to press before chance leads to a fight.</summary>
    private const int LongWalk = 600;

    [Fact]
    public void A_random_player_is_never_stuck()
    {
        var complaints = Stage.SideBySide(["1", "2", "3"], 1, seed => ["wander", $"{ShortWalk}", seed[0]]);
        Assert.True(complaints == "", complaints);
    }

    [Fact]
    public void A_new_random_player_makes_a_rider_and_finds_a_fight()
    {
        var report = new StringWriter();
        // Seed 8 is even, so he comes to the title as a new player.
        Assert.Null(RandomPlayer.Play(LongWalk, 8, report));
        Assert.DoesNotContain(nameof(CharacterNameInputPopup), report.ToString());
        Assert.DoesNotContain(" 0 of them in fights", report.ToString());
    }

    /// <summary>
    /// Each text is both the fault sought in the result and, by a word within it, the choice of
    /// what to break. With the cameras off, waiting adds no moves, so the walk lasts until patience
    /// runs out after 1,800 frames.
    /// </summary>
    [Theory]
    [InlineData("logged Error")]
    [InlineData("The wait for a request does not end")]
    [InlineData("Nothing is left to press")]
    [InlineData("where the account has")]
    [InlineData("changes that were not saved")]
    [InlineData("has a debt")]
    [InlineData("of which")]
    public void A_random_player_notices(string fault) => Assert.Contains(fault, RandomPlayer.Play(ShortWalk, 1, TextWriter.Null, () =>
    {
        if (fault.StartsWith("logged")) EngineLog.Write(LogKind.Error, "broken");
        else if (fault.Contains("wait")) UIManager.I.ShowLoadingView(false);
        else if (fault.Contains("saved")) Books.Saved!.Selected.SweepsToday++;
        else if (fault.Contains("debt")) Books.Saved!.Selected.Player.EventCoin = -1;
        else if (fault.Contains("which")) Books.Saved!.Selected.Costume.Helmet = Books.Saved.Selected.Costume.Chest;
        else if (fault.Contains("account")) Cache.Me.Account.Cash++;
        else foreach (var camera in Scenes.All<EventCamera>()) camera.IsOn = false;
    }));
}
