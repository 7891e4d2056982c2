namespace Engine;

/// <summary>The clock of the running world; in tests time passes as the host says.</summary>
public static class Clock
{
    /// <summary>Scaled seconds of this frame; inside fixed steps the length of the step.</summary>
    public static float FrameTime => throw new NotImplementedException();
    /// <summary>Scaled seconds since the start; inside fixed steps the step's own time.</summary>
    public static float Now => throw new NotImplementedException();
    /// <summary>0 to 32; at 0 game time stands still while frame hooks, tweens and buttons go on.</summary>
    public static float Scale { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static float RealFrameTime => throw new NotImplementedException();
    /// <summary>Unscaled seconds since the start; moves within a frame.</summary>
    public static float RealNow => throw new NotImplementedException();
    public static int Frame => throw new NotImplementedException();
    public const float StepTime = 1f / 60;
    /// <summary>The date and time at the start plus a monotonic timer: a changed device clock disturbs nothing.</summary>
    public static DateTime Local => throw new NotImplementedException();
    public static DateTime Utc => throw new NotImplementedException();
}

/// <summary>Draws for effects, interface and movement that no replay needs to repeat.</summary>
public static class EngineRandom
{
    /// <summary>Whole number from <paramref name="from"/> up to, but without, <paramref name="to"/>.</summary>
    public static int Range(int from, int to) => throw new NotImplementedException();
    /// <summary>Both ends included.</summary>
    public static float Range(float from, float to) => throw new NotImplementedException();
    public static float Share => Range(0f, 1f);
    public static Vec3 InBall => throw new NotImplementedException();
}
