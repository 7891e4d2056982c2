using System.Diagnostics;

namespace Engine;

/// <summary>Real time since the start, in units of <see cref="GameClock"/>, and the date at the start.</summary>
internal abstract class TimeSource(DateTime utc, DateTime local)
{
    /// <summary>Moves on with every reading.</summary>
    public abstract long Now { get; }
    public abstract long BeginFrame();
    /// <summary>Of its own kind, or it would mean another moment wherever it is read in another time zone.</summary>
    public DateTime LocalStart { get; } = DateTime.SpecifyKind(local, DateTimeKind.Local);
    public DateTime Utc => DateTime.SpecifyKind(utc, DateTimeKind.Utc) + Passed;
    public DateTime Local => LocalStart + Passed;
    protected abstract TimeSpan Passed { get; }
}

/// <summary>The device's monotonic timer, which counts sleep too: a changed date disturbs nothing.</summary>
/// <param name="calendar">Asked once.</param>
internal sealed partial class DeviceTime(TimeProvider calendar)
    : TimeSource(calendar.GetUtcNow().UtcDateTime, calendar.GetLocalNow().DateTime)
{
    private readonly double start = Timer();

    public override long Now => (long)((Timer() - start) * GameClock.Second);
    public override long BeginFrame() => Now;
    protected override TimeSpan Passed => TimeSpan.FromSeconds(Timer() - start);

    /// <summary>The library's own timer stands still while a Linux or Apple machine sleeps.</summary>
    private static double Timer()
    {
        const int linuxWithSleep = 7, appleWithSleep = 6;
        if (!OperatingSystem.IsLinux() && !OperatingSystem.IsMacOS())
            return Stopwatch.GetTimestamp() / (double)Stopwatch.Frequency;
        _ = ReadClock(OperatingSystem.IsLinux() ? linuxWithSleep : appleWithSleep, out var time);
        return time.Seconds + time.Nanoseconds / 1e9;
    }

    [LibraryImport("libc", EntryPoint = "clock_gettime")]
    private static partial int ReadClock(int clock, out ClockTime time);

    private struct ClockTime
    {
        public nint Seconds, Nanoseconds;
    }
}

/// <summary>
/// Time that passes as tests say: 1/30 s a frame, and a microsecond with each reading, so that loops which wait for it end.
/// </summary>
internal sealed class SteppedTime(DateTime utc, DateTime local) : TimeSource(utc, local)
{
    private const long Reading = GameClock.Second / 1_000_000, FrameLength = GameClock.Second / 30;
    private long frameStart, now;

    /// <summary>What the calendar has gone on without any frame.</summary>
    public TimeSpan Skipped { get; set; }
    public override long Now => now += Reading;

    /// <summary>So many seconds pass before the next frame begins.</summary>
    public void Sleep(float seconds) => GrowOlder(GameClock.Waiting(seconds));

    public void GrowOlder(long units) => frameStart += units;

    public override long BeginFrame()
    {
        frameStart += FrameLength;
        now = Math.Max(now, frameStart);
        return frameStart;
    }

    protected override TimeSpan Passed => new TimeSpan(now / (GameClock.Second / TimeSpan.TicksPerSecond)) + Skipped;
}
