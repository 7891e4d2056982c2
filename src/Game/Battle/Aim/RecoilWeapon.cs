namespace Game.Battle;

/// <summary>
/// The weapon's kick throws the aim off for a moment; then it comes back, through every kick that has not been made good yet.
/// </summary>
public sealed class RecoilWeapon : ComponentSingleton<RecoilWeapon>, CooperativeTransformModifier.IModifier
{
    /// <summary>Degrees and seconds; the stability is how far the kick strays from its direction.</summary>
    public float RecoilAngle, RecoilTime, RecoverTime, RecoilStability;
    public Direction RecoilDirection = Direction.Left;

    public bool EnableRecoil = true;
    /// <summary>At 0 the aim stays where it was thrown.</summary>
    public float RecoverPercent = 100;
    public Curve RecoilGraph = Curve.Straight(0, 0, 1, 1), RecoverGraph = Curve.Straight(0, 1, 1, 0);
    /// <summary>Degrees of pitch and yaw.</summary>
    public Vec2 RecoilAngleLimit = new(20, 20);

    /// <summary>Where the aim was before each kick.</summary>
    private readonly Stack<Vec3> before = [];
    private readonly ExclusiveRoutine moving = new();

    public enum Direction { Random, Left, Right, Up, Down }

    public bool IsActive => EnableRecoil;
    public Vec3 LocalPosition => Vec3.Zero;
    public Vec3 LocalRotation { get; private set; }

    public void StartRecoilAndRecover()
    {
        if (!EnableRecoil || RecoilAngle <= 0 || RecoilTime <= 0) return;
        before.Push(LocalRotation);
        moving.Start(this, KickAndRecover(DrawAxis()));
    }

    /// <summary>Draws once in any case: a recorded battle must draw the same numbers.</summary>
    private Vec3 DrawAxis()
    {
        var axis = RecoilDirection switch
        {
            Direction.Left => -Vec3.Up,
            Direction.Up => -Vec3.Right,
            Direction.Down => Vec3.Right,
            _ => Vec3.Up,
        };
        var spread = RecoilDirection == Direction.Random ? 180 : RecoilStability;
        return Quat.Axis(Vec3.Forward, BRRandom.Random.Rangef(-spread, spread)) * axis;
    }

    private IEnumerator KickAndRecover(Vec3 axis)
    {
        var from = LocalRotation;
        for (var start = Clock.Now; Clock.Since(start) <= RecoilTime;)
        {
            Turn(from + Quat.Axis(axis, RecoilGraph.At(Clock.Since(start) / RecoilTime) * RecoilAngle).Euler);
            yield return null;
        }
        if (RecoverPercent <= 0 || RecoverTime <= 0) yield break;

        var step = RecoverTime / before.Count;
        while (before.TryPeek(out var back))
        {
            from = LocalRotation;
            for (var start = Clock.Now; Clock.Since(start) < step;)
            {
                yield return null;
                Turn(Vec3.Lerp(from, back, 1 - RecoverGraph.At(Math.Min(Clock.Since(start) / step, 1))));
            }
            before.Pop();
        }
    }

    private void Turn(Vec3 degrees) => LocalRotation = new(
        Math.Clamp(Fold(degrees.X), -RecoilAngleLimit.X, RecoilAngleLimit.X),
        Math.Clamp(Fold(degrees.Y), -RecoilAngleLimit.Y, RecoilAngleLimit.Y), 0);

    private static float Fold(float degrees) => degrees > 180 ? degrees - 360 : degrees < -180 ? degrees + 360 : degrees;
}
