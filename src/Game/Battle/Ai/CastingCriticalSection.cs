namespace Game.Battle;

/// <summary>An opponent winds up for one shot at a time.</summary>
public sealed class CastingCriticalSection
{
    /// <summary>From the wind-up until the shot has left or was broken off.</summary>
    public bool IsCastCriticalSection { get; private set; }

    public void EnterCastCriticalSection() => IsCastCriticalSection = true;

    public void ExitCastCriticalSection() => IsCastCriticalSection = false;
}

/// <summary>A shot that is wound up.</summary>
public sealed class ScheduledCastInfo(int schduleId, HitPoint hitPoint)
{
    /// <summary>The number by which the scheduler knows it.</summary>
    public int schduleId { get; } = schduleId;

    public HitPoint hitPoint { get; set; } = hitPoint;
}
