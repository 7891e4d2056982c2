using System.Globalization;

namespace Engine;

public struct Colour(float r, float g, float b, float a = 1)
{
    public float R = r, G = g, B = b, A = a;
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);
    public readonly Colour WithAlpha(float alpha) => new(R, G, B, alpha);
    public static Colour Lerp(Colour a, Colour b, float t) =>
        new(Maths.Lerp(a.R, b.R, t), Maths.Lerp(a.G, b.G, t), Maths.Lerp(a.B, b.B, t), Maths.Lerp(a.A, b.A, t));
    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Colour operator *(Colour a, float f) => new(a.R * f, a.G * f, a.B * f, a.A * f);
    public static bool operator ==(Colour a, Colour b) => a.R == b.R && a.G == b.G && a.B == b.B && a.A == b.A;
    public static bool operator !=(Colour a, Colour b) => !(a == b);
    public override readonly string ToString() => $"({R:0.###}, {G:0.###}, {B:0.###}, {A:0.###})";
    /// <summary>Reads "RRGGBB" or "RRGGBBAA".</summary>
    public static bool TryParse(ReadOnlySpan<char> text, out Colour colour)
    {
        colour = White;
        if (text.Length is not (6 or 8) || !uint.TryParse(text, NumberStyles.AllowHexSpecifier, CultureInfo.InvariantCulture, out var bits))
            return false;
        if (text.Length == 6)
            bits = bits << 8 | 255;
        colour = new((bits >> 24) / 255f, (bits >> 16 & 255) / 255f, (bits >> 8 & 255) / 255f, (bits & 255) / 255f);
        return true;
    }

    public static Colour Parse(string text) => TryParse(text, out var c) ? c : throw new FormatException($"'{text}' is no colour");

    /// <summary>One byte each, red lowest; not multiplied by alpha.</summary>
    internal readonly uint Packed()
    {
        return Byte(R) | Byte(G) << 8 | Byte(B) << 16 | Byte(A) << 24;

        static uint Byte(float f) => (uint)(Maths.Clamp01(f) * 255 + 0.5f);
    }

    public override readonly bool Equals(object? o) => o is Colour c && this == c;
    public override readonly int GetHashCode() => HashCode.Combine(R, G, B, A);
}
