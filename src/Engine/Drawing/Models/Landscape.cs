namespace Engine;

/// <summary>Large shapes of scenery: ground, chains of mountains, woods. They come out of their seed the same every time.</summary>
internal static class Landscape
{
    /// <summary>
    /// "land size 200 cells 40 height 6 flat 30 seed 5 colour A to B": soft hills around a flat middle; high places take the second colour.
    /// </summary>
    public static ShapeMesh Land(LineWords words, Func<LineWords, string, Colour?> tone)
    {
        float size = Value(words, "size", 200);
        int cells = (int)Value(words, "cells", 40);
        float height = Value(words, "height", 5), flat = Value(words, "flat", 30);
        int seed = (int)Value(words, "seed", 1);
        var low = tone(words, "colour") ?? Colour.White;
        var high = tone(words, "to") ?? low;
        var random = new Random(seed);
        var shape = new ShapeMesh();
        for (int z = 0; z <= cells; z++)
            for (int x = 0; x <= cells; x++)
            {
                bool isEdge = x == 0 || z == 0 || x == cells || z == cells;
                float shift = isEdge ? 0 : 0.3f;
                var place = new Vec3(x + Around(random, shift) - cells / 2f, 0, z + Around(random, shift) - cells / 2f) * (size / cells);
                float rise = Maths.Clamp01((new Vec2(place.X, place.Z).Length - flat) / (size * 0.25f));
                float hill = Hills(place.X / size * 9 + seed, place.Z / size * 9) * rise * rise;
                place.Y = hill * height + (rise > 0 ? Around(random, 0.05f) * height * rise : 0);
                var colour = Colour.Lerp(low, high, Maths.Clamp01(hill + Around(random, 0.12f))) * (1 + Around(random, 0.025f));
                shape.Add(place, new Vec2((float)x / cells, (float)z / cells), colour.WithAlpha(1), -1, place);
            }
        for (int z = 0; z < cells; z++)
            for (int x = 0; x < cells; x++)
            {
                int a = z * (cells + 1) + x, b = a + cells + 1;
                shape.Face(a, b, b + 1, a + 1);
            }
        return shape;
    }

    /// <summary>"ridge radius 300 height 60 peaks 30 seed 2 colour A": a jagged chain all around, with its foot in the ground.</summary>
    public static ShapeMesh Ridge(LineWords words, Func<LineWords, string, Colour?> tone)
    {
        float radius = Value(words, "radius", 300), height = Value(words, "height", 50);
        int peaks = (int)Value(words, "peaks", 30);
        var random = new Random((int)Value(words, "seed", 1));
        var colour = tone(words, "colour") ?? Colour.White;
        var shape = new ShapeMesh();
        int steps = peaks * 2;
        for (int i = 0; i < steps; i++)
        {
            float angle = (i + Around(random, 0.35f)) / steps * MathF.Tau;
            bool isPeak = i % 2 == 0;
            float top = height * (isPeak ? 0.6f + 0.4f * random.NextSingle() : 0.3f + 0.2f * random.NextSingle());
            var out_ = new Vec3(MathF.Sin(angle), 0, MathF.Cos(angle));
            shape.Add(out_ * (radius * (isPeak ? 0.86f : 0.94f)) - Vec3.Up * height * 0.1f, Vec2.Zero, colour, -1, Vec3.Zero);
            shape.Add(out_ * radius + Vec3.Up * top, Vec2.One, colour, -1, Vec3.Zero);
        }
        for (int i = 0; i < steps; i++)
        {
            int a = i * 2, b = (i + 1) % steps * 2;
            shape.Face(a, a + 1, b + 1, b);
        }
        return shape;
    }

    /// <summary>"scatter MODEL on GROUND count 60 between 30 120 size 0.8 1.3 arc -90 90 seed 3": copies of another model joined to one.</summary>
    public static ShapeMesh Scatter(LineWords words, IAssetSource others)
    {
        string name = words.Word("model");
        var mesh = others.Find<Mesh>(name) ?? throw words.Fault($"the model '{name}' is missing");
        var ground = words.Take("on") ? others.Find<Mesh>(words.Word("ground")) : null;
        int count = (int)Value(words, "count", 20);
        var (near, far) = words.Take("between") ? (words.Number("distance"), words.Number("distance")) : (20, 80);
        var (least, most) = words.Take("size") ? (words.Number("size"), words.Number("size")) : (1, 1);
        var (from, to) = words.Take("arc") ? (words.Number("angle"), words.Number("angle")) : (-180, 180);
        var random = new Random((int)Value(words, "seed", 1));
        var shape = new ShapeMesh();
        for (int i = 0; i < count; i++)
        {
            float angle = Maths.LerpFree(from, to, random.NextSingle()) * Maths.Radians, away = MathF.Sqrt(Maths.LerpFree(near * near, far * far, random.NextSingle()));
            var foot = new Vec3(MathF.Sin(angle) * away, 0, MathF.Cos(angle) * away);
            if (ground) foot.Y = HeightOf(ground, foot);
            var place = Matrix.From(
                foot, Quat.FromEuler(0, random.NextSingle() * 360, 0),
                Vec3.One * Maths.LerpFree(least, most, random.NextSingle()));
            float light = 1 + Around(random, 0.12f);
            int basis = shape.Points.Count;
            for (int p = 0; p < mesh.Points.Length; p++) shape.Add(place.Point(mesh.Points[p]), mesh.Uv[p], (mesh.Colours[p] * light).WithAlpha(1), -1, Vec3.Zero);
            foreach (int corner in mesh.Triangles) shape.Triangles.Add(basis + corner);
        }
        return shape;
    }

    /// <summary>Of the triangle above or below the place; 0 outside.</summary>
    private static float HeightOf(Mesh ground, Vec3 place)
    {
        for (int i = 0; i < ground.Triangles.Length; i += 3)
        {
            var (a, b, c) = (ground.Points[ground.Triangles[i]], ground.Points[ground.Triangles[i + 1]], ground.Points[ground.Triangles[i + 2]]);
            float whole = Side(a, b, c), u = Side(place, b, c) / whole, v = Side(a, place, c) / whole;
            if (u >= 0 && v >= 0 && u + v <= 1) return a.Y * u + b.Y * v + c.Y * (1 - u - v);
        }
        return 0;

        static float Side(Vec3 a, Vec3 b, Vec3 c) => (b.X - a.X) * (c.Z - a.Z) - (b.Z - a.Z) * (c.X - a.X);
    }

    private static float Value(LineWords words, string name, float missing) => words.Take(name) ? words.Number(name) : missing;
    private static float Around(Random random, float reach) => (random.NextSingle() * 2 - 1) * reach;

    /// <summary>0 to 1, from a few waves that never meet alike.</summary>
    private static float Hills(float x, float z) =>
        0.5f + 0.22f * MathF.Sin(x * 1.3f + MathF.Sin(z * 0.7f) * 1.4f) + 0.18f * MathF.Sin(z * 1.7f + x * 0.6f + 2) + 0.1f * MathF.Sin((x - z) * 2.9f);
}
