namespace Engine;

/// <summary>What is trodden into the ground.</summary>
internal static partial class Landscape
{
    /// <summary>
    /// "way between 169 182 paths 15 to 207 turn 6 ruts 2 seed 5 colour A edge B rut C": a beaten way around the middle, to lie on level
    /// land, with worn edges and the tracks of wheels. Paths come to it from within and lead on outward, up to a landmark if they are told
    /// how far; the first one so many degrees from +z.
    /// </summary>
    public static ShapeMesh Way(LineWords words, Func<LineWords, string, Colour?> tone)
    {
        // What is trodden lies above its edges, so that ways open into each other where they meet, and the tracks go on across them.
        const float step = 3.2f, track = 0.045f, trodden = 0.035f, worn = 0.02f, betweenWheels = 1.9f;
        if (!words.Take("between")) throw words.Fault("'between' is missing");
        float near = words.Number("radius"), far = words.Number("radius");
        int paths = (int)Value(words, "paths", 0);
        float end = Value(words, "to", far + 13);
        float turn = float.DegreesToRadians(Value(words, "turn", 0));
        int ruts = (int)Value(words, "ruts", 2);
        var random = new Random((int)Value(words, "seed", 1));
        var ground = tone(words, "colour") ?? Colour.White;
        var edge = tone(words, "edge") ?? ground;
        var rut = tone(words, "rut") ?? ground;

        // From the inside out: where each row lies, how far its corners leave it, and what is between it and the next one.
        List<(float Radius, float Reach, Colour Colour, float Height)> rows =
            [(near - 0.6f, 0.7f, edge, worn), (near + 0.6f, 0.6f, ground, trodden)];
        for (int i = 0; i < ruts; i++)
        {
            float wheel = Maths.Lerp(near, far, 0.34f) + i * betweenWheels;
            rows.AddRange([(wheel, 0.12f, rut, track), (wheel + 0.42f, 0.17f, ground, trodden)]);
        }
        rows.AddRange([(far - 1, 1.1f, edge, worn), (far + 0.8f, 1.3f, edge, worn)]);

        var shape = new ShapeMesh();
        int steps = (int)(far * MathF.Tau / step);
        var inner = Row(0);
        for (int row = 1; row < rows.Count; row++)
        {
            var outer = Row(row);
            var (_, _, colour, height) = rows[row - 1];
            Join(shape, Lifted(inner, height), Lifted(outer, height), (a, _, _) => Uneven(colour, a));
            inner = outer;
        }
        for (int i = 0; i < paths; i++) AddPath(turn + MathF.Tau * i / paths);
        return shape;

        Vec3[] Row(int row) => [.. Enumerable.Range(0, steps).Select(i =>
        {
            float angle = (i + row / 2f + Around(random, 0.3f)) / steps * MathF.Tau;
            float winding = 0.7f * MathF.Sin(angle * 23) + 0.4f * MathF.Sin(angle * 41 + 1);
            return Towards(angle) * (rows[row].Radius + winding + Around(random, rows[row].Reach));
        })];

        void AddPath(float angle)
        {
            // It begins as a point, well behind the riders.
            const int stretches = 11;
            const float inside = 24;
            var (outward, along) = (Towards(angle), Towards(angle + MathF.PI / 2));
            Vec3[] before = [];
            for (int i = 0; i <= stretches; i++)
            {
                float share = (float)i / stretches, away = Maths.Lerp(near - inside, end, share);
                float aside = 14 * (1 - share) * (1 - share) + MathF.Sin(share * 11 + angle * 5);
                float half = i == 0 ? 0 : 0.5f + 1.3f * share + Around(random, 0.2f), rim = i == 0 ? 0 : 0.7f;
                Vec3[] now = Array.ConvertAll([-half - rim, -half, half, half + rim],
                    side => outward * away + along * (aside + side + Around(random, 0.2f)));
                for (int side = 1; side < before.Length; side++)
                {
                    var (colour, height) = side == 2 ? (ground, trodden) : (edge, worn);
                    var (start, end) = (Lifted(before, height), Lifted(now, height));
                    Face(shape, start[side - 1], end[side - 1], end[side], Uneven(colour, now[side]));
                    Face(shape, start[side - 1], end[side], start[side], Uneven(colour, now[side]));
                }
                before = now;
            }
        }

        Colour Uneven(Colour colour, Vec3 place) =>
            colour * (0.96f + 0.08f * Hills(place.X / 5, place.Z / 5) + Around(random, 0.03f));
        static Vec3[] Lifted(Vec3[] row, float height) => Array.ConvertAll(row, place => place with { Y = height });
    }
}
