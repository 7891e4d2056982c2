namespace Engine;

/// <summary>Flat areas in space.</summary>
internal static class Areas
{
    public static Rect Inset(this Rect r, Vec2 by) => new(r.X + by.X, r.Y + by.Y, r.Width - by.X * 2, r.Height - by.Y * 2);

    public static Vec3[] CornersIn(this Rect r, Transform owner, Vec3[] corners)
    {
        (corners[0], corners[1]) = (owner.ToWorld(new(r.X, r.Y)), owner.ToWorld(new(r.X, r.Top)));
        (corners[2], corners[3]) = (owner.ToWorld(new(r.Right, r.Top)), owner.ToWorld(new(r.Right, r.Y)));
        return corners;
    }

    /// <summary>The upright area around it after the map.</summary>
    public static Rect In(this Rect r, in Matrix map)
    {
        var centre = map.Point(r.Centre);
        float halfWidth = (MathF.Abs(map.X.X) * r.Width + MathF.Abs(map.Y.X) * r.Height) / 2;
        float halfHeight = (MathF.Abs(map.X.Y) * r.Width + MathF.Abs(map.Y.Y) * r.Height) / 2;
        return new Rect(centre.X - halfWidth, centre.Y - halfHeight, halfWidth * 2, halfHeight * 2);
    }

    public static bool IsSameTurn(this in Matrix a, in Matrix b) => a.X == b.X && a.Y == b.Y && a.Z == b.Z;

    /// <summary>To a hundredth of a unit: what comes through a moving parent is never exactly the same.</summary>
    public static bool IsNear(this in Matrix a, in Matrix b) => a.IsSameTurn(b) && (a.At - b.At).LengthSquared < 1e-4f;
}
