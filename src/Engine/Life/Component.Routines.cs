namespace Engine;

public abstract partial class Component
{
    private List<StepRoutine>? routines;
    private bool hasCalls;

    internal List<StepRoutine> Routines => routines ??= [];

    /// <summary>
    /// Runs the steps at once to their first <c>yield</c>. The routine ends when the object is switched off or destroyed; on one that is
    /// off nothing runs, and the handle counts as done.
    /// </summary>
    public StepRoutine StartRoutine(IEnumerator steps) => Live("start a routine").Routines.Start(this, steps);

    /// <summary>Harmless for none, for one that has ended, and from inside: the running step goes on to its next <c>yield</c>.</summary>
    public void StopRoutine(StepRoutine? routine)
    {
        if (routine != null)
            RoutineWork.Stop(routine);
    }

    public void StopRoutines() => EndRoutines();

    /// <summary>
    /// Calls a method after scaled seconds, then again every <paramref name="every"/> seconds; goes on while the object is off.
    /// </summary>
    public void CallLater(Action method, float seconds, float every = 0)
    {
        var world = Live("ask for a call");
        if (IsDead)
            return;
        hasCalls = true;
        world.Routines.CallLater(this, method, seconds, every);
    }

    public void CancelLater(Action? method = null)
    {
        if (hasCalls)
            Owner.World?.Routines.Cancel(this, method);
    }

    internal void EndRoutines()
    {
        if (routines is { Count: > 0 })
            foreach (var routine in routines.ToArray())
                RoutineWork.Stop(routine);
    }

    private World Live(string what) => !IsRemoved && Owner.World is { } world ? world
        : throw new EngineException($"{GetType().Name} of '{Owner.Name}' cannot {what}: it was destroyed or belongs to a template");
}
