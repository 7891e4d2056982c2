namespace Journeys;

public class WalkTests
{
    /// <summary>The game's state is static, so several processes share the way. Starting one costs as much as two sheets.</summary>
    [Fact]
    public void The_walk_finds_no_flaw_in_any_sheet()
    {
        var walked = Registered<Sheet>.All.Keys.Where(name => Registered<Sheet>.Make(name)!.IsWalked);
        var complaints = Stage.SideBySide(walked, 12, names => ["walk", .. names.Select(name => "=" + name)]);
        Assert.True(complaints == "", complaints);
    }

    [Fact]
    public void Every_screen_dialog_and_tab_has_a_sheet()
    {
        var shown = Registered<Sheet>.All.Keys.SelectMany(name => Registered<Sheet>.Make(name)!.Shows);
        var without = Stage.Screens.Except(shown).Select(type => type.Name).ToList();
        Assert.True(without.Count == 0, $"No sheet shows {string.Join(", ", without)}");
    }
}
