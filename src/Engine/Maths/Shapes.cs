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

/// <summary>An axis-aligned bounding box.</summary>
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
