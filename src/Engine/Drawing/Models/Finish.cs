namespace Engine;

/// <summary>What a line can do to the shape before it. All of it comes out the same every time.</summary>
internal static class Finish
{
    /// <summary>Paces above the ground, in the films too.</summary>
    private const float HighestEyes = 8;

    /// <summary>"shade belly 0 -1 0": colours the side that looks that way.</summary>
    public static void Shade(ShapeMesh shape, Colour colour, Vec3 side)
    {
        var normals = new Vec3[shape.Points.Count];
        foreach (var face in FacesOf(shape))
            foreach (int corner in face.Corners) normals[corner] += face.Across;
        for (int i = 0; i < normals.Length; i++)
            Mix(shape, i, colour, Maths.InverseLerp(0.1f, 0.75f, Vec3.Dot(normals[i].Normalised, side.Normalised)));
    }

    /// <summary>"fade iron 0.3 0.6": a loft takes the colour between these shares of its rings, and keeps it to its end.</summary>
    public static void Fade(ShapeMesh shape, Colour colour, float from, float to)
    {
        for (int i = 0; i < shape.Points.Count; i++) Mix(shape, i, colour, Maths.InverseLerp(from, to, shape.Points[i].Uv.Y));
    }

    /// <summary>"stripes red": every other side of a loft takes the colour.</summary>
    public static void Stripes(ShapeMesh shape, Colour colour)
    {
        int sides = shape.Points.Count(point => point.Uv.Y == 0);
        var painted = new Dictionary<int, int>();
        for (int i = 0; i < shape.Triangles.Count; i += 3)
        {
            int[] columns = [.. Enumerable.Range(i, 3).Select(corner => Maths.Round(shape.Points[shape.Triangles[corner]].Uv.X * sides))];
            // The last side ends where the first begins; the lids have no sides.
            int side = columns.Max() - columns.Min() == sides - 1 ? sides - 1 : columns.Min();
            if (side % 2 == 0 || columns.Distinct().Count() > 2) continue;
            for (int corner = i; corner < i + 3; corner++)
            {
                int point = shape.Triangles[corner];
                if (!painted.TryGetValue(point, out int twin))
                {
                    shape.Points.Add(shape.Points[point] with { Colour = colour });
                    painted[point] = twin = shape.Points.Count - 1;
                }
                shape.Triangles[corner] = twin;
            }
        }
    }

    /// <summary>"rough 0.1": moves each corner by up to that much, as on stone and bark.</summary>
    public static void Rough(ShapeMesh shape, float reach)
    {
        var random = new Random(shape.Points.Count);
        var moves = new Dictionary<Vec3, Vec3>();
        for (int i = 0; i < shape.Points.Count; i++)
        {
            var point = shape.Points[i];
            moves.TryAdd(point.Place, Anywhere(random) * reach);
            shape.Points[i] = point with { Place = point.Place + moves[point.Place] };
        }
    }

