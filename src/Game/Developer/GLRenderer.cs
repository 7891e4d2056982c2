namespace Game.Developer;

/// <summary>Frames and curves out of single lines, for what developers draw over the picture. Pixels, y down.</summary>
public static class GLRenderer
{
    /// <summary>Draws one; the overlay's is meant.</summary>
    public delegate void Line(Vec2 from, Vec2 to, Colour colour);

    /// <summary>A curve has so many pieces for each twenty pixels between its ends.</summary>
    private const int PiecesPerLength = 3, Length = 20;

    private static Rect? group;

    /// <summary>Until <see cref="EndGroup"/> places count from its corner, and what lies outside is cut off.</summary>
    public static void BeginGroup(Rect bounds) => group = bounds;
    public static void EndGroup() => group = null;

    /// <param name="width">To either side; 1 is a single line.</param>
    public static void DrawLine(Line line, Vec2 start, Vec2 end, Colour colour, float width = 1)
    {
        if (width == 1)
        {
            DrawInGroup(line, start, end, colour);
            return;
        }
        var along = end - start;
        if (along.Length == 0) return;
        var across = new Vec2(along.Y, -along.X) / along.Length;
        for (var i = -width; i <= width; i++) DrawInGroup(line, start + across * i, end + across * i, colour);
    }

    public static void DrawBox(Line line, Rect box, Colour colour, float width = 1)
    {
        Vec2 topLeft = new(box.X, box.Y), topRight = new(box.Right, box.Y);
        Vec2 bottomRight = new(box.Right, box.Y + box.Height), bottomLeft = new(box.X, box.Y + box.Height);
        DrawLine(line, topLeft, topRight, colour, width);
        DrawLine(line, topRight, bottomRight, colour, width);
        DrawLine(line, bottomRight, bottomLeft, colour, width);
        DrawLine(line, bottomLeft, topLeft, colour, width);
    }

    /// <param name="radius">Of its corners.</param>
    public static void DrawRoundedBox(Line line, Rect box, float radius, Colour colour, float width = 1)
    {
        Vec2 middle = new(box.X + box.Width / 2, box.Y + box.Height / 2), half = new(box.Width / 2, box.Height / 2);
        // A quarter at a time, from the middle of one side to the middle of the next.
        var (side, next) = (new Vec2(0, -1), new Vec2(1, 0));
        for (var i = 0; i < 4; i++)
        {
            var corner = middle + Scaled(side + next);
            Vec2 first = corner - next * radius, last = corner - side * radius;
            DrawLine(line, middle + Scaled(side), first, colour, width);
            DrawBezier(line, first, first + next * (radius / 2), last, last + side * (radius / 2), colour, width);
            DrawLine(line, last, middle + Scaled(next), colour, width);
            (side, next) = (next, new(-side.X, -side.Y));
        }

        Vec2 Scaled(Vec2 way) => new(way.X * half.X, way.Y * half.Y);
    }

    /// <summary>Through none of its two inner points: they pull it.</summary>
    /// <param name="pieces">0 goes by its length.</param>
    public static void DrawBezier(
        Line line, Vec2 start, Vec2 startTangent, Vec2 end, Vec2 endTangent, Colour colour, float width = 1, int pieces = 0)
    {
        if (pieces == 0) pieces = Math.Max(1, (int)((end - start).Length / Length) * PiecesPerLength);
        var last = start;
        for (var i = 1; i <= pieces; i++)
        {
            var next = CubeBezier(start, startTangent, end, endTangent, (float)i / pieces);
            DrawLine(line, last, next, colour, width);
            last = next;
        }
    }

    /// <summary>Leaves one thing sideways and comes sideways to the other.</summary>
    public static void DrawConnectingCurve(Line line, Vec2 start, Vec2 end, Colour colour, float width = 1)
    {
        var half = new Vec2((start.X - end.X) / 2, 0);
        DrawBezier(line, start, start - half, end, end + half, colour, width);
    }

    public static Vec2 CubeBezier(Vec2 start, Vec2 startTangent, Vec2 end, Vec2 endTangent, float t)
    {
        var left = 1 - t;
        return start * (left * left * left) + startTangent * (3 * left * left * t) + endTangent * (3 * left * t * t) + end * (t * t * t);
    }

    private static void DrawInGroup(Line line, Vec2 from, Vec2 to, Colour colour)
    {
        if (group is not { } box)
        {
            line(from, to, colour);
            return;
        }
        // The shares of the way between which it lies inside, narrowed by each pair of edges.
        var (way, first, last) = (to - from, 0f, 1f);
        foreach (var (at, step, most) in new[] { (from.X, way.X, box.Width), (from.Y, way.Y, box.Height) })
        {
            if (step == 0 && (at < 0 || at > most)) return;
            if (step == 0) continue;
            var (one, other) = (-at / step, (most - at) / step);
            (first, last) = (Math.Max(first, Math.Min(one, other)), Math.Min(last, Math.Max(one, other)));
        }
        var corner = new Vec2(box.X, box.Y) + from;
        if (first <= last) line(corner + way * first, corner + way * last, colour);
    }
}
