using System.Runtime.InteropServices;

namespace Engine;

[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public const int Size = 24, UvAt = 12, ColourAt = 20;

    public Vec3 Position;
    public Vec2 Uv;
    /// <summary>RGBA, one byte each, red lowest; not multiplied by alpha. See <see cref="PackedColour.Packed"/>.</summary>
    public uint Colour;
}

internal static class PackedColour
{
    public static uint Packed(this Colour c)
    {
        return Byte(c.R) | Byte(c.G) << 8 | Byte(c.B) << 16 | Byte(c.A) << 24;

        static uint Byte(float f) => (uint)(Maths.Clamp01(f) * 255 + 0.5f);
    }
}