    /// <summary>
    /// "fur count 40 size 0.9 0.2 lies 0 -1 -1 on 0 1 0 0.3 colour dark tip light": tufts of a length and a half width, combed one way.
    /// They grow where the shape looks towards "on" at least by that cosine, and move with the skin below them.
    /// </summary>
    public static ShapeMesh Fur(ShapeMesh skin, LineWords words, Func<LineWords, string, Colour?> tone, float scale)
    {
        int count = words.Take("count") ? words.Whole("count") : 30;
        if (!words.Take("size")) throw words.Fault("the size is missing");
        float length = words.Positive("length") * scale, width = words.Positive("half width") * scale;
        var lies = words.Take("lies") ? words.Three("direction") : Vec3.Zero;
        var (side, least) = words.Take("on") ? (words.Three("direction").Normalised, words.Number("cosine")) : (Vec3.Up, -2);
        var colour = tone(words, "colour") ?? Colour.White;
        var tip = tone(words, "tip") ?? colour;
        var faces = FacesOf(skin).Where(face => Vec3.Dot(face.Across.Normalised, side) >= least).ToList();
        if (faces.Count == 0) throw words.Fault("no side of the shape looks that way");

        var (fur, random) = (new ShapeMesh(), new Random(count));
        float room = faces.Sum(face => face.Across.Length) / count, owed = room / 2;
        foreach (var (corners, across) in faces)
            for (owed += across.Length; owed >= room; owed -= room)
            {
                var (a, b, c) = (skin.Points[corners[0]], skin.Points[corners[1]], skin.Points[corners[2]]);
                var root = Vec3.Lerp(a.Place, Vec3.Lerp(b.Place, c.Place, random.NextSingle()), MathF.Sqrt(random.NextSingle()));
                var carrier = new[] { a, b, c }.MinBy(point => Vec3.Distance(point.Place, root));
                var way = (across.Normalised + lies + Anywhere(random) * 0.15f).Normalised;
                Tuft(carrier, root, way, across.Normalised, 0.7f + 0.6f * random.NextSingle());
            }
        return fur;

        void Tuft(ShapeMesh.Point carrier, Vec3 root, Vec3 way, Vec3 outwards, float size)
        {
            var aside = Vec3.Cross(outwards + Anywhere(random) * 0.05f, way).Normalised * (width * size);
            var back = Vec3.Cross(way, aside) * 0.7f;
            var foot = root - way * (length * 0.15f);
            float light = 0.9f + 0.2f * random.NextSingle();
            int left = Corner(foot - aside, colour), right = Corner(foot + aside, colour), ridge = Corner(foot + back, colour);
            int end = Corner(root + way * (length * size), tip);
            fur.Face(left, right, end);
            fur.Face(right, ridge, end);
            fur.Face(ridge, left, end);
            fur.Face(left, ridge, right);

            int Corner(Vec3 place, Colour shade)
            {
                fur.Points.Add(carrier with { Place = place, Uv = Vec2.Zero, Colour = (shade * light).WithAlpha(1) });
                return fur.Points.Count - 1;
            }
        }
    }

    /// <summary>
    /// "sways Tailwind 0.5": takes that share of its movement from another bone. With "0 1" a loft takes it bit by bit, from its first ring
    /// to its last; layers that lie on each other need one share for all.
    /// </summary>
    public static void Sway(ShapeMesh shape, int wind, LineWords words)
    {
        float from = words.Number("share"), to = words.HasMore ? words.Number("share at the end") : from;
        foreach (ref var point in CollectionsMarshal.AsSpan(shape.Points))
            (point.Wind, point.Swaying) = (wind, Maths.Clamp01(Maths.Lerp(from, to, point.Uv.Y)));
    }

    /// <summary>Leaves out the faces that turn their backs to all eyes within that distance of the middle, near the ground.</summary>
    public static void Front(ShapeMesh shape, float distance)
    {
        int[] seen = [.. FacesOf(shape).Where(face => IsSeen(shape.Points[face.Corners[0]].Place, face.Across))
            .SelectMany(face => face.Corners)];
        shape.Triangles.Clear();
        shape.Triangles.AddRange(seen);

        bool IsSeen(Vec3 place, Vec3 across) =>
            distance * new Vec3(across.X, 0, across.Z).Length + MathF.Max(0, across.Y * HighestEyes) > Vec3.Dot(across, place);
    }

    private static void Mix(ShapeMesh shape, int point, Colour colour, float share) =>
        shape.Points[point] = shape.Points[point] with { Colour = Colour.Lerp(shape.Points[point].Colour, colour, share) };

    /// <summary>Across points outwards and is twice as long as the face is large.</summary>
    private static IEnumerable<(int[] Corners, Vec3 Across)> FacesOf(ShapeMesh shape) => shape.Triangles.Chunk(3).Select(corners =>
    {
        var first = shape.Points[corners[0]].Place;
        return (corners, Vec3.Cross(shape.Points[corners[1]].Place - first, shape.Points[corners[2]].Place - first));
    });

    private static Vec3 Anywhere(Random random) => new Vec3(random.NextSingle(), random.NextSingle(), random.NextSingle()) * 2 - Vec3.One;
}
