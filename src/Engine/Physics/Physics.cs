namespace Engine;

public struct RayHit
{
    public Collider Collider;
    public Vec3 Point;
    /// <summary>Of the surface, towards where the ray came from.</summary>
    public Vec3 Normal;
    public float Distance;
}

/// <summary>Raycasts: rays against colliders. There are no bodies, forces or collision events.</summary>
public static class Physics
{
    /// <summary>The nearest hit; on a tie the lower id. A ray that starts inside a collider does not hit it.</summary>
    public static bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity, uint mask = uint.MaxValue) =>
        World.Current.Physics.Ray(ray, out hit, length, mask);

    /// <summary>One hit for each collider, the nearest first.</summary>
    public static RayHit[] RayAll(Ray ray, float length = float.PositiveInfinity, uint mask = uint.MaxValue) =>
        World.Current.Physics.RayAll(ray, length, mask);
}

/// <summary>
/// The colliders that are on. There are a few hundred at most, so a pass over their bounds finds the candidates of a ray.
/// </summary>
internal sealed class PhysicsWork
{
    public readonly List<Collider> Colliders = [];

    public bool Ray(Ray ray, out RayHit hit, float length, uint mask)
    {
        hit = default;
        var path = new RayPath(ray);
        foreach (var collider in Colliders)
            if (IsMet(collider, path, length, mask) && collider.Hit(ray, length, out var found)
                && (hit.Collider is null || found.Distance < hit.Distance
                    || found.Distance == hit.Distance && collider.ObjectId < hit.Collider.ObjectId))
            {
                hit = found;
                length = found.Distance;
            }
        return hit.Collider is not null;
    }

    public RayHit[] RayAll(Ray ray, float length, uint mask)
    {
        var hits = new List<RayHit>();
        var path = new RayPath(ray);
        foreach (var collider in Colliders)
            if (IsMet(collider, path, length, mask) && collider.Hit(ray, length, out var found))
                hits.Add(found);
        return [.. hits.OrderBy(h => h.Distance).ThenBy(h => h.Collider.ObjectId)];
    }

    private static bool IsMet(Collider collider, in RayPath path, float length, uint mask) =>
        (mask >> collider.Owner.Layer & 1) != 0 && collider.Owner.IsSeen && !collider.IsDead && path.Meets(collider.WorldBounds, length);
}

/// <summary>A ray made ready for many boxes.</summary>
internal readonly struct RayPath(Vec3 origin, Vec3 direction)
{
    private readonly Vec3 share = new(1 / direction.X, 1 / direction.Y, 1 / direction.Z);

    public RayPath(Ray ray) : this(ray.Origin, ray.Direction) { }

    public bool Meets(in Bounds box, float length) => Cross(box, out var enter, out var leave) && leave >= 0 && enter <= length;

    /// <summary>Where the line enters and leaves the box, in lengths of the direction.</summary>
    public bool Cross(in Bounds box, out float enter, out float leave)
    {
        (enter, leave) = (float.NegativeInfinity, float.PositiveInfinity);
        Narrow((box.Min.X - origin.X) * share.X, (box.Max.X - origin.X) * share.X, ref enter, ref leave);
        Narrow((box.Min.Y - origin.Y) * share.Y, (box.Max.Y - origin.Y) * share.Y, ref enter, ref leave);
        Narrow((box.Min.Z - origin.Z) * share.Z, (box.Max.Z - origin.Z) * share.Z, ref enter, ref leave);
        return enter <= leave;
    }

    /// <summary>A line inside a flat box gives 0 / 0 twice: written this way round, the comparisons then leave the span as it is.</summary>
    private static void Narrow(float a, float b, ref float enter, ref float leave)
    {
        float near = a < b ? a : b, far = a < b ? b : a;
        enter = near > enter ? near : enter;
        leave = far < leave ? far : leave;
    }
}

/// <summary>A box by its corners.</summary>
internal readonly record struct Bounds(Vec3 Min, Vec3 Max)
{
    public Bounds(Box box) : this(box.Min, box.Max) { }
}
