using System.Diagnostics;

namespace Journeys;

/// <summary>
/// From the start of the built program to the end of the frame in which some steps end, with files that were read before.
/// </summary>
public abstract class TimeFromStart(string name, double limit) : Measurement(name, "s", limit)
{
    public override double Take()
    {
        var watch = Stopwatch.StartNew();
        if (!Prepare()) return double.PositiveInfinity;
        var (uncounted, seen) = (watch.Elapsed, double.PositiveInfinity);
        Stage.InWindow("Main", Measure());
        return seen;

        IEnumerator Measure()
        {
            yield return Steps();
            yield return Wait.FrameEnd;
            seen = (DateTime.Now - Process.GetCurrentProcess().StartTime - uncounted).TotalSeconds;
        }
    }

    /// <summary>Not counted. False when it failed.</summary>
    protected virtual bool Prepare() => true;

    protected abstract IEnumerator Steps();
}

public sealed class StartTime() : TimeFromStart("start to sign-in", 2.5)
{
    protected override IEnumerator Steps()
    {
        yield return Wait.Until(static () => Scenes.Active.Name == nameof(SceneType.LoginNetTest));
    }
}

/// <summary>The second start of a player who presses at once.</summary>
public sealed class LobbyTime() : TimeFromStart("start to the lobby", 5)
{
    protected override bool Prepare() => OwnProcess.Run(["play", "Title"], Console.Error, sharesFiles: true) == 0;

    protected override IEnumerator Steps() => new TitleJourney().Play();
}
