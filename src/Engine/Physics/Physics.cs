namespace Engine;

public struct RayHit
{
    public Collider Collider;
    public Vec3 Point, Normal;
    public float Distance;
}

/// <summary>Rays against colliders. There are no bodies, forces or collision events.</summary>
public static class Physics
{
    /// <summary>The nearest hit; on a tie the lower id. A ray that starts inside a collider does not hit it.</summary>
    public static bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity, uint mask = uint.MaxValue) => throw new NotImplementedException();
    public static RayHit[] RayAll(Ray ray, float length = float.PositiveInfinity, uint mask = uint.MaxValue) => throw new NotImplementedException();
}

public abstract class Collider : Component
{
    /// <summary>In the world; empty while the collider is off.</summary>
    public abstract Box Bounds { get; }
    public abstract bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity);
}

public class BoxCollider : Collider
{
    [Filled] private Vec3? centre, size;

    /// <summary>Both follow the widget of the same object unless they were set.</summary>
    public Vec3 Centre { get => centre ?? (size is null && this.Get<Widget>() is { } w ? w.Area.Centre : Vec3.Zero); set => centre = value; }
    public Vec3 Size { get => size ?? (this.Get<Widget>() is { } w ? w.Area.Size : Vec3.One); set => size = value; }
    public override Box Bounds => throw new NotImplementedException();
    public override bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity) => throw new NotImplementedException();
}

public class SphereCollider : Collider
{
    public Vec3 Centre;
    public float Radius = 0.5f;
    public override Box Bounds => throw new NotImplementedException();
    public override bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity) => throw new NotImplementedException();
}

public class MeshCollider : Collider
{
    public Mesh? Mesh;
    public override Box Bounds => throw new NotImplementedException();
    public override bool Ray(Ray ray, out RayHit hit, float length = float.PositiveInfinity) => throw new NotImplementedException();
}
