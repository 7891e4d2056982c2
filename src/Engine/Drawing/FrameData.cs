namespace Engine;

/// <summary>A point of a mesh bent by its bones, in the world.</summary>
internal struct BentPoint
{
    public Vec3 Position, Normal;
}

/// <summary>The points that exist for one frame only, of all cameras together, so that they reach the graphics card at once.</summary>
internal sealed class FrameData
{
    private Vertex[] vertices = new Vertex[4096];
    private int[] triangles = new int[8192];
    private BentPoint[] bent = new BentPoint[8192];
    private int vertexCount, indexCount, bentCount;

    /// <summary>Grows with every frame: what was bent for an older one is bent anew.</summary>
    public int Number { get; private set; }
    public ReadOnlySpan<Vertex> Vertices => vertices.AsSpan(0, vertexCount);
    public ReadOnlySpan<int> Triangles => triangles.AsSpan(0, indexCount);
    public ReadOnlySpan<BentPoint> Bent => bent.AsSpan(0, bentCount);

    public void Begin()
    {
        (vertexCount, indexCount, bentCount) = (0, 0, 0);
        Number++;
    }

    public (int FirstIndex, int Indices) Add(ReadOnlySpan<Vertex> points, ReadOnlySpan<ushort> corners)
    {
        int first = indexCount, basis = vertexCount;
        points.CopyTo(Take(ref vertices, ref vertexCount, points.Length));
        var room = Take(ref triangles, ref indexCount, corners.Length);
        for (int i = 0; i < corners.Length; i++) room[i] = basis + corners[i];
        return (first, corners.Length);
    }

    /// <summary>Room for a bent mesh, with the number of its first point.</summary>
    public Span<BentPoint> AddBent(int count, out int first)
    {
        first = bentCount;
        return Take(ref bent, ref bentCount, count);
    }

    private static Span<T> Take<T>(ref T[] array, ref int used, int count)
    {
        if (used + count > array.Length) Array.Resize(ref array, Math.Max(array.Length * 2, used + count));
        used += count;
        return array.AsSpan(used - count, count);
    }
}
