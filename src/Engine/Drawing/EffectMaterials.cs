using System.Runtime.CompilerServices;

namespace Engine;

/// <summary>
/// Materials of effects that name none themselves; one for each look, so that effects of the same look are drawn at once.
/// </summary>
internal static class EffectMaterials
{
    private const int Side = 64;
    /// <summary>Covering, then adding. They go with their texture.</summary>
    private static readonly ConditionalWeakTable<Texture, Material?[]> textured = [];
    private static readonly Material?[] plain = new Material?[2];
    private static Texture? softSpot;

    /// <param name="texture">None: a soft round spot.</param>
    public static Material For(Texture? texture, bool additive) => Get(texture ? texture : softSpot ??= MakeSpot(), additive);

    /// <summary>Of one even colour, for lines and trails.</summary>
    public static Material Plain(bool additive) => Get(null, additive);

    private static Material Get(Texture? texture, bool additive)
    {
        ref var material = ref (texture is null ? plain : textured.GetValue(texture, static _ => new Material?[2]))[additive ? 1 : 0];
        if (material) return material;
        var (name, shader) = additive ? ("Glow", EffectShader.Glow) : ("Haze", EffectShader.Haze);
        return material = new Material(Shader.Find(shader)!) { Name = name, MainTexture = texture };
    }

    /// <summary>White, its alpha falling to nothing at the edge: bright in the middle, with a wide soft rim.</summary>
    private static Texture MakeSpot()
    {
        var colours = new Colour[Side * Side];
        for (int i = 0; i < colours.Length; i++)
        {
            float x = (i % Side + 0.5f) / Side * 2 - 1, y = (i / Side + 0.5f) / Side * 2 - 1;
            float inside = Maths.Clamp01(1 - MathF.Sqrt(x * x + y * y));
            colours[i] = Colour.White.WithAlpha(inside * inside * (3 - 2 * inside));
        }
        return Texture.From(Side, Side, colours);
    }
}
