namespace Engine;

/// <summary>An affine map: a point p goes to X·p.X + Y·p.Y + Z·p.Z + At.</summary>
internal struct Matrix
{
    public Vec3 X, Y, Z, At;
    public static readonly Matrix One = new() { X = Vec3.Right, Y = Vec3.Up, Z = Vec3.Forward };

    public readonly Vec3 Point(Vec3 p) => new(
        X.X * p.X + Y.X * p.Y + Z.X * p.Z + At.X, X.Y * p.X + Y.Y * p.Y + Z.Y * p.Z + At.Y, X.Z * p.X + Y.Z * p.Y + Z.Z * p.Z + At.Z);

    public readonly Vec3 Direction(Vec3 d) => new(
        X.X * d.X + Y.X * d.Y + Z.X * d.Z, X.Y * d.X + Y.Y * d.Y + Z.Y * d.Z, X.Z * d.X + Y.Z * d.Y + Z.Z * d.Z);

    /// <summary>The box around a box that was moved, turned and scaled.</summary>
    public readonly Box Around(in Box box)
    {
        var s = box.Size;
        return new(Point(box.Centre), new(
            MathF.Abs(X.X * s.X) + MathF.Abs(Y.X * s.Y) + MathF.Abs(Z.X * s.Z),
            MathF.Abs(X.Y * s.X) + MathF.Abs(Y.Y * s.Y) + MathF.Abs(Z.Y * s.Z),
            MathF.Abs(X.Z * s.X) + MathF.Abs(Y.Z * s.Y) + MathF.Abs(Z.Z * s.Z)));
    }

    public static Matrix From(Vec3 position, Quat rotation, Vec3 scale) => new()
    {
        X = rotation * Vec3.Right * scale.X, Y = rotation * Vec3.Up * scale.Y, Z = rotation * Vec3.Forward * scale.Z, At = position,
    };

    /// <summary>Negative for a map that mirrors.</summary>
    public readonly float Determinant => Vec3.Dot(X, Vec3.Cross(Y, Z));

    /// <summary>A map that flattens has no way back; everything then goes to zero, which is at least finite.</summary>
    public readonly Matrix Inverse
    {
        get
        {
            var size = Determinant;
            if (size == 0 || !float.IsFinite(1 / size))
                return default;
            Vec3 a = Vec3.Cross(Y, Z) / size, b = Vec3.Cross(Z, X) / size, c = Vec3.Cross(X, Y) / size;
            var back = new Matrix { X = new(a.X, b.X, c.X), Y = new(a.Y, b.Y, c.Y), Z = new(a.Z, b.Z, c.Z) };
            back.At = -back.Direction(At);
            return back;
        }
    }

    /// <summary>First b, then a.</summary>
    public static Matrix operator *(Matrix a, Matrix b) =>
        new() { X = a.Direction(b.X), Y = a.Direction(b.Y), Z = a.Direction(b.Z), At = a.Point(b.At) };
}
