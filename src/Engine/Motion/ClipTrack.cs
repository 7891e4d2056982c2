namespace Engine;

/// <summary>What of a child a track moves; the first three are kept as vectors so that poses can be mixed.</summary>
internal enum ClipPart { Place, Turn, Scale, Show, Alpha, Colour, Blend, Reach, Stand, Member }

/// <summary>One part of one child over time.</summary>
internal sealed class ClipTrack(string path, ClipPart part, string name = "", Type? component = null)
{
    private static readonly string[] Axes = ["x", "y", "z"], Shares = ["r", "g", "b", "a"];

    public readonly string Path = path;
    public readonly ClipPart Part = part;
    /// <summary>Of the blend shape, the child that is reached for or stood on, or the member.</summary>
    public readonly string Name = name;
    public readonly Type? Component = component;
    /// <summary>One for each number; an empty one leaves the number at rest.</summary>
    public readonly Curve?[] Curves = new Curve?[4];
    /// <summary>Places count from where the child stands at rest, instead of from its parent.</summary>
    public bool FromRest;

    /// <summary>The same movement in another time.</summary>
    public ClipTrack Stretched(float factor)
    {
        var track = new ClipTrack(Path, Part, Name, Component) { FromRest = FromRest };
        for (int i = 0; i < Curves.Length; i++)
            if (Curves[i] is { } curve)
                track.Curves[i] = new Curve(
                    [.. curve.Keys.Select(k => new Curve.Key(k.Time * factor, k.Value) { In = k.In / factor, Out = k.Out / factor })]);
        return track;
    }

    public Vec3 At(float time, Vec3 rest)
    {
        var add = FromRest ? rest : Vec3.Zero;
        return new(Curves[0] is { } x ? add.X + x.At(time) : rest.X, Curves[1] is { } y ? add.Y + y.At(time) : rest.Y,
            Curves[2] is { } z ? add.Z + z.At(time) : rest.Z);
    }

    /// <summary>Takes a property name apart: "localScale.y" is number 1 of the scale.</summary>
    public static (ClipPart Part, string Name, int Index) Read(string property)
    {
        int dot = property.LastIndexOf('.');
        string head = dot < 0 ? property : property[..dot], tail = dot < 0 ? "" : property[(dot + 1)..];
        if (head == "blendShape") return (ClipPart.Blend, tail, 0);
        int axis = Array.IndexOf(Axes, tail), share = Array.IndexOf(Shares, tail);
        return head switch
        {
            "localPosition" when axis >= 0 => (ClipPart.Place, "", axis),
            "localEuler" when axis >= 0 => (ClipPart.Turn, "", axis),
            "localScale" when axis >= 0 => (ClipPart.Scale, "", axis),
            "m_IsActive" => (ClipPart.Show, "", 0),
            "alpha" => (ClipPart.Alpha, "", 0),
            "colour" when share >= 0 => (ClipPart.Colour, "", share),
            _ => share >= 0 ? (ClipPart.Member, head, share) : (ClipPart.Member, property, 0),
        };
    }

    /// <summary>
    /// Slopes that let a number run smoothly through its keys and rest at its turning points, never beyond them.
    /// A loop whose end has no key of its own runs on into its first key.
    /// </summary>
    public static Curve Smooth(List<(float Time, float Value)> keys, float length, bool loops)
    {
        if (loops && keys.Count > 1 && keys[^1].Time < length - 1e-4f)
            keys = [(keys[^1].Time - length, keys[^1].Value), .. keys, (keys[0].Time + length, keys[0].Value)];
        var curve = new Curve();
        for (int i = 0; i < keys.Count; i++)
        {
            float before = i > 0 ? Slope(i) : loops && keys.Count > 1 ? Slope(keys.Count - 1) : 0;
            float after = i < keys.Count - 1 ? Slope(i + 1) : loops && keys.Count > 1 ? Slope(1) : 0;
            float slope = before * after > 0 ? 2 * before * after / (before + after) : 0;
            curve.Keys.Add(new Curve.Key(keys[i].Time, keys[i].Value) { In = slope, Out = slope });
        }
        return curve;

        float Slope(int to) => (keys[to].Value - keys[to - 1].Value) / Math.Max(1e-4f, keys[to].Time - keys[to - 1].Time);
    }
}
