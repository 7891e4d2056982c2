namespace Game.Battle;

using RaycastHitType = CrosshairsPosition.RaycastHitType;

/// <summary>A ray from the player's eyes, and what kind of place it has met.</summary>
public abstract class AimRay<T> : ComponentSingleton<T> where T : Component
{
    /// <summary>Shows the breakable part that the ray rests on.</summary>
    private PlayerShaderEffect? highlight;

    /// <summary>Who can be aimed at.</summary>
    public uint EnemyLayerMask { get; set; } = 1u << Layers.Enemy;

    public bool IsEnemyTargeted { get; protected set; }
    public RaycastHitType AimTargetType { get; private set; }
    public RayHit LastRaycastHit { get; private set; }
    public Ray LastShootRay { get; private set; }

    /// <param name="pixel">Of the camera's picture.</param>
    protected void Cast(Vec2 pixel)
    {
        LastShootRay = MainCamera.I.camera.RayAt(pixel);
        IsEnemyTargeted = Physics.Ray(LastShootRay, out var hit, mask: EnemyLayerMask);
        LastRaycastHit = hit;
    }

    /// <exception cref="Orin2ClientException">The collider belongs to no creature, or to one that does not know it.</exception>
    protected void Classify()
    {
        AimTargetType = !IsEnemyTargeted ? RaycastHitType.None : Cache.Status.CurrentBattleMode switch
        {
            BattleMode.PvP or BattleMode.Survival =>
                TypeOfZone(LastRaycastHit.Collider, HitPoint.Head, HitPoint.HorseHead, HitPoint.PvpWeak),
            BattleMode.BType => TypeOfZone(LastRaycastHit.Collider, HitPoint.Head),
            _ => TypeOnLargeMonster(LastRaycastHit.Collider),
        };
        if (AimTargetType != RaycastHitType.FragilePart) highlight.OrNull()?.HideAimShaderEffect();
    }

    private static RaycastHitType TypeOfZone(Collider struck, params ReadOnlySpan<HitPoint> weak)
    {
        if (struck.Get<CustomColliderComp>() is var custom && !custom) return RaycastHitType.None;
        var creature = custom.TheCreatureRef.OrNull()
            ?? throw new Orin2ClientException("customCollider.TheCreatureRef is null, need to set!!");
        var zone = creature.ContainCollider(struck) ?? throw new Orin2ClientException("MonsterCollider is not found. Missing Component?");
        foreach (var point in weak)
            if (zone.partType == point) return RaycastHitType.WeakPoint;
        return RaycastHitType.Body;
    }

    private RaycastHitType TypeOnLargeMonster(Collider struck)
    {
        // A beast's mark may have left its body.
        if (struck == struck.Above<TheMonster>().OrNull()?.GetPveSkillCancelPointCollider()) return RaycastHitType.SkillCancelPoint;
        if (struck.Above<MonsterFragileSystem>() is var body && !body) return RaycastHitType.None;
        if (!highlight) highlight = body.Get<PlayerShaderEffect>();
        if (body.Get<PlayerPveWeakPoint>() is var weakPoints && weakPoints && weakPoints.IsActiveWeakPoint(struck.Owner))
            return RaycastHitType.WeakPoint;
        if (!body.IsFragilePart(struck)) return RaycastHitType.Body;
        // The eyes rest on a beaten one too.
        if (PlayerManager.I.AnyEnemy?.BattlePlayer?.Status?.isDead == true) highlight.OrNull()?.HideAimShaderEffect();
        else highlight.OrNull()?.ShowAimShaderEffect(struck);
        return RaycastHitType.FragilePart;
    }
}
