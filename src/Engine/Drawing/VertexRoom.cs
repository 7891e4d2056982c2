namespace Engine;

/// <summary>
/// A vertex buffer in main memory: corners that are kept from frame to frame. They stand outside the collector's memory: a panel that opens
/// in a fight needs many at once.
/// </summary>
internal sealed unsafe class VertexRoom
{
    private Vertex* first;

    public int Length { get; private set; }

    public Span<Vertex> All => new(first, Length);

    ~VertexRoom() => NativeMemory.Free(first);

    /// <summary>What stands in it stays.</summary>
    public void Grow(int length)
    {
        if (length <= Length) return;
        Length = Math.Max(length, Length * 2);
        first = (Vertex*)NativeMemory.Realloc(first, (nuint)Length * Vertex.Size);
    }
}
