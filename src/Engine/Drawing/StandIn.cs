namespace Engine;

/// <summary>The placeholder where content names something that is not there, so that a screen stays usable and the gap is seen.</summary>
internal static class StandIn
{
    public static readonly Colour Tone = Colour.Parse("9AA8C7");
    private static readonly Colour dark = Colour.Parse("6F7C9C");

    private static readonly Lazy<Texture> texture = new(() => Texture.From(2, 2, [Tone, dark, dark, Tone]));
    private static readonly Lazy<Material> material = new(() => new Material(Shader.Find("Surface")!));
    private static readonly Lazy<Mesh> mesh = new(() =>
    {
        Vec3[] points = [.. Enumerable.Range(0, 8).Select(i => new Vec3((i & 1) - 0.5f, (i >> 1 & 1) - 0.5f, (i >> 2) - 0.5f) * 0.5f)];
        return new Mesh
        {
            Points = points, Colours = [.. points.Select(_ => Tone)],
            Triangles = [0, 2, 3, 0, 3, 1, 5, 7, 6, 5, 6, 4, 4, 6, 2, 4, 2, 0, 1, 3, 7, 1, 7, 5, 2, 6, 7, 2, 7, 3, 4, 0, 1, 4, 1, 5],
        };
    });

    /// <summary>None for kinds that have no plain look.</summary>
    public static Asset? For(Type type) =>
        type == typeof(Texture) ? texture.Value : type == typeof(Material) ? material.Value : type == typeof(Mesh) ? mesh.Value : null;
}
