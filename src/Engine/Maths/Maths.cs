namespace Engine;

public static class Maths
{
    public const float Degrees = 180 / MathF.PI;
    public const float Radians = MathF.PI / 180;
    public static float Clamp01(float f) => f < 0 ? 0 : f > 1 ? 1 : f;
    /// <summary>Clamps t to 0..1 and gives exactly b at 1.</summary>
    public static float Lerp(float a, float b, float t) => t >= 1 ? b : t <= 0 ? a : a + (b - a) * t;
    public static float LerpFree(float a, float b, float t) => a + (b - a) * t;
    public static float InverseLerp(float a, float b, float value) => a == b ? 0 : Clamp01((value - a) / (b - a));
    /// <summary>Degrees, the shorter way round.</summary>
    public static float LerpAngle(float a, float b, float t) => t >= 1 ? b : t <= 0 ? a : a + AngleBetween(a, b) * t;
    /// <summary>From one angle to the other in degrees, -180 to 180.</summary>
    public static float AngleBetween(float from, float to) => Repeat(to - from, 360) is var d && d > 180 ? d - 360 : d;
    /// <summary>Never passes the target.</summary>
    public static float MoveTowards(float from, float to, float most) =>
        MathF.Abs(to - from) <= most ? to : from + MathF.Sign(to - from) * most;
    /// <summary>Runs from 0 up to, but without, the length, and starts again; below 0 too.</summary>
    public static float Repeat(double value, float length) =>
        (float)(value - Math.Floor(value / length) * length) is var r && r < length ? MathF.Max(r, 0) : 0;
    /// <summary>Runs from 0 to the length and back.</summary>
    public static float PingPong(double value, float length) => length - MathF.Abs(Repeat(value, 2 * length) - length);
    /// <summary>To the nearest whole number, halves to the even neighbour.</summary>
    public static int Round(float f) => (int)MathF.Round(f, MidpointRounding.ToEven);
}
