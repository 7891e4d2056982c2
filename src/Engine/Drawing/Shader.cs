namespace Engine;

internal enum ShaderKind { Surface, Flat, Interface, Sky }

/// <summary>
/// How a surface is drawn. "Surface" is lit, "Flat" is not; a name with "Mask" reads a map of where it shines.
/// </summary>
public sealed class Shader : Asset
{
    private const string Through = "_NoZTest";
    private static readonly Dictionary<string, Shader> all = new Shader[]
    {
        new("Surface", ShaderKind.Surface),
        new("SurfaceMask", ShaderKind.Surface),
        new("Custom/DiffuseLightmap", ShaderKind.Surface),
        new("Flat", ShaderKind.Flat),
        new(EffectShader.Haze, ShaderKind.Flat) { Blends = true },
        new(EffectShader.Glow, ShaderKind.Flat) { Blends = true, Glows = true },
        new("Custom/UnlitTint", ShaderKind.Flat) { Blends = true },
        new("Unlit/Line", ShaderKind.Flat) { Blends = true },
        new(InterfaceShader.Name, ShaderKind.Interface) { Blends = true, SeenThrough = true },
        new("Sky", ShaderKind.Sky),
    }.ToDictionary(s => s.Name);

    private Shader(string name, ShaderKind kind) => (Name, Kind) = (name, kind);

    internal ShaderKind Kind { get; }
    /// <summary>Takes light and shadow; all others shine by themselves.</summary>
    public bool IsLit => Kind == ShaderKind.Surface;
    /// <summary>Mixes with what lies behind, and hides nothing.</summary>
    internal bool Blends { get; init; }
    /// <summary>Adds its light to what lies behind.</summary>
    internal bool Glows { get; init; }
    /// <summary>Drawn also where something stands before it.</summary>
    internal bool SeenThrough { get; init; }
    internal int Queue => Blends ? 3000 : Kind == ShaderKind.Sky ? 2500 : 2000;

    /// <summary>None when there is no such shader. Effects also exist as NAME_NoZTest, which shows through everything.</summary>
    public static Shader? Find(string name)
    {
        if (all.TryGetValue(name, out var shader)) return shader;
        if (!name.EndsWith(Through, StringComparison.Ordinal) || !all.TryGetValue(name[..^Through.Length], out var plain) || !plain.Blends)
            return null;
        return all[name] = new Shader(name, plain.Kind) { Blends = true, Glows = plain.Glows, SeenThrough = true };
    }
}
