namespace Engine;

/// <summary>A rotation, as a quaternion.</summary>
public struct Quat(float x, float y, float z, float w)
{
    public float X = x, Y = y, Z = z, W = w;
    public static readonly Quat None = new(0, 0, 0, 1);

    /// <summary>Degrees, applied roll (z), pitch (x), yaw (y).</summary>
    public static Quat FromEuler(float x, float y, float z)
    {
        var (sx, cx) = MathF.SinCos(x * Maths.Radians / 2);
        var (sy, cy) = MathF.SinCos(y * Maths.Radians / 2);
        var (sz, cz) = MathF.SinCos(z * Maths.Radians / 2);
        return new(cy * sx * cz + sy * cx * sz, sy * cx * cz - cy * sx * sz, cy * cx * sz - sy * sx * cz, cy * cx * cz + sy * sx * sz);
    }

    public static Quat FromEuler(Vec3 degrees) => FromEuler(degrees.X, degrees.Y, degrees.Z);

    /// <summary>Degrees from 0 up to below 360; the pitch is 0 to 90 or 270 to 360.</summary>
    public readonly Vec3 Euler
    {
        get
        {
            var forward = this * Vec3.Forward;
            var level = MathF.Sqrt(forward.X * forward.X + forward.Z * forward.Z);
            var pitch = MathF.Atan2(-forward.Y, level);
            if (level < 1e-4f) // looking straight up or down: yaw and roll are the same turn, all of it is told as yaw
                return new(Whole(pitch), Whole(2 * MathF.Atan2(Y, W)), 0);
            var roll = MathF.Atan2(2 * (X * Y + Z * W), 1 - 2 * (X * X + Z * Z));
            return new(Whole(pitch), Whole(MathF.Atan2(forward.X, forward.Z)), Whole(roll));

            static float Whole(float radians) => Maths.Repeat(radians * Maths.Degrees, 360);
        }
    }

    public readonly Quat Inverse => new(-X, -Y, -Z, W);
    private readonly Quat Normalised => MathF.Sqrt(Dot(this, this)) is var l && l > 1e-6f ? new(X / l, Y / l, Z / l, W / l) : None;

    public static Quat Axis(Vec3 axis, float degrees)
    {
        var (s, c) = MathF.SinCos(degrees * Maths.Radians / 2);
        var a = axis.Normalised;
        return a.LengthSquared == 0 ? None : new(a.X * s, a.Y * s, a.Z * s, c);
    }

    /// <summary>Looking along zero gives no rotation.</summary>
    public static Quat Look(Vec3 forward, Vec3 up)
    {
        var z = forward.Normalised;
        if (z.LengthSquared == 0)
            return None;
        var x = Vec3.Cross(up, z).Normalised;
        if (x.LengthSquared == 0)
            return Between(Vec3.Forward, z);
        return FromAxes(x, Vec3.Cross(z, x), z);
    }

    public static Quat Look(Vec3 forward) => Look(forward, Vec3.Up);

    /// <summary>The shortest turn; between opposite directions about z, so that a sprite stays in view.</summary>
    public static Quat Between(Vec3 from, Vec3 to)
    {
        Vec3 a = from.Normalised, b = to.Normalised;
        if (a.LengthSquared == 0 || b.LengthSquared == 0)
            return None;
        var dot = Vec3.Dot(a, b);
        if (dot < -0.999999f)
        {
            var axis = (Vec3.Forward - a * a.Z).Normalised;
            return Axis(axis.LengthSquared == 0 ? Vec3.Up : axis, 180);
        }
        var cross = Vec3.Cross(a, b);
        return new Quat(cross.X, cross.Y, cross.Z, 1 + dot).Normalised;
    }

    public static Quat Slerp(Quat a, Quat b, float t)
    {
        if (t >= 1)
            return b;
        if (t <= 0)
            return a;
        var dot = Dot(a, b);
        var sign = dot < 0 ? -1 : 1;
        float fromShare = 1 - t, toShare = t;
        if (dot * sign < 0.9995f)
        {
            var angle = MathF.Acos(dot * sign);
            var sin = MathF.Sin(angle);
            fromShare = MathF.Sin(fromShare * angle) / sin;
            toShare = MathF.Sin(toShare * angle) / sin;
        }
        toShare *= sign;
        return new Quat(a.X * fromShare + b.X * toShare, a.Y * fromShare + b.Y * toShare,
            a.Z * fromShare + b.Z * toShare, a.W * fromShare + b.W * toShare).Normalised;
    }

    public static Quat RotateTowards(Quat from, Quat to, float degrees) =>
        Angle(from, to) is var angle && angle <= degrees ? to : Slerp(from, to, degrees / angle);

    /// <summary>Degrees of the turn from one to the other, 0 to 180.</summary>
    public static float Angle(Quat a, Quat b)
    {
        var turn = a.Inverse * b;
        return 2 * MathF.Atan2(MathF.Sqrt(turn.X * turn.X + turn.Y * turn.Y + turn.Z * turn.Z), MathF.Abs(turn.W)) * Maths.Degrees;
    }

    public static float Dot(Quat a, Quat b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z + a.W * b.W;

    /// <summary>First b, then a.</summary>
    public static Quat operator *(Quat a, Quat b) => new(
        a.W * b.X + a.X * b.W + a.Y * b.Z - a.Z * b.Y, a.W * b.Y + a.Y * b.W + a.Z * b.X - a.X * b.Z,
        a.W * b.Z + a.Z * b.W + a.X * b.Y - a.Y * b.X, a.W * b.W - a.X * b.X - a.Y * b.Y - a.Z * b.Z);

    public static Vec3 operator *(Quat q, Vec3 v)
    {
        var axis = new Vec3(q.X, q.Y, q.Z);
        var t = Vec3.Cross(axis, v) * 2;
        return v + t * q.W + Vec3.Cross(axis, t);
    }

    public override readonly string ToString() => $"({X:0.###}, {Y:0.###}, {Z:0.###}, {W:0.###})";

    /// <summary>The rotation that turns right, up and forward into these three.</summary>
    private static Quat FromAxes(Vec3 x, Vec3 y, Vec3 z)
    {
        var trace = x.X + y.Y + z.Z;
        var q = trace > 0 ? new Quat(y.Z - z.Y, z.X - x.Z, x.Y - y.X, 1 + trace)
            : x.X >= y.Y && x.X >= z.Z ? new Quat(1 + x.X - y.Y - z.Z, y.X + x.Y, z.X + x.Z, y.Z - z.Y)
            : y.Y >= z.Z ? new Quat(y.X + x.Y, 1 - x.X + y.Y - z.Z, z.Y + y.Z, z.X - x.Z)
            : new Quat(z.X + x.Z, z.Y + y.Z, 1 - x.X - y.Y + z.Z, x.Y - y.X);
        return q.Normalised;
    }
}
