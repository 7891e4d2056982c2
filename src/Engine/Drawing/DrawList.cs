using System.Numerics;

namespace Engine;

/// <summary>
/// What one camera draws in one frame: its render queue. Renderers, particles and the interface add to it; <see cref="Sort"/> then orders
/// all by queue, sorting order, distance (transparent ones) and order of adding, and joins neighbours that can be drawn at once.
/// </summary>
internal sealed class DrawList(FrameData frame)
{
    private readonly List<DrawItem> items = [];
    private readonly List<DrawBatch> batches = [];

    public Camera Camera { get; private set; } = null!;
    /// <summary>What is wholly outside need not be added.</summary>
    public Frustum Frustum { get; private set; }
    public FrameData Frame => frame;
    /// <summary>In the order of drawing.</summary>
    public ReadOnlySpan<DrawBatch> Batches => CollectionsMarshal.AsSpan(batches);

    public void Begin(Camera camera) => Begin(camera, camera.Projection);

    /// <summary>With the view of a light in place of the camera's own.</summary>
    public void Begin(Camera camera, in Matrix4x4 view)
    {
        (Camera, Frustum) = (camera, new Frustum(view));
        items.Clear();
        batches.Clear();
    }

    /// <summary>A mesh that the picture keeps; vertices stand in local space.</summary>
    public void Add(Mesh mesh, in Matrix toWorld, Material material, Renderer? owner, int sortingOrder = 0, int group = 0) =>
        Add(mesh, toWorld, -1, material, owner, sortingOrder, group);

    /// <summary>A mesh whose points the frame holds in the world, beginning with <paramref name="firstPoint"/>.</summary>
    public void AddBent(Mesh mesh, int firstPoint, in Matrix root, Material material, Renderer owner, int group) =>
        Add(mesh, root, firstPoint, material, owner, owner.SortingOrder, group);

    /// <summary>Vertices of this frame only, in the world; copied at once. <paramref name="queue"/> 0 takes the material's.</summary>
    public void Add(ReadOnlySpan<Vertex> vertices, ReadOnlySpan<ushort> triangles, Material material, int sortingOrder = 0,
        int queue = 0, Vec3 centre = default)
    {
        if (triangles.IsEmpty) return;
        var (firstIndex, indices) = frame.Add(vertices, triangles);
        if (queue == 0) queue = material.Queue;
        var order = new DrawOrder(queue, sortingOrder, DistanceOf(material, centre), items.Count);
        var batch = new DrawBatch { Material = material, FirstPoint = -1, FirstIndex = firstIndex, Indices = indices, Queue = queue };
        items.Add(new DrawItem { Batch = batch, Order = order });
    }

    /// <summary>Call once, when everything has been added.</summary>
    public void Sort()
    {
        items.Sort((a, b) => a.Order.CompareTo(b.Order));
        foreach (ref readonly var item in CollectionsMarshal.AsSpan(items))
        {
            var next = item.Batch;
            if (next.Mesh == null) next.FirstIndex = frame.Arrange(next.FirstIndex, next.Indices);
            else if (next.FirstPoint < 0) next.FirstInstance = frame.AddInstance(item.ToWorld);
            if (batches.Count > 0 && CollectionsMarshal.AsSpan(batches)[^1].Join(next)) continue;
            batches.Add(next);
        }
    }

    private void Add(Mesh mesh, in Matrix toWorld, int firstPoint, Material material, Renderer? owner, int sortingOrder, int group)
    {
        int first = mesh.Groups.Length == 0 ? 0 : mesh.Groups[group];
        int end = group + 1 < mesh.Groups.Length ? mesh.Groups[group + 1] : mesh.Triangles.Length;
        // Solid things hide each other anyway: those of one mesh stand together, so that they are drawn at once.
        float distance = material.Shader.Blends ? DistanceOf(material, toWorld.Point(mesh.Bounds.Centre)) : mesh.ObjectId;
        var batch = new DrawBatch
        {
            Mesh = mesh, Material = material, FirstPoint = firstPoint, FirstIndex = first, Indices = end - first, Instances = 1,
            Queue = owner is null ? material.Queue : World.Current.Interface.QueueOf(owner.Owner, material.Queue),
            IsMirrored = toWorld.Determinant < 0, TakesShadow = owner is null || owner.TakesShadow,
            Size = MathF.Cbrt(MathF.Abs(toWorld.Determinant)), Round = Rounded(toWorld),
        };
        // Figures go first, which spares painting what stands behind them, then things, and then the land. What fades needs that land.
        int turn = material.Shader.Blends ? 0 : material.Number(MaterialProperty.GlobalAlpha) < 1 ? 3 : mesh.IsScenery ? 2 : firstPoint < 0 ? 1 : 0;
        var order = new DrawOrder(batch.Queue, sortingOrder, distance, items.Count, turn);
        items.Add(new DrawItem { Batch = batch, ToWorld = toWorld, Order = order });
    }

