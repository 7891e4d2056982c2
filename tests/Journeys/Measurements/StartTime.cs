using System.Diagnostics;

namespace Journeys;

/// <summary>From the start of the built program to the end of the first frame in which something holds, with files that were read before.</summary>
public abstract class TimeFromStart(string name, double limit, Func<bool> isThere) : Measurement
{
    public override string Name => name;
    public override string Unit => "s";
    public override double Limit => limit;

    public override double Take()
    {
        // This process has opened the program's files already.
        var seen = double.PositiveInfinity;
        Stage.InWindow("Main", Wait());
        return seen;

        IEnumerator Wait()
        {
            yield return Engine.Wait.Until(isThere);
            yield return Engine.Wait.FrameEnd;
            seen = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        }
    }
}

public sealed class StartTime() : TimeFromStart("start to sign-in", 2.5, static () => Scenes.Active.Name == nameof(SceneType.LoginNetTest));

/// <summary>The second start of a player who presses at once; the program's end is counted with it.</summary>
public sealed class LobbyTime : Measurement
{
    public override string Name => "start to the lobby";
    public override string Unit => "s";
    public override double Limit => 5;

    public override double Take()
    {
        using var home = new Scratch();
        string[] start = ["play", "Title"];
        if (OwnProcess.Run(start, Console.Error, home) != 0) return double.PositiveInfinity;
        var watch = Stopwatch.StartNew();
        return OwnProcess.Run(start, Console.Error, home) == 0 ? watch.Elapsed.TotalSeconds : double.PositiveInfinity;
    }
}
