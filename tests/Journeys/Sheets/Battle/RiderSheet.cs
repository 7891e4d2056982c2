/*
 * Sets up two riders on a loaded map with their clips playing and a slow turn under way, then
 * places the main camera before them. Show runs Meadow and lets a fifth of a second pass, so that
 * the picture catches them in motion. Meadow is public and static and can serve other sheets as a
 * ready scene.
 */
namespace Journeys;

/// <summary>Two riders on the evening meadow: they move and turn, and one of them is mirrored.</summary>
public sealed class RiderSheet : Sheet
{
    public override IEnumerator Show()
    {
        yield return Meadow();
        yield return Wait.Seconds(0.2f);
    }

    /// <summary>Loads the meadow and puts the riders before the camera.</summary>
    public static IEnumerator Meadow()
    {
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var horse = Figures.Rider("VH", "Horse01", "HN", "Face01 Hair01 Chest02 Arms01 Boots01");
        (horse.Transform.Position, horse.Transform.Euler) = (new Vec3(-1.6f, 0, 0), new Vec3(0, 75, 0));
        var wolf = Figures.Rider("VS", "Wolf01", "HS", "Face01 Hair03 Chest03 Arms02 Boots02");
        (wolf.Transform.Position, wolf.Transform.Euler, wolf.Transform.LocalScale) =
            (new Vec3(1.8f, 0, 3.4f), new Vec3(0, 250, 0), new Vec3(-1, 1, 1));
        foreach (var rider in (SceneObject[])[horse, wolf])
        {
            foreach (var player in rider.AllBelow<ClipPlayer>()) player.Play();
            // The goal is counted from the heading set above, so the horse turns from 75 to 435
            // degrees, one full round.
            RotationTween.Begin(rider, rider.Transform.LocalEuler + new Vec3(0, 360, 0), 60);
        }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView) = (true, 45);
        camera.Transform.Position = new Vec3(0, 1.9f, -7.2f);
        camera.Transform.LookAt(new Vec3(0.1f, 2, 0));
    }
}
