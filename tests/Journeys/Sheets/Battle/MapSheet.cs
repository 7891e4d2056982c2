namespace Journeys;

/// <summary>The land of a chapter as its riders see it.</summary>
public abstract class MapSheet(string map) : Sheet
{
    public override IEnumerator Show()
    {
        Figures.OpenMap(map.ToLowerInvariant());
        yield return Scenes.Load(map);
        var camera = new SceneObject("MainCamera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView) = (true, 50);
        (camera.Transform.Position, camera.Transform.Euler) = (new(0, 2.1f, 160), new(0, 20, 0));
        yield return Wait.Seconds(0.3f);
    }
}

public sealed class PinesSheet() : MapSheet("Chapter02_Normal");
public sealed class DenSheet() : MapSheet("Chapter02_Boss");
public sealed class CrossingSheet() : MapSheet("Chapter01_Boss");
