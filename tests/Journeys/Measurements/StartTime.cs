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

/// <summary>A new player, with all downloads before him: the field is seen and the aim follows the mouse, while the banner still says "Ready".</summary>
public sealed class FirstFightTime() : TimeFromStart("start to the first playable frame", 5,
    static () => PlayerManager.I.RepPlayer is not null && !LoadingViewerUtil.IsBattleLoading);
