namespace Engine;

/// <summary>
/// Procedural terrain, the large shapes of scenery: ground, chains of mountains, woods. They come out of their seed the same every time.
/// </summary>
internal static partial class Landscape
{
    /// <summary>
    /// "land sides 120 sway 0.03 seed 5 ring 40 0 0 colour A ring 90 6 4 colour B ...": ground in rings around the middle, each with its
    /// radius, its height, and how far hills leave that height. A colour reaches from the ring before to its own; all rings wind by a share
    /// of their radius. "land around ..." leaves out what lies within the first ring.
    /// </summary>
    public static ShapeMesh Land(LineWords words, Func<LineWords, string, Colour?> tone)
    {
        bool isHollow = words.Take("around");
        int sides = (int)Value(words, "sides", 60);
        float sway = Value(words, "sway", 0);
        int seed = (int)Value(words, "seed", 1);
        var random = new Random(seed);
        var shape = new ShapeMesh();
        var inner = new Vec3[sides];
        var (last, colour) = (0f, Colour.White);
        for (int ring = 0; words.Take("ring"); ring++)
        {
            float radius = words.Number("radius"), height = words.Number("height"), hills = words.Number("hills");
            colour = tone(words, "colour") ?? colour;
            var outer = new Vec3[sides];
            for (int i = 0; i < sides; i++)
            {
                float angle = (i + ring / 2f + Around(random, 0.2f)) / sides * MathF.Tau;
                float winding = 0.6f * MathF.Sin(angle * 7 + seed) + 0.4f * MathF.Sin(angle * 12 + seed * 2);
                outer[i] = Towards(angle) * (radius * (1 + sway * winding)
                    + Around(random, MathF.Min(radius - last, radius / sides * MathF.Tau) * 0.15f));
                outer[i].Y = height + hills * (Hills(outer[i].X / 60 + seed, outer[i].Z / 60) * 2 - 1 + Around(random, 0.08f));
            }
            // Near the middle the faces are thin, and would show as spokes.
            float mottle = Maths.Clamp01(last / 30);
            if (ring > 0 || !isHollow) Join(shape, inner, outer,
                (a, _, _) => colour * (1 + mottle * (0.2f * Hills(a.X / 9, a.Z / 9) - 0.1f + Around(random, 0.028f))));
            (inner, last) = (outer, radius);
        }
        return last > 0 ? shape : throw words.Fault("land needs a ring");
    }

    /// <summary>
    /// "stream between 196 220 height 0.04 waves 54 colour A": a level ring to lie on water, whose picture repeats that often around it and
    /// reaches once across, so that it can flow.
    /// </summary>
    public static ShapeMesh Stream(LineWords words, Func<LineWords, string, Colour?> tone)
    {
        const int stepsInWave = 3;
        if (!words.Take("between")) throw words.Fault("'between' is missing");
        float near = words.Number("radius"), far = words.Number("radius"), height = Value(words, "height", 0);
        int steps = (int)Value(words, "waves", 20) * stepsInWave;
        var colour = tone(words, "colour") ?? Colour.White;
        var shape = new ShapeMesh();
        for (int i = 0; i <= steps; i++)
            for (int side = 0; side < 2; side++)
                shape.Add(Towards((float)i / steps * MathF.Tau) * (side == 0 ? near : far) + Vec3.Up * height,
                    new((float)i / stepsInWave, side), colour, -1, Vec3.Zero);
        for (int i = 0; i < steps * 2; i += 2) shape.Face(i, i + 1, i + 3, i + 2);
        return shape;
    }

