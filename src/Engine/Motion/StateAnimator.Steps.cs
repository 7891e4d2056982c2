/*
 * Animate hands the scaled frame time to Move, which steps the layers in order, clears the
 * triggers they used and shows the pose. Step enters the start state or moves the running one on,
 * then makes the changes that code asked for or transitions allow. Hooks and clip events run amid
 * this and may begin everything anew or switch the object off, so the round noted in Move is
 * handed down, and false abandons the step.
 */
namespace Engine;

public partial class StateAnimator
{
    /// <summary>
    /// Ends a chain of states without clips that lead to each other in a circle.
    /// </summary>
    private const int MostChoices = 8;

    private sealed class Layer(LayerPlan plan)
    {
        public readonly LayerPlan Plan = plan;
        public float Weight;
        public StatePlan? State, Before, Asked;
        /// <summary>In lengths.</summary>
        public double Time, BeforeTime;
        /// <inheritdoc cref="Time"/>
        public float AskedShare, AskedTime;
        /// <summary>Seconds of the blend.</summary>
        public float Blended, Blend;
        /// <summary>Where a blend was interrupted: what is blended from then stands still.</summary>
        public Pose? Frozen;
        public bool IsFrozen, WasEntered, IsSeen;
        public bool IsBlending => Blended < Blend;

        public void Begin()
        {
            State = Plan.Start;
            Before = null;
            Asked = null;
            Weight = Plan.Weight;
            Time = 0;
            Blended = 0;
            Blend = 0;
            IsFrozen = false;
            WasEntered = false;
            IsSeen = false;
        }
    }

    internal override void Animate() => Move(stopped ? 0 : Clock.FrameTime * Speed);

    private void Move(float time)
    {
        if (!Ready) return;
        int now = round;
        for (int i = 0; i < layers.Length && Step(i, time, now); i++) { }
        // One trigger may move several layers in the same frame.
        foreach (var p in parameters)
            if (p.UsedBy >= 0) (p.Value, p.UsedBy) = (0, -1);
        if (Ready) ShowPose();
    }

    /// <summary>False when a called hook began everything anew.</summary>
    private bool Step(int index, float time, int now)
    {
        var layer = layers[index];
        if (layer.State is null) return true;
        if (!layer.WasEntered)
        {
            layer.WasEntered = true;
            if (!Enter(layer, null, index, now)) return false;
        }
        else if (!Advance(layer, index, time, now)) return false;

        for (int i = 0; i < MostChoices; i++)
        {
            if (layer.Asked is { } asked)
            {
                // A share of 0.25 of a 2 second clip at state speed 2 is 0.25 seconds; a state
                // without a clip gives 0, so no blend.
                float seconds = layer.AskedShare * PlainLength(layer.State);
                // Emptied before the change, so that what a hook asks for in there is kept.
                layer.Asked = null;
                if (!Change(layer, asked, seconds, layer.AskedTime, index, now)) return false;
            }
            else if (NextOf(layer, index) is { } next)
            {
                // Only marked: this layer reads 0 from now on, later layers still 1. It comes
                // before the change, as a hook that sets the trigger again takes the mark off.
                foreach (var c in next.Conditions)
                    if (parameters[c.Parameter].Kind == ParameterKind.Trigger) parameters[c.Parameter].UsedBy = index;
                if (!Change(layer, next.To, next.Blend, 0, index, now)) return false;
            }
            else break;
            // A state without a clip only chooses: the next one follows in the same frame.
            if (layer.State.Clip is not null) break;
        }
        return true;
    }

