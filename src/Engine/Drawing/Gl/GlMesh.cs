using Silk.NET.OpenGL;

namespace Engine;

/// <summary>
/// The vertex and index buffers of a mesh on the graphics card, with one way to draw it as it is and one to draw it bent.
/// </summary>
internal sealed unsafe class GlMesh : GlHandle
{
    private readonly uint corners, triangles;
    private readonly int version;

    /// <summary>Vertex arrays; the bent one takes places and normals from the frame.</summary>
    public readonly uint Still, Bent;

    private GlMesh(GL gl, Mesh mesh) : base(gl)
    {
        version = mesh.Version;
        corners = gl.GenBuffer();
        triangles = gl.GenBuffer();
        Still = gl.GenVertexArray();
        Bent = gl.GenVertexArray();
        gl.BindVertexArray(Still);
        gl.BindBuffer(BufferTargetARB.ArrayBuffer, corners);
        var data = CornersOf(mesh);
        fixed (MeshCorner* first = data)
            gl.BufferData(BufferTargetARB.ArrayBuffer, (nuint)(data.Length * MeshCorner.Size), first, BufferUsageARB.StaticDraw);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, triangles);
        fixed (int* first = mesh.Triangles)
            gl.BufferData(BufferTargetARB.ElementArrayBuffer, (nuint)(mesh.Triangles.Length * 4), first, BufferUsageARB.StaticDraw);
        Floats(gl, 0, 3, MeshCorner.Size, 0);
        Floats(gl, 1, 3, MeshCorner.Size, MeshCorner.NormalAt);
        Looks();
        gl.BindVertexArray(Bent);
        gl.BindBuffer(BufferTargetARB.ElementArrayBuffer, triangles);
        gl.EnableVertexAttribArray(0);
        gl.EnableVertexAttribArray(1);
        Looks();

        void Looks()
        {
            Floats(gl, 2, 2, MeshCorner.Size, MeshCorner.UvAt);
            Colours(gl, MeshCorner.Size, MeshCorner.ColourAt);
        }
    }

    public static GlMesh Of(GL gl, Mesh mesh)
    {
        if (mesh.Backing is GlMesh own && own.Gl == gl && own.version == mesh.Version) return own;
        mesh.Backing = own = new GlMesh(gl, mesh);
        return own;
    }

    public static void Floats(GL gl, uint place, int count, int stride, int at)
    {
        gl.EnableVertexAttribArray(place);
        gl.VertexAttribPointer(place, count, VertexAttribPointerType.Float, false, (uint)stride, (void*)at);
    }

    public static void Colours(GL gl, int stride, int at)
    {
        gl.EnableVertexAttribArray(3);
        gl.VertexAttribPointer(3, 4, VertexAttribPointerType.UnsignedByte, true, (uint)stride, (void*)at);
    }

    protected override void Free()
    {
        Gl.DeleteVertexArray(Still);
        Gl.DeleteVertexArray(Bent);
        Gl.DeleteBuffer(corners);
        Gl.DeleteBuffer(triangles);
    }

    private static MeshCorner[] CornersOf(Mesh mesh)
    {
        var corners = new MeshCorner[mesh.Points.Length];
        for (int i = 0; i < corners.Length; i++)
            corners[i] = new MeshCorner
            {
                Position = mesh.Points[i], Normal = mesh.IsScenery ? default : mesh.Normals[i],
                Uv = i < mesh.Uv.Length ? mesh.Uv[i] : default,
                Colour = i < mesh.Colours.Length ? mesh.Colours[i].Packed() : uint.MaxValue,
            };
        return corners;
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