    /// <summary>Models among widgets are pressed flat; this undoes it, so that light falls on them as on round ones.</summary>
    private static Matrix? Rounded(in Matrix m)
    {
        var (x, y, z) = (m.X.Length, m.Y.Length, m.Z.Length);
        if (MathF.Min(x, MathF.Min(y, z)) * 1.4f > MathF.Max(x, MathF.Max(y, z)) || x * y * z == 0) return null;
        var (a, b, c) = (m.X / x, m.Y / y, m.Z / z);
        return new Matrix
        {
            X = a * (a.X / x) + b * (b.X / y) + c * (c.X / z),
            Y = a * (a.Y / x) + b * (b.Y / y) + c * (c.Y / z),
            Z = a * (a.Z / x) + b * (b.Z / y) + c * (c.Z / z),
        };
    }

    /// <summary>Falls from far to near.</summary>
    private float DistanceOf(Material material, Vec3 centre) =>
        material.Shader.Blends ? -Vec3.Dot(centre - Camera.Transform.Position, Camera.Transform.Forward) : 0;

    private struct DrawItem
    {
        public DrawBatch Batch;
        public Matrix ToWorld;
        public DrawOrder Order;
    }

    private readonly record struct DrawOrder(int Queue, int SortingOrder, float Distance, int Adding, int Turn = 0)
        : IComparable<DrawOrder>
    {
        public int CompareTo(DrawOrder o)
        {
            int c = Queue.CompareTo(o.Queue);
            if (c == 0) c = SortingOrder.CompareTo(o.SortingOrder);
            if (c == 0) c = Turn.CompareTo(o.Turn);
            if (c == 0) c = Distance.CompareTo(o.Distance);
            return c == 0 ? Adding.CompareTo(o.Adding) : c;
        }
    }
}

/// <summary>
/// One draw call: a kept mesh at one or more places, a mesh bent this frame (<see cref="FirstPoint"/> from 0 on),
/// or triangles of this frame (no mesh).
/// </summary>
internal struct DrawBatch
{
    public Mesh? Mesh;
    public Material Material;
    public int FirstPoint, FirstIndex, Indices, FirstInstance, Instances, Queue;
    public bool IsMirrored, TakesShadow;
    public float Size;
    /// <summary>Set for what is scaled unevenly: makes it round again.</summary>
    public Matrix? Round;

    /// <summary>Takes the next one in if both can be drawn at once.</summary>
    public bool Join(in DrawBatch next)
    {
        if (!ReferenceEquals(Material, next.Material) || !ReferenceEquals(Mesh, next.Mesh) || FirstPoint >= 0) return false;
        if (Mesh is null)
        {
            Indices += next.Indices;
            return true;
        }
        if (FirstIndex != next.FirstIndex || IsMirrored != next.IsMirrored || TakesShadow != next.TakesShadow
            || next.FirstPoint >= 0 || Round is not null)
            return false;
        Instances++;
        return true;
    }
}

/// <summary>Where one instance of a mesh stands, as the shaders read it.</summary>
internal readonly struct Placement(in Matrix m)
{
    public const int Size = 48;
    public readonly Vector4 X = new(m.X.X, m.Y.X, m.Z.X, m.At.X), Y = new(m.X.Y, m.Y.Y, m.Z.Y, m.At.Y),
        Z = new(m.X.Z, m.Y.Z, m.Z.Z, m.At.Z);
}
