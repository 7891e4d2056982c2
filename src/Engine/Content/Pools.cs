namespace Engine;

/// <summary>Hears when a pooled instance is used again (not for a fresh copy) and when it is taken back.</summary>
public interface IPooled
{
    void OnSpawned();
    void OnDespawned();
}

public static class PoolRegistry
{
    public static InstancePool? Find(string name) => throw new NotImplementedException();
    public static InstancePool Make(string name) => throw new NotImplementedException();
    public static void Drop(string name) => throw new NotImplementedException();
}

/// <summary>Copies of templates that are parked under a hidden object and used again.</summary>
public sealed partial class InstancePool
{
    public string Name => throw new NotImplementedException();
    public bool Has(string template) => throw new NotImplementedException();
    public void Add(SceneObject template, int ready = 0) => throw new NotImplementedException();
    /// <summary>Without a parent the instance stands in the active scene. An unknown name raises <see cref="KeyNotFoundException"/>.</summary>
    public SceneObject Spawn(string template, Vec3 position = default, Quat? rotation = null, Transform? parent = null) => throw new NotImplementedException();
    /// <summary>Taking back twice is harmless.</summary>
    public void TakeBack(SceneObject instance, float seconds = 0) => throw new NotImplementedException();
    public void TakeBackAll() => throw new NotImplementedException();
}
