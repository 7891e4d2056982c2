namespace Engine;

/// <summary>A dark spot on the ground, where the object stands that it belongs to.</summary>
public class BlobShadow : Component
{
    private const int Side = 32;
    /// <summary>Ground is not quite even.</summary>
    private const float Height = 0.05f;
    private static readonly ushort[] square = [0, 1, 2, 0, 2, 3];
    private static Material? spot;

    public float Radius = 0.5f;
    public Colour Colour = new(0, 0, 0, 0.45f);

    internal override void Register() => World.Current.Drawing.Blobs.Add(this);
    internal override void Unregister() => World.Current.Drawing.Blobs.Remove(this);

    internal void Draw(DrawList list)
    {
        if (IsCarried()) return;
        var (centre, colour) = (Transform.Position + Vec3.Up * Height, Colour.Packed());
        list.Add([Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], square, spot ??= MakeSpot(), centre: centre);

        Vertex Corner(int x, int z) =>
            new() { Position = centre + new Vec3(x, 0, z) * Radius, Uv = new Vec2(x + 1, z + 1) / 2, Colour = colour };
    }

    /// <summary>Below a rider there is his mount, and the spot is the mount's.</summary>
    private bool IsCarried()
    {
        foreach (var other in World.Current.Drawing.Blobs)
            if (other != this && other.Transform.Parent is { } bearer && Transform.IsBelow(bearer)) return true;
        return false;
    }

    private static Material MakeSpot()
    {
        var colours = new Colour[Side * Side];
        for (int i = 0; i < colours.Length; i++)
        {
            var away = new Vec2(i % Side + 0.5f, i / Side + 0.5f) * (2f / Side) - Vec2.One;
            float share = Maths.Clamp01(1 - away.Length);
            colours[i] = Engine.Colour.White.WithAlpha(share * share * (3 - 2 * share));
        }
        return new Material(Shader.Find(EffectShader.Haze)!) { MainTexture = Texture.From(Side, Side, colours), Queue = 2600 };
    }
}
