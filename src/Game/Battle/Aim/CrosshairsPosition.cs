/// <summary>What the crosshair covers. Blows throw it aside for a moment, and with it the shot.</summary>
public sealed class CrosshairsPosition : ComponentSingleton<CrosshairsPosition>
{
    private static readonly Vec2 defaultViewportPosition = new(0.5f, 0.5f);

    /// <summary>How far it jumps over the time of the jump, and back.</summary>
    public Curve BounceGraph = new(new(0, 0), new(0.15f, 1), new(1, 0));
    /// <summary>Seconds.</summary>
    public float BounceTime = 0.5f;
    /// <summary>Percent of half the width of the picture.</summary>
    public float BounceOffsetPercent = 12;

    public enum RaycastHitType { None, Body, FragilePart, WeakPoint, SkillCancelPoint }

    /// <summary>Who can be aimed at.</summary>
    public uint EnemyLayerMask { get; set; } = 1u << Layers.Enemy;

    /// <summary>Off while a buff hides what is aimed at; shots hit all the same.</summary>
    public bool EnableHitCollider { get; set; } = true;

    public Vec2 ViewportPosition { get; private set; } = defaultViewportPosition;
    public bool IsEnemyTargeted { get; private set; }
    public RaycastHitType AimTargetType { get; private set; }
    public RayHit LastRaycastHit { get; private set; }
    public Ray LastShootRay { get; private set; }

    /// <summary>Casts the aim ray now.</summary>
    public void UpdateRaycast()
    {
        var eyes = MainCamera.I.camera;
        LastShootRay = eyes.RayAt(new(ViewportPosition.X * eyes.PixelSize.X, ViewportPosition.Y * eyes.PixelSize.Y));
        IsEnemyTargeted = Physics.Ray(LastShootRay, out var hit, mask: EnemyLayerMask);
        LastRaycastHit = hit;
    }

    /// <summary>Jumps away from whoever struck.</summary>
    public void StartBounce(Transform enemy) =>
        StartRoutine(Bounce(MainCamera.I.camera.ToViewport(enemy.Position).X > defaultViewportPosition.X ? -1 : 1));

    protected override void OnFrame()
    {
        UpdateRaycast();
        if (!EnableHitCollider) IsEnemyTargeted = false;
        AimTargetType = IsEnemyTargeted ? Classify(LastRaycastHit.Collider) : RaycastHitType.None;
    }

    /// <exception cref="Orin2ClientException">The creature does not know its own collider.</exception>
    private static RaycastHitType Classify(Collider struck)
    {
        var creature = struck.Get<CustomColliderComp>().OrNull()?.TheCreatureRef;
        if (creature == null) return RaycastHitType.None;
        var zone = creature.ContainCollider(struck) ?? throw new Orin2ClientException("MonsterCollider is not found. Missing Component?");
        return zone.partType is HitPoint.Head or HitPoint.HorseHead or HitPoint.PvpWeak ? RaycastHitType.WeakPoint : RaycastHitType.Body;
    }

    private IEnumerator Bounce(int side)
    {
        for (var start = Clock.Now; Clock.Now - start <= BounceTime;)
        {
            var offset = BounceGraph.At((Clock.Now - start) / BounceTime) * BounceOffsetPercent * 0.005f * side;
            ViewportPosition = ViewportPosition with { X = defaultViewportPosition.X + offset };
            yield return null;
        }
        ViewportPosition = defaultViewportPosition;
    }
}
