namespace Engine;

/// <summary>
/// The times of one world, in whole units of 1/600,000,000 s: a fixed step and a design frame of 1/30 s are whole numbers of them,
/// so that steps never drift against frames.
/// </summary>
internal sealed class GameClock(TimeSource source)
{
    public const long Second = 600_000_000, StepLength = Second / 60;
    private const long LongestFrame = Second / 3;
    /// <summary>
    /// No picture takes so long, not even one for which a slow computer loads a scene or waits for a server that does not answer: the whole
    /// computer has slept, or the program was halted.
    /// </summary>
    private const long Sleep = 15 * Second;
    private const int MostSteps = 64;

    private float scale = 1;
    private long frameEnd, frameLength, stepTime;
    private TimeSpan behind;

    public TimeSource Source => source;
    public int Frame { get; private set; }
    /// <summary>Count of fixed steps since the start.</summary>
    public int Steps { get; private set; }
    /// <summary>Game time; inside a fixed step that of the step.</summary>
    public long Game { get; private set; }
    public long FrameTime { get; private set; }
    public long RealFrameTime { get; private set; }
    /// <summary>Real time at which this frame began.</summary>
    public long RealFrameStart { get; private set; }
    /// <summary>Unscaled time of all frames: what was slept, or took too long, is missing.</summary>
    public long Awake { get; private set; }
    /// <summary>Between the last frame and this one.</summary>
    public bool HasSlept { get; private set; }
    /// <summary>A date that goes on with the game time, which here passes within a frame, too.</summary>
    public DateTime Played =>
        source.LocalStart + behind + new TimeSpan((frameEnd + Scaled(source.Now - RealFrameStart)) / (Second / TimeSpan.TicksPerSecond));

    public float Scale { get => scale; set => scale = Math.Clamp(value, 0, 32); }

    public static double Seconds(long units) => (double)units / Second;

    /// <summary>A wait, rounded to a thousandth of a fixed step, so that 0.1 s in single precision is six steps.</summary>
    public static long Waiting(float seconds) => (long)Math.Round(Math.Clamp(seconds, 0, 1e9) * 60_000d) * (StepLength / 1000);

    public void SetPlayedRight() => behind += source.Local - Played;

    /// <summary>As if the game had run so long already, but for its frames.</summary>
    public void GrowOlder(long units)
    {
        Awake += units;
        RealFrameStart += units;
        stepTime += units;
        Game = frameEnd += units;
    }

    public void BeginFrame()
    {
        Frame++;
        var now = source.BeginFrame();
        HasSlept = now - RealFrameStart > Sleep;
        RealFrameTime = Bounded(now - RealFrameStart);
        Awake += RealFrameTime;
        FrameTime = frameLength = Scaled(now - RealFrameStart);
        RealFrameStart = now;
        Game = frameEnd += frameLength;
    }

    /// <summary>
    /// Moves on to the next fixed step of this frame; false when none is left, and the clock shows the frame's time again.
    /// </summary>
    public bool NextStep()
    {
        if (stepTime + StepLength > frameEnd)
        {
            Game = frameEnd;
            FrameTime = frameLength;
            return false;
        }
        stepTime += StepLength;
        Steps++;
        Game = stepTime;
        FrameTime = StepLength;
        return true;
    }

    private static long Bounded(long real) => Math.Clamp(real, 0, LongestFrame);

    private long Scaled(long real) => Math.Min((long)(Bounded(real) * (double)scale), MostSteps * StepLength);
}
