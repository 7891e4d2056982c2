namespace Game.Battle;

/// <summary>
/// The arc of one arrow over the straight way to its target. Both ends may move: every step lays the arc anew, and only the share of the
/// way that is behind the arrow stays.
/// </summary>
public sealed class ArrowFlyingPath(FlyingPathInfo info)
{
    /// <summary>How paths have always turned a slope into an angle.</summary>
    private const float DegreesOfSlope = 180 / 3.14f;

    private float curveAngle, currentSpeed, prevEvlX, prevEvlY;

    /// <summary>Its time is where an arrow that misses ends.</summary>
    public Curve.Key GetLastKeyTimeFrame() => info.CvFlyingPath.Keys[^1];

    /// <summary>Metres in a second, with the bonus of the last step.</summary>
    public float GetFlyingSpeed() => info.BaseSpeed + currentSpeed;

    /// <summary>Degrees by which the arrow climbed in the last step.</summary>
    public float GetCurveAngle() => curveAngle;

    /// <param name="start">Where the shot left.</param>
    /// <param name="target">The end of the straight way, beyond what the shot is meant for.</param>
    /// <param name="current">On the straight way.</param>
    /// <param name="x">0 at the start, 1 at what the shot is meant for.</param>
    public Vec3 GetCurrentPathPosition(Vec3 start, Vec3 target, Vec3 current, out float x)
    {
        var distance = Vec3.Distance(start, target) / GetLastKeyTimeFrame().Time;
        x = Vec3.Distance(start, current) / distance;
        var height = info.CvFlyingPath.At(x);
        currentSpeed = info.AddUpSpeed * (x <= 1 ? info.CvFlyingSpeed.At(x) : 1);
        curveAngle = x == prevEvlX ? 0 : (height - prevEvlY) / (x - prevEvlX) * DegreesOfSlope;
        (prevEvlX, prevEvlY) = (x, height);
        return current + Vec3.Up * (distance * height);
    }
}
