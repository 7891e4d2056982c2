namespace Game.Core;

/// <summary>
/// Calls on the game's own clock, which stands still while the game does. A call is made in the first step whose time has reached it,
/// never in the step that asked for it.
/// </summary>
public sealed class TimeScheduler : Singleton<TimeScheduler>
{
    /// <summary>Sums of frame times miss round numbers by less than this.</summary>
    private const double Slack = 1e-5;

    private readonly List<TimeScheduleData> m_Scheduler = [];
    private readonly Dictionary<string, Func<bool>> m_tickScheduler = [];
    private TimeScheduleData? m_LoopScheduler;
    private double nowTime;
    private double loopRunningTime;
    /// <summary>The number of the call that was asked for last.</summary>
    private int newest;

    public TimeScheduleData AddSchedule(float delay, Action call) => Add(new(nowTime + delay, call));

    public TimeScheduleData AddSchedule<T>(float delay, Action<T> call, T value) => Add(new(nowTime + delay, () => call(value), [value]));

    public TimeScheduleData AddSchedule<T1, T2>(float delay, Action<T1, T2> call, T1 first, T2 second) =>
        Add(new(nowTime + delay, () => call(first, second), [first, second]));

    public void RemoveSchedule(TimeScheduleData schedule) => m_Scheduler.Remove(schedule);

    public void WithoutFireAndRemoveSchedule(int scheduleIndex) => Take(scheduleIndex);

    /// <summary>Makes the call now instead of later.</summary>
    public void ForceFireAndRemoveSchedule(int scheduleIndex) => Take(scheduleIndex)?.Fire(false);

    /// <summary>Drops every single call, whoever asked for it; the repeating one and the ticks stay.</summary>
    public void ClearSchedule() => m_Scheduler.Clear();

    /// <summary>There is one repeating call; a new one takes its place.</summary>
    public void AddLoopScheduler(float period, Action call) => m_LoopScheduler = new(period, call);

    public void RemoveLoopScheduler() => m_LoopScheduler = null;

    /// <summary>Called once a step until it answers false. A key that is taken changes nothing.</summary>
    public bool AddTickScheduler(string key, Func<bool> call) => m_tickScheduler.TryAdd(key, call);

    public void Run(float frameTime)
    {
        nowTime += frameTime;
        var last = newest;
        RunLoop(frameTime);
        RunTicks();
        RunDue(last);
    }

    /// <summary>What goes beyond the period is not carried over.</summary>
    private void RunLoop(float frameTime)
    {
        if (m_LoopScheduler is not { } loop) return;
        loopRunningTime += frameTime;
        if (loopRunningTime <= loop.Due + Slack) return;
        loop.Fire(true);
        loopRunningTime = 0;
    }

    private void RunTicks()
    {
        if (m_tickScheduler.Count == 0) return;
        foreach (var ended in m_tickScheduler.ToArray().Where(static tick => !tick.Value()).ToArray()) m_tickScheduler.Remove(ended.Key);
    }

    /// <param name="last">Those that were asked for after this one wait for the next step.</param>
    private void RunDue(int last)
    {
        while (FirstUpTo(last) is var next and >= 0 && m_Scheduler[next].Due <= nowTime + Slack)
        {
            var due = m_Scheduler[next];
            m_Scheduler.RemoveAt(next);
            due.Fire(false);
        }
    }

    private int FirstUpTo(int last)
    {
        for (var i = 0; i < m_Scheduler.Count; i++)
            if (m_Scheduler[i].ScheduleIndex <= last) return i;
        return -1;
    }

    private TimeScheduleData Add(TimeScheduleData schedule)
    {
        newest = schedule.ScheduleIndex;
        m_Scheduler.Insert(~m_Scheduler.BinarySearch(schedule), schedule);
        return schedule;
    }

    private TimeScheduleData? Take(int scheduleIndex)
    {
        var place = m_Scheduler.FindIndex(s => s.ScheduleIndex == scheduleIndex);
        if (place < 0) return null;
        var found = m_Scheduler[place];
        m_Scheduler.RemoveAt(place);
        return found;
    }
}
