namespace Engine;

/// <summary>A vertex after skinning: a point of a mesh bent by its bones, in the world.</summary>
internal struct BentPoint
{
    public const int Size = 24, NormalAt = 12;
    public Vec3 Position, Normal;
}

/// <summary>The points that exist for one frame only, of all cameras together, so that they reach the graphics card at once.</summary>
internal sealed class FrameData
{
    private readonly Store<Vertex> vertices = new();
    private readonly Store<int> added = new(), triangles = new();
    private readonly Store<BentPoint> bent = new();
    private readonly Store<Placement> placements = new();

    /// <summary>Grows with every frame: what was bent for an older one is bent anew.</summary>
    public int Number { get; private set; }
    public ReadOnlySpan<Vertex> Vertices => vertices.Used;
    /// <summary>In the order of drawing.</summary>
    public ReadOnlySpan<int> Triangles => triangles.Used;
    public ReadOnlySpan<BentPoint> Bent => bent.Used;
    public ReadOnlySpan<Placement> Placements => placements.Used;

    public void Begin()
    {
        vertices.Count = added.Count = triangles.Count = bent.Count = placements.Count = 0;
        Number++;
    }

    public (int FirstIndex, int Indices) Add(ReadOnlySpan<Vertex> points, ReadOnlySpan<ushort> corners)
    {
        int first = added.Count, basis = vertices.Count;
        points.CopyTo(vertices.Take(points.Length));
        var room = added.Take(corners.Length);
        for (int i = 0; i < corners.Length; i++) room[i] = basis + corners[i];
        return (first, corners.Length);
    }

    /// <summary>Copies added triangles behind those that are drawn before them, and says where they stand now.</summary>
    public int Arrange(int first, int count)
    {
        int place = triangles.Count;
        var room = triangles.Take(count);
        added.Used.Slice(first, count).CopyTo(room);
        return place;
    }

    public int AddInstance(in Matrix toWorld)
    {
        placements.Take(1)[0] = new Placement(toWorld);
        return placements.Count - 1;
    }

    /// <summary>Room for a bent mesh, with the number of its first point.</summary>
    public Span<BentPoint> AddBent(int count, out int first)
    {
        first = bent.Count;
        return bent.Take(count);
    }

    /// <summary>An array that grows and is used again every frame.</summary>
    private sealed class Store<T>
    {
        /// <summary>Room for a full interface from the start, so that it seldom grows in a fight.</summary>
        private T[] array = new T[16384];
        public int Count;
        public ReadOnlySpan<T> Used => array.AsSpan(0, Count);

        public Span<T> Take(int count)
        {
            if (Count + count > array.Length) Array.Resize(ref array, Math.Max(array.Length * 2, Count + count));
            Count += count;
            return array.AsSpan(Count - count, count);
        }
    }
}
