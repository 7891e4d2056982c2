namespace Engine;

/// <summary>Carries out the lines of a recipe. Shapes are made in the model at rest and then hung on its bones.</summary>
internal sealed partial class ModelBuilder(ModelRecipe recipe, IAssetSource others)
{
    private readonly List<(Material Material, ShapeMesh Shape)> groups = [];
    private readonly Dictionary<string, Colour> tones = [];
    private readonly List<HitShape> hits = [];
    private readonly List<BlendLine> blends = [];
    /// <summary>Components of the template, each with its fields.</summary>
    private readonly Dictionary<string, List<string>> parts = [];
    private Mesh? mesh;
    private Skeleton skeleton = null!;
    private bool ownsBones, isScenery;
    private (string Left, string Right)? mirror;
    private float soft, scale = 1;
    /// <summary>The line being read names a bone on the mirror's left.</summary>
    private bool isSided;
    /// <summary>The last shape and what grows on it: the lines after it may still work on it.</summary>
    private (List<ShapeMesh> Shapes, bool IsSided, bool IsUpended) open = ([], false, false);

    /// <summary>A box or ball that hangs on a bone to be hit.</summary>
    private readonly record struct HitShape(int Bone, string Name, int Layer, Vec3 At, Vec3 Size, bool IsBall);

    private readonly record struct BlendLine(string Name, int Bone, Vec3 Move, Vec3 Scale);

    public IEnumerable<EngineObject> Build()
    {
        ReadAll(recipe, true);
        if (ownsBones) yield return skeleton;
        yield return recipe;
        foreach (var (material, _) in groups) yield return material;
        mesh = groups.Count == 0 ? null : MakeMesh();
        if (mesh is not null) yield return mesh;
    }

    /// <summary>
    /// "model NAME on SKELETON like OTHER size 0.9": the other's lines come first, so that this one's colours hold for them too.
    /// </summary>
    private void ReadAll(ModelRecipe source, bool isOwn)
    {
        var lines = source.Lines.ToArray();
        var head = lines[0];
        head.Take("model");
        head.Word("name");
        string? on = head.Take("on") ? head.Word("skeleton") : null;
        if (head.Take("like"))
        {
            string like = head.Word("model");
            source.Like ??= others.Find<ModelRecipe>(like) ?? throw head.Fault($"the model '{like}' is missing");
        }
        if (head.Take("size")) scale = head.Number("size");
        head.End();
        if (on is not null) skeleton ??= others.Find<Skeleton>(on) ?? throw head.Fault($"the skeleton '{on}' is missing");
        foreach (var words in lines.Skip(1).Where(l => l.Peek == "tone").ToArray()) Read(words, ReadTone);
        if (source.Like is not null) ReadAll(source.Like, false);
        if (skeleton is null) (skeleton, ownsBones) = (new Skeleton { Name = recipe.Name }, true);
        foreach (var words in lines.Skip(1))
            if (words.Peek != "tone" && words.HasMore) Read(words, Carry);
        CloseShape();
        if (isOwn && ownsBones && skeleton.Bones.Count == 0) ownsBones = false;
    }

    /// <summary>A faulty line is told and left out, so that one run shows all of them.</summary>
    private void Read(LineWords words, Action<LineWords> how)
    {
        try
        {
            how(words);
        }
        catch (ContentFault fault)
        {
            others.Report(fault);
        }
    }

    private void Carry(LineWords words)
    {
        isSided = false;
        if (words.Peek is "shade" or "fade" or "stripes" or "rough" or "fur" or "sways")
        {
            FinishShape(words);
            return;
        }
        CloseShape();
        bool isPair = words.Take("both"), isUpended = words.Take("ends");
        string what = words.Word("shape");
        isScenery |= what is "land" or "sea" or "ridge" or "scatter" or "round";
        switch (what)
        {
            case "bone": ReadBone(words, false); break;
            case "link": ReadBone(words, true); break;
            case "mirror": mirror = words.Take("off") ? null : (words.Word("word"), words.Word("word")); break;
            case "soft": soft = words.Number("distance"); break;
            case "material": groups.Add((MaterialLine.Read(words, recipe.Name, others), new ShapeMesh())); break;
            case "hit": ReadHit(words); break;
            case "blend": ReadBlend(words); break;
            case "with": parts[words.Word("component")] = words.Rest(); break;
            default: open = ([ReadShape(what, words)], isSided || isPair, isUpended); break;
        }
        words.End();
    }

    /// <summary>"tone cloth 2E6B5E": a colour with a name. What was named first holds, so models made like others can change it.</summary>
    private void ReadTone(LineWords words)
    {
        words.Take("tone");
        tones.TryAdd(words.Word("name"), words.Colour("colour"));
        words.End();
    }

