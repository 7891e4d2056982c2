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
