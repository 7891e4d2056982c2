namespace Engine;

/// <summary>Projects a dark spot on what lies below.</summary>
public class BlobShadow : Component
{
    private const int Side = 32;
    private static readonly ushort[] square = [0, 1, 2, 0, 2, 3];
    private static Material? spot;

    public float Radius = 0.5f, Reach = 3;
    public Colour Colour = new(0, 0, 0, 0.45f);

    internal override void Register() => World.Current.Drawing.Blobs.Add(this);
    internal override void Unregister() => World.Current.Drawing.Blobs.Remove(this);

    internal void Draw(DrawList list)
    {
        var place = Transform.Position;
        if (!Physics.Ray(new Ray(place, -Vec3.Up), out var hit, Reach)) return;
        var turn = Quat.Between(Vec3.Up, hit.Normal);
        var (right, ahead) = (turn * Vec3.Right * Radius, turn * Vec3.Forward * Radius);
        var centre = hit.Point + hit.Normal * 0.02f;
        // The spot fades with the height above the ground.
        uint colour = Colour.WithAlpha(Colour.A * (1 - hit.Distance / Reach)).Packed();
        list.Add([Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], square, spot ??= MakeSpot(), centre: centre);

        Vertex Corner(int x, int z) => new() { Position = centre + right * x + ahead * z, Uv = new Vec2(x + 1, z + 1) / 2, Colour = colour };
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
