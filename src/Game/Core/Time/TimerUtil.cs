namespace Game.Core;

/// <summary>Runs every <see cref="Timer"/> once a frame, in the order of their making.</summary>
public sealed partial class TimerUtil : PersistentComponentSingleton<TimerUtil>
{
    private readonly List<Timer> timers = [];

    /// <summary>The newest of this name.</summary>
    public static Timer? Find(string name) => I.timers.FindLast(timer => timer.Name == name);

    protected override void OnFrame()
    {
        // Those that an action makes begin in the next frame.
        for (int i = 0, count = timers.Count; i < count; i++) timers[i].Run();
        timers.RemoveAll(static timer => timer is { isActive: false, isDestroy: true });
    }
}
