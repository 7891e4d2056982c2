namespace Journeys;

/// <summary>All outfits at their best and both costumes, in the saddle: from no side may one look like its neighbour.</summary>
public abstract class SaddleSheet(BodyType build, int mount, float turn) : GearSheet
{
    private const int InRow = 5;

    public override (int Width, int Height) Size => (1900, 1060);
    protected override float Height => 7.2f;

    protected override void Arrange()
    {
        foreach (var (i, helmet) in Best.Append(311).Append(361).Index())
            Put(Mounted(i, helmet, build, mount), i % InRow * 2.55f - 5.1f, i < InRow ? 0.2f : -3.4f, turn);
    }

    /// <summary>The helmets of all outfits in their last rank; the other pieces have the numbers after theirs.</summary>
    internal static int[] Best => [1501, 2501, 3501, 4501, 5501, 6501, 7501, 8501];

    internal static SceneObject Mounted(int place, int helmet, BodyType build, int mount) => Mounted(new()
    {
        bodyType = (int)build, face = 101 + place % 3, helmet = helmet, chest = helmet + 1, arms = helmet + 2, boots = helmet + 3,
        weapon = 21018 + place % 5, vehicle = mount,
    });
}

public sealed class SaddleManFrontSheet() : SaddleSheet(BodyType.Normal, 1054, 205);

public sealed class SaddleManSideSheet() : SaddleSheet(BodyType.Normal, 1054, 95);

public sealed class SaddleManBackSheet() : SaddleSheet(BodyType.Normal, 1054, 20);

public sealed class SaddleWomanFrontSheet() : SaddleSheet(BodyType.Small, 1065, 205);

public sealed class SaddleWomanSideSheet() : SaddleSheet(BodyType.Small, 1065, 265);

public sealed class SaddleWomanBackSheet() : SaddleSheet(BodyType.Small, 1065, 20);

/// <summary>All outfits in a row on the evening meadow, for the front page.</summary>
public sealed class ParadeSheet : FiguresSheet
{
    public override (int Width, int Height) Size => (1296, 404);

    protected override void Arrange(Camera camera)
    {
        camera.FieldOfView = 13;
        (camera.Transform.Position, camera.Transform.Euler) = (new(0, 0.5f, -16.5f), new(-4.3f, 0, 0));
        int[] mounts = [1054, 1064, 1005, 1062, 1052, 1051, 1053, 1065];
        foreach (var (i, helmet) in SaddleSheet.Best.Index())
        {
            var mount = SaddleSheet.Mounted(i, helmet, i % 2 == 0 ? BodyType.Normal : BodyType.Small, mounts[i]);
            var x = i * 1.4f - 4.8f;
            // All show the same side, wherever they stand.
            (mount.Transform.Position, mount.Transform.Euler) = (new(x, 0, 0), new(0, 212 + x * 3.4f, 0));
        }
        ShadowManager.I.SetShadowTypeAll(ShadowManager.ShadowControlType.RealShadow);
    }
}
