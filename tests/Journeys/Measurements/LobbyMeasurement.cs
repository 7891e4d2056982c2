namespace Journeys;

/// <summary>The main screen of a player of some weeks, while rider and mount stand about.</summary>
public abstract class LobbyMeasurement(string name, double limit, bool isDrawn) : Measurement
{
    private const int Frames = 400, WarmUp = 100;

    public override string Name => $"{name} in the lobby (95 of 100)";
    public override string Unit => "ms";
    public override double Limit => limit;

    public override double Take()
    {
        var times = new List<double>();
        Stage.InWindow("", Steps());
        return times.Skip(WarmUp).Order().ElementAt((times.Count - WarmUp) * 95 / 100) * 1000;

        IEnumerator Steps()
        {
            Downloads.Pretend();
            yield return Show();
            var picture = World.Current.Picture;
            if (!isDrawn) World.Current.Picture = null;
            World.Current.Worked = times.Add;
            yield return Wait.Until(() => times.Count >= Frames);
            World.Current.Picture = picture;
        }
    }

    protected virtual IEnumerator Show() => new LobbyPlaceSheet().Show();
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
