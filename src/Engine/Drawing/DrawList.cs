using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public Vec3 Position;
    public Vec2 Uv;
    /// <summary>RGBA, one byte each, red lowest; not multiplied by alpha.</summary>
    public uint Colour;
}

/// <summary>
/// What one camera draws in one frame. Renderers, particles and the interface add to it; the picture sorts by queue, sorting order,
/// distance (transparent ones) and order of adding, and joins neighbours that share a material.
/// </summary>
internal sealed class DrawList(FrameData frame)
{
    private readonly List<DrawItem> items = [];

    public Camera Camera { get; private set; } = null!;
    public FrameData Frame => frame;
    public ReadOnlySpan<DrawItem> Items => CollectionsMarshal.AsSpan(items);

    public void Begin(Camera camera)
    {
        Camera = camera;
        items.Clear();
    }

    /// <summary>A mesh that the picture keeps; vertices stand in local space.</summary>
    public void Add(Mesh mesh, in Matrix toWorld, Material material, Renderer? owner, int sortingOrder = 0, int group = 0) =>
        Add(mesh, toWorld, -1, material, owner, sortingOrder, group);

    /// <summary>A mesh whose points the frame holds in world space, beginning with <paramref name="firstPoint"/>.</summary>
    public void AddSkinned(Mesh mesh, int firstPoint, in Matrix root, Material material, Renderer owner, int group) =>
        Add(mesh, root, firstPoint, material, owner, owner.SortingOrder, group);

    /// <summary>Vertices of this frame only, in the world; copied at once. <paramref name="queue"/> 0 takes the material's.</summary>
    public void Add(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> triangles, Material material, int sortingOrder = 0, int queue = 0, Vec3 centre = default)
    {
        if (triangles.IsEmpty) return;
        var (firstIndex, indices) = frame.Add(vertices, triangles);
        items.Add(new DrawItem
        {
            Material = material, ToWorld = Matrix.One, FirstPoint = -1, FirstIndex = firstIndex, Indices = indices,
            Order = new DrawOrder(queue == 0 ? material.Queue : queue, sortingOrder, DistanceOf(material, centre), items.Count),
        });
    }

    /// <summary>Call once, when everything has been added.</summary>
    public void Sort() => items.Sort((a, b) => a.Order.CompareTo(b.Order));

    private void Add(Mesh mesh, in Matrix toWorld, int firstPoint, Material material, Renderer? owner, int sortingOrder, int group)
    {
        int first = mesh.Groups.Length == 0 ? 0 : mesh.Groups[group];
        int end = group + 1 < mesh.Groups.Length ? mesh.Groups[group + 1] : mesh.Triangles.Length;
        int queue = owner is null ? material.Queue : World.Current.Interface.QueueOf(owner.Owner, material.Queue);
        // Solid things hide each other anyway: those of one mesh stand together, so that they are drawn at once.
        float distance = material.Shader.Blends ? DistanceOf(material, toWorld.Point(mesh.Bounds.Centre)) : mesh.ObjectId;
        items.Add(new DrawItem
        {
            Mesh = mesh, ToWorld = toWorld, Material = material, FirstPoint = firstPoint, FirstIndex = first, Indices = end - first,
            TakesShadow = owner is null || owner.TakesShadow, Order = new DrawOrder(queue, sortingOrder, distance, items.Count),
        });
    }

    private float DistanceOf(Material material, Vec3 centre) =>
        material.Shader.Blends && Camera is not null ? -Vec3.Dot(centre - Camera.Transform.Position, Camera.Transform.Forward) : 0;
}

/// <summary>One thing to draw: a kept mesh, a mesh bent this frame (<see cref="FirstPoint"/> from 0 on), or vertices of this frame (no mesh).</summary>
internal struct DrawItem
{
    public Mesh? Mesh;
    public Material Material;
    public Matrix ToWorld;
    public int FirstPoint, FirstIndex, Indices;
    public bool TakesShadow;
    public DrawOrder Order;
}

internal readonly record struct DrawOrder(int Queue, int SortingOrder, float Distance, int Adding) : IComparable<DrawOrder>
{
    public int CompareTo(DrawOrder o)
    {
        int c = Queue.CompareTo(o.Queue);
        if (c == 0) c = SortingOrder.CompareTo(o.SortingOrder);
        if (c == 0) c = Distance.CompareTo(o.Distance);
        return c == 0 ? Adding.CompareTo(o.Adding) : c;
    }
}
