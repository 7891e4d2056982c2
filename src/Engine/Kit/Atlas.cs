namespace Engine;

/// <summary>A sprite atlas: many pictures in one texture, by name; case does not count.</summary>
public sealed class Atlas : Asset
{
    internal readonly record struct Part(Rect Uv, Vec2 Size, float Left, float Top, float Right, float Bottom);

    private readonly Dictionary<string, Part> parts = new(StringComparer.OrdinalIgnoreCase);

    public Texture? Texture { get; internal init; }
    /// <summary>Sorted.</summary>
    internal IReadOnlyList<string> Names => [.. parts.Keys.Order(StringComparer.OrdinalIgnoreCase)];

    public bool Has(string picture) => parts.ContainsKey(picture);

    /// <summary>In interface units; nothing when the picture is missing.</summary>
    public Vec2 SizeOf(string picture) => parts.GetValueOrDefault(picture).Size;

    /// <summary>Where the picture lies in the texture.</summary>
    public Rect UvOf(string picture) => parts.GetValueOrDefault(picture).Uv;

    internal bool TryFind(string picture, out Part part) => parts.TryGetValue(picture, out part);
    internal void Add(string picture, Part part) => parts[picture] = part;
}

/// <summary>
/// The list that the content build writes beside the packed texture:
/// <code>
/// texture common_atlas 2                                # its name in the bundle, pixels for each interface unit
/// picture btn_green 2 2 440 140 slice 24 24 24 24       # x, y from above, width, height in pixels; left, top, right, bottom in units
/// </code>
/// </summary>
internal sealed class AtlasReader : IAssetReader
{
    public string[] Endings => [".atlas"];

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        Atlas? atlas = null;
        float density = 1;
        foreach (var line in LineWords.Of(entry, System.Text.Encoding.UTF8.GetString(bytes)))
        {
            if (line.Take("texture"))
            {
                atlas = new Atlas { Name = Path.ChangeExtension(entry, null), Texture = others.Find<Texture>(line.Word("the texture")) };
                density = line.Number("the density");
            }
            else if (line.Take("picture"))
            {
                // A missing texture has been reported already.
                if (atlas?.Texture is not { } texture) continue;
                var name = line.Word("the name");
                float x = line.Whole("x"), y = line.Whole("y"), width = line.Whole("width"), height = line.Whole("height");
                var uv = new Rect(x / texture.Width, 1 - (y + height) / texture.Height, width / texture.Width, height / texture.Height);
                var edges = line.Take("slice")
                    ? new Vec4(line.Number("left"), line.Number("top"), line.Number("right"), line.Number("bottom"))
                    : default;
                atlas.Add(name, new Atlas.Part(uv, new Vec2(width, height) / density, edges.X, edges.Y, edges.Z, edges.W));
            }
            line.End();
        }
        if (atlas is not null) yield return atlas;
    }
}
