namespace Journeys;

/// <summary>
/// Effects of the battle side by side, a moment after they began; those before the player's eyes made small.
/// EFFECTS tells how their names begin ("hit use_heal"), MOMENT the time.
/// </summary>
public sealed class BattleEffectsSheet : Sheet
{
    private const float Place = 3.6f;
    private static readonly string[] beforeTheEyes =
        ["fx_hud_", "fx_loader_", "fx_parts", "fx_normal_shoot", "fx_fullzoom", "fx_zoomcompleted"];

    public override (int Width, int Height) Size => (1680, 960);

    public override IEnumerator Show()
    {
        var bundle = Stage.Bundle("scenebattle");
        var wanted = (Environment.GetEnvironmentVariable("EFFECTS") ?? "").Split(' ');
        // Of the four sizes of a hit, one is enough.
        var effects = (from name in bundle.AllNames.Order()
                       where wanted.Any(start => name.StartsWith("fx_" + start)) && !(name[^2] == '_' && name[^1] is 'a' or 'c' or 'd')
                       let template = bundle.Load<Template>(name)
                       where template is not null
                       select template).ToArray();
        var rows = (int)Math.Ceiling(Math.Sqrt(effects.Length * 9 / 16f));
        var columns = (effects.Length - 1) / rows + 1;
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Orthographic, camera.Half, camera.Clear, camera.ClearColour) =
            (true, Place / 2 * (rows + 0.2f), CameraClear.Colour, Colour.Parse("2A3350"));
        camera.Transform.Position = new(0, 0, -20);
        foreach (var (i, template) in effects.Index())
        {
            var effect = template.Copy();
            effect.Transform.Position = new((i % columns - (columns - 1) / 2f) * Place, ((rows - 1) / 2f - i / columns) * Place);
            if (beforeTheEyes.Any(start => template.Name.StartsWith(start, StringComparison.OrdinalIgnoreCase)))
                effect.Transform.LocalScale = Vec3.One / 260;
        }
        // Slowly, so that the first frames, which take their time, do not step over a short flash.
        Clock.Scale = 0.05f;
        yield return Wait.Seconds(float.Parse(Environment.GetEnvironmentVariable("MOMENT") ?? "0.1"));
        Clock.Scale = 0;
    }
}
