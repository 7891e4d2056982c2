/// <summary>An opponent winds up for one shot at a time.</summary>
public sealed class CastingCriticalSection(AIBaseBehaviour shooter)
{
    private TimeScheduleData? shot;

    /// <summary>From the wind-up until the shot has left or was broken off.</summary>
    public bool IsCastCriticalSection { get; private set; }

    /// <summary>A shot that fails disarms nobody: the next one may follow.</summary>
    public void Enter(float castingSecs, Action shoot)
    {
        IsCastCriticalSection = true;
        shot = shooter.AddScheduler(castingSecs, () =>
        {
            try { shoot(); }
            finally { IsCastCriticalSection = false; }
        });
    }

    public void RemoveScheduleWithoutFire()
    {
        if (shot is not null) TimeScheduler.I.RemoveSchedule(shot);
        IsCastCriticalSection = false;
    }
}
