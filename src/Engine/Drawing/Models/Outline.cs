/*
 * Measures a flat outline and splits it into triangles that refer to its points by number.
 * Triangles expects at least three points in clockwise order; it turns down crossing edges, then
 * cuts off corners that IsEar accepts until three points are left. The tests rest on the sign of
 * Cross, below 0 for a turn to the right.
 */
namespace Engine;

/// <summary>Flat outlines, seen with y up; clockwise ones have a negative area.</summary>
internal static class Outline
{
    /// <summary>
    /// Half the sum of the neighbours' cross products: the square (0,0), (0,1), (1,1), (1,0) sums
    /// to -2 and gives -1.
    /// </summary>
    public static float Area(IReadOnlyList<Vec2> points)
    {
        float sum = 0;
        for (int i = 0; i < points.Count; i++) sum += Cross(points[i], points[(i + 1) % points.Count]);
        return sum / 2;
    }

    /// <summary>Cuts off one corner after the other. None when the outline crosses itself.</summary>
    public static List<(int A, int B, int C)>? Triangles(IReadOnlyList<Vec2> points)
    {
        if (CrossesItself(points)) return null;
        var left = Enumerable.Range(0, points.Count).ToList();
        var triangles = new List<(int, int, int)>();
        while (left.Count > 3)
        {
            // An ear is a place in the list of points still left, not a point number.
            int ear = left.FindIndex(i => IsEar(points, left, left.IndexOf(i)));
            if (ear < 0) return null;
            triangles.Add((left[(ear + left.Count - 1) % left.Count], left[ear], left[(ear + 1) % left.Count]));
            left.RemoveAt(ear);
        }
        triangles.Add((left[0], left[1], left[2]));
        return triangles;
    }

    /// <summary>
    /// Edges that merely touch or share a corner give a product of 0 and pass.
    /// </summary>
    private static bool CrossesItself(IReadOnlyList<Vec2> points)
    {
        for (int i = 0; i < points.Count; i++)
            for (int j = i + 2; j < points.Count; j++)
            {
                var (a, b, c, d) = (points[i], points[i + 1], points[j], points[(j + 1) % points.Count]);
                if (Cross(b - a, c - a) * Cross(b - a, d - a) < 0 && Cross(d - c, a - c) * Cross(d - c, b - c) < 0) return true;
            }
        return false;
    }

    private static bool IsEar(IReadOnlyList<Vec2> points, List<int> left, int at)
    {
        int before = left[(at + left.Count - 1) % left.Count], after = left[(at + 1) % left.Count];
        var (a, b, c) = (points[before], points[left[at]], points[after]);
        // A left turn is a hollow corner; its triangle would lie outside.
        if (Cross(b - a, c - b) > 0) return false;
        return !left.Exists(i => i != before && i != left[at] && i != after && IsInside(points[i], a, b, c));
    }

    /// <summary>
    /// The border counts as inside, so a point touching the triangle blocks the cut.
    /// </summary>
    private static bool IsInside(Vec2 p, Vec2 a, Vec2 b, Vec2 c) =>
        Cross(b - a, p - a) <= 0 && Cross(c - b, p - b) <= 0 && Cross(a - c, p - c) <= 0;

    private static float Cross(Vec2 a, Vec2 b) => a.X * b.Y - a.Y * b.X;
}