    /// <summary>
    /// "sea from 170 growth 1.08 waves 12 height 0.7 sides 108 colour A crest B": waves around a coast, each so many times as far out as the
    /// one before it. Every second one is alike, so whoever scales it from growth x growth down to 1, again and again, lets them roll ashore.
    /// </summary>
    public static ShapeMesh Sea(LineWords words, Func<LineWords, string, Colour?> tone)
    {
        const int ringsInWave = 2;
        float near = Value(words, "from", 170), growth = Value(words, "growth", 1.08f);
        int waves = (int)Value(words, "waves", 12);
        float height = Value(words, "height", 0.7f);
        int sides = (int)Value(words, "sides", 108);
        var water = tone(words, "colour") ?? Colour.White;
        var crest = tone(words, "crest") ?? water;
        var shape = new ShapeMesh();
        var inner = Ring(0);
        for (int ring = 1; ring <= waves * ringsInWave; ring++)
        {
            var outer = Ring(ring);
            // The side that looks ashore is the steep one.
            var colour = ring % ringsInWave == 1 ? crest : water;
            Join(shape, inner, outer, (a, _, _) => colour * (1 + 0.05f * MathF.Sin(MathF.Atan2(a.X, a.Z) * 41 + ring % 4)));
            inner = outer;
        }
        return shape;

        Vec3[] Ring(int ring)
        {
            bool isTop = ring % ringsInWave == 1;
            float away = near * MathF.Pow(growth, ring / ringsInWave + (isTop ? 0.3f : 0));
            return [.. Enumerable.Range(0, sides).Select(i =>
            {
                float angle = (i + (isTop ? 0.5f : 0)) / sides * MathF.Tau, turned = angle + ring / ringsInWave % 2 * 0.7f;
                float winding = 0.012f * MathF.Sin(turned * 9) + 0.008f * MathF.Sin(turned * 23);
                float top = isTop ? height * (0.6f + 0.3f * MathF.Sin(turned * 13) + 0.25f * MathF.Sin(turned * 31)) : 0;
                return Towards(angle) * (away * (1 + winding)) + Vec3.Up * top;
            })];
        }
    }

    /// <summary>
    /// "ridge radius 300 height 60 peaks 30 seed 2 colour A snow B": a jagged chain all around, with its foot in the ground. It is too far
    /// for the light of a scene, so its faces bring their own shade.
    /// </summary>
    public static ShapeMesh Ridge(LineWords words, Func<LineWords, string, Colour?> tone)
    {
        const int stepsInPeak = 6, floors = 4;
        float radius = Value(words, "radius", 300), height = Value(words, "height", 50);
        int peaks = (int)Value(words, "peaks", 30), steps = peaks * stepsInPeak;
        var random = new Random((int)Value(words, "seed", 1));
        var rock = tone(words, "colour") ?? Colour.White;
        var snow = tone(words, "snow") ?? rock;
        float[] tops = [.. Enumerable.Range(0, peaks * 2)
            .Select(i => i % 2 == 0 ? 0.55f + 0.45f * random.NextSingle() : 0.25f + 0.2f * random.NextSingle())];
        var shape = new ShapeMesh();
        var below = Floor(0);
        for (int floor = 1; floor <= floors; floor++)
        {
            var above = Floor(floor);
            Join(shape, below, above, Shade);
            below = above;
        }
        return shape;

        Vec3[] Floor(int floor) => [.. Enumerable.Range(0, steps).Select(i =>
        {
            float step = i + (floor - floors) / 2f + steps, along = step / stepsInPeak * 2, share = (float)floor / floors;
            float top = Maths.Lerp(tops[(int)along % tops.Length], tops[((int)along + 1) % tops.Length], along % 1)
                + Around(random, 0.045f);
            return Towards((step + Around(random, 0.22f)) / steps * MathF.Tau) * (radius - height * top * (1 - share) * 1.3f)
                + Vec3.Up * (height * (top * MathF.Pow(share, 0.9f) - 0.03f));
        })];

        Colour Shade(Vec3 a, Vec3 b, Vec3 c)
        {
            var middle = (a + b + c) / 3;
            float aside = Vec3.Dot(Vec3.Cross(b - a, c - a).Normalised, Vec3.Cross(Vec3.Up, middle).Normalised);
            return (middle.Y > height * (0.56f + Around(random, 0.06f)) ? snow : rock) * (0.88f + 0.42f * aside);
        }
    }

