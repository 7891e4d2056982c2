/*
 * Packs a corner into 24 bytes; the constants must follow the field order.
 */
namespace Engine;

[StructLayout(LayoutKind.Sequential)]
internal struct Vertex
{
    public const int Size = 24, UvAt = 12, ColourAt = 20;

    public Vec3 Position;
    public Vec2 Uv;
    /// <summary>See <see cref="Engine.Colour.Packed"/>.</summary>
    public uint Colour;
}
