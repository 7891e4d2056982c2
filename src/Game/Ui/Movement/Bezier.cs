namespace Game.Ui;

/// <summary>A curve from <paramref name="p0"/> to <paramref name="p3"/>, pulled by a handle at each end.</summary>
/// <param name="p1">The handle at the start, from there on.</param>
/// <param name="p2">The handle at the end, from there on.</param>
public record struct Bezier(Vec3 p0, Vec3 p1, Vec3 p2, Vec3 p3)
{
    /// <param name="t">0 to 1.</param>
    public readonly Vec3 GetPointAtTime(float t)
    {
        var rest = 1 - t;
        return p0 * (rest * rest * rest) + (p0 + p1) * (3 * rest * rest * t) + (p3 + p2) * (3 * rest * t * t) + p3 * (t * t * t);
    }
}