    /// <summary>
    /// "scatter MODEL tone stone red on GROUND count 60 between 30 120 size 0.8 1.3 groves 5 8 seed 3": copies of another model joined to one.
    /// Groves, by their number and radius, gather them. With "turn 20" their z looks outward, give or take so many degrees; else anywhere.
    /// </summary>
    public static ShapeMesh Scatter(LineWords words, IAssetSource others, Func<LineWords, Mesh> model)
    {
        var mesh = model(words);
        var ground = words.Take("on") ? others.Find<Mesh>(words.Word("ground")) : null;
        int count = (int)Value(words, "count", 20);
        var (near, far) = words.Take("between") ? (words.Number("distance"), words.Number("distance")) : (20, 80);
        var (least, most) = words.Take("size") ? (words.Number("size"), words.Number("size")) : (1, 1);
        float? turn = words.Take("turn") ? words.Number("degrees") : null;
        var (groves, reach) = words.Take("groves") ? (words.Whole("groves"), words.Number("radius")) : (count, 0);
        var random = new Random((int)Value(words, "seed", 1));
        // Each in its own part of the round, so that no side stays empty by chance.
        Vec3[] middles = [.. Enumerable.Range(0, groves).Select(i =>
        {
            var way = Towards((i + random.NextSingle()) / groves * MathF.Tau);
            return way * MathF.Sqrt(Maths.LerpFree(near * near, far * far, random.NextSingle()));
        })];
        var shape = new ShapeMesh();
        var stamp = new Stamp(mesh);
        stamp.MakeRoom(shape, count);
        for (int i = 0; i < count; i++)
        {
            var foot = middles[i % groves] + Towards(random.NextSingle() * MathF.Tau) * (reach * MathF.Sqrt(random.NextSingle()));
            if (ground) foot.Y = HeightOf(ground, foot);
            float looks = turn is { } aside
                ? float.RadiansToDegrees(MathF.Atan2(foot.X, foot.Z)) + Around(random, aside) : random.NextSingle() * 360;
            var place = Matrix.From(
                foot, Quat.FromEuler(0, looks, 0), Vec3.One * Maths.LerpFree(least, most, random.NextSingle()));
            stamp.Copy(shape, place, 1 + Around(random, 0.12f));
        }
        return shape;
    }

    /// <summary>
    /// "round Stand Tower - times 20 radius 118 open 30": these models in turn, evenly around the middle, each with its z outward.
    /// A dash leaves a place free; so does a gap of that many degrees around +z, where the first would stand. With "seen 112" they lack
    /// the sides that nobody sees who is no further from the middle.
    /// </summary>
    public static ShapeMesh Round(LineWords words, IAssetSource others)
    {
        List<Stamp?> pattern = [];
        while (!words.Take("times"))
        {
            string name = words.Word("model");
            pattern.Add(name == "-" ? null : new(others.Find<Mesh>(name) ?? throw words.Fault($"the model '{name}' is missing")));
        }
        int places = pattern.Count * words.Whole("times");
        float radius = Value(words, "radius", 50), gap = Value(words, "open", 0) / 360, seen = Value(words, "seen", 0);
        var shape = new ShapeMesh();
        for (int i = 0; i < places; i++)
        {
            float share = (float)i / places;
            if (MathF.Min(share, 1 - share) < gap / 2) continue;
            var place = Matrix.From(Towards(share * MathF.Tau) * radius, Quat.FromEuler(0, share * 360, 0), Vec3.One);
            pattern[i % pattern.Count]?.Copy(shape, place, 1);
        }
        if (seen > 0) Finish.Front(shape, seen);
        return shape;
    }

