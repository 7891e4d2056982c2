namespace Engine;

internal struct Vertex
{
    public Vec3 Position;
    public Vec2 Uv;
    /// <summary>RGBA, one byte each, red lowest.</summary>
    public uint Colour;
}

/// <summary>
/// What one camera draws in one frame. Renderers, particles and the interface add to it; the picture sorts by queue, sorting order,
/// distance (transparent ones) and order of adding, and joins neighbours that share a material.
/// </summary>
internal abstract class DrawList
{
    public Camera Camera { get; protected set; } = null!;
    /// <summary>A mesh that the picture keeps; vertices stand in local space.</summary>
    public abstract void Add(Mesh mesh, in Matrix toWorld, Material material, Renderer? owner, int sortingOrder = 0);
    /// <summary>Vertices of this frame only, in the world; copied at once. <paramref name="queue"/> 0 takes the material's.</summary>
    public abstract void Add(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> triangles, Material material, int sortingOrder = 0, int queue = 0, Vec3 centre = default);
}
