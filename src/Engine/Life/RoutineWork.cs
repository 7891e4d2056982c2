/*
 * Runs each routine as a stack of enumerators in Parts, of which the topmost one steps. Start
 * takes the first steps at once; after that, Run is called for each moment and advances the
 * routines whose wait is over. Advance repeats Step until the routine waits for a moment, waits
 * for another routine, or ends. End wakes the waiting routines from within the same call, unless
 * the routine was stopped. Ended routines stay in the running list until Run has finished its
 * loop.
 */
namespace Engine;

/// <summary>The scheduler of coroutines: runs step routines, in the order in which they were started.</summary>
internal sealed partial class RoutineWork(World world)
{
    private const int MostStepsAtOnce = 10_000;

    private readonly List<StepRoutine> running = [];
    /// <summary>
    /// Counts the frame ends themselves: a wait begun earlier in a frame is over at that frame's
    /// end, one begun during the frame end only at the next.
    /// </summary>
    private int frameEnds;

    public int Count => running.Count(r => r.Running);
    public int Parked => running.Count(r => r.IsParked);

    public StepRoutine Start(Component owner, IEnumerator steps)
    {
        var routine = new StepRoutine(owner, steps);
        if (!owner.Owner.InScene || owner.IsDead)
        {
            EngineLog.Write(LogKind.Warning, $"{owner.GetType().Name} of {owner.Owner.Path} is off: its routine does not run");
            // Counts as done without having taken a step, so that a routine that yields it goes on
            // instead of waiting.
            routine.End = StepRoutine.Ending.Done;
            return routine;
        }
        // Listed before the first steps, because these may already end the routine, and End takes
        // it off the owner's list.
        running.Add(routine);
        owner.Routines.Add(routine);
        Advance(routine);
        return routine;
    }

    public void Run(Wait.Moment moment)
    {
        if (moment == Wait.Moment.FrameEnd)
            frameEnds++;
        // The count is fixed first: routines started during the loop have just taken their first
        // steps and wait for the next run. Nothing is removed before the loop is over, so the
        // indices hold.
        for (int i = 0, count = running.Count; i < count; i++)
            if (running[i] is { Running: true, Wait: { } wait } routine && wait.When == moment
                && routine.Since < Counted(moment) && IsOver(routine, wait))
                Advance(routine);
        running.RemoveAll(static r => !r.Running);
    }

    /// <summary>Ends a routine whatever it does; who waits for it is not woken.</summary>
    public static void Stop(StepRoutine routine)
    {
        if (routine.Running)
            End(routine, StepRoutine.Ending.Stopped);
    }

    /// <summary>
    /// The counter against which Since is compared. A wait begun at fixed step 7 can be over at
    /// step 8 at the earliest, however short it is.
    /// </summary>
    private int Counted(Wait.Moment moment) => moment switch
    {
        Wait.Moment.FixedStep => world.Clock.Steps,
        Wait.Moment.FrameEnd => frameEnds,
        _ => world.Clock.Frame,
    };

    private bool IsOver(StepRoutine routine, Wait wait)
    {
        try
        {
            return wait.IsOver(world.Clock, routine.Due);
        }
        catch (Exception e)
        {
            Log(routine, e);
            // A wait that throws fails its routine, which still wakes those that wait for it.
            End(routine, StepRoutine.Ending.Failed);
            return false;
        }
    }