    /// <summary>
    /// A model made ready for copying. Tips are whole rings of points in one place, which thousands of copies need not repeat.
    /// </summary>
    private sealed class Stamp
    {
        private readonly List<(Vec3 Place, Colour Colour)> points;
        private readonly List<int> corners;

        public Stamp(Mesh mesh)
        {
            var used = mesh.Triangles.Select(p => (mesh.Points[p], mesh.Colours[p])).ToList();
            points = [.. used.Distinct()];
            var numbers = points.Index().ToDictionary(point => point.Item, point => point.Index);
            corners = used.ConvertAll(point => numbers[point]);
        }

        public void MakeRoom(ShapeMesh shape, int copies) => shape.MakeRoom(copies * points.Count, copies * corners.Count);

        public void Copy(ShapeMesh shape, Matrix place, float light)
        {
            int basis = shape.Points.Count;
            foreach (var point in points)
                shape.Add(place.Point(point.Place), Vec2.Zero, (point.Colour * light).WithAlpha(1), -1, Vec3.Zero);
            foreach (int corner in corners) shape.Triangles.Add(basis + corner);
        }
    }

    /// <summary>Faces between two closed rows, the outer one half a step ahead. Each has corners of its own, and so one colour.</summary>
    private static void Join(ShapeMesh shape, Vec3[] inner, Vec3[] outer, Func<Vec3, Vec3, Vec3, Colour> colourOf)
    {
        for (int i = 0; i < inner.Length; i++)
        {
            int next = (i + 1) % inner.Length;
            if (inner[i] != inner[next]) Add(inner[i], outer[i], inner[next]);
            Add(inner[next], outer[i], outer[next]);
        }

        void Add(Vec3 a, Vec3 b, Vec3 c) => Face(shape, a, b, c, colourOf(a, b, c));
    }

    private static void Face(ShapeMesh shape, Vec3 a, Vec3 b, Vec3 c, Colour colour)
    {
        colour = colour.WithAlpha(1);
        shape.Face(shape.Add(a, Vec2.Zero, colour, -1, a), shape.Add(b, Vec2.Zero, colour, -1, b), shape.Add(c, Vec2.Zero, colour, -1, c));
    }

    /// <summary>Of the triangle above or below the place; 0 outside.</summary>
    private static float HeightOf(Mesh ground, Vec3 place)
    {
        for (int i = 0; i < ground.Triangles.Length; i += 3)
        {
            var (a, b, c) = (ground.Points[ground.Triangles[i]], ground.Points[ground.Triangles[i + 1]],
                ground.Points[ground.Triangles[i + 2]]);
            if (MathF.Min(a.X, MathF.Min(b.X, c.X)) > place.X || MathF.Max(a.X, MathF.Max(b.X, c.X)) < place.X) continue;
            float whole = Side(a, b, c), u = Side(place, b, c) / whole, v = Side(a, place, c) / whole;
            if (u >= 0 && v >= 0 && u + v <= 1) return a.Y * u + b.Y * v + c.Y * (1 - u - v);
        }
        return 0;

        static float Side(Vec3 a, Vec3 b, Vec3 c) => (b.X - a.X) * (c.Z - a.Z) - (b.Z - a.Z) * (c.X - a.X);
    }

    private static float Value(LineWords words, string name, float missing) => words.Take(name) ? words.Number(name) : missing;
    private static Vec3 Towards(float angle) => new(MathF.Sin(angle), 0, MathF.Cos(angle));
    private static float Around(Random random, float reach) => (random.NextSingle() * 2 - 1) * reach;

    /// <summary>0 to 1, from a few waves that never meet alike.</summary>
    private static float Hills(float x, float z) =>
        0.5f + 0.22f * MathF.Sin(x * 1.3f + MathF.Sin(z * 0.7f) * 1.4f) + 0.18f * MathF.Sin(z * 1.7f + x * 0.6f + 2)
            + 0.1f * MathF.Sin((x - z) * 2.9f);
}
