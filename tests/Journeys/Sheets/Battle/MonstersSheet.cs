namespace Journeys;

/// <summary>
/// Monsters by themselves, in moments of their states. POSES picks others: "Mob_Raider Aim1 0 Shoot1 0.1; Mob_Wolf Shoot1 0.3". Numbers are
/// shares of the state. TURN is where they head, 180 being the viewer; riders turn to him anyway. "3/Boss_Ram" is one of chapter 3.
/// With BLACK=1 only their outlines are seen: one must still know who it is.
/// </summary>
/// <param name="room">Metres that one pose may take.</param>
public abstract class MonstersSheet(int chapter, float room, float turn, string usual) : Sheet
{
    protected virtual bool IsBlack => Environment.GetEnvironmentVariable("BLACK") is not null;

    protected const string Attacks = "Aim1 0 Shoot1 0.33 Aim2 0 Shoot2 0.33 Aim3 0 Shoot3 0.33 Aim4 0 Shoot4 0.3";
    protected const string OfBeast = $"Run 0 Run 0.25 Run 0.5 Run 0.75 {Attacks} BossStart 0.45 GroggySkill 0.28 FallDown 1";
    protected const string OfGiant = $"BattleIdle 0 Turn 0.25 Angry 0.5 Stun 0 {Attacks} GroggySkill 0.1 FallDown 0.4 FallDown 1";

    public override IEnumerator Show()
    {
        GameManager.I.SetScene(SceneType.LoginNetTest, null);
        Figures.OpenMap("arena00");
        yield return Scenes.Load("Arena00");
        if (IsBlack)
            foreach (var land in Scenes.All<Renderer>()) land.IsOn = false;
        var poses = (Environment.GetEnvironmentVariable("POSES") ?? usual).Split(';', StringSplitOptions.RemoveEmptyEntries)
            .Select(row => row.Split((char[]?)null, StringSplitOptions.RemoveEmptyEntries))
            .SelectMany(row => row.Skip(1).Chunk(2).Select(pose => Posed(row[0], pose[0], float.Parse(pose[1])))).ToArray();
        foreach (var shape in poses.GroupBy(pose => pose.Owner.Name)) TellCost(shape.First());
        var columns = (int)MathF.Ceiling(MathF.Sqrt(poses.Length * 1.6f));
        var rows = (poses.Length + columns - 1) / columns;
        for (var i = 0; i < poses.Length; i++)
        {
            poses[i].Position = new((i % columns - (columns - 1) / 2f) * room, 100 + (rows - 1 - i / columns) * room, 0);
            poses[i].Euler = new(0, Environment.GetEnvironmentVariable("TURN") is { } asked ? float.Parse(asked) : turn, 0);
        }
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.IsMain, camera.Orthographic, camera.Clear, camera.ClearColour, camera.Far) =
            (true, true, CameraClear.Colour, new Colour(0.55f, 0.6f, 0.7f), 60);
        camera.Half = Math.Max(rows, (float)columns * Size.Height / Size.Width) * room / 2;
        camera.Transform.Position = new(0, 100 + (rows - 0.1f) * room / 2, -30);
        yield return null;
    }

    /// <summary>The limit for a great beast or a giant is 3,500 triangles in 6 renderers.</summary>
    private static void TellCost(Transform monster)
    {
        var meshes = monster.AllBelow<Renderer>()
            .Select(renderer => renderer switch { SkinnedRenderer skin => skin.Mesh, MeshRenderer plain => plain.Mesh, _ => null })
            .Where(mesh => mesh).ToArray();
        Console.WriteLine($"{monster.Owner.Name}: {meshes.Sum(mesh => mesh!.Triangles.Length / 3)} triangles in {meshes.Length} renderers");
    }

    /// <summary>Rider and mount stand still in the state, whichever of them has it.</summary>
    private Transform Posed(string name, string state, float share)
    {
        var (from, asset) = name.Split('/') is [var number, var rest] ? (int.Parse(number), rest) : (chapter, name);
        var monster = Figures.Find<Template>($"chapter{from:00}:{asset}").Copy().Require<TheMonster>();
        monster.Initialize(from);
        monster.PauseAllAnimation();
        monster.EnableTargetSpineAngle(true);
        // The effects and sounds of states need a battle.
        foreach (var system in monster.AllBelow<AnimationSystem>()) system.DestroyNow();
        foreach (var animator in monster.AllBelow<StateAnimator>())
            for (var layer = 0; layer < animator.LayerCount; layer++) animator.Play(state, layer, share);
        if (IsBlack)
            foreach (var renderer in monster.AllBelow<Renderer>()) renderer.Material?.Set(ShaderPropertyIDs._TintColor, Colour.Black);
        return monster.Transform;
    }
}

public sealed class FordMonstersSheet() : MonstersSheet(1, 3, 125, """
    Mob_Raider BattleIdle 0 Aim1 0 Shoot1 0.2 Reload 0.4 Stun 0.5;
    Mob_Wolf Run 0.2 Aim1 0 Shoot1 0.22 Shoot1 0.34 BossStart 0.5;
    Mob_Target BattleIdle 0 HitHead 0.1 HitBody 0.1 FallDown 0.6 FallDown 1
    """);

public sealed class PinesMonstersSheet() : MonstersSheet(2, 3.2f, 125, """
    Mob_Wolf Run 0.2; Mob_MarshWolf Run 0.2; Mob_FrostWolf Run 0.2;
    Mob_Poacher Aim1 0; Mob_AshPoacher Reload 0.4; Mob_Owl BattleIdle 0; Mob_Hunter BattleIdle 0; Mob_Lantern BattleIdle 0
    """);

public sealed class BullSheet() : MonstersSheet(1, 9.5f, 110, $"Boss_Bull {OfBeast}");
public sealed class BoarSheet() : MonstersSheet(2, 9.5f, 110, $"Boss_Boar {OfBeast}");
public sealed class ElkSheet() : MonstersSheet(1, 20, 155, $"Boss_Elk {OfGiant}");
public sealed class BearSheet() : MonstersSheet(2, 20, 155, $"Boss_Bear {OfGiant}");

/// <summary>All great beasts and giants as outlines, the size of a thumb.</summary>
public sealed class BeastOutlinesSheet() : MonstersSheet(1, 20, 105, """
    1/Boss_Bull Run 0; 2/Boss_Boar Run 0; 3/Boss_Ram Run 0; 4/Boss_Mastiff Run 0.5; 5/Boss_Lynx Run 0.25;
    6/Boss_Badger Run 0; 7/Boss_Horse Run 0.5; 8/Boss_Rhino Run 0;
    1/Boss_Elk BattleIdle 0; 2/Boss_Bear BattleIdle 0; 3/Boss_Tortoise BattleIdle 0; 4/Boss_Bird BattleIdle 0;
    5/Boss_Mammoth BattleIdle 0; 6/Boss_Salamander BattleIdle 0; 7/Boss_Lion BattleIdle 0; 8/Boss_Noon BattleIdle 0
    """)
{
    protected override bool IsBlack => true;
}
