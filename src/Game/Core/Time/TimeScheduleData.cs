namespace Game.Core;

/// <summary>One call that the scheduler will make.</summary>
public sealed class TimeScheduleData : IComparable<TimeScheduleData>
{
    private static int s_ScheduleIndex;

    private readonly Action onSchedule;
    private readonly object?[]? @params;

    internal TimeScheduleData(double due, Action call, object?[]? values = null)
    {
        (Due, onSchedule, @params) = (due, call, values);
        ScheduleIndex = ++s_ScheduleIndex;
    }

    /// <summary>On the scheduler's clock; for the repeating call its period.</summary>
    internal double Due { get; }
    public double Time => Due;
    /// <summary>Never given twice.</summary>
    public int ScheduleIndex { get; }
    public bool Fired { get; private set; }

    /// <summary>Counts as fired before the call, so that a call that fails is not made again.</summary>
    public void Fire(bool isLoop)
    {
        if (Fired && !isLoop) return;
        Fired = true;
        onSchedule();
    }

    /// <summary>"(1,text,)": the values that were given with the call, for messages.</summary>
    public string GetParamString() => $"({string.Join(",", @params ?? [])})";

    /// <summary>By time; what was asked for first comes first.</summary>
    public int CompareTo(TimeScheduleData? other) =>
        other is null ? 1 : Due.CompareTo(other.Due) is var order and not 0 ? order : ScheduleIndex.CompareTo(other.ScheduleIndex);
}
