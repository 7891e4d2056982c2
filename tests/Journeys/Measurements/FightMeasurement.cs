using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>The first fight in the window, played by the automatic archer: the reading that 95 of 100 frames do not exceed.</summary>
public abstract class FightMeasurement(string name, string unit, double limit) : Measurement
{
    private const int Frames = 300, WarmUp = 100;

    public override string Name => name;
    public override string Unit => unit;
    public override double Limit => limit;

    public override double Take()
    {
        var readings = new List<double>();
        Stage.InWindow("Main", Steps());
        readings.RemoveRange(0, WarmUp);
        readings.Sort();
        return readings[readings.Count * 95 / 100];

        IEnumerator Steps()
        {
            yield return Wait.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
            Cache.Room.Enemy!.Status!.health *= 10;
            AutoAttack.I.PlayAutoAttack(true);
            World.Current.Worked = seconds => readings.Add(Reading(seconds));
            yield return Aim(() => readings.Count >= Frames);
        }
    }

    /// <summary>The automatic archer only draws and lets go: the mouse keeps the opponent's head under the crosshair.</summary>
    public static IEnumerator Aim(Func<bool> until)
    {
        var mouse = World.Current.Sent;
        mouse.Enqueue(new(InputKind.ButtonDown, Input.Pointer, 1));
        while (!until())
        {
            mouse.Enqueue(new(InputKind.PointerPushed, Hand.MoveTowards(HitPoint.Head)));
            yield return null;
        }
        mouse.Enqueue(new(InputKind.ButtonUp, Input.Pointer, 1));
    }

    /// <param name="seconds">What the frame's work took.</param>
    protected abstract double Reading(double seconds);
}

public sealed class FightFrame() : FightMeasurement("frame of a fight (95 of 100)", "ms", 33)
{
    protected override double Reading(double seconds) => seconds * 1000;
}

public sealed class FightGarbage() : FightMeasurement("garbage of a fight's frame (95 of 100)", "KB", 20)
{
    private long before = GC.GetAllocatedBytesForCurrentThread();

    protected override double Reading(double seconds)
    {
        var (last, now) = (before, GC.GetAllocatedBytesForCurrentThread());
        before = now;
        return (now - last) / 1024d;
    }
}
