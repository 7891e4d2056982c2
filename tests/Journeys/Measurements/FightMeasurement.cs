using Game.Tests.Battle.Fights;

namespace Journeys;

/// <summary>A fight in the window, played by the automatic archer: the reading that 95 of 100 frames do not exceed.</summary>
public abstract class FightMeasurement(string name, string unit, double limit, int stageId, int duel = 0, int raid = 0)
    : Measurement(name, unit, limit)
{
    private const int Frames = 300, WarmUp = 100;

    /// <summary>Each frame holds the same stretch of the fight, however long it takes.</summary>
    protected virtual bool IsStepped => false;

    public override double Take()
    {
        var readings = new List<double>();
        Stage.InWindow("", Steps(), IsStepped);
        readings.RemoveRange(0, WarmUp);
        readings.Sort();
        return readings[readings.Count * 95 / 100];

        IEnumerator Steps()
        {
            yield return SetOut(stageId, duel, raid);
            yield return Wait.Until(() => GameStateManager.I.NowState == GameStateManager.GameState.BATTLE);
            Cache.Room.Enemy!.Status!.health *= 10;
            AutoAttack.I.PlayAutoAttack(true);
            World.Current.Worked = seconds => readings.Add(Reading(seconds));
            yield return Aim(() => readings.Count >= Frames);
        }
    }

    /// <summary>Into the first fight of a window that has just opened.</summary>
    /// <param name="duel">The map of a duel that takes the stage's place.</param>
    public static IEnumerator SetOut(int stageId, int duel = 0, int raid = 0)
    {
        Downloads.Pretend();
        yield return Stage.EnterGame();
        new OfflineProxyBattleLoader { StageId = stageId, Duel = duel, Raid = raid }.Begin();
    }

    /// <summary>The automatic archer only draws and lets go: the mouse keeps the opponent's head under the crosshair.</summary>
    public static IEnumerator Aim(Func<bool> until)
    {
        var mouse = World.Current.Sent;
        mouse.Enqueue(new(InputKind.ButtonDown, Input.Pointer, 1));
        while (!until())
        {
            // A hand is no slower on a busy computer, whose frames are few.
            var haste = Math.Clamp(Clock.RealFrameTime * 30, 1, 7);
            mouse.Enqueue(new(InputKind.PointerPushed, Hand.MoveTowards(HitPoint.Head) * haste));
            yield return null;
        }
        mouse.Enqueue(new(InputKind.ButtonUp, Input.Pointer, 1));
    }

    /// <param name="seconds">What the frame's work took.</param>
    protected abstract double Reading(double seconds);
}

/// <summary>Or in another land: <c>STAGE=55 ./test bench FightFrame</c>.</summary>
public sealed class FightFrame() : FrameOfFight(Land == 1 ? "a wolf" : $"stage {Land}", Land)
{
    private static int Land => int.Parse(Environment.GetEnvironmentVariable("STAGE") ?? "1");
}

/// <summary>Or another one: <c>CHAPTER=3 ./test bench GiantFrame</c>.</summary>
public sealed class GiantFrame() : FrameOfFight("a giant", 10 * Chapter)
{
    internal static int Chapter => int.Parse(Environment.GetEnvironmentVariable("CHAPTER") ?? "1");
}

public sealed class RaidFrame() : FrameOfFight("a giant, in a party of four", 10, raid: GiantFrame.Chapter);

/// <summary>On the ground with the most in sight, or on another: <c>GROUND=2 ./test bench DuelFrame</c>.</summary>
public sealed class DuelFrame() : FrameOfFight($"a rider on ground {Ground}", 1, duel: Ground)
{
    private static int Ground => int.Parse(Environment.GetEnvironmentVariable("GROUND") ?? "5");
}

public sealed class FightGarbage() : GarbageOfFight("a wolf", 1);

public sealed class GiantGarbage() : GarbageOfFight("a giant", 10);
public sealed class RaidGarbage() : GarbageOfFight("a giant, in a party of four", 10, raid: 1);

public sealed class DuelGarbage() : GarbageOfFight("a rider", 1, duel: 1);

public abstract class FrameOfFight(string enemy, int stageId, int duel = 0, int raid = 0)
    : FightMeasurement($"frame of a fight with {enemy} (95 of 100)", "ms", 33, stageId, duel, raid)
{
    protected override double Reading(double seconds) => seconds * 1000;
}

public abstract class GarbageOfFight(string enemy, int stageId, int duel = 0, int raid = 0)
    : FightMeasurement($"garbage of a frame with {enemy} (95 of 100)", "KB", 20, stageId, duel, raid)
{
    private long before = GC.GetAllocatedBytesForCurrentThread();

    protected override bool IsStepped => true;

    protected override double Reading(double seconds)
    {
        var (last, now) = (before, GC.GetAllocatedBytesForCurrentThread());
        before = now;
        return (now - last) / 1024d;
    }
}
