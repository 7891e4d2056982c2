namespace Game.Core;

/// <summary>One call that the <see cref="Scheduler"/> will make.</summary>
public sealed class ScheduleData(DateTime time, Action call)
{
    public DateTime Time { get; } = time;
    public bool Fired { get; private set; }

    public void Fire()
    {
        if (Fired) return;
        Fired = true;
        call();
    }
}

/// <summary>
/// Calls by the time of day, which goes on while the game stands still. Any thread may ask for one; they are made by whoever calls
/// <see cref="CheckSchedule"/>.
/// </summary>
public sealed class Scheduler : Singleton<Scheduler>
{
    private readonly Lock lockingObject = new();
    /// <summary>By time; and what was asked for since the last check.</summary>
    private readonly List<ScheduleData> waiting = [], added = [];

    public ScheduleData AddSchedule(TimeSpan delay, Action call) => AddSchedule(Clock.Local + delay, call);

    public ScheduleData AddSchedule(DateTime time, Action call)
    {
        var schedule = new ScheduleData(time, call);
        lock (lockingObject) added.Add(schedule);
        return schedule;
    }

    public void RemoveSchedule(ScheduleData schedule)
    {
        lock (lockingObject) _ = waiting.Remove(schedule) || added.Remove(schedule);
    }

    public void ClearSchedule()
    {
        lock (lockingObject)
        {
            waiting.Clear();
            added.Clear();
        }
    }

    /// <summary>Makes the calls that are due, whether or not one of them fails. What they ask for waits for the next check.</summary>
    public void CheckSchedule()
    {
        lock (lockingObject)
        {
            waiting.AddRange(added);
            added.Clear();
            waiting.Sort(static (one, other) => one.Time.CompareTo(other.Time));
            while (waiting is [var next, ..] && next.Time <= Clock.Local)
            {
                waiting.RemoveAt(0);
                try
                {
                    next.Fire();
                }
                catch (Exception e)
                {
                    EngineLog.Write(e, "a call by the time of day");
                }
            }
        }
    }
}
