namespace Journeys;

/// <summary>
/// The monsters of a chapter, each in moments of its states. POSES picks others, with a ";" between rows:
/// "Mob_Raider Aim1 0 Shoot1 0.1; Mob_Wolf Shoot1 0.3". Numbers are shares of the state. Riders turn to the viewer; TURN is where they ride, one for each row.
/// </summary>
public abstract class MonstersSheet(int chapter, string usual) : Sheet
{
    private const float Wide = 3, High = 3;

    public override (int Width, int Height) Size => (1600, 1000);

    public override IEnumerator Show()
    {
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var rows = (Environment.GetEnvironmentVariable("POSES") ?? usual).Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(row => row.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries)).ToArray();
        var columns = rows.Max(row => row.Length / 2);
        var turns = (Environment.GetEnvironmentVariable("TURN") ?? "125").Split(' ').Select(float.Parse).ToArray();
        for (var row = 0; row < rows.Length; row++)
            for (int word = 1, column = 0; word + 1 < rows[row].Length; word += 2, column++)
            {
                var monster = Posed(chapter, rows[row][0], rows[row][word], float.Parse(rows[row][word + 1]));
                monster.Position = new((column - (columns - 1) / 2f) * Wide, 100 + (rows.Length - 1 - row) * High, 0);
                monster.Euler = new(0, turns[row % turns.Length], 0);
            }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.Orthographic, camera.Clear, camera.ClearColour) = (true, true, CameraClear.Colour, new Colour(0.55f, 0.6f, 0.7f));
        camera.Half = Math.Max(rows.Length * High, Wide * columns * Size.Height / Size.Width) / 2 + 0.1f;
        camera.Transform.Position = new(0, 100 + rows.Length * High / 2 - 0.1f, -30);
        yield return null;
    }

    /// <summary>Rider and mount stand still in the state, whichever of them has it.</summary>
    internal static Transform Posed(int chapter, string name, string state, float share)
    {
        var monster = Figures.Find<Template>($"chapter{chapter:00}:{name}").Copy().Require<TheMonster>();
        monster.Initialize(chapter);
        monster.PauseAllAnimation();
        monster.EnableTargetSpineAngle(true);
        foreach (var animator in monster.AllBelow<StateAnimator>())
            for (var layer = 0; layer < animator.LayerCount; layer++) animator.Play(state, layer, share);
        return monster.Transform;
    }
}

public sealed class FordMonstersSheet() : MonstersSheet(1, """
    Mob_Raider BattleIdle 0 Aim1 0 Shoot1 0.2 Reload 0.4 Stun 0.5;
    Mob_Wolf Run 0.2 Aim1 0 Shoot1 0.22 Shoot1 0.34 BossStart 0.5;
    Mob_Target BattleIdle 0 HitHead 0.1 HitBody 0.1 FallDown 0.6 FallDown 1
    """);
