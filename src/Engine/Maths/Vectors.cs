namespace Engine;

/// <summary>Single precision throughout; equal when the squared distance is below 1e-10.</summary>
public struct Vec2(float x, float y) : IEquatable<Vec2>
{
    public float X = x, Y = y;
    public static readonly Vec2 Zero = default;
    public static readonly Vec2 One = new(1, 1);
    /// <summary>0 is x, 1 is y.</summary>
    public readonly float this[int axis] => axis == 0 ? X : Y;
    public readonly float Length => MathF.Sqrt(X * X + Y * Y);
    public readonly float LengthSquared => X * X + Y * Y;
    public readonly Vec2 Normalised => Length is var l && l > 1e-5f ? new(X / l, Y / l) : Zero;
    public static Vec2 operator +(Vec2 a, Vec2 b) => new(a.X + b.X, a.Y + b.Y);
    public static Vec2 operator -(Vec2 a, Vec2 b) => new(a.X - b.X, a.Y - b.Y);
    public static Vec2 operator *(Vec2 a, float f) => new(a.X * f, a.Y * f);
    public static Vec2 operator *(float f, Vec2 a) => a * f;
    public static Vec2 operator /(Vec2 a, float f) => new(a.X / f, a.Y / f);
    public static bool operator ==(Vec2 a, Vec2 b) => (a - b).LengthSquared < 1e-10f;
    public static bool operator !=(Vec2 a, Vec2 b) => !(a == b);
    public static implicit operator Vec2(Vec3 v) => new(v.X, v.Y);
    public static float Distance(Vec2 a, Vec2 b) => (a - b).Length;
    public static float Dot(Vec2 a, Vec2 b) => a.X * b.X + a.Y * b.Y;
    public static Vec2 Lerp(Vec2 a, Vec2 b, float t) => new(Maths.Lerp(a.X, b.X, t), Maths.Lerp(a.Y, b.Y, t));
    /// <summary>Exactly the same numbers, as keys of dictionaries need it.</summary>
    public readonly bool Equals(Vec2 v) => X.Equals(v.X) && Y.Equals(v.Y);
    public override readonly bool Equals(object? o) => o is Vec2 v && Equals(v);
    public override readonly int GetHashCode() => HashCode.Combine(X, Y);
    public override readonly string ToString() => $"({X:0.##}, {Y:0.##})";
}

