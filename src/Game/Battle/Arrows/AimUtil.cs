namespace Game.Battle;

/// <summary>Turns what the crosshair covers into the target of a shot.</summary>
public static class AimUtil
{
    private const int StuckSeconds = 5;

    /// <exception cref="Orin2ClientException">There is nobody to shoot at.</exception>
    public static ArrowTargetInfo Aim()
    {
        var enemy = PlayerManager.I.AnyEnemy;
        var creature = enemy?.Creature;
        if (!creature) throw new Orin2ClientException("No Creature");
        if (BattleTutorial.I.IsShootingAtHead) TutorialLookHead();
        var crosshair = CrosshairsPosition.I;
        crosshair.UpdateRaycast();
        return !crosshair.IsEnemyTargeted ? Miss(enemy!, creature, crosshair.LastShootRay)
            : crosshair.LastRaycastHit.Collider.Owner.Layer == Layers.SummonClone ? Fooled(crosshair.LastRaycastHit)
            : Hit(crosshair.LastRaycastHit);
    }

    /// <summary>The middle of the head of an opposing rider.</summary>
    public static Vec3 HeadOfEnemy => PlayerManager.I.AnyEnemy!.Creature!.ContainCollider(HitPoint.Head)!.collider.Bounds.Centre;

    /// <summary>The first lesson aims for the player.</summary>
    public static void TutorialLookHead()
    {
        if (BattleTutorial.I.TutorialStart && PlayerManager.I.AnyEnemy is not null) MainCamera.I.Transform.LookAt(HeadOfEnemy);
    }

    /// <summary>A decoy is out, and can be aimed at like the rider.</summary>
    public static void AddEnemyLayerMaskBySummonClone() => SetMasks(1u << Layers.Enemy | 1u << Layers.SummonClone);

    public static void ResetEnemyLayerMask() => SetMasks(1u << Layers.Enemy);

    /// <summary>What the player points at, to show it to his party; none without an enemy.</summary>
    public static ArrowTargetInfo? SmartPingAim()
    {
        var enemy = PlayerManager.I.AnyEnemy;
        if (enemy?.Creature is var creature && !creature) return null;
        var ping = SmartPing.I;
        ping.UpdateRaycast();
        if (!ping.IsEnemyTargeted) return Miss(enemy!, creature, ping.LastShootRay);
        var target = Struck(ping.LastRaycastHit);
        (target.CharColliderTransform, target.CharAnimationColliderTransform) = (target.CharAnimationColliderTransform, null);
        return target;
    }

    /// <summary>Arrows stay where they are no hindrance: the next shot needs heads and weak points free.</summary>
    public static int GetArrowRemainSecondToDelete(HitPoint hitPoint) =>
        hitPoint is HitPoint.Head or HitPoint.SkillCancelPoint or HitPoint.WeakPoint or HitPoint.PvpWeak || hitPoint.IsDestroyParts()
            ? 0
            : StuckSeconds;

    /// <summary>Points that hang on a limb are hit in their middle, and the arrow follows the limb.</summary>
    public static Transform FollowedPart(Collider zone, HitPoint hitPoint) =>
        hitPoint is HitPoint.SkillCancelPoint or HitPoint.WeakPoint ? zone.Transform.Parent! : zone.Transform;

    private static void SetMasks(uint mask)
    {
        CrosshairsPosition.I.EnemyLayerMask = mask;
        if (SmartPing.ExistInstance()) SmartPing.I.EnemyLayerMask = mask;
    }

    /// <summary>A shot at a decoy flies like a miss, through the zone that it was aimed at.</summary>
    private static ArrowTargetInfo Fooled(RayHit hit)
    {
        var target = Struck(hit);
        (target.HitPointResult, target.IsSummonClone, target.RemainSecondToDelete) = (HitPoint.CloneHit, true, 0);
        target.MissedAimPosition = hit.Collider.Transform.Position;
        return target;
    }

    /// <summary>Flies along the ray, as far as the one it misses is away.</summary>
    private static ArrowTargetInfo Miss(TheBasePlayer enemy, TheCreature creature, Ray ray) => new()
    {
        ListTargetPlayer = [enemy],
        MissedAimPosition = ray.Origin + ray.Direction * Vec3.Distance(creature.Transform.Position, MainCamera.I.Transform.Position),
    };

    /// <summary>The arrow flies to an anchor that moves with the whole body.</summary>
    private static ArrowTargetInfo Hit(RayHit hit)
    {
        var target = Struck(hit);
        var anchor = new SceneObject("AimTarget").Transform;
        anchor.Position = target.CharAnimationColliderTransform!.Position;
        anchor.MoveUnder(target.ListTargetPlayer[0].Transform, true);
        target.CharColliderTransform = target.Anchor = anchor;
        return target;
    }

    private static ArrowTargetInfo Struck(RayHit hit)
    {
        var creature = hit.Collider.Above<TheCreature>().OrNull()
            ?? throw new Orin2ClientException("TheCreature is not found. Missing Component?");
        var zone = creature.ContainCollider(hit.Collider)
            ?? throw new Orin2ClientException("MonsterCollider is not found. Missing Component?");
        var target = creature.Player!;
        var place = hit.Collider.Transform;

        var followed = FollowedPart(hit.Collider, zone.partType);
        return new()
        {
            ListTargetPlayer = [target],
            CharAnimationColliderTransform = followed,
            TargetOffsetPos = (followed != place ? place.Position : hit.Point) - followed.Position,
            RemainSecondToDelete = GetArrowRemainSecondToDelete(zone.partType),
            HitPointResult = zone.partType,
            ColliderIndex = (byte)zone.index,
            HitNormal = hit.Normal,
        };
    }
}
