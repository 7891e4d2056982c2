namespace Engine;

/// <summary>A coroutine: a running iterator. Where a handle must be gone when the work has ended, test <see cref="Running"/>.</summary>
public sealed class StepRoutine
{
    internal enum Ending { None, Done, Failed, Stopped }

    internal StepRoutine(Component owner, IEnumerator steps)
    {
        Owner = owner;
        Parts.Add(steps);
    }

    public bool Running => End == Ending.None;
    public bool Failed => End == Ending.Failed;

    internal Component Owner { get; }
    internal Ending End { get; set; }
    /// <summary>The routine's own steps, and on top of them those that run as a part of it.</summary>
    internal List<IEnumerator> Parts { get; } = [];
    /// <summary>One of its steps is being run: its iterator cannot be disposed before that returns.</summary>
    internal bool IsInside { get; set; }

    internal Wait? Wait { get; set; }
    internal long Due { get; set; }
    /// <summary>Count of frames or steps at which the wait began.</summary>
    internal int Since { get; set; }
    /// <summary>The routine for whose end this one waits.</summary>
    internal StepRoutine? Other { get; set; }
    internal List<StepRoutine>? Waiters { get; set; }
    /// <summary>Will never go on, since the one that it waits for was stopped.</summary>
    internal bool IsParked => Running && Other?.End == Ending.Stopped;
}
