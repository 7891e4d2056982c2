using System.Globalization;

namespace Engine;

/// <summary>An area with its lower left corner at (X, Y).</summary>
public struct Rect(float x, float y, float width, float height)
{
    public float X = x, Y = y, Width = width, Height = height;
    public readonly float Right => X + Width;
    public readonly float Top => Y + Height;
    public readonly Vec2 Centre => new(X + Width / 2, Y + Height / 2);
    public readonly Vec2 Size => new(Width, Height);
    public readonly bool Contains(Vec2 p) => p.X >= X && p.X < Right && p.Y >= Y && p.Y < Top;
    public readonly bool Overlaps(Rect o) => o.X < Right && o.Right > X && o.Y < Top && o.Top > Y;
    public override readonly string ToString() => $"({X:0.#}, {Y:0.#}, {Width:0.#} x {Height:0.#})";
}

/// <summary>A box along the axes.</summary>
public struct Box(Vec3 centre, Vec3 size)
{
    public Vec3 Centre = centre, Size = size;
    public readonly Vec3 Min => Centre - Size / 2;
    public readonly Vec3 Max => Centre + Size / 2;
    public readonly bool IsEmpty => Size.X == 0 && Size.Y == 0 && Size.Z == 0;
    public static Box Between(Vec3 min, Vec3 max) => new((min + max) / 2, max - min);
    public readonly Box With(Vec3 p) => Between(Vec3.Min(Min, p), Vec3.Max(Max, p));
    public readonly Box With(Box other) => Between(Vec3.Min(Min, other.Min), Vec3.Max(Max, other.Max));
    public readonly bool Contains(Vec3 p) => p.X >= Min.X && p.Y >= Min.Y && p.Z >= Min.Z && p.X <= Max.X && p.Y <= Max.Y && p.Z <= Max.Z;
}

public struct Ray(Vec3 origin, Vec3 direction)
{
    public Vec3 Origin = origin;
    /// <summary>Of length 1.</summary>
    public Vec3 Direction = direction.Normalised;
    public readonly Vec3 At(float distance) => Origin + Direction * distance;
}

public struct Colour(float r, float g, float b, float a = 1)
{
    public float R = r, G = g, B = b, A = a;
    public static readonly Colour White = new(1, 1, 1);
    public static readonly Colour Black = new(0, 0, 0);
    public static readonly Colour Clear = new(0, 0, 0, 0);
    public readonly Colour WithAlpha(float alpha) => new(R, G, B, alpha);
    public static Colour Lerp(Colour a, Colour b, float t) => new(Maths.Lerp(a.R, b.R, t), Maths.Lerp(a.G, b.G, t), Maths.Lerp(a.B, b.B, t), Maths.Lerp(a.A, b.A, t));
    public static Colour operator *(Colour a, Colour b) => new(a.R * b.R, a.G * b.G, a.B * b.B, a.A * b.A);
    public static Colour operator *(Colour a, float f) => new(a.R * f, a.G * f, a.B * f, a.A * f);
    public static bool operator ==(Colour a, Colour b) => a.R == b.R && a.G == b.G && a.B == b.B && a.A == b.A;
    public static bool operator !=(Colour a, Colour b) => !(a == b);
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
    public override readonly bool Equals(object? o) => o is Colour c && this == c;
    public override readonly int GetHashCode() => HashCode.Combine(R, G, B, A);
}
