namespace Engine;

public struct Quat(float x, float y, float z, float w)
{
    public float X = x, Y = y, Z = z, W = w;
    public static readonly Quat None = new(0, 0, 0, 1);
    /// <summary>Applied roll (z), pitch (x), yaw (y).</summary>
    public static Quat FromEuler(float x, float y, float z) => throw new NotImplementedException();
    public static Quat FromEuler(Vec3 degrees) => FromEuler(degrees.X, degrees.Y, degrees.Z);
    public readonly Vec3 Euler => throw new NotImplementedException();
    public readonly Quat Inverse => throw new NotImplementedException();
    public static Quat Axis(Vec3 axis, float degrees) => throw new NotImplementedException();
    /// <summary>Looking along zero gives no rotation.</summary>
    public static Quat Look(Vec3 forward, Vec3 up) => throw new NotImplementedException();
    public static Quat Look(Vec3 forward) => Look(forward, Vec3.Up);
    /// <summary>The shortest turn; between opposite directions about z, so that a sprite stays in view.</summary>
    public static Quat Between(Vec3 from, Vec3 to) => throw new NotImplementedException();
    public static Quat Slerp(Quat a, Quat b, float t) => throw new NotImplementedException();
    public static Quat RotateTowards(Quat from, Quat to, float degrees) => throw new NotImplementedException();
    public static float Angle(Quat a, Quat b) => throw new NotImplementedException();
    public static Quat operator *(Quat a, Quat b) => throw new NotImplementedException();
    public static Vec3 operator *(Quat q, Vec3 v) => throw new NotImplementedException();
    public override readonly string ToString() => $"({X:0.###}, {Y:0.###}, {Z:0.###}, {W:0.###})";
}

/// <summary>Rows of a 3 × 4 affine map: a point p goes to X·p.X + Y·p.Y + Z·p.Z + At.</summary>
internal struct Matrix
{
    public Vec3 X, Y, Z, At;
    public static readonly Matrix One = new() { X = Vec3.Right, Y = Vec3.Up, Z = Vec3.Forward };
    public readonly Vec3 Point(Vec3 p) => new(
        X.X * p.X + Y.X * p.Y + Z.X * p.Z + At.X, X.Y * p.X + Y.Y * p.Y + Z.Y * p.Z + At.Y, X.Z * p.X + Y.Z * p.Y + Z.Z * p.Z + At.Z);
    public readonly Vec3 Direction(Vec3 d) => new(
        X.X * d.X + Y.X * d.Y + Z.X * d.Z, X.Y * d.X + Y.Y * d.Y + Z.Y * d.Z, X.Z * d.X + Y.Z * d.Y + Z.Z * d.Z);
    public static Matrix From(Vec3 position, Quat rotation, Vec3 scale) => throw new NotImplementedException();
    public readonly Matrix Inverse => throw new NotImplementedException();
    /// <summary>First b, then a.</summary>
    public static Matrix operator *(Matrix a, Matrix b) => new() { X = a.Direction(b.X), Y = a.Direction(b.Y), Z = a.Direction(b.Z), At = a.Point(b.At) };
}
