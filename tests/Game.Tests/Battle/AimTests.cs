/*
 * Checks what moves the player's view and aim: zoom, shakes, hand movement, bounce, black bars and
 * recoil. The constructor opens a battle scene with one main camera, and each test adds the
 * component it needs to that camera's object. Frames are then run by hand, thirty to the second,
 * and the result is read from the component or the camera. Most of the end values are compared
 * exactly, so a movement that stops just short of its goal fails.
 */
namespace Game.Tests.Battle;

using Direction = CameraShakeController.Direction;

public sealed class AimTests : GameTest
{
    private readonly Camera eyes;

    public AimTests()
    {
        GameManager.I.SetScene(SceneType.Pve, null);
        eyes = new SceneObject("Eyes").Add<Camera>();
        eyes.Owner.Add<MainCamera>();
    }

    /// <summary>Also by curves that never quite reach their end.</summary>
    [Fact]
    public void The_zoom_ends_in_time_and_where_it_should()
    {
        var zoom = eyes.Owner.Add<CameraZoomController>();
        (zoom.ZoomInTime, zoom.ZoomOutTime) = (0.5f, 0.2f);
        // The curve stops at 0.999, so the last step has to set the end value itself instead of
        // taking it from the curve.
        zoom.ZoomInCurve = zoom.ZoomOutCurve = Curve.Straight(0, 0, 1, 0.999f);
        zoom.StartZoomIn();
        // Zooming in takes 0.5 seconds, or 15 frames: 10 are still on the way, 18 are past the
        // end. Zooming out takes 6 frames, for which 8 are run.
        Host.Run(10);
        Assert.Equal(CameraZoomState.ZOOMINING, zoom.State);
        Host.Run(8);
        Assert.Equal((CameraZoomState.ZOOMINED, zoom.MaxZoomFOV), (zoom.State, eyes.FieldOfView));
        zoom.StartZoomOut(0);
        Host.Run(8);
        Assert.Equal((CameraZoomState.INIT, zoom.MinZoomFOV), (zoom.State, eyes.FieldOfView));
    }

    /// <summary>A weapon without a pause for the aim makes blows of no length out of endless ones.</summary>
    [Fact]
    public void A_shake_of_no_length_ends_at_once()
    {
        var shakes = eyes.Owner.Add<CameraShakeController>();
        // Duration is left out while Loop is on, so the missing length has to win over the wish to
        // repeat.
        shakes._shakeCurves = [new() { Type = ShakeStyle.KnockBack, Direction = Direction.XAngle, Loop = true }];
        shakes.ShakeEx(ShakeStyle.KnockBack);
        Host.Run(3);
        Assert.Equal(Vec3.Zero, shakes.LocalRotation);
    }

    [Fact]
    public void A_hard_blow_lets_no_other_shake_through_until_the_player_shoots()
    {
        var shakes = eyes.Owner.Add<CameraShakeController>();
        shakes._shakeCurves = [Steady(ShakeStyle.KnockBack, Direction.XAngle), Steady(ShakeStyle.BodyHit, Direction.X),
            Steady(ShakeStyle.Attack, Direction.XAngle)];
        shakes.ShakeEx(ShakeStyle.KnockBack, 8, 900);
        shakes.ShakeEx(ShakeStyle.BodyHit);
        Host.Run(3);
        // The blow of 8 turns the view by -8, and the body hit, which would show in the position,
        // is held back.
        Assert.Equal((-8, 0), (shakes.LocalRotation.X, shakes.LocalPosition.X));
        shakes.RecorverShake();
        shakes.Shake(ShakeStyle.BodyHit, powerScale: 3);
        Host.Run(3);
        // The angle is now 1 instead of -8: the knock-back is gone and the Attack curve, the other
        // one on this axis, shows. The body hit gets through with its scale of 3.
        Assert.Equal((1, 3), (shakes.LocalRotation.X, shakes.LocalPosition.X));

        // The curve stays at 1 for its whole second, so the offset is simply the power, whichever
        // frame reads it.
        static CameraShakeController.ShakeInfo Steady(ShakeStyle type, Direction direction) =>
            new() { Type = type, Direction = direction, Duration = 1, Curve = Curve.Straight(0, 1, 1, 1) };
    }

    [Fact]
    public void A_blow_at_full_draw_leaves_the_hand_as_fine_as_it_was()
    {
        var hand = eyes.Owner.Add<AccelerometerCamera>();
        var status = new c_BattlePlayerStatus { gyroSensMinZoomX = 1000, gyroSensMaxZoomX = 500 };
        hand.SetZoomRatio(1);
        hand.SmoothSettingTransition(status);
        Host.Run(20);
        // At zoom ratio 1 the value for full zoom counts, in thousandths: 500 gives 0.5, while
        // 1000 would give 1. The vertical values are unset and give 0.
        Assert.Equal(new Vec2(0.5f, 0), hand.AccInput.Sensitivity);
        Assert.Equal(Vec3.Zero, hand.LocalRotation);
    }

    /// <summary>
    /// An enemy on the right throws the shot left; one straight ahead favours neither side, and the
    /// right is taken.
    /// </summary>
    [Theory, InlineData(5, -1), InlineData(0, 1)]
    public void A_blow_throws_the_shot_away_from_whoever_struck(float enemyX, int side)
    {
        var aim = eyes.Owner.Add<CrosshairsPosition>();
        var enemy = new SceneObject("Enemy").Transform;
        enemy.Position = new(enemyX, 0, 10);
        aim.StartBounce(enemy);
        Host.Run(4);
        Assert.Equal(side, MathF.Sign(aim.LastShootRay.Direction.X));
        Host.Run(15);
        Assert.Equal(new Vec2(0.5f, 0.5f), aim.ViewportPosition);
    }

    [Fact]
    public void Black_bars_come_once_and_leave_nothing_behind()
    {
        var scenes = eyes.Owner.Add<CutSceneCameraController>();
        var whole = eyes.PixelSize;
        scenes.ShowLetterBoxView();
        scenes.ShowLetterBoxView();
        // One more camera and one reduction of the height, although the bars were asked for twice.
        // A second reduction would multiply by LetterBoxHeight again.
        Assert.Equal((2, whole.Y * scenes.LetterBoxHeight), (Scenes.All<Camera>().Count(), eyes.PixelSize.Y));
        scenes.HideLetterBoxView();
        Assert.Equal((1, whole), (Scenes.All<Camera>().Count(), eyes.PixelSize));
    }

    [Fact]
    public void The_aim_comes_back_through_every_kick()
    {
        var weapon = eyes.Owner.Add<RecoilWeapon>();
        (weapon.RecoilAngle, weapon.RecoilTime, weapon.RecoverTime, weapon.RecoilDirection) = (4, 0.1f, 0.3f, RecoilWeapon.Direction.Up);
        weapon.StartRecoilAndRecover();
        Host.Run(5);
        // Up is negative here. The kick takes 3 frames and the way back 9, so after 5 the weapon
        // is still partly raised and the second kick starts from there.
        Assert.InRange(weapon.LocalRotation.X, -4.1f, -2);
        weapon.StartRecoilAndRecover();
        Host.Run(30);
        // A second is far more than the 0.4 that a kick and its return need. What was left of the
        // first kick must not remain as an offset.
        Assert.Equal(Vec3.Zero, weapon.LocalRotation);
    }
}
