namespace Engine;

/// <summary>A running iterator. Where a handle must be gone when the work has ended, test <see cref="Running"/>.</summary>
public sealed partial class StepRoutine
{
    public bool Running => throw new NotImplementedException();
    public bool Failed => throw new NotImplementedException();
}

/// <summary>A routine of which there is only one: starting it stops the one before.</summary>
public sealed class ExclusiveRoutine
{
    public bool Running => throw new NotImplementedException();
    public StepRoutine Start(Component owner, IEnumerator steps) => throw new NotImplementedException();
    public void Stop() => throw new NotImplementedException();
}

/// <summary>What a routine may yield besides null, another routine or an iterator.</summary>
public abstract partial class Wait
{
    public static readonly Wait FixedStep = null!;
    public static readonly Wait FrameEnd = null!;
    public static Wait Seconds(float seconds) => throw new NotImplementedException();
    public static Wait RealSeconds(float seconds) => throw new NotImplementedException();
    /// <summary>Tested at once, then once a frame.</summary>
    public static Wait Until(Func<bool> test) => throw new NotImplementedException();
}
