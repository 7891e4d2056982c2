namespace Journeys;

/// <summary>An arena from the saddle at four places of the course, and from above the outer lane.</summary>
public abstract class ArenaGroundSheet(string map) : Sheet
{
    public override IEnumerator Show()
    {
        Figures.OpenMap(map.ToLowerInvariant());
        yield return Scenes.Load(map);
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView) = (true, 50);
        foreach (var mark in MapEngine.I.Path!.AllBelow<Transform>(true).Where((_, i) => i % 4 == 1))
        {
            camera.Transform.Position = mark.Position + Vec3.Up * 2.1f;
            camera.Transform.LookAt(mark.Position * 2 + Vec3.Up * 2.1f);
            yield return null;
            yield return Wait.FrameEnd;
            Snap();
        }
        camera.Transform.Position = new(-96, 4, -20);
        camera.Transform.LookAt(new Vec3(-96, 3, 20));
        yield return null;
    }
}

public sealed class ListsSheet() : ArenaGroundSheet("Arena00");
public sealed class ReedShoreSheet() : ArenaGroundSheet("Arena01");
