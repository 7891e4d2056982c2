namespace Journeys;

/// <summary>
/// A great beast or a giant by itself, in moments of its states. POSES picks others, as in "Aim1 0 Shoot1 0.3": numbers are shares of the state.
/// TURN is where it looks, 180 being the viewer.
/// </summary>
/// <param name="room">Metres that one pose may take.</param>
public abstract class BossSheet(int chapter, string name, float room, float turn, string ownPoses) : Sheet
{
    private const string SharedPoses = "Aim1 0 Shoot1 0.33 Aim2 0 Shoot2 0.33 Aim3 0 Shoot3 0.33 Aim4 0 Shoot4 0.3 BossStart 0.45 GroggySkill 0.28 FallDown 1";

    public override IEnumerator Show()
    {
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        var poses = (Environment.GetEnvironmentVariable("POSES") ?? $"{ownPoses} {SharedPoses}").Split(' ').Chunk(2).ToArray();
        var columns = (int)MathF.Ceiling(MathF.Sqrt(poses.Length * 1.6f));
        var rows = (poses.Length + columns - 1) / columns;
        for (var i = 0; i < poses.Length; i++)
        {
            var boss = MonstersSheet.Posed(chapter, name, poses[i][0], float.Parse(poses[i][1]));
            boss.Position = new((i % columns - (columns - 1) / 2f) * room, 100 + (rows - 1 - i / columns) * room, 0);
            boss.Euler = new(0, Environment.GetEnvironmentVariable("TURN") is { } asked ? float.Parse(asked) : turn, 0);
        }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.Orthographic, camera.Clear, camera.ClearColour) = (true, true, CameraClear.Colour, new Colour(0.55f, 0.6f, 0.7f));
        camera.Half = Math.Max(rows, (float)columns * Size.Height / Size.Width) * room / 2;
        camera.Transform.Position = new(0, 100 + (rows - 0.1f) * room / 2, -30);
        yield return null;
    }
}

public sealed class BullSheet() : BossSheet(1, "Boss_Bull", 8.5f, 110, "Run 0 Run 0.25 Run 0.5 Run 0.75");
public sealed class BoarSheet() : BossSheet(2, "Boss_Boar", 8.5f, 110, "Run 0 Run 0.25 Run 0.5 Run 0.75");
public sealed class ElkSheet() : BossSheet(1, "Boss_Elk", 15, 155, "BattleIdle 0 Turn 0.25 Stun 0 FallDown 0.4");
public sealed class BearSheet() : BossSheet(2, "Boss_Bear", 15, 155, "BattleIdle 0 Turn 0.25 Stun 0 Cast2 0.6");
