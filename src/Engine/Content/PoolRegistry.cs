namespace Engine;

/// <summary>The pools by name, letter for letter.</summary>
public static class PoolRegistry
{
    private static Dictionary<string, InstancePool> Pools => World.Current.Pools;

    public static InstancePool? Find(string name) => Pools.GetValueOrDefault(name).OrNull();

    /// <summary>The one that lends it now.</summary>
    public static InstancePool? Of(SceneObject instance)
    {
        foreach (var pool in Pools.Values)
            if (pool.Lends(instance)) return pool;
        return null;
    }

    /// <summary>Its object is hidden and survives scene changes; it may be moved under another one.</summary>
    public static InstancePool Make(string name) =>
        Pools[name] = new SceneObject(name) { IsActive = false, Survives = true }.Add<InstancePool>();

    /// <summary>Takes everything back and destroys it. False when there is no such pool.</summary>
    public static bool Drop(string name)
    {
        if (!Pools.Remove(name, out var pool) || !pool) return false;
        pool.TakeBackAll();
        pool.Owner.Destroy();
        return true;
    }

    /// <inheritdoc cref="InstancePool.Tidy"/>
    public static void Tidy()
    {
        foreach (var pool in Pools.Values) pool.Tidy();
    }

    /// <summary>One that went with the object above it would keep all its copies in memory.</summary>
    internal static void Forget(InstancePool pool)
    {
        if (ReferenceEquals(Pools.GetValueOrDefault(pool.Name), pool)) Pools.Remove(pool.Name);
    }
}
