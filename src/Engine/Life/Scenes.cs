namespace Engine;

/// <summary>The loaded scenes. Searches see only what is active in them, survivors included.</summary>
public static class Scenes
{
    /// <summary>Takes place at the beginning of a later frame.</summary>
    public static SceneLoad Load(string name) => LoadAsync(name, false);
    public static SceneLoad LoadAsync(string name, bool add = false) => throw new NotImplementedException();
    public static int Count => throw new NotImplementedException();
    public static LoadedScene At(int index) => throw new NotImplementedException();
    public static LoadedScene Active => throw new NotImplementedException();

    public static SceneObject? Find(string name) => throw new NotImplementedException();
    public static T? First<T>() where T : class => throw new NotImplementedException();
    public static T[] All<T>() where T : class => throw new NotImplementedException();
    public static SceneObject[] Tagged(string tag) => throw new NotImplementedException();
}

public sealed partial class LoadedScene
{
    public string Name => throw new NotImplementedException();
    public IReadOnlyList<SceneObject> Roots => throw new NotImplementedException();
    /// <summary>New roots go to the active scene.</summary>
    public void MakeActive() => throw new NotImplementedException();
    /// <summary>Sky, ambient light and fog of the active scene are the ones that are seen.</summary>
    public Surroundings Surroundings { get; } = new();
}

/// <summary>Yield it to wait for the load; costs no frame when it is ready.</summary>
public sealed partial class SceneLoad : IEnumerator
{
    public bool IsDone => throw new NotImplementedException();
    public float Progress => throw new NotImplementedException();
    /// <summary>Set when the scene could not be loaded.</summary>
    public string? Error => throw new NotImplementedException();
    public object? Current => null;
    public bool MoveNext() => !IsDone;
    public void Reset() { }
}
