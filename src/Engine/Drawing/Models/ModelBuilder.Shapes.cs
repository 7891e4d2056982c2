namespace Engine;

internal sealed partial class ModelBuilder
{
    private ShapeMesh ReadShape(string what, LineWords words) => what switch
    {
        "loft" => Loft(words),
        "tube" => Tube(words),
        "box" => Box(words),
        "ball" => Ball(words),
        "plate" => Plate(words),
        "put" => Put(words),
        "land" => Landscape.Land(words, Tone),
        "way" => Landscape.Way(words, Tone),
        "stream" => Landscape.Stream(words, Tone),
        "sea" => Landscape.Sea(words, Tone),
        "ridge" => Landscape.Ridge(words, Tone),
        "scatter" => Landscape.Scatter(words, others, Other),
        "round" => Landscape.Round(words, others),
        _ => throw words.Fault($"there is no shape '{what}'"),
    };

    private Colour Tone(LineWords words) => Tone(words, "colour") ?? Engine.Colour.White;

    /// <summary>The colour behind a word, by its digits or by its name; none when the word does not follow.</summary>
    private Colour? Tone(LineWords words, string before)
    {
        if (!words.Take(before)) return null;
        if (!tones.TryGetValue(words.Peek, out var tone)) return words.Colour("colour");
        words.Word("colour");
        return tone;
    }

    /// <summary>The bone on which the whole shape hangs; none when the line goes on with something else.</summary>
    private int Carrier(LineWords words, params ReadOnlySpan<string> next) =>
        skeleton.Bones.Count == 0 || next.Contains(words.Peek) ? -1 : Bone(words);

    private static int Sides(LineWords words) =>
        words.Take("sides") ? words.Whole("sides") is >= 3 and <= 64 and var n ? n : throw words.Fault("sides must be 3 to 64") : 8;

    /// <summary>A ring so small is the tip of a skin and needs no faces of its own.</summary>
    private static bool IsPoint(in Ring ring) => ring.Width < 0.0015f && ring.Depth < 0.0015f;

    private readonly record struct Ring(Vec3 Centre, float Width, float Depth, int Bone);

    /// <summary>
    /// "loft sides 8 curve 3 colour cloth BONE x y z width depth BONE ...": a skin over rings, with half widths and half depths. A curve
    /// makes that many steps of each stretch. A ring without a bone has that of the ring before.
    /// </summary>
    private ShapeMesh Loft(LineWords words)
    {
        int sides = Sides(words), steps = words.Take("curve") ? Math.Clamp(words.Whole("steps"), 1, 8) : 1;
        var colour = Tone(words);
        var rings = new List<Ring>();
        while (words.HasMore)
        {
            int bone = rings.Count > 0 && words.Peek is ['-' or >= '0' and <= '9', ..] ? rings[^1].Bone : Carrier(words);
            var centre = PlaceOf(bone) + words.Three("place") * scale;
            rings.Add(new Ring(centre, words.Number("half width") * scale, words.Number("half depth") * scale, bone));
        }
        if (rings.Count < 2) throw words.Fault("a loft needs two rings");
        var curved = Enumerable.Range(0, (rings.Count - 1) * steps).Select(i => Between(rings, i / steps, i % steps / (float)steps));
        return Skin([.. curved, rings[^1]], sides, colour);
    }

    /// <summary>On a smooth line through all rings, a share of the way from one to the next.</summary>
    private static Ring Between(List<Ring> rings, int from, float share)
    {
        var (a, b) = (rings[from], rings[from + 1]);
        var leave = (b.Centre - rings[Math.Max(from - 1, 0)].Centre) / 2;
        var arrive = (rings[Math.Min(from + 2, rings.Count - 1)].Centre - a.Centre) / 2;
        var way = b.Centre - a.Centre;
        var centre = a.Centre + way * share + ((leave - way) * (1 - share) + (way - arrive) * share) * (share * (1 - share));
        return new(centre, Maths.Lerp(a.Width, b.Width, share), Maths.Lerp(a.Depth, b.Depth, share), share <= 0.5f ? a.Bone : b.Bone);
    }

