using Game.Tests.Balance;

namespace Journeys;

/// <summary>Riders of all builds as the game dresses and mounts them, from the rows of the tables.</summary>
public sealed class DressedSheet : Sheet
{
    public override IEnumerator Show()
    {
        using var tables = new ContentTables();
        // The program is past its title.
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var camera = new SceneObject("MainCamera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView) = (true, 32);
        (camera.Transform.Position, camera.Transform.Euler) = (new(0, 1.9f, -8.5f), new(3, 0, 0));
        var builds = new[] { BodyType.Normal, BodyType.Small, BodyType.Big };
        foreach (var (i, build) in builds.Index())
        {
            var look = new NetLookInfo
            {
                bodyType = (int)build, face = 101 + i, helmet = 201 + i, chest = 1002, arms = 1003, boots = 1004, weapon = 21019,
                vehicle = 1005,
            };
            var rider = ModelManager.I.CreateHumanModel(look);
            var mount = ModelManager.I.CreateVechicleModel(rider, look.vehicle)!;
            mount.Link(rider);
            rider.IsFacingCameraEnable = false;
            mount.SkeletalSceneObject.Transform.Position = new((i - 1) * 2.7f, 0, 0);
            mount.SkeletalSceneObject.Transform.Euler = new(0, 215, 0);
            rider.PlayAnimation(SkeletalModel.Human.IdleAnimation, 0);
        }
        ShadowManager.I.SetShadowTypeAll(ShadowManager.ShadowControlType.RealShadow);
        yield return Wait.Seconds(0.5f);
    }
}
