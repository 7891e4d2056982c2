using Game.Tests.Balance;

namespace Journeys;

/// <summary>Figures on the first arena's meadow, as the game makes them from the rows of the tables.</summary>
public abstract class FiguresSheet : Sheet
{
    public override IEnumerator Show()
    {
        using var tables = new ContentTables();
        // The program is past its title.
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var camera = new SceneObject("MainCamera").Add<Camera>();
        camera.IsMain = true;
        Arrange(camera);
        yield return Wait.Seconds(0.6f);
    }

    protected abstract void Arrange(Camera camera);

    /// <summary>Somebody at rest in the saddle.</summary>
    /// <returns>His mount.</returns>
    protected static SceneObject Mounted(NetLookInfo look)
    {
        var rider = ModelManager.I.CreateHumanModel(look);
        var mount = ModelManager.I.CreateVechicleModel(rider, look.vehicle)!;
        mount.Link(rider);
        rider.IsFacingCameraEnable = false;
        rider.PlayAnimation(SkeletalModel.Human.IdleAnimation, 0);
        return mount.SkeletalSceneObject;
    }
}