    /// <summary>"tube BONE to BONE radius 0.05 0.04 sides 8 colour skin".</summary>
    private ShapeMesh Tube(LineWords words)
    {
        int from = Bone(words);
        if (!words.Take("to")) throw words.Fault("'to' is missing");
        int to = Bone(words);
        if (!words.Take("radius")) throw words.Fault("the radius is missing");
        float first = words.Number("radius") * scale;
        float last = words.TryNumber(out float second) ? second * scale : first;
        int sides = Sides(words);
        return Skin([new Ring(PlaceOf(from), first, first, from), new Ring(PlaceOf(to), last, last, from)], sides, Tone(words));
    }

    /// <summary>
    /// Rings stand across their path. Widths run along x, along z where the path itself runs along x; all rings of a skin keep to one of
    /// the two, so that it does not twist.
    /// </summary>
    private static ShapeMesh Skin(IReadOnlyList<Ring> rings, int sides, Colour colour)
    {
        var shape = new ShapeMesh();
        var whole = rings[^1].Centre - rings[0].Centre;
        var across = MathF.Abs(whole.X) > MathF.Abs(whole.Y) + MathF.Abs(whole.Z) ? Vec3.Forward : Vec3.Right;
        for (int i = 0; i < rings.Count; i++)
        {
            var path = (rings[Math.Min(i + 1, rings.Count - 1)].Centre - rings[Math.Max(i - 1, 0)].Centre).Normalised;
            if (path == Vec3.Zero) path = Vec3.Up;
            var width = across - path * Vec3.Dot(across, path);
            if (width.LengthSquared > 0.02f) across = width.Normalised;
            var depth = Vec3.Cross(path, across);
            for (int s = 0; s < sides; s++)
            {
                float angle = (s + 0.5f) / sides * MathF.Tau;
                var away = across * (MathF.Cos(angle) * rings[i].Width) + depth * (MathF.Sin(angle) * rings[i].Depth);
                shape.Add(rings[i].Centre + away, new Vec2((float)s / sides, (float)i / (rings.Count - 1)), colour,
                    rings[i].Bone, rings[i].Centre);
            }
        }
        for (int i = 0; i + 1 < rings.Count; i++)
            for (int s = 0; s < sides; s++)
            {
                int a = i * sides + s, b = i * sides + (s + 1) % sides;
                if (!IsPoint(rings[i])) shape.Face(a, b, b + sides);
                if (!IsPoint(rings[i + 1])) shape.Face(a, b + sides, a + sides);
            }
        int last = (rings.Count - 1) * sides;
        for (int s = 1; s + 1 < sides; s++)
        {
            if (!IsPoint(rings[0])) shape.Face(0, s + 1, s);
            if (!IsPoint(rings[^1])) shape.Face(last, last + s, last + s + 1);
        }
        return shape;
    }

    /// <summary>"box BONE size x y z top a b at x y z turn x y z colour c": the top's width and depth are shares of the bottom's.</summary>
    private ShapeMesh Box(LineWords words)
    {
        int bone = Carrier(words, "size");
        if (!words.Take("size")) throw words.Fault("the size is missing");
        var half = words.Three("size") * (scale / 2);
        var (topX, topZ) = words.Take("top") ? (words.Number("share"), words.Number("share")) : (1, 1);
        var place = Placement(words, bone);
        var shape = new ShapeMesh();
        var colour = Tone(words);
        for (int i = 0; i < 8; i++)
        {
            bool isTop = (i & 4) != 0;
            var corner = new Vec3((i & 1) == 0 ? -half.X : half.X, isTop ? half.Y : -half.Y, (i & 2) == 0 ? -half.Z : half.Z);
            if (isTop) corner = new Vec3(corner.X * topX, corner.Y, corner.Z * topZ);
            shape.Add(place.Point(corner), new Vec2(i & 1, i >> 2), colour, bone, place.At);
        }
        shape.Face(0, 4, 5, 1);
        shape.Face(3, 7, 6, 2);
        shape.Face(2, 6, 4, 0);
        shape.Face(1, 5, 7, 3);
        shape.Face(4, 6, 7, 5);
        shape.Face(2, 0, 1, 3);
        return shape;
    }

