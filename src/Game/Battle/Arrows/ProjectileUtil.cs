namespace Game.Battle;

/// <summary>Shots that the player does not aim himself, and what arrows look like.</summary>
public static class ProjectileUtil
{
    private static readonly Vec3 BesideTarget = new(0.4f, 0.1f, 0);
    private static readonly Vec3 BelowEyes = new(0, -0.11f, 0);
    private const int StuckSeconds = 2;

    /// <summary>None for a blow without anything that flies.</summary>
    public static ArrowShooterInfo? CreateShooterInfoFromProjectile(ProjectileEffectData? projectile, ShooterType shooterType) => projectile
        ? new() { ShooterType = shooterType, ShooterObject = projectile.Owner, WorldUp = projectile.Transform.Up }
        : null;

    public static ArrowShooterInfo CreateShooterInfoFromTransform(Transform body, Transform weapon, Vec3 up,
        ShooterType shooterType) => new()
        {
            ShooterType = shooterType,
            LocalOriginPos = weapon.Position - body.Position,
            ShooterObject = body.Owner,
            WorldUp = up,
        };

    /// <summary>Where a shot flies that a server has decided.</summary>
    public static ArrowTargetInfo CreateTargetInfo(long sourceId, long targetId, int colliderIndex, HitPoint hitPoint,
        c_BattleFiredSkill firedSkill)
    {
        var decoy = hitPoint == HitPoint.CloneHit ? MainStorage.ClientBattleController!.CloneOf(targetId) : null;
        var target = decoy ?? PlayerManager.I.GetPlayerSurely(targetId);
        var info = new ArrowTargetInfo { ListTargetPlayer = [target], FiredSkillList = [firedSkill], HitPointResult = hitPoint };
        if (hitPoint.IsMissed()) info.MissedAimPosition = target.Transform.Position + BesideTarget;
        else if (target.Creature) AimAtCreature(info, target, colliderIndex);
        else AimAtMe(info, target, sourceId);
        return info;
    }

    /// <summary>A bot names no collider: his arrow flies to one of that kind which he can see, or else to the giant's feet.</summary>
    public static ArrowTargetInfo CreateTargetOfRaidBot(long sourceId, long targetId, HitPoint hitPoint, c_BattleFiredSkill firedSkill)
    {
        var (shooter, target) = (PlayerManager.I.GetPlayerSurely(sourceId), PlayerManager.I.GetPlayerSurely(targetId));
        var info = new ArrowTargetInfo { ListTargetPlayer = [target], FiredSkillList = [firedSkill], HitPointResult = hitPoint };
        if (hitPoint.IsMissed())
        {
            info.MissedAimPosition = target.Transform.Position;
            return info;
        }
        var giant = (target.Creature as TheMonster).OrNull()
            ?? throw new Orin2ClientException("targetPlayer.Creature is null.  Target should be a monster.");
        var isPoint = hitPoint is HitPoint.SkillCancelPoint or HitPoint.WeakPoint || hitPoint.IsDestroyParts();
        var zone = hitPoint == HitPoint.WeakPoint
            ? giant.FindPveWeakPointCollider(Cache.Room.RandomPveWeakInpartsPoint)?.FirstOrDefault()?.Collider
            : isPoint ? giant.FindColliderByHitpoint(hitPoint).FirstOrDefault()
            : AnyInSight(giant.FindColliderByHitpoint(hitPoint), shooter.Transform.Position);
        var followed = zone == null ? target.Transform : isPoint ? zone.Transform.Parent! : zone.Transform;
        Follow(info, followed);
        if (zone) info.TargetOffsetPos = zone.Transform.Position - followed.Position;
        info.RemainSecondToDelete = isPoint ? 0 : StuckSeconds;
        return info;
    }

    /// <summary>A shot at everybody flies at the player's side of the field.</summary>
    public static ArrowTargetInfo CreateTargetAllInfo(List<long> listTargetId, HitPoint hitPoint, List<c_BattleFiredSkill> firedSkills)
    {
        var agent = BattleField.I.Agent.Transform;
        return new()
        {
            ListTargetPlayer = listTargetId.ConvertAll(PlayerManager.I.GetPlayerSurely),
            FiredSkillList = firedSkills,
            HitPointResult = hitPoint,
            CharColliderTransform = agent,
            CharAnimationColliderTransform = agent,
        };
    }

    public static string? GetArrowAssetNameFromSlotId(ItemSubCategory weaponCategory, long playerId, int slotId)
    {
        if (Cache.Room.BattlePlayerSkillList.First((playerId, slotId), static (row, key) => (row.playerId, row.slotId) == key) is { } skill)
            return ArrowOf(skill.skillId, weaponCategory);
        BattleLog.LogError(
            "[Battle] c_BattlePlayerSkill Not Found. weaponType:{0}, playerId:{1}, slotId:{2}", weaponCategory, playerId, slotId);
        return null;
    }

    public static string? GetDefaultArrowAssetName(ItemSubCategory weaponCategory) =>
        ArrowOf(WorkaroundUtil.GetDefaultSkillId(), weaponCategory);

    private static string? ArrowOf(int skillId, ItemSubCategory weaponCategory)
    {
        var row = l_ArrowResource.Find(skillId);
        if (row is null) BattleLog.LogError("l_ArrowResource Not Found. skillId:{0}", skillId);
        return row?.GetProjectileAssetName(weaponCategory);
    }

    /// <summary>A zone that the creature does not have leaves its feet to aim at.</summary>
    private static void AimAtCreature(ArrowTargetInfo info, TheBasePlayer target, int colliderIndex)
    {
        if (target.Creature!.FindColliderByIndex(colliderIndex, info.HitPointResult) is var zone && !zone)
        {
            Follow(info, target.Transform);
            return;
        }
        var followed = AimUtil.FollowedPart(zone, info.HitPointResult);
        Follow(info, followed);
        (info.TargetOffsetPos, info.RemainSecondToDelete) = (zone.Transform.Position - followed.Position, StuckSeconds);
    }

    /// <summary>What a monster throws breaks; arrows stick.</summary>
    private static void AimAtMe(ArrowTargetInfo info, TheBasePlayer target, long sourceId)
    {
        Follow(info, target.Transform);
        info.TargetOffsetPos = BelowEyes;
        info.HitNormal = (PlayerManager.I.GetPlayerSurely(sourceId).Creature!.Transform.Position - target.Transform.Position).Normalised;
        info.RemainSecondToDelete = Cache.Room.GetPlayer(sourceId)!.isMonster ? 0 : StuckSeconds;
    }

    private static Collider? AnyInSight(List<Collider> zones, Vec3 eyes)
    {
        var start = EngineRandom.Range(0, zones.Count);
        return zones.Skip(start).Concat(zones.Take(start)).FirstOrDefault(zone =>
            Physics.Ray(new(eyes, (zone.Transform.Position - eyes).Normalised), out var hit, mask: 1u << Layers.Enemy)
            && hit.Collider == zone);
    }

    private static void Follow(ArrowTargetInfo info, Transform transform) =>
        info.CharColliderTransform = info.CharAnimationColliderTransform = transform;
}