public struct Vec3(float x, float y, float z = 0) : IEquatable<Vec3>
{
    public float X = x, Y = y, Z = z;
    public static readonly Vec3 Zero = default;
    public static readonly Vec3 One = new(1, 1, 1);
    public static readonly Vec3 Up = new(0, 1, 0);
    public static readonly Vec3 Right = new(1, 0, 0);
    public static readonly Vec3 Forward = new(0, 0, 1);
    public readonly float Length => MathF.Sqrt(X * X + Y * Y + Z * Z);
    public readonly float LengthSquared => X * X + Y * Y + Z * Z;
    /// <summary>A vector shorter than 1e-5 gives zero.</summary>
    public readonly Vec3 Normalised => Length is var l && l > 1e-5f ? new(X / l, Y / l, Z / l) : Zero;
    public static Vec3 operator +(Vec3 a, Vec3 b) => new(a.X + b.X, a.Y + b.Y, a.Z + b.Z);
    public static Vec3 operator -(Vec3 a, Vec3 b) => new(a.X - b.X, a.Y - b.Y, a.Z - b.Z);
    public static Vec3 operator -(Vec3 a) => new(-a.X, -a.Y, -a.Z);
    public static Vec3 operator *(Vec3 a, float f) => new(a.X * f, a.Y * f, a.Z * f);
    public static Vec3 operator *(float f, Vec3 a) => a * f;
    public static Vec3 operator /(Vec3 a, float f) => new(a.X / f, a.Y / f, a.Z / f);
    public static bool operator ==(Vec3 a, Vec3 b) => (a - b).LengthSquared < 1e-10f;
    public static bool operator !=(Vec3 a, Vec3 b) => !(a == b);
    public static implicit operator Vec3(Vec2 v) => new(v.X, v.Y, 0);
    public static Vec3 Scale(Vec3 a, Vec3 b) => new(a.X * b.X, a.Y * b.Y, a.Z * b.Z);
    public static Vec3 Min(Vec3 a, Vec3 b) => new(MathF.Min(a.X, b.X), MathF.Min(a.Y, b.Y), MathF.Min(a.Z, b.Z));
    public static Vec3 Max(Vec3 a, Vec3 b) => new(MathF.Max(a.X, b.X), MathF.Max(a.Y, b.Y), MathF.Max(a.Z, b.Z));
    public static float Distance(Vec3 a, Vec3 b) => (a - b).Length;
    public static float Dot(Vec3 a, Vec3 b) => a.X * b.X + a.Y * b.Y + a.Z * b.Z;
    public static Vec3 Cross(Vec3 a, Vec3 b) => new(a.Y * b.Z - a.Z * b.Y, a.Z * b.X - a.X * b.Z, a.X * b.Y - a.Y * b.X);
    /// <summary>Degrees between two directions, 0 to 180.</summary>
    public static float Angle(Vec3 a, Vec3 b) => MathF.Atan2(Cross(a, b).Length, Dot(a, b)) * Maths.Degrees;
    public static Vec3 Lerp(Vec3 a, Vec3 b, float t) => new(Maths.Lerp(a.X, b.X, t), Maths.Lerp(a.Y, b.Y, t), Maths.Lerp(a.Z, b.Z, t));
    public static Vec3 LerpFree(Vec3 a, Vec3 b, float t) => a + (b - a) * t;

    /// <summary>Of Euler angles: the shorter way on each axis.</summary>
    public static Vec3 LerpAngle(Vec3 a, Vec3 b, float t) =>
        new(Maths.LerpAngle(a.X, b.X, t), Maths.LerpAngle(a.Y, b.Y, t), Maths.LerpAngle(a.Z, b.Z, t));
    /// <summary>Direction and length each move evenly.</summary>
    public static Vec3 Slerp(Vec3 a, Vec3 b, float t) => t >= 1 ? b : t <= 0 ? a : Turned(a, b, t) * Maths.Lerp(a.Length, b.Length, t);
    /// <summary>Never passes the target.</summary>
    public static Vec3 MoveTowards(Vec3 from, Vec3 to, float most) =>
        Distance(from, to) is var d && d <= most ? to : from + (to - from) * (most / d);
    /// <summary>Turns by at most <paramref name="radians"/> and changes the length by at most <paramref name="length"/>.</summary>
    public static Vec3 RotateTowards(Vec3 from, Vec3 to, float radians, float length)
    {
        var angle = Angle(from, to) * Maths.Radians;
        var size = Maths.MoveTowards(from.Length, to.Length, length);
        return angle > radians ? Turned(from, to, radians / angle) * size : size == to.Length ? to : to.Normalised * size;
    }

    /// <summary>The direction at a share of the turn from one to the other.</summary>
    private static Vec3 Turned(Vec3 from, Vec3 to, float share) => Quat.Slerp(Quat.None, Quat.Between(from, to), share) * from.Normalised;
    /// <summary>Exactly the same numbers, as keys of dictionaries need it.</summary>
    public readonly bool Equals(Vec3 v) => X.Equals(v.X) && Y.Equals(v.Y) && Z.Equals(v.Z);
    public override readonly bool Equals(object? o) => o is Vec3 v && Equals(v);
    public override readonly int GetHashCode() => HashCode.Combine(X, Y, Z);
    public override readonly string ToString() => $"({X:0.##}, {Y:0.##}, {Z:0.##})";
}

public struct Vec4(float x, float y, float z, float w)
{
    public float X = x, Y = y, Z = z, W = w;
    public override readonly string ToString() => $"({X:0.##}, {Y:0.##}, {Z:0.##}, {W:0.##})";
}
