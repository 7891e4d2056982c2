using System.Runtime.InteropServices;
using Silk.NET.OpenGL;

namespace Engine;

/// <summary>A buffer that is filled anew every frame.</summary>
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

/// <summary>A corner of a kept mesh as the shaders read it.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct MeshCorner
{
    public const int Size = 36, NormalAt = 12, UvAt = 24, ColourAt = 32;
    public Vec3 Position, Normal;
    public Vec2 Uv;
    public uint Colour;
}
