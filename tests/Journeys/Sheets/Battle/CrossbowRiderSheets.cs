namespace Journeys;

/// <summary>The player's rider as others see him: aiming, shooting, and reloading after the second shot.</summary>
public abstract class ShootingRiderSheet(int weaponId) : MomentSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 4, OverrideMyWeapon = weaponId };

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting && IsReady);
        var (rider, me) = (PlayerManager.I.MyPlayerCharacter!.Character, Cache.Room.Me!);
        ArrowUtil.InitNonHudArrowInstaller(me.playerId, rider, BodyType.Normal, me.Weapon!.weaponCategory);
        ModelManager.I.MyCharacter!.IsFacingCameraEnable = false;
        rider.EnableTargetSpineAngle(false);
        var weapon = rider.playerLinkPoint!.Require<PlayerAnimationBow>();
        weapon.Transform.LocalRotation = Quat.None;
        var camera = new SceneObject("Onlooker").Add<Camera>();
        (camera.Depth, camera.FieldOfView, camera.CullMask) = (30, 30, 1u << Layers.Default | 1u << Layers.Ally);
        camera.Transform.MoveUnder(weapon.Transform, false);
        (camera.Transform.LocalPosition, camera.Transform.LocalEuler) = (new(2.2f, 1.3f, 2), new(16, 232, 0));
        yield return Film(0.3f);
        weapon.TriggerFire(false);
        yield return Film(0.07f, 0.25f);
        yield return Wait.Seconds(0.5f);
        weapon.TriggerFire(true);
        yield return Film(0.07f, 0.6f, 0.85f, 1.2f, 1.5f, 2.4f);
    }
}

public sealed class CrossbowRiderSheet() : ShootingRiderSheet(21060);

public sealed class RepeaterRiderSheet() : ShootingRiderSheet(21076);

public sealed class HandCrossbowsRiderSheet() : ShootingRiderSheet(21097);

/// <summary>An ally with a crossbow in each hand: two shots of hers, one from the left and one from the right, and their bolts.</summary>
public sealed class HandCrossbowsAllySheet : RaidSheet
{
    protected override OfflineProxyBattleLoader Fight => new() { StageId = 10, Raid = 5 };

    protected override IEnumerator Play()
    {
        yield return Wait.Until(() => IsFighting && IsReady);
        var armed = Cache.Room.AllyList.Find(ally => ally.Weapon!.weaponCategory == ItemSubCategory.HandCrossbow)!;
        var rider = PlayerManager.I.GetAllySurely(armed.playerId).Creature!.RiderInstance!;
        var movements = rider.Below<StateAnimator>()!;
        var camera = new SceneObject("Onlooker").Add<Camera>();
        (camera.Depth, camera.FieldOfView, camera.CullMask) = (30, 34, 1u << Layers.Default | 1u << Layers.Ally);
        GameManager.I.StartRoutine(Accompany(camera.Transform, rider));
        foreach (var hand in (string[])["L", "R", "L", "R"])
        {
            yield return Wait.Until(() => movements.StateOf(0).Is($"Shoot_HCbow_{hand}"));
            yield return Film(0, 0.07f, 0.2f);
        }
    }
    /// <summary>From before him, on the side of the giant.</summary>
    private static IEnumerator Accompany(Transform eyes, Transform rider)
    {
        while (eyes)
        {
            var way = PlayerManager.I.AnyEnemy!.Transform!.Position - rider.Position;
            way = new Vec3(way.X, 0, way.Z).Normalised;
            eyes.Position = rider.Position + way * 3 + Vec3.Cross(Vec3.Up, way) * 1.2f + Vec3.Up * 1.6f;
            eyes.LookAt(rider.Position + Vec3.Up * 0.6f);
            yield return null;
        }
    }
}
