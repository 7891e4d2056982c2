namespace Engine;

/// <summary>The loaded scenes. Searches see only what is active in them, survivors included.</summary>
public static class Scenes
{
    private static SceneWork Work => World.Current.Scenes;

    /// <summary>Takes place at the beginning of a later frame.</summary>
    public static SceneLoad Load(string name) => LoadAsync(name, false);
    /// <summary>A full load first removes everything whose root does not survive; with <paramref name="add"/> all of it stays.</summary>
    public static SceneLoad LoadAsync(string name, bool add = false) => Work.Load(name, add);
    public static int Count => Work.Loaded.Count;
    public static LoadedScene At(int index) => Work.Loaded[index];
    public static LoadedScene Active => Work.Active;
    /// <summary>Where it stands; the active scene for survivors.</summary>
    public static LoadedScene Of(Component part) => Work.Loaded.Find(scene => scene.Branches.Contains(part.Transform.Root)) ?? Active;

    public static SceneObject? Find(string name)
    {
        foreach (var root in Work.AllRoots())
            if (IsOpen(root) && root.FirstBelow(o => o.Name == name, false) is { } found)
                return found.Owner;
        return null;
    }

    public static T? First<T>() where T : class
    {
        foreach (var root in Work.AllRoots())
            if (IsOpen(root) && root.Below<T>() is { } found)
                return found;
        return null;
    }

    public static T[] All<T>() where T : class
    {
        var found = new List<T>();
        foreach (var root in Work.AllRoots())
            if (IsOpen(root))
                root.Owner.AllBelow(found);
        return [.. found];
    }

    public static SceneObject[] Tagged(string tag) => [.. All<Transform>().Select(t => t.Owner).Where(o => o.Tag == tag)];

    private static bool IsOpen(Transform root) => root.Owner.IsActive && !root.Owner.IsDead;
}

public sealed class LoadedScene
{
    private readonly SceneWork work;

    internal LoadedScene(SceneWork work, string name, Surroundings surroundings) =>
        (this.work, Name, Surroundings) = (work, name, surroundings);

    public string Name { get; }
    /// <summary>As they are now, without those that are marked for removal.</summary>
    public IReadOnlyList<SceneObject> Roots => [.. Branches.Where(t => !t.IsMarked).Select(t => t.Owner)];
    internal List<Transform> Branches { get; } = [];
    /// <summary>Sky, ambient light and fog of the active scene are the ones that are seen.</summary>
    public Surroundings Surroundings { get; }
    /// <summary>New roots go to the active scene.</summary>
    public void MakeActive() => work.Active = this;
}

/// <summary>Yield it to wait for the load; costs no frame when it is ready.</summary>
public sealed class SceneLoad : IEnumerator
{
    public bool IsDone { get; internal set; }
    public float Progress => IsDone ? 1 : Source?.Progress * 0.9f ?? 0;
    /// <summary>Set when the scene could not be loaded.</summary>
    public string? Error { get; internal set; }
    internal ISceneSource.IReading? Source { get; init; }
    internal string Name { get; init; } = "";
    internal bool IsAdded { get; init; }
    internal int AskedIn { get; init; }
    public object? Current => null;
    public bool MoveNext() => !IsDone;
    public void Reset() { }
}
