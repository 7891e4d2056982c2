/*
 * Builds posed figures from bone templates, meshes and materials found by name. Rider starts from
 * Mount and Person, which each copy a skeleton in Body and dress it through Wear; then it turns
 * the bones with Pose and seats the one on the other. Lookups go through Find, which passes on the
 * bundle that OpenMap stored in a static field, so a map opened later changes where they look.
 */
namespace Journeys;

/// <summary>Riders put together from parts, as the game does it, for pictures and measurements.</summary>
internal static class Figures
{
    private const string Ride = """
        Bip001 L Thigh -62 -34 0; Bip001 R Thigh -62 34 0; Bip001 L Calf 68 0 0; Bip001 R Calf 68 0 0; Bip001 L Foot -10 0 0; Bip001 R Foot -10 0 0;
        Bip001 Spine 4 40 0; Bip001 Spine1 0 40 0; Bip001 Neck 0 -35 0; Bip001 Head 0 -38 0;
        Bip001 R Clavicle 0 14 0; Bip001 R UpperArm 0 8 6; Bip001 R Forearm 0 -152 -4
        """;
    private const string Canter = """
        Bip001 L UpperArm -35 0 0; Bip001 L Forearm 55 0 0; Bip001 R UpperArm 8 0 0; Bip001 R Forearm 5 0 0;
        Bip001 L Thigh 18 0 0; Bip001 R Thigh -18 0 0; Bip001 Tail 15 0 0; Bip001 L HorseLink 10 0 0; Bip001 R HorseLink 10 0 0
        """;

    private static ContentBundle? map;

    /// <summary>Opens the bundle of a map; the parts of riders are found beside it.</summary>
    public static void OpenMap(string name)
    {
        string file = Directory.GetFiles(Path.Combine(Stage.Artifacts, "content"), name + ".assetbundle", SearchOption.AllDirectories).Single();
        map = ContentBundle.Open(file);
    }

    /// <summary>"HN" with "Face01 Hair01 Chest02" and so on, mounted with a drawn bow.</summary>
    public static SceneObject Rider(string mount, string skin, string build, string parts)
    {
        var horse = Mount(mount, skin);
        Pose(horse, Canter);
        var rider = Person(build, parts);
        Pose(rider, Ride);
        rider.Transform.MoveUnder(Bone(horse, "Saddle"), false);
        // Taking off the pelvis's own height puts the pelvis, not the rider's root, 0.11 above the
        // saddle: with a pelvis at 0.9 the root goes to -0.79.
        rider.Transform.LocalPosition = new Vec3(0, 0.11f - Bone(rider, "Bip001 Pelvis").LocalPosition.Y, -0.02f);
        // The hand's place in the world is final only after both poses and the seating, so the
        // string is moved last.
        Bone(rider, "BowString").Position = Bone(rider, "Bip001 R Hand").ToWorld(new Vec3(0.08f, -0.02f));
        return horse;
    }

    public static SceneObject Mount(string kind, string skin)
    {
        var mount = Body(kind);
        Wear(mount, $"vehicle{kind}:{kind}_{skin}");
        return mount;
    }

    /// <summary>With bow and quiver.</summary>
    public static SceneObject Person(string build, string parts)
    {
        var person = Body(build);
        foreach (string part in parts.Split(' ')) Wear(person, $"armor{build}:{build}_{part}");
        Wear(person, "weapon01:Bow01");
        Wear(person, "weapon01:Quiver01");
        return person;
    }

    public static Transform Bone(SceneObject body, string name) => body.Transform.ChildStarting(name) ?? throw new EngineException($"No bone '{name}'");

    private static SceneObject Body(string kind) => Find<Template>($"character:{kind}_Bones").Copy();

    private static void Wear(SceneObject body, string part)
    {
        var skin = new SceneObject(part).Add<SkinnedRenderer>();
        skin.Transform.MoveUnder(body.Transform, false);
        (skin.Mesh, skin.SharedMaterial, skin.RootBone) = (Find<Mesh>(part), Find<Material>(part), body.Transform);
        // Skin weights refer to bones by index, so this array has to keep the order of the mesh's
        // BoneNames.
        skin.Bones = Array.ConvertAll(skin.Mesh.BoneNames, name => body.Transform.ChildStarting(name));
    }

    private static void Pose(SceneObject body, string turns)
    {
        foreach (string turn in turns.Split(';', StringSplitOptions.TrimEntries))
        {
            // The last three words are the angles and the rest is the name: "Bip001 L Thigh -62
            // -34 0" turns "Bip001 L Thigh" to (-62, -34, 0). The angles replace the bone's
            // rotation. No semicolon may close the list, since the empty entry after it has no
            // three words to take.
            var words = turn.Split(' ');
            var angles = Array.ConvertAll(words[^3..], float.Parse);
            Bone(body, string.Join(' ', words[..^3])).LocalEuler = new Vec3(angles[0], angles[1], angles[2]);
        }
    }

    public static T Find<T>(string name) where T : EngineObject => (T?)World.Current.Content.Find(name, typeof(T), map) ?? throw new EngineException($"No {typeof(T).Name} '{name}'");
}
