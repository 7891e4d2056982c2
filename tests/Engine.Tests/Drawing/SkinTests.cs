namespace Engine.Tests;

public class SkinTests : EngineTest
{
    private readonly FrameData frame = new();
    private readonly SceneObject body;
    private readonly SkinnedRenderer skin;

    public SkinTests()
    {
        var text = new ModelText("""
            model Arm
            bone "Upper" at 1 1 0
            bone "Lower" in "Upper" at 1 0 0
            soft 0.5
            box "Upper" size 0.1 0.1 0.1
            box "Lower" size 0.1 0.1 0.1 at 1 0 0
            loft sides 3 "Upper" 0.5 0 0 0.01 0.01 "Lower" 0 0 0 0.01 0.01
            link "Wind" in "Upper" at 0 0 0
            box "Upper" size 0.1 0.1 0.1 at 0 2 0
            sways "Wind" 0.5
            """);
        body = text.Get<Template>("Arm").Copy();
        skin = body.Require<SkinnedRenderer>();
        new SceneObject("Camera").Add<Camera>().Transform.Position = new Vec3(0, 0, -10);
    }

    [Fact]
    public void Points_follow_their_bones_and_bounds_follow_too()
    {
        Stands(3, 1, CentreOf(8, 8));
        body.Child("Upper/Lower")!.LocalEuler = new Vec3(0, 0, 90);
        Stands(1, 1, CentreOf(0, 8));
        Stands(2, 2, CentreOf(8, 8));
        Assert.True(skin.Bounds.Contains(new Vec3(2, 2.04f)));

        // Half of a ring at the joint turns with each bone: its middle stays on it.
        Stands(2, 1, CentreOf(19, 3));
    }

    [Fact]
    public void What_sways_takes_its_share_of_the_wind()
    {
        int first = skin.Mesh!.Points.Length - 8;
        Stands(1, 3, CentreOf(first, 8));
        body.Child("Upper/Wind")!.LocalEuler = new Vec3(0, 0, 90);
        Stands(0, 2, CentreOf(first, 8));
    }

    [Fact]
    public void A_missing_bone_moves_with_the_root()
    {
        skin.Bones = [];
        body.Child("Upper/Lower")!.LocalEuler = new Vec3(0, 0, 90);
        body.Transform.Position = new Vec3(0, 5);
        Stands(3, 6, CentreOf(8, 8));
    }

    private static void Stands(float x, float y, Vec3 place) => Assert.InRange(Vec3.Distance(new Vec3(x, y), place), 0, 1e-4f);

    /// <summary>Of some points as they are drawn.</summary>
    private Vec3 CentreOf(int first, int count)
    {
        frame.Begin();
        var list = new DrawList(frame);
        list.Begin(Scenes.First<Camera>()!);
        skin.Draw(list);
        var sum = Vec3.Zero;
        foreach (var p in frame.Bent.Slice(first, count)) sum += p.Position;
        return sum / count;
    }
}
