using System.Numerics;

namespace Engine;

/// <summary>The uniform buffer: what all shaders of one camera know; the same fields as in Frame.glsl.</summary>
[StructLayout(LayoutKind.Sequential)]
internal struct FrameBlock
{
    public Matrix4x4 View, Shadow;
    public Vector4 Eye, Light, LightColour, Ambient, FogColour, FogRange;

    public static Vector4 Of(Vec3 v, float w) => new(v.X, v.Y, v.Z, w);
    public static Vector4 Of(Colour c, float w) => new(c.R, c.G, c.B, w);
}
