/*
 * Fills the meadow that FiguresSheet loads with three mounted riders, one for each build, which
 * the inherited Mounted makes from item numbers.
 */
namespace Journeys;

/// <summary>Riders of all builds as the game dresses and mounts them.</summary>
public sealed class DressedSheet : FiguresSheet
{
    protected override void Arrange(Camera camera)
    {
        camera.FieldOfView = 32;
        (camera.Transform.Position, camera.Transform.Euler) = (new(0, 1.9f, -8.5f), new(3, 0, 0));
        foreach (var (i, build) in new[] { BodyType.Normal, BodyType.Small, BodyType.Big }.Index())
        {
            // With i at 0, 1 and 2 the faces are 101 to 103, the helmets 201 to 203, and the
            // mounts stand at x = -2.7, 0 and 2.7.
            var mount = Mounted(new()
            {
                bodyType = (int)build, face = 101 + i, helmet = 201 + i, chest = 1002, arms = 1003, boots = 1004, weapon = 21019,
                vehicle = 1005,
            });
            (mount.Transform.Position, mount.Transform.Euler) = (new((i - 1) * 2.7f, 0, 0), new(0, 215, 0));
        }
        ShadowManager.I.SetShadowTypeAll(ShadowManager.ShadowControlType.RealShadow);
    }
}