    /// <summary>Runs steps until the routine waits or ends.</summary>
    private void Advance(StepRoutine routine)
    {
        // Run passes over a routine without a Wait; one that waits for another routine is woken by
        // End alone.
        routine.Wait = null;
        routine.Other = null;
        for (var steps = 0; routine.Running; steps++)
        {
            if (steps == MostStepsAtOnce)
            {
                EngineLog.Write(LogKind.Error, $"A routine of {Name(routine)} went on {MostStepsAtOnce} times without waiting");
                // A routine that never waits would hang the game, so it is made to wait for a
                // frame and then goes on.
                Begin(routine, Wait.Frame);
                return;
            }
            var hasWork = Step(routine, out var yielded);
            if (!routine.Running)
            {
                Dispose(routine); // it was stopped from inside
                return;
            }
            // A nested part has ended, and the one below goes on at once, without losing a frame.
            if (!hasWork)
                continue;
            switch (yielded)
            {
                case Wait wait when IsOverAtOnce(routine, wait):
                    break;
                // A stopped routine is not among these: whoever yields one waits until it is
                // stopped itself.
                case StepRoutine { End: StepRoutine.Ending.Done or StepRoutine.Ending.Failed }:
                    break;
                case StepRoutine other:
                    routine.Other = other;
                    (other.Waiters ??= []).Add(routine);
                    return;
                case IEnumerator part:
                    // The new topmost part takes its first step in the next turn of this loop.
                    routine.Parts.Add(part);
                    break;
                default:
                    // IsOverAtOnce may have thrown and ended the routine. Null and any other value
                    // without a case of its own wait for one frame.
                    if (routine.Running)
                        Begin(routine, yielded as Wait ?? Wait.Frame);
                    return;
            }
        }
    }

    private void Begin(StepRoutine routine, Wait wait)
    {
        routine.Wait = wait;
        routine.Due = wait.Due(world.Clock);
        routine.Since = Counted(wait.When);
    }

    private static bool IsOverAtOnce(StepRoutine routine, Wait wait)
    {
        try
        {
            return wait.IsOverAtOnce;
        }
        catch (Exception e)
        {
            Log(routine, e);
            End(routine, StepRoutine.Ending.Failed);
            return false;
        }
    }

    /// <summary>
    /// One step of the topmost part. A part that ends or fails gives way to what lies below it; the last one ends the routine.
    /// </summary>
    private static bool Step(StepRoutine routine, out object? yielded)
    {
        yielded = null;
        var part = routine.Parts[^1];
        var hasFailed = false;
        // While this is set, End leaves the disposal to Advance, since an enumerator cannot be
        // disposed properly in the middle of its own step.
        routine.IsInside = true;
        try
        {
            if (part.MoveNext())
            {
                yielded = part.Current;
                return true;
            }
        }
        catch (Exception e)
        {
            Log(routine, e);
            hasFailed = true;
        }
        finally
        {
            routine.IsInside = false;
        }
        if (!routine.Running)
            return false;
        // A failure ends only the part in which it happened; the routine itself fails only with
        // its last part.
        if (routine.Parts.Count == 1)
            End(routine, hasFailed ? StepRoutine.Ending.Failed : StepRoutine.Ending.Done);
        else
            routine.Parts.RemoveAt(routine.Parts.Count - 1);
        return false;
    }

    private static void End(StepRoutine routine, StepRoutine.Ending ending)
    {
        routine.End = ending;
        routine.Owner.Routines.Remove(routine);
        if (!routine.IsInside)
            Dispose(routine);
        // Each waiter runs on inside this call, so one may stop another before its turn; hence the
        // check in the loop.
        if (ending != StepRoutine.Ending.Stopped && routine.Waiters is { } waiters && routine.Owner.Owner.World is { } world)
            foreach (var waiter in waiters)
                if (waiter.Running)
                    world.Routines.Advance(waiter);
    }

    /// <summary>Runs what stands in <c>finally</c>, the innermost part first.</summary>
    private static void Dispose(StepRoutine routine)
    {
        while (routine.Parts.Count > 0)
        {
            var part = routine.Parts[^1];
            // Taken off before its disposal, so that no part is disposed twice; an exception is
            // logged and the parts below still get their turn.
            routine.Parts.RemoveAt(routine.Parts.Count - 1);
            try
            {
                (part as IDisposable)?.Dispose();
            }
            catch (Exception e)
            {
                Log(routine, e);
            }
        }
    }

    private static void Log(StepRoutine routine, Exception e) => EngineLog.Write(e, $"a routine of {Name(routine)}");
    private static string Name(StepRoutine routine) => $"{routine.Owner.GetType().Name} of {routine.Owner.Owner.Path}";
}
