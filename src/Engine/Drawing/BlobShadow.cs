namespace Engine;

/// <summary>A dark spot on the ground, where the object stands that it belongs to.</summary>
public class BlobShadow : Component
{
    /// <summary>Ground is not quite even.</summary>
    private const float Height = 0.05f;
    private static Material? spot;

    public float Radius = 0.5f;
    public Colour Colour = new(0, 0, 0, 0.45f);

    internal override void Register() => World.Current.Drawing.Blobs.Add(this);
    internal override void Unregister() => World.Current.Drawing.Blobs.Remove(this);

    internal void Draw(DrawList list)
    {
        if (IsCarried()) return;
        var (centre, colour) = (Transform.Position + Vec3.Up * Height, Colour.Packed());
        spot ??= new Material(EffectMaterials.For(null, false)) { Queue = 2600 };
        list.Add([Corner(-1, -1), Corner(-1, 1), Corner(1, 1), Corner(1, -1)], Quads.Triangles(1), spot, centre: centre);

        Vertex Corner(int x, int z) =>
            new() { Position = centre + new Vec3(x, 0, z) * Radius, Uv = new Vec2(x + 1, z + 1) / 2, Colour = colour };
    }

    /// <summary>What is carried by something with a spot of its own stands on no ground.</summary>
    private bool IsCarried()
    {
        foreach (var other in World.Current.Drawing.Blobs)
            if (other.Transform.Parent is { } bearer && bearer != Transform.Parent && Transform.IsBelow(bearer)) return true;
        return false;
    }
}
