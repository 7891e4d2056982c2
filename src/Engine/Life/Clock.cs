namespace Engine;

/// <summary>
/// The clock of the running world; in tests time passes as the host says. A game may stay open for weeks: what goes on with the program is
/// counted in double precision, and only differences of it are short enough for a single one.
/// </summary>
public static class Clock
{
    private static GameClock Running => World.Current.Clock;

    /// <summary>The delta time: scaled seconds of this frame; inside fixed steps the length of the step.</summary>
    public static float FrameTime => (float)GameClock.Seconds(Running.FrameTime);
    /// <summary>Scaled seconds since the start; inside fixed steps the step's own time.</summary>
    public static double Now => GameClock.Seconds(Running.Game);
    /// <summary>Scaled seconds since a moment of <see cref="Now"/>.</summary>
    public static float Since(double moment) => (float)(Now - moment);
    /// <summary>0 to 32; at 0 game time stands still while frame hooks, tweens and buttons go on.</summary>
    public static float Scale { get => Running.Scale; set => Running.Scale = value; }
    /// <summary>At most a third of a second.</summary>
    public static float RealFrameTime => (float)GameClock.Seconds(Running.RealFrameTime);
    /// <summary>Unscaled seconds since the start; moves within a frame.</summary>
    public static double RealNow => GameClock.Seconds(Running.Source.Now);
    /// <summary>
    /// Unscaled seconds in which the game has run: it stands still while the computer sleeps, as <see cref="RealNow"/> does not.
    /// </summary>
    public static double Awake => GameClock.Seconds(Running.Awake);
    public static int Frame => Running.Frame;
    public const float StepTime = 1f / 60;
    /// <summary>The date and time at the start plus a monotonic timer: a changed device clock disturbs nothing.</summary>
    public static DateTime Local => Running.Source.Local;
    /// <summary>As <see cref="Local"/>, but it stands still while the game does, so that nothing runs out in a pause.</summary>
    public static DateTime Played => Running.Played;
    /// <summary>Makes up for all pauses: whoever is told of <see cref="Played"/> elsewhere knows only the true time.</summary>
    public static void SetPlayedRight() => Running.SetPlayedRight();
    public static DateTime Utc => Running.Source.Utc;
}
