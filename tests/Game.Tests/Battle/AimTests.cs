namespace Game.Tests.Battle;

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
        zoom.ZoomInCurve = zoom.ZoomOutCurve = Curve.Straight(0, 0, 1, 0.999f);
        zoom.StartZoomIn();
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
        shakes._shakeCurves = [new() { Type = ShakeStyle.KnockBack, Direction = CameraShakeController.Direction.XAngle, Loop = true }];
        shakes.ShakeEx(ShakeStyle.KnockBack);
        Host.Run(3);
        Assert.Equal(Vec3.Zero, shakes.LocalRotation);
    }

    [Fact]
    public void The_aim_comes_back_through_every_kick()
    {
        var weapon = eyes.Owner.Add<RecoilWeapon>();
        (weapon.RecoilAngle, weapon.RecoilTime, weapon.RecoverTime, weapon.RecoilDirection) = (4, 0.1f, 0.3f, RecoilWeapon.Direction.Up);
        weapon.StartRecoilAndRecover();
        Host.Run(5);
        Assert.InRange(weapon.LocalRotation.X, -4.1f, -2);
        weapon.StartRecoilAndRecover();
        Host.Run(30);
        Assert.Equal(Vec3.Zero, weapon.LocalRotation);
    }
}
