namespace Journeys;

/// <summary>
/// The monsters of the first chapter, each in moments of its states. POSES picks others, with a ";" between rows:
/// "Mob_Raider Aim1 0 Shoot1 0.1; Mob_Wolf Shoot1 0.3". Numbers are shares of the state. Riders turn to the viewer; TURN is where they ride, one for each row.
/// </summary>
public sealed class MonstersSheet : Sheet
{
    private const string Usual = """
        Mob_Raider BattleIdle 0 Aim1 0 Shoot1 0.2 Reload 0.4 Stun 0.5;
        Mob_Wolf Run 0.2 Aim1 0 Shoot1 0.22 Shoot1 0.34 BossStart 0.5;
        Mob_Target BattleIdle 0 HitHead 0.1 HitBody 0.1 FallDown 0.6 FallDown 1
        """;

    private const float Wide = 3, High = 3;

    public override (int Width, int Height) Size => (1600, 1000);

    public override IEnumerator Show()
    {
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var rows = (Environment.GetEnvironmentVariable("POSES") ?? Usual).Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(row => row.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)).ToArray();
        var columns = rows.Max(row => row.Length / 2);
        var turns = (Environment.GetEnvironmentVariable("TURN") ?? "125").Split(' ').Select(float.Parse).ToArray();
        for (var row = 0; row < rows.Length; row++)
            for (int word = 1, column = 0; word + 1 < rows[row].Length; word += 2, column++)
            {
                var monster = Monster(rows[row][0]);
                monster.Position = new((column - (columns - 1) / 2f) * Wide, 100 + (rows.Length - 1 - row) * High, 0);
                monster.Euler = new(0, turns[row % turns.Length], 0);
                Pose(monster, rows[row][word], float.Parse(rows[row][word + 1]));
            }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.Orthographic, camera.Clear, camera.ClearColour) = (true, true, CameraClear.Colour, new Colour(0.55f, 0.6f, 0.7f));
        camera.Half = Math.Max(rows.Length * High, Wide * columns * Size.Height / Size.Width) / 2 + 0.1f;
        camera.Transform.Position = new(0, 100 + rows.Length * High / 2 - 0.1f, -30);
        yield return null;
    }

    private static Transform Monster(string name)
    {
        var monster = Figures.Find<Template>("chapter01:" + name).Copy().Require<TheMonster>();
        monster.Initialize(1);
        monster.PauseAllAnimation();
        monster.EnableTargetSpineAngle(true);
        return monster.Transform;
    }

    /// <summary>Rider and mount stand still in the state, whichever of them has it.</summary>
    private static void Pose(Transform monster, string state, float share)
    {
        foreach (var animator in monster.AllBelow<StateAnimator>())
            for (var layer = 0; layer < animator.LayerCount; layer++) animator.Play(state, layer, share);
    }
}
