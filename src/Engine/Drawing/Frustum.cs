using System.Numerics;

namespace Engine;

/// <summary>The view frustum, for culling: the six planes around what a camera or light sees.</summary>
internal readonly struct Frustum
{
    private readonly Planes planes;

    [System.Runtime.CompilerServices.InlineArray(6)]
    private struct Planes
    {
        private Vector4 first;
    }

    public Frustum(in Matrix4x4 m)
    {
        Vector4 x = new(m.M11, m.M21, m.M31, m.M41), y = new(m.M12, m.M22, m.M32, m.M42), z = new(m.M13, m.M23, m.M33, m.M43),
            w = new(m.M14, m.M24, m.M34, m.M44);
        planes[0] = w + x;
        planes[1] = w - x;
        planes[2] = w + y;
        planes[3] = w - y;
        planes[4] = w + z;
        planes[5] = w - z;
    }

    public bool Sees(in Box box)
    {
        var half = box.Size / 2;
        foreach (var p in planes)
        {
            float reach = MathF.Abs(p.X) * half.X + MathF.Abs(p.Y) * half.Y + MathF.Abs(p.Z) * half.Z;
            if (p.X * box.Centre.X + p.Y * box.Centre.Y + p.Z * box.Centre.Z + p.W < -reach) return false;
        }
        return true;
    }
}
