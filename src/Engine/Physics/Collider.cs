namespace Engine;

/// <summary>A shape that rays and touches hit. It follows its object, bones and scale included.</summary>
public abstract class Collider : Component
{
    private Bounds bounds;
    private int version = -1;

    /// <summary>In the world; empty while the collider is off.</summary>
    public Box Bounds => IsEnabled ? Box.Between(WorldBounds.Min, WorldBounds.Max) : default;

    /// <summary>Tests this one alone.</summary>
    public bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity)
    {
        hit = default;
        return IsEnabled && Owner.IsSeen && new RayPath(ray).Meets(WorldBounds, length) && Hit(ray, length, out hit);
    }

    /// <summary>In the object's own space.</summary>
    private protected abstract Box Shape { get; }

    /// <summary>
    /// Where a line of the object's own space enters the shape from outside, in lengths of the direction, and the surface there.
    /// </summary>
    private protected abstract bool Enter(Vec3 origin, Vec3 direction, out float distance, out Vec3 normal);

    /// <summary>Brings <see cref="Shape"/> up to date; true when it became another.</summary>
    private protected abstract bool HasChanged();

    internal override void Register() => Owner.World!.Physics.Colliders.Add(this);
    internal override void Unregister() => Owner.World!.Physics.Colliders.Remove(this);

    internal ref readonly Bounds WorldBounds
    {
        get
        {
            var now = Transform.Version;
            if (HasChanged() || now != version)
            {
                version = now;
                bounds = new(Transform.ToWorldMatrix.Around(Shape));
            }
            return ref bounds;
        }
    }

    /// <summary>The exact test, after that of <see cref="WorldBounds"/>.</summary>
    internal bool Hit(Ray ray, float length, out RayHit hit)
    {
        hit = default;
        ref readonly var toWorld = ref Transform.ToWorldMatrix;
        if (toWorld.Determinant == 0)
            return false; // scaled to nothing
        var toLocal = toWorld.Inverse;
        if (!Enter(toLocal.Point(ray.Origin), toLocal.Direction(ray.Direction), out var distance, out var normal) || distance > length)
            return false;
        var outward = new Vec3(Vec3.Dot(toLocal.X, normal), Vec3.Dot(toLocal.Y, normal), Vec3.Dot(toLocal.Z, normal));
        hit = new() { Collider = this, Distance = distance, Point = ray.At(distance), Normal = outward / outward.Length };
        return true;
    }
}

public class BoxCollider : Collider
{
    [Filled]
    private Vec3? centre, size;
    private Vec3 lastCentre, lastSize;

    /// <summary>Follows the widget of the same object, as the size does, unless one of them was set.</summary>
    public Vec3 Centre
    {
        get => centre ?? (size is null && this.Get<Widget>() is { } w ? w.Area.Centre : Vec3.Zero);
        set => centre = value;
    }

    public Vec3 Size
    {
        get => size ?? (this.Get<Widget>() is { } w ? w.Area.Size : Vec3.One);
        set => size = value;
    }

    private protected override Box Shape => new(lastCentre, lastSize);

    private protected override bool HasChanged()
    {
        Vec3 nowCentre = Centre, nowSize = Size;
        if (nowCentre.Equals(lastCentre) && nowSize.Equals(lastSize))
            return false;
        (lastCentre, lastSize) = (nowCentre, nowSize);
        return true;
    }

    private protected override bool Enter(Vec3 origin, Vec3 direction, out float distance, out Vec3 normal)
    {
        normal = default;
        if (!new RayPath(origin, direction).Cross(new(Shape), out distance, out _) || distance <= 0)
            return false;
        // The face that is hit lies on the axis on which the point is furthest out.
        var at = origin + direction * distance - lastCentre;
        float x = Out(at.X, lastSize.X), y = Out(at.Y, lastSize.Y), z = Out(at.Z, lastSize.Z);
        normal = x >= y && x >= z ? new(MathF.Sign(-direction.X), 0)
            : y >= z ? new(0, MathF.Sign(-direction.Y))
            : new(0, 0, MathF.Sign(-direction.Z));
        return true;

        static float Out(float at, float size) => MathF.Abs(at) - MathF.Abs(size) / 2;
    }
}

public class SphereCollider : Collider
{
    public Vec3 Centre;
    public float Radius = 0.5f;
    private Vec3 lastCentre;
    private float lastRadius;

    private protected override Box Shape => new(Centre, Vec3.One * (2 * Radius));

    private protected override bool HasChanged()
    {
        if (Centre.Equals(lastCentre) && Radius == lastRadius)
            return false;
        (lastCentre, lastRadius) = (Centre, Radius);
        return true;
    }

    private protected override bool Enter(Vec3 origin, Vec3 direction, out float distance, out Vec3 normal)
    {
        var from = origin - Centre;
        float a = direction.LengthSquared, b = Vec3.Dot(from, direction), c = from.LengthSquared - Radius * Radius, root = b * b - a * c;
        distance = (-b - MathF.Sqrt(root)) / a;
        normal = from + direction * distance;
        return c > 0 && root >= 0 && distance > 0;
    }
}

/// <summary>A floor or wall of triangles; both sides are hit.</summary>
public class MeshCollider : Collider
{
    public Mesh? Mesh;
    private TriangleTree? tree;

    private protected override Box Shape => tree?.Bounds ?? default;

    private protected override bool HasChanged()
    {
        var now = Mesh is null || Mesh.IsDead ? null : TriangleTree.Of(Mesh);
        if (ReferenceEquals(now, tree))
            return false;
        tree = now;
        return true;
    }

    private protected override bool Enter(Vec3 origin, Vec3 direction, out float distance, out Vec3 normal)
    {
        (distance, normal) = (float.PositiveInfinity, default);
        return tree?.Enter(origin, direction, out distance, out normal) == true;
    }
}
