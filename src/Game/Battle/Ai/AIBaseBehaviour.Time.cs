namespace Game.Battle;

/// <summary>
/// A script's sense of time: its loop, its timers and the shot that it winds up. All run on the game's clock and end with the fight.
/// </summary>
public abstract partial class AIBaseBehaviour
{
    private const int Timers = 20;

    /// <summary>Between wind-up and shot of a skill without a time of its own.</summary>
    private const float ShortestCastingSecs = 0.5f;

    /// <summary>Seconds by which a step of the loop is late, so that a rest of whole periods is over when it comes.</summary>
    private const float Instant = 0.0001f;

    private readonly List<TimeScheduleData> scheduleDatas = [];
    private readonly bool[] startTimerState = new bool[Timers];
    private TimeScheduleData? nextLoopStep;

    protected CastingCriticalSection castingCS { get; } = new();

    /// <summary>The shot that is wound up; empty when there is none.</summary>
    protected List<ScheduledCastInfo> listScheduledCastId { get; } = [];

    /// <returns>The number by which the scheduler knows it.</returns>
    public int AddScheduler(float ts, Action act)
    {
        scheduleDatas.RemoveAll(static schedule => schedule.Fired);
        scheduleDatas.Add(TimeScheduler.I.AddSchedule(ts, act));
        return scheduleDatas[^1].ScheduleIndex;
    }

    /// <summary>From now on <see cref="RunLoop"/> runs whenever more than so many seconds have passed. Each script has its own.</summary>
    public void CSetRunLoopByTime(float sec)
    {
        if (nextLoopStep is not null) TimeScheduler.I.RemoveSchedule(nextLoopStep);
        nextLoopStep = TimeScheduler.I.AddSchedule(sec + Instant, () =>
        {
            // First, so that a step may set another period, and one that fails is not the last.
            CSetRunLoopByTime(sec);
            RunLoop_Internal();
        });
    }

    /// <param name="idx">0 to 19; <see cref="CallbackTimer"/> gets it back.</param>
    /// <returns>False beyond the last timer, and for one that is running; it goes on as it was.</returns>
    public bool CActionTimer(int idx, int ms)
    {
        if (idx >= Timers || startTimerState[idx]) return false;
        startTimerState[idx] = true;
        AddScheduler(ms / 1000f, () =>
        {
            startTimerState[idx] = false;
            CallbackTimer(idx);
        });
        return true;
    }

    public void InternalCallbackBattleEnd()
    {
        if (nextLoopStep is not null) TimeScheduler.I.RemoveSchedule(nextLoopStep);
        scheduleDatas.ForEach(TimeScheduler.I.RemoveSchedule);
    }

    protected virtual void RunLoop_Internal() => RunLoop();

    /// <summary>Winds up now and shoots later; no other shot begins in between. An order that fails disarms nobody.</summary>
    /// <param name="fire">Gets the point to hit, which may have been changed meanwhile.</param>
    protected void CastAndFire(Action cast, float castingSecs, HitPoint hitPoint, Action<HitPoint> fire)
    {
        castingCS.EnterCastCriticalSection();
        try
        {
            cast();
        }
        catch
        {
            EndCast();
            throw;
        }
        ScheduledCastInfo shot = null!;
        listScheduledCastId.Add(shot = new(AddScheduler(castingSecs == 0 ? ShortestCastingSecs : castingSecs, Fire), hitPoint));

        void Fire()
        {
            try { fire(shot.hitPoint); }
            finally { EndCast(); }
        }
    }

    protected void EndCast()
    {
        listScheduledCastId.Clear();
        castingCS.ExitCastCriticalSection();
    }
}
