/*
 * Keeps the delayed and repeating calls of components, sorted by due game time. CallLater inserts
 * them, CallDue gathers what is due and then runs it, and Cancel takes them out, even in the
 * middle of such a run.
 */
namespace Engine;

internal sealed partial class RoutineWork
{
    private sealed class LaterCall(Component owner, Action method, long every)
    {
        public readonly Component Owner = owner;
        public readonly Action Method = method;
        public readonly long Every = every;
        public long Due;
        /// <summary>
        /// Frame in which the call was asked for or last ran; it runs only in a later one, even
        /// with a wait of zero.
        /// </summary>
        public int Since;
        public bool IsOver;
    }

    /// <summary>In the order in which they are due; equal times in the order of asking.</summary>
    private readonly List<LaterCall> later = [];
    /// <summary>
    /// Gathered first, because the methods called may change the other list.
    /// </summary>
    private readonly List<LaterCall> due = [];

    public void CallLater(Component owner, Action method, float seconds, float every)
    {
        var time = world.Clock.Game + GameClock.Waiting(seconds);
        Insert(new(owner, method, GameClock.Waiting(every)) { Due = time, Since = world.Clock.Frame });
    }

    public void Cancel(Component owner, Action? method)
    {
        // Without a method, all calls of the owner go. The flag also stops those that CallDue has
        // already gathered.
        foreach (var call in later)
            if (ReferenceEquals(call.Owner, owner) && (method == null || method == call.Method))
                call.IsOver = true;
        later.RemoveAll(static c => c.IsOver);
    }

    public void CallDue()
    {
        foreach (var call in later)
            if (call.Due > world.Clock.Game)
                break;
            else if (call.Since < world.Clock.Frame)
                due.Add(call);
        foreach (var call in due)
            if (!call.IsOver)
                Call(call);
        due.Clear();
    }

    private void Call(LaterCall call)
    {
        later.Remove(call);
        if (call.Every > 0)
        {
            // With Due 100, Every 10 and the clock at 135, the next Due is 135, not 110. Inserting
            // before the call lets the method cancel its own repetition.
            call.Due = Math.Max(call.Due + call.Every, world.Clock.Game); // at most once a frame, and no burst after a long one
            call.Since = world.Clock.Frame;
            Insert(call);
        }
        try
        {
            call.Method();
        }
        catch (Exception e)
        {
            EngineLog.Write(e, $"a delayed call of {call.Owner.GetType().Name} of {call.Owner.Owner.Path}");
        }
    }

    private void Insert(LaterCall call)
    {
        // Searched from the end and past later times only, so an equal time goes behind those
        // already there.
        var place = later.Count;
        while (place > 0 && later[place - 1].Due > call.Due)
            place--;
        later.Insert(place, call);
    }
}
