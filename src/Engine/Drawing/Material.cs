/*
 * Stores a shader's properties by id: numbers and colours alike as Vec4, textures apart, and
 * offsets in a table made when first needed. Reading an unset vector falls back to
 * MaterialProperty, an unset picture gives null and an unset offset zero. The setters raise
 * Version, so whoever keeps something derived from a material can compare it to see whether that
 * is out of date.
 */
namespace Engine;

/// <summary>A surface: a shader with its properties, by the hash of their names (<see cref="Names.Hash"/>).</summary>
public sealed class Material : Asset
{
    private readonly Dictionary<int, Vec4> values;
    private readonly Dictionary<int, Texture?> textures;
    private Dictionary<int, Vec2>? offsets;
    private Shader shader;

    public Material(Shader shader)
    {
        this.shader = shader;
        Queue = shader.Queue;
        values = [];
        textures = [];
    }

    /// <summary>
    /// The tables are copied, so later changes to one material do not reach the other, but the
    /// textures in them are shared. Version starts again from 0.
    /// </summary>
    public Material(Material other)
    {
        (shader, Queue, Name) = (other.shader, other.Queue, other.Name);
        (values, textures) = (new(other.values), new(other.textures));
        offsets = other.offsets == null ? null : new(other.offsets);
    }

    /// <summary>Properties stay when the shader changes; the queue follows unless it was set by hand.</summary>
    public Shader Shader
    {
        get => shader;
        set
        {
            // A queue equal to the old shader's counts as not set by hand. Going from a shader of
            // 2000 to one of 3000, a Queue of 2000 becomes 3000 while 2500 stays. It must be
            // compared before the shader is replaced.
            if (Queue == shader.Queue) Queue = value.Queue;
            shader = value;
            Version++;
        }
    }

    /// <summary>2000 solid, 3000 and above transparent, from back to front within one queue.</summary>
    public int Queue { get; set; }
    public Texture? MainTexture { get => Picture(MaterialProperty.MainTex); set => Set(MaterialProperty.MainTex, value); }

    /// <summary>Grows with every change of a property.</summary>
    internal int Version { get; private set; }

    /// <summary>
    /// True as well for a known property that was never set here, so it does not promise that
    /// Picture gives a texture.
    /// </summary>
    public bool Has(int id) => values.ContainsKey(id) || textures.ContainsKey(id) || MaterialProperty.IsKnown(id);
    public float Number(int id) => Vector(id).X;
    public Colour Colour(int id) => Vector(id) is var v ? new Colour(v.X, v.Y, v.Z, v.W) : default;
    public Vec4 Vector(int id) => values.TryGetValue(id, out var value) ? value : MaterialProperty.DefaultOf(id);
    public Texture? Picture(int id) => textures.GetValueOrDefault(id).OrNull();
    public Vec2 Offset(int id) => offsets?.GetValueOrDefault(id) ?? default;

    public void Set(int id, float value) => Set(id, new Vec4(value, 0, 0, 0));
    public void Set(int id, Colour value) => Set(id, new Vec4(value.R, value.G, value.B, value.A));

    public void Set(int id, Vec4 value)
    {
        // An equal value leaves Version alone. One set for the first time is stored and counted
        // even if it equals the default.
        if (values.TryGetValue(id, out var old) && old.X == value.X && old.Y == value.Y && old.Z == value.Z && old.W == value.W) return;
        values[id] = value;
        Version++;
    }

    public void Set(int id, Texture? value)
    {
        // Compared by identity. Null is stored like any other value and hides nothing but the old
        // texture; the id stays in the table.
        if (textures.TryGetValue(id, out var old) && ReferenceEquals(old, value)) return;
        textures[id] = value;
        Version++;
    }

    public void SetOffset(int id, Vec2 value)
    {
        (offsets ??= [])[id] = value;
        // Nothing is compared here, so setting the same offset again raises Version too.
        Version++;
    }
}
