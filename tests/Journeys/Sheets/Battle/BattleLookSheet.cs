namespace Journeys;

/// <summary>
/// An enemy as the player sees him over the drawn bow: plain, aimed at, and struck by an arrow, by fire and by ice.
/// ENEMY picks another monster, FOV another field of view.
/// </summary>
public sealed class BattleLookSheet : Sheet
{
    private const float Distance = 16;
    private static readonly string[] Arrows = ["FFE9C0", "FF7A4A", "6FC8FF"];

    public override IEnumerator Show()
    {
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var camera = new SceneObject("MainCamera").Add<Camera>();
        (camera.IsMain, camera.FieldOfView) = (true, float.Parse(Environment.GetEnvironmentVariable("FOV") ?? "22"));
        camera.Transform.Position = new(0, 2.2f, -Distance);
        var enemies = Enumerable.Range(0, 2 + Arrows.Length).Select(Enemy).ToArray();
        yield return Wait.Seconds(0.6f);
        foreach (var isMount in new[] { false, true })
            enemies[1].ChangeAnimSelectShader(
                DrawCustomSetting.PVPAimSelect.OutlineColor, DrawCustomSetting.PVPAimSelect.OutlineSize, isMount);
        // A flash is over after a few frames.
        Clock.Scale = 0;
        foreach (var (i, arrow) in Arrows.Index())
        {
            var colour = Colour.Parse(arrow);
            enemies[i + 2].ShowHitShaderEffect(
                new() { R_0To1 = colour.R, G_0To1 = colour.G, B_0To1 = colour.B, A_0To1 = 1 }, HitPoint.Body);
        }
    }

    private static TheMonster Enemy(int i)
    {
        var enemy = Figures.Find<Template>("chapter01:" + (Environment.GetEnvironmentVariable("ENEMY") ?? "Mob_Raider")).Copy()
            .Require<TheMonster>();
        enemy.Initialize(1);
        enemy.Transform.Position = new((i - (Arrows.Length + 1) / 2f) * 2.1f, 0, 0);
        enemy.Transform.Euler = new(0, 205, 0);
        return enemy;
    }
}
