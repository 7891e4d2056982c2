namespace Journeys;

/// <summary>All effects of the battle side by side, a moment after they began; those before the player's eyes made small.</summary>
public sealed class BattleEffectsSheet : Sheet
{
    private const int Columns = 7;

    public override (int Width, int Height) Size => (1680, 960);

    public override IEnumerator Show()
    {
        var bundle = Stage.Bundle("scenebattle");
        var names = bundle.AllNames.Where(name => name.StartsWith("fx_")).Order().ToArray();
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Orthographic, camera.Half, camera.Clear, camera.ClearColour) = (true, 8.2f, CameraClear.Colour, Colour.Parse("2A3350"));
        camera.Transform.Position = new(0, 0, -20);
        foreach (var (i, name) in names.Index())
        {
            var effect = bundle.Load<Template>(name)!.Copy();
            effect.Transform.Position = new((i % Columns - (Columns - 1) / 2f) * 4, 6.2f - i / Columns * 4);
            if (!name.EndsWith("_b")) effect.Transform.LocalScale = Vec3.One / 240;
        }
        // The first picture takes its time: by then the shortest are over.
        yield return Wait.Seconds(1);
        foreach (var specks in Scenes.All<Particles>())
        {
            specks.Stop(false);
            specks.Clear(false);
            specks.Play(false);
        }
        yield return Wait.Seconds(0.05f);
    }
}
