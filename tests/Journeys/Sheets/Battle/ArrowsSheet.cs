namespace Journeys;

/// <summary>All that is shot, in flight and at rest.</summary>
public sealed class ArrowsSheet : Sheet
{
    private const float Speed = 26;

    public override (int Width, int Height) Size => (1600, 900);

    public override IEnumerator Show()
    {
        var bundle = Stage.Bundle("scenebattle");
        var names = bundle.AllNames.Where(name => name.StartsWith("arrow_") || name.StartsWith("bolt_")).Order().ToArray();
        bundle.Load<Template>("Arrow")!.Copy();
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Orthographic, camera.Half, camera.Clear, camera.ClearColour) = (true, 2.7f, CameraClear.Colour, Colour.Parse("3A4466"));
        camera.Transform.Position = new(0, 0, -20);
        new SceneObject("Sun").Add<Light>().Transform.Euler = new(40, 30, 0);

        var flying = new List<SceneObject>();
        foreach (var (i, name) in names.Index())
        {
            var height = 2.3f - i * 0.36f;
            Make(name, new(3, height));
            flying.Add(Make(name, new(0.8f - Speed * 0.45f, height)));
        }
        // The first picture takes its time: they fly only then.
        yield return Wait.Seconds(1);
        for (var end = Clock.Now + 0.4f; Clock.Now < end;)
        {
            foreach (var arrow in flying)
            {
                arrow.Transform.Position += Vec3.Right * (Speed / 60);
                arrow.Require<CommonArrow>().trailControl!.AddPathPoint(arrow.Transform.Position);
            }
            yield return null;
        }

        SceneObject Make(string name, Vec3 place)
        {
            var arrow = bundle.Load<Template>(name)!.Copy();
            (arrow.Transform.Position, arrow.Transform.Euler) = (place, new(0, 90, 0));
            var trail = arrow.Require<CommonArrow>().trailControl!;
            trail.Transform.MoveUnder(null, false);
            trail.Init();
            trail.SetWidth(0.01f, 0.1f);
            return arrow;
        }
    }
}
