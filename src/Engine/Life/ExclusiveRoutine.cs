namespace Engine;

/// <summary>A routine of which there is only one: starting it stops the one before.</summary>
public sealed class ExclusiveRoutine
{
    private StepRoutine? routine;
    private int starts;

    public bool Running => routine?.Running == true;

    public StepRoutine Start(Component owner, IEnumerator steps)
    {
        Stop();
        var turn = ++starts;
        var started = owner.StartRoutine(steps);
        if (turn == starts)
            routine = started;
        else
            owner.StopRoutine(started); // its first step has started the next one
        return started;
    }

    public void Stop() => routine?.Owner.StopRoutine(routine);
}
