using System.Diagnostics;

namespace Journeys;

/// <summary>From the start of the built program to the first frame of the sign-in, with files that were read before.</summary>
public sealed class StartTime : Measurement
{
    public override string Name => "start to sign-in";
    public override string Unit => "s";
    public override double Limit => 2.5;

    public override double Take()
    {
        // This process has opened the program's files already.
        var seen = double.PositiveInfinity;
        Stage.InWindow("Main", Wait());
        return seen;

        IEnumerator Wait()
        {
            yield return Engine.Wait.Until(() => Scenes.Active.Name == nameof(SceneType.LoginNetTest));
            yield return Engine.Wait.FrameEnd;
            seen = (DateTime.Now - Process.GetCurrentProcess().StartTime).TotalSeconds;
        }
    }
}
