namespace Game.Battle;

/// <summary>Smooth blends of rotations along a path.</summary>
public static class MathUtils
{
    private const float Tiny = 0.0001f, Same = 0.00001f, QuarterTurn = MathF.PI / 2;

    public static float GetQuatLength(Quat q) => MathF.Sqrt(Quat.Dot(q, q));
    public static Quat GetQuatConjugate(Quat q) => q.Inverse;

    public static Quat GetQuatLog(Quat q)
    {
        var angle = MathF.Acos(Math.Clamp(q.W, -1, 1));
        return Scaled(q, MathF.Abs(MathF.Sin(angle)) > Tiny ? angle / MathF.Sin(angle) : 1) with { W = 0 };
    }

    public static Quat GetQuatExp(Quat q)
    {
        var angle = GetQuatLength(q with { W = 0 });
        return Scaled(q, angle > Tiny ? MathF.Sin(angle) / angle : 1) with { W = MathF.Cos(angle) };
    }

    /// <summary>Along the arc that the signs of the two give, which need not be the shorter one.</summary>
    public static Quat Slerp(Quat p, Quat q, float t)
    {
        var dot = Quat.Dot(p, q);
        if (1 + dot <= Same) return Mix(p, MathF.Sin((1 - t) * QuarterTurn), new(-p.Y, p.X, -p.W, p.Z), MathF.Sin(t * QuarterTurn));
        if (1 - dot <= Same) return Mix(p, 1 - t, q, t);
        var arc = MathF.Acos(dot);
        return Mix(p, MathF.Sin((1 - t) * arc) / MathF.Sin(arc), q, MathF.Sin(t * arc) / MathF.Sin(arc));
    }

    /// <param name="a0">The helper of <paramref name="q0"/>, from <see cref="GetSquadIntermediate"/>; likewise the next.</param>
    public static Quat GetQuatSquad(float t, Quat q0, Quat q1, Quat a0, Quat a1) =>
        Slerp(Slerp(q0, q1, t), Slerp(a0, a1, t), 2 * t * (1 - t));

    /// <summary>What lets a turn pass through <paramref name="q1"/> without a jerk.</summary>
    public static Quat GetSquadIntermediate(Quat q0, Quat q1, Quat q2) =>
        q1 * GetQuatExp(Mix(GetQuatLog(GetQuatConjugate(q1) * q0), -0.25f, GetQuatLog(GetQuatConjugate(q1) * q2), -0.25f));

    /// <summary>
    /// The share of the way at a share of the time: speeding up until <paramref name="k1"/>, slowing from <paramref name="k2"/> on.
    /// </summary>
    public static float Ease(float t, float k1, float k2)
    {
        var (rise, fall) = (k1 / QuarterTurn, (1 - k2) / QuarterTurn);
        var way = t < k1 ? rise * (1 - MathF.Cos(t / k1 * QuarterTurn))
            : t <= k2 ? rise + t - k1
            : rise + k2 - k1 + fall * MathF.Sin((t - k2) / (1 - k2) * QuarterTurn);
        return way / (rise + k2 - k1 + fall);
    }

    public static Quat Scaled(Quat q, float by) => Mix(q, by, q, 0);

    private static Quat Mix(Quat p, float a, Quat q, float b) =>
        new(p.X * a + q.X * b, p.Y * a + q.Y * b, p.Z * a + q.Z * b, p.W * a + q.W * b);
}
