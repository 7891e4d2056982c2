/// <summary>What the crosshair covers.</summary>
public sealed class CrosshairsPosition : ComponentSingleton<CrosshairsPosition>
{
    /// <summary>Off while a buff hides what is aimed at.</summary>
    public bool EnableHitCollider { get; set; } = true;

    /// <summary>The aim point, in shares of the picture.</summary>
    public Vec3 ViewportPosition { get; private set; }

    public bool IsEnemyTargeted { get; private set; }
    public RayHit LastRaycastHit { get; private set; }
    public Ray LastShootRay { get; private set; }

    /// <summary>Casts the aim ray now.</summary>
    public void UpdateRaycast() => throw new NotImplementedException();

    /// <summary>Jumps away from whoever struck.</summary>
    public void StartBounce(Transform enemy) => throw new NotImplementedException();
}