    private void ReadBone(LineWords words, bool isLink)
    {
        if (!ownsBones) throw words.Fault("the bones of this model belong to another one");
        string name = words.Word("name");
        int parent = words.Take("in") ? Bone(words) : -1;
        // Where both hands have a link of one name, it is the one that was written last.
        if (parent >= 0) parent = skeleton.Bones.FindLastIndex(bone => bone.Name == skeleton.Bones[parent].Name);
        isSided = false;
        words.Take("at");
        var place = words.Three("place") * scale + PlaceOf(parent);
        skeleton.Bones.Add(new Skeleton.Bone(name, parent, place, isLink, isLink && words.Take("turn") ? words.Three("turn") : Vec3.Zero));
        if (mirror is { } sides && HasWord(name, sides.Left))
            skeleton.Bones.Add(new Skeleton.Bone(Mirrored(name), Other(parent), Mirrored(place), isLink));
    }

    private void ReadHit(LineWords words)
    {
        int bone = Bone(words);
        bool isBall = words.Take("ball") || (words.Take("box") ? false : throw words.Fault("a hit is a ball or a box"));
        var size = words.Take("radius") ? Vec3.One * words.Number("radius")
            : words.Take("size") ? words.Three("size")
            : throw words.Fault("the size is missing");
        var at = words.Take("at") ? words.Three("place") : Vec3.Zero;
        string name = words.Take("name") ? words.Word("name") : "Collider_" + skeleton.Bones[bone].Name;
        var hit = new HitShape(bone, name, words.Take("layer") ? words.Whole("layer") : 0, at * scale, size * scale, isBall);
        hits.Add(hit);
        if (isSided) hits.Add(hit with { Bone = Other(bone), Name = Mirrored(name), At = Mirrored(hit.At) });
    }

    private void ReadBlend(LineWords words)
    {
        string name = words.Word("name");
        int bone = Bone(words);
        var move = words.Take("move") ? words.Three("move") * scale : Vec3.Zero;
        var blend = new BlendLine(name, bone, move, words.Take("scale") ? words.Three("scale") : Vec3.One);
        blends.Add(blend);
        if (isSided) blends.Add(blend with { Bone = Other(bone), Move = Mirrored(move) });
    }

    private void FinishShape(LineWords words)
    {
        if (open.Shapes is not [var shape, ..]) throw words.Fault($"'{words.Peek}' must follow a shape");
        if (Tone(words, "shade") is { } shade) Finish.Shade(shape, shade, words.Three("direction"));
        else if (Tone(words, "fade") is { } fade) Finish.Fade(shape, fade, words.Number("share"), words.Number("share"));
        else if (Tone(words, "stripes") is { } stripes) Finish.Stripes(shape, stripes);
        else if (words.Take("rough")) Finish.Rough(shape, words.Number("distance") * scale);
        else if (words.Take("fur")) open.Shapes.Add(Finish.Fur(shape, words, Tone, scale));
        else if (words.Take("sways")) Finish.Sway(shape, Bone(words), words);
        words.End();
    }

    private void CloseShape()
    {
        foreach (var shape in open.Shapes)
        {
            if (groups.Count == 0) groups.Add((new Material(Shader.Find("Surface")!) { Name = recipe.Name }, new ShapeMesh()));
            foreach (ref var point in CollectionsMarshal.AsSpan(shape.Points)) point.Soft = soft;
            groups[^1].Shape.Take(shape);
            if (open.IsSided) groups[^1].Shape.Take(shape, Mirrored, Other, true);
            if (!open.IsUpended || shape.Points.Count == 0) continue;
            float level = PlaceOf(shape.Points[0].Bone).Y;
            groups[^1].Shape.Take(shape, v => new(v.X, 2 * level - v.Y, v.Z), mirrored: true);
        }
        open.Shapes.Clear();
    }

    /// <summary>-1 stands for the model itself.</summary>
    private int Bone(LineWords words)
    {
        string name = words.Word("bone");
        int bone = skeleton.Find(name);
        if (bone < 0) bone = skeleton.Bones.FindIndex(other => other.Name.EndsWith(' ' + name, StringComparison.Ordinal));
        if (bone < 0) throw words.Fault($"there is no bone '{name}'");
        isSided |= mirror is { } sides && HasWord(name, sides.Left);
        return bone;
    }

    private Vec3 PlaceOf(int bone) => bone < 0 ? Vec3.Zero : skeleton.Bones[bone].Place;

    private int Other(int bone) =>
        bone < 0 || mirror is null ? bone : skeleton.Find(Mirrored(skeleton.Bones[bone].Name)) is var other && other < 0 ? bone : other;
    private string Mirrored(string name) => string.Join(' ', name.Split(' ').Select(w => w == mirror!.Value.Left ? mirror.Value.Right : w));
    private static Vec3 Mirrored(Vec3 v) => new(-v.X, v.Y, v.Z);
    private static bool HasWord(string name, string word) => name.Split(' ').Contains(word);
}
