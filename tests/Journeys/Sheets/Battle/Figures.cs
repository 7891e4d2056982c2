namespace Journeys;

/// <summary>Riders put together from parts, as the game does it, for pictures and measurements.</summary>
internal static class Figures
{
    private static ContentBundle? map;

    /// <summary>Opens the bundle of a map; the parts of riders are found beside it.</summary>
    public static void OpenMap(string name)
    {
        string file = Directory.GetFiles(Path.Combine(Stage.Artifacts, "content"), name + ".assetbundle", SearchOption.AllDirectories)
            .Single();
        map = ContentBundle.Open(file);
    }

    /// <summary>"HN" with "Face01 Hair01 Chest02" and so on, mounted with a drawn bow.</summary>
    public static SceneObject Rider(string mount, string skin, string build, string parts)
    {
        var horse = Mount(mount, skin);
        Pose(horse, "Horse_Run", 0.2f);
        var rider = Person(build, parts);
        Pose(rider, "Aim", 0);
        rider.Transform.MoveUnder(Bone(horse, "Saddle"), false);
        return horse;
    }

    public static SceneObject Mount(string kind, string skin)
    {
        var mount = Body(kind);
        Wear(mount, $"vehicle{kind}:{kind}_{skin}");
        return mount;
    }

    /// <param name="hand">The bone below which the weapon hangs; crossbows fit either hand.</param>
    public static SceneObject Person(string build, string parts, string weapon = "Bow01", string hand = "")
    {
        var person = Body(build);
        foreach (string part in parts.Split(' ')) Wear(person, $"armor{build}:{build}_{part}");
        Wear(person, "weapon01:" + weapon, hand == "" ? null : Bone(person, hand));
        Wear(person, "weapon01:Quiver01");
        return person;
    }

    public static Transform Bone(SceneObject body, string name) =>
        body.Transform.ChildStarting(name) ?? throw new EngineException($"No bone '{name}'");

    public static SceneObject Body(string kind) => Find<Template>($"character:{kind}_Bones").Copy();

    public static void Wear(SceneObject body, string part, Transform? below = null)
    {
        var skin = new SceneObject(part).Add<SkinnedRenderer>();
        skin.Transform.MoveUnder(body.Transform, false);
        (skin.Mesh, skin.SharedMaterial, skin.RootBone) = (Find<Mesh>(part), Find<Material>(part), body.Transform);
        skin.Bones = Array.ConvertAll(skin.Mesh.BoneNames, name => (below ?? body.Transform).ChildStarting(name));
    }

    /// <summary>One moment of a clip of the bundle "character".</summary>
    public static void Pose(SceneObject body, string clip, float time)
    {
        var player = body.GetOrAdd<ClipPlayer>();
        player.AddClip(Find<Clip>("character:" + clip), clip);
        player.SampleAt(clip, time);
    }

    public static T Find<T>(string name) where T : EngineObject =>
        (T?)World.Current.Content.Find(name, typeof(T), map) ?? throw new EngineException($"No {typeof(T).Name} '{name}'");
}
