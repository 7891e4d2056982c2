namespace Engine;

internal static partial class Landscape
{
    /// <summary>
    /// "way between 169 182 paths 15 to 207 turn 6 ruts 2 seed 5 colour A edge B rut C": a beaten way around the middle, to lie on level
    /// land, with worn edges and the tracks of wheels. Paths come to it from within and lead on outward, up to a landmark if they are told
    /// how far; the first one so many degrees from +z.
    /// </summary>
    public static ShapeMesh Way(LineWords words, Func<LineWords, string, Colour?> tone) => new TroddenWay(words, tone).Make();

    /// <summary>What is trodden into the ground.</summary>
    private sealed class TroddenWay
    {
        // What is trodden lies above its edges, so that ways open into each other where they meet, and the tracks go on across them.
        private const float Track = 0.045f, Trodden = 0.035f, Worn = 0.02f;
        private const float Step = 3.2f, BetweenWheels = 1.9f;

        private readonly ShapeMesh shape = new();
        private readonly float near, far, end, turn;
        private readonly int paths, ruts;
        private readonly Random random;
        private readonly Colour ground, edge, rut;

        public TroddenWay(LineWords words, Func<LineWords, string, Colour?> tone)
        {
            if (!words.Take("between")) throw words.Fault("'between' is missing");
            (near, far) = (words.Number("radius"), words.Number("radius"));
            paths = (int)Value(words, "paths", 0);
            end = Value(words, "to", far + 13);
            turn = float.DegreesToRadians(Value(words, "turn", 0));
            ruts = (int)Value(words, "ruts", 2);
            random = new((int)Value(words, "seed", 1));
            ground = tone(words, "colour") ?? Colour.White;
            edge = tone(words, "edge") ?? ground;
            rut = tone(words, "rut") ?? ground;
        }

        public ShapeMesh Make()
        {
            var rows = Rows();
            var inner = Corners(rows, 0);
            for (int row = 1; row < rows.Count; row++)
            {
                var outer = Corners(rows, row);
                var (_, _, colour, height) = rows[row - 1];
                Join(shape, Lifted(inner, height), Lifted(outer, height), (a, _, _) => Uneven(colour, a));
                inner = outer;
            }
            for (int i = 0; i < paths; i++) AddPath(turn + MathF.Tau * i / paths);
            return shape;
        }

        /// <summary>
        /// From the inside out: where each row lies, how far its corners leave it, and what is between it and the next one.
        /// </summary>
        private List<(float Radius, float Reach, Colour Colour, float Height)> Rows()
        {
            List<(float, float, Colour, float)> rows = [(near - 0.6f, 0.7f, edge, Worn), (near + 0.6f, 0.6f, ground, Trodden)];
            for (int i = 0; i < ruts; i++)
            {
                float wheel = Maths.Lerp(near, far, 0.34f) + i * BetweenWheels;
                rows.AddRange([(wheel, 0.12f, rut, Track), (wheel + 0.42f, 0.17f, ground, Trodden)]);
            }
            rows.AddRange([(far - 1, 1.1f, edge, Worn), (far + 0.8f, 1.3f, edge, Worn)]);
            return rows;
        }

        private Vec3[] Corners(List<(float Radius, float Reach, Colour, float)> rows, int row)
        {
            var corners = new Vec3[(int)(far * MathF.Tau / Step)];
            for (int i = 0; i < corners.Length; i++)
            {
                float angle = (i + row / 2f + Around(random, 0.3f)) / corners.Length * MathF.Tau;
                float winding = 0.7f * MathF.Sin(angle * 23) + 0.4f * MathF.Sin(angle * 41 + 1);
                corners[i] = Towards(angle) * (rows[row].Radius + winding + Around(random, rows[row].Reach));
            }
            return corners;
        }

        /// <summary>It begins as a point, well behind the riders.</summary>
        private void AddPath(float angle)
        {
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
                if (i > 0) AddStretch(before, now);
                before = now;
            }
        }

        /// <summary>Between two rows across a path: an edge, the path, the other edge.</summary>
        private void AddStretch(Vec3[] before, Vec3[] now)
        {
            for (int side = 1; side < before.Length; side++)
            {
                var (colour, height) = side == 2 ? (ground, Trodden) : (edge, Worn);
                var (from, to) = (Lifted(before, height), Lifted(now, height));
                Face(shape, from[side - 1], to[side - 1], to[side], Uneven(colour, now[side]));
                Face(shape, from[side - 1], to[side], from[side], Uneven(colour, now[side]));
            }
        }

        private Colour Uneven(Colour colour, Vec3 place) =>
            colour * (0.96f + 0.08f * Hills(place.X / 5, place.Z / 5) + Around(random, 0.03f));

        private static Vec3[] Lifted(Vec3[] row, float height) => Array.ConvertAll(row, place => place with { Y = height });
    }
}
