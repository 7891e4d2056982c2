namespace Journeys;

/// <summary>The main screen of a player of some weeks, while rider and mount stand about.</summary>
public abstract class LobbyMeasurement(string name, double limit, bool isDrawn) : FrameTime($"{name} in the lobby", limit, isDrawn)
{
    protected override IEnumerator Show() => new LobbyPlaceSheet().Show();
}

public sealed class LobbyFrame() : LobbyMeasurement("frame", 33, isDrawn: true);

public sealed class LobbyWork() : LobbyMeasurement("the game's share of a frame", 4, isDrawn: false);

/// <summary>Both riders gallop, and their battle is never announced.</summary>
public sealed class MatchingFrame() : LobbyMeasurement("frame of a matching", 33, isDrawn: true)
{
    protected override IEnumerator Show()
    {
        yield return new MatchOutlineSheet().Show();
        TimeScheduler.I.ClearSchedule();
    }
}
