using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A vertex or index buffer that is filled anew every frame.</summary>
internal sealed unsafe class GlBuffer(GL gl, BufferTargetARB target)
{
    public readonly uint Id = gl.GenBuffer();

    public void Fill<T>(ReadOnlySpan<T> data) where T : unmanaged
    {
        if (data.IsEmpty) return;
        gl.BindBuffer(target, Id);
        fixed (T* first = data) gl.BufferData(target, (nuint)(data.Length * sizeof(T)), first, BufferUsageARB.StreamDraw);
    }
}
