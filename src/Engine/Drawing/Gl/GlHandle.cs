using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// Something that the graphics card keeps for an asset. It goes when nobody refers to the asset any more: the collector hands it over,
/// and the drawing thread frees it.
/// </summary>
internal abstract class GlHandle(GL gl)
{
    private static readonly ConcurrentQueue<GlHandle> left = new();

    protected readonly GL Gl = gl;

    ~GlHandle() => left.Enqueue(this);

    protected abstract void Free();

    /// <summary>At once: the collector does not know how much of the card's memory waits for it.</summary>
    public void Release()
    {
        GC.SuppressFinalize(this);
        Free();
    }

    /// <summary>On the drawing thread, once a frame.</summary>
    public static void FreeLeft(GL current)
    {
        while (left.TryDequeue(out var handle))
            if (handle.Gl == current) handle.Free();
    }
}
