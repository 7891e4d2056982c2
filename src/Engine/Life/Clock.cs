namespace Engine;

/// <summary>The clock of the running world; in tests time passes as the host says.</summary>
public static class Clock
{
    private static GameClock Running => World.Current.Clock;

    /// <summary>Scaled seconds of this frame; inside fixed steps the length of the step.</summary>
    public static float FrameTime => GameClock.Seconds(Running.FrameTime);
    /// <summary>Scaled seconds since the start; inside fixed steps the step's own time.</summary>
    public static float Now => GameClock.Seconds(Running.Game);
    /// <summary>0 to 32; at 0 game time stands still while frame hooks, tweens and buttons go on.</summary>
    public static float Scale { get => Running.Scale; set => Running.Scale = value; }
    /// <summary>At most a third of a second.</summary>
    public static float RealFrameTime => GameClock.Seconds(Running.RealFrameTime);
    /// <summary>Unscaled seconds since the start; moves within a frame.</summary>
    public static float RealNow => GameClock.Seconds(Running.Source.Now);
    public static int Frame => Running.Frame;
    public const float StepTime = 1f / 60;
    /// <summary>The date and time at the start plus a monotonic timer: a changed device clock disturbs nothing.</summary>
    public static DateTime Local => Running.Source.Local;
    /// <summary>As <see cref="Local"/>, but it stands still with the game: a pause neither ends a bonus nor draws a bow.</summary>
    public static DateTime Played => Running.Played;
    public static DateTime Utc => Running.Source.Utc;
}

/// <summary>Draws for effects, interface and movement that no replay needs to repeat.</summary>
public static class EngineRandom
{
    private const int Steps = 1 << 24;

    /// <summary>Whole number from <paramref name="from"/> up to, but without, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => to <= from ? from : World.Current.Random.Next(from, to);
    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => Maths.Lerp(from, to, World.Current.Random.Next(Steps + 1) / (float)Steps);
    public static float Share => Range(0f, 1f);

    /// <summary>A point in the ball of radius 1, each place as likely as any other.</summary>
    public static Vec3 InBall
    {
        get
        {
            Vec3 p;
            do
                p = new(Range(-1f, 1f), Range(-1f, 1f), Range(-1f, 1f));
            while (p.LengthSquared > 1);
            return p;
        }
    }
}
