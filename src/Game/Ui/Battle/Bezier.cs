/// <summary>A curve from one point to another, pulled by a handle at each end.</summary>
/// <param name="StartHandle">From the start on.</param>
/// <param name="EndHandle">From the end on.</param>
public readonly record struct Bezier(Vec3 Start, Vec3 StartHandle, Vec3 EndHandle, Vec3 End)
{
    /// <param name="t">0 to 1.</param>
    public Vec3 GetPointAtTime(float t)
    {
        var rest = 1 - t;
        return Start * (rest * rest * rest) + (Start + StartHandle) * (3 * rest * rest * t) + (End + EndHandle) * (3 * rest * t * t) + End * (t * t * t);
    }
}
