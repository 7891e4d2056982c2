namespace Engine;

/// <summary>
/// Draws a row of points as a band that always faces the camera, like a billboard, its width and colour running from one end to the other.
/// </summary>
internal static class Band
{
    private const int Most = 1024;
    /// <summary>Times the square of its distance, half a band's width at most: what flies at the eye would else cover the view.</summary>
    private const float Widest = 0.0004f;

    private static readonly Vertex[] edges = new Vertex[Most * 2];
    private static readonly ushort[] triangles = MakeTriangles();

    public static void Draw(DrawList list, Renderer owner, ReadOnlySpan<Vec3> points, (float Start, float End) width,
        (Colour Start, Colour End) colour)
    {
        if (points.Length < 2 || !owner.SharedMaterial) return;
        if (points.Length > Most) points = points[^Most..];
        var eye = list.Camera.Transform.Position;
        for (int i = 0; i < points.Length; i++)
        {
            float share = i / (points.Length - 1f);
            var along = points[Math.Min(i + 1, points.Length - 1)] - points[Math.Max(i - 1, 0)];
            var toEye = eye - points[i];
            float half = Math.Min(Maths.Lerp(width.Start, width.End, share) / 2, toEye.LengthSquared * Widest);
            var side = Vec3.Cross(along, toEye).Normalised * half;
            uint packed = Colour.Lerp(colour.Start, colour.End, share).Packed();
            edges[i * 2] = new() { Position = points[i] - side, Uv = new(share, 0), Colour = packed };
            edges[i * 2 + 1] = new() { Position = points[i] + side, Uv = new(share, 1), Colour = packed };
        }
        list.Add(edges.AsSpan(0, points.Length * 2), triangles.AsSpan(0, (points.Length - 1) * 6), owner.SharedMaterial, owner.SortingOrder,
            World.Current.Interface.QueueOf(owner.Owner, owner.SharedMaterial.Queue), owner.Bounds.Centre);
    }

    /// <summary>Around all points, with half the greatest width to spare.</summary>
    public static Box Around(ReadOnlySpan<Vec3> points, float width)
    {
        if (points.IsEmpty) return default;
        var box = new Box(points[0], new Vec3(width, width, width));
        foreach (var p in points) box = box.With(new Box(p, new Vec3(width, width, width)));
        return box;
    }

    private static ushort[] MakeTriangles()
    {
        var made = new ushort[(Most - 1) * 6];
        for (int i = 0; i < Most - 1; i++)
        {
            int v = i * 2, t = i * 6;
            (made[t], made[t + 1], made[t + 2], made[t + 3], made[t + 4], made[t + 5]) =
                ((ushort)v, (ushort)(v + 1), (ushort)(v + 2), (ushort)(v + 1), (ushort)(v + 3), (ushort)(v + 2));
        }
        return made;
    }
}