    /// <summary>"ball BONE radius r" or "size x y z" with three radii, then at, turn, sides, colour.</summary>
    private ShapeMesh Ball(LineWords words)
    {
        int bone = Carrier(words, "radius", "size");
        var radii = words.Take("radius") ? Vec3.One * words.Number("radius")
            : words.Take("size") ? words.Three("size")
            : throw words.Fault("the radius is missing");
        var place = Placement(words, bone);
        int sides = Sides(words), floors = Math.Max(3, sides / 2 + 1);
        var colour = Tone(words);
        var rings = new List<Ring>();
        for (int i = 0; i <= floors; i++)
        {
            float angle = i / (float)floors * MathF.PI, reach = i == 0 || i == floors ? 0 : MathF.Sin(angle);
            rings.Add(new Ring(new Vec3(0, -MathF.Cos(angle) * radii.Y * scale), reach * radii.X * scale, reach * radii.Z * scale, bone));
        }
        var shape = new ShapeMesh();
        shape.Take(Skin(rings, sides, colour), place.Point);
        return shape;
    }

    /// <summary>
    /// "plate BONE points x y x y ... thick t at x y z turn x y z colour c": a flat outline, also a hollow one. With "thick 0" it has only
    /// a front, for what lies on something else.
    /// </summary>
    private ShapeMesh Plate(LineWords words)
    {
        int bone = Carrier(words, "points");
        if (!words.Take("points")) throw words.Fault("the points are missing");
        var outline = new List<Vec2>();
        while (words.TryNumber(out float x)) outline.Add(new Vec2(x, words.Number("y")) * scale);
        if (outline.Count < 3) throw words.Fault("a plate needs three points");
        float half = words.Take("thick") ? words.Number("thickness") * scale / 2 : 0.005f;
        var place = Placement(words, bone);
        var colour = Tone(words);
        if (Outline.Area(outline) > 0) outline.Reverse();
        var shape = new ShapeMesh();
        foreach (float z in (ReadOnlySpan<float>)[-half, half])
            foreach (var p in outline) shape.Add(place.Point(new Vec3(p.X, p.Y, z)), p, colour, bone, place.At);
        int n = outline.Count;
        foreach (var (a, b, c) in Outline.Triangles(outline) ?? throw words.Fault("the outline crosses itself"))
        {
            if (half > 0) shape.Face(a, b, c);
            shape.Face(n + a, n + c, n + b);
        }
        for (int i = 0; i < n && half > 0; i++) shape.Face(i, n + i, n + (i + 1) % n, (i + 1) % n);
        return shape;
    }

    /// <summary>
    /// "put MODEL tone cloth red on BONE size s at x y z turn x y z colour c": another model as one shape, in its own colours, with others
    /// behind the names of its tones, or in one.
    /// </summary>
    private ShapeMesh Put(LineWords words)
    {
        var other = Other(words);
        int bone = words.Take("on") ? Bone(words) : -1;
        float size = (words.Take("size") ? words.Positive("size") : 1) * scale;
        var place = Placement(words, bone);
        var colour = Tone(words, "colour");
        var shape = new ShapeMesh();
        for (int i = 0; i < other.Points.Length; i++)
            shape.Add(place.Point(other.Points[i] * size), other.Uv[i], colour ?? other.Colours[i], bone, place.At);
        shape.Triangles.AddRange(other.Triangles);
        return shape;
    }

    /// <summary>"MODEL", or "MODEL tone cloth red": in its own colours, or with others behind the names of its tones.</summary>
    private Mesh Other(LineWords words)
    {
        string name = words.Word("model");
        return (words.Peek == "tone" ? InTones(name, words) : others.Find<Mesh>(name))
            ?? throw words.Fault($"the model '{name}' is missing");
    }

    /// <summary>Made once more, with other colours behind the names of its tones.</summary>
    private Mesh? InTones(string model, LineWords words)
    {
        var again = others.Find<ModelRecipe>(model) is { } other ? new ModelBuilder(other, others) : null;
        while (words.Take("tone"))
        {
            string name = words.Peek;
            if (Tone(words, name) is { } colour) again?.tones.TryAdd(name, colour);
        }
        return again?.Build().OfType<Mesh>().FirstOrDefault();
    }

    private Matrix Placement(LineWords words, int bone)
    {
        var at = words.Take("at") ? words.Three("place") : Vec3.Zero;
        var turn = words.Take("turn") ? Quat.FromEuler(words.Three("turn")) : Quat.None;
        return Matrix.From(PlaceOf(bone) + at * scale, turn, Vec3.One);
    }
}