    private bool Advance(Layer layer, int index, float time, int now)
    {
        var state = layer.State!;
        double from = layer.Time;
        float speed = SpeedOf(state);
        if (layer.IsBlending)
        {
            layer.Blended += time;
            if (layer.Before?.Clip is { Length: > 0 } before) layer.BeforeTime += time * SpeedOf(layer.Before) / before.Length;
            if (!layer.IsBlending) (layer.Before, layer.IsFrozen) = (null, false);
        }
        // In lengths: 0.5 seconds at speed 1 add 0.25 to a 2 second clip. Without a clip it counts
        // plain seconds.
        layer.Time += state.Clip is { Length: > 0 } clip ? time * speed / clip.Length : time;
        if (!Call(state, Moment.Updated, Tell(layer, state), index, now)) return false;
        if (state.Clip is { Events.Count: > 0 } told && layer.Time > from)
        {
            // From the very start the span opens at -1, so that an event at 0 lies within it.
            ClipEvents.Tell(Owner, told.Events, from == 0 ? -1 : from * told.Length, layer.Time * told.Length, told.Length, told.Wrap);
            if (now != round || !Ready) return false;
        }
        return true;
    }

    /// <summary>
    /// The first that holds wins: those from any state, then the machines' from the inside
    /// outwards, the state's own last.
    /// </summary>
    private TransitionPlan? NextOf(Layer layer, int index)
    {
        var state = layer.State!;
        foreach (var t in layer.Plan.FromAny)
            if ((t.Again || t.To != state) && Holds(t, layer, index)) return t;
        for (var m = state.Machine; m is not null; m = m.Above)
            foreach (var t in m.Transitions)
                if ((t.Again || t.To != state) && Holds(t, layer, index)) return t;
        foreach (var t in state.Transitions)
            if (Holds(t, layer, index)) return t;
        return null;
    }

    private bool Holds(TransitionPlan t, Layer layer, int index)
    {
        // Time runs on past 1, so a share of 1.5 waits for one and a half lengths; without a clip
        // nothing is waited for.
        if (t.Share is { } share && layer.State!.Clip is not null && layer.Time < share) return false;
        foreach (var c in t.Conditions)
            if (!c.Holds(parameters[c.Parameter].UsedBy == index ? 0 : parameters[c.Parameter].Value)) return false;
        return true;
    }

    /// <summary>Old state left, its machines left, new machines entered, new state entered; the blend mixes only the poses.</summary>
    private bool Change(Layer layer, StatePlan to, float blend, double time, int index, int now)
    {
        var from = layer.State!;
        var left = Tell(layer, from);
        // A state that was never seen leaves the blend to the one that is entered in its place.
        if (layer.IsSeen)
        {
            // A change amid a blend starts from the mixed pose, as only one old state is kept
            // beside the new.
            if (blend > 0 && layer.IsBlending) Freeze(layer);
            else (layer.Before, layer.BeforeTime, layer.IsFrozen) = (from, layer.Time, false);
            (layer.Blended, layer.Blend) = (0, blend);
        }
        (layer.State, layer.Time, layer.IsSeen) = (to, time, false);
        if (!Call(from, Moment.Left, left, index, now)) return false;
        // From the inside outwards, up to the first machine that also holds the new state: that
        // one is neither left nor entered.
        for (var m = from.Machine; m is not null && !m.Holds(to); m = m.Above)
            if (!Call(m, Moment.MachineLeft, default, m.Hash, now)) return false;
        return Enter(layer, from, index, now);
    }

    private bool Enter(Layer layer, StatePlan? from, int index, int now)
    {
        var state = layer.State!;
        return EnterMachines(state.Machine, from, now) && Call(state, Moment.Entered, Tell(layer, state), index, now);
    }

    private bool EnterMachines(MachinePlan? machine, StatePlan? from, int now)
    {
        if (machine is null || from is not null && machine.Holds(from)) return true;
        // The outer machine is told before the inner, since the recursion climbs before it calls.
        return EnterMachines(machine.Above, from, now) && Call(machine, Moment.MachineEntered, default, machine.Hash, now);
    }

    /// <summary>
    /// Seconds at the state's own speed, without the animator's: a 2 second clip at -2 gives 1.
    /// Speed 0 counts as 1, against division by zero.
    /// </summary>
    private float PlainLength(StatePlan state)
    {
        float speed = MathF.Abs(SpeedOf(state));
        return (state.Clip?.Length ?? 0) / (speed > 0 ? speed : 1);
    }

    private float SpeedOf(StatePlan state) => state.SpeedParameter < 0 ? state.Speed : state.Speed * parameters[state.SpeedParameter].Value;
}
