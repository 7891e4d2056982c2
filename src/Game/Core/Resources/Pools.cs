namespace Game.Core;

/// <summary>
/// Instances that are used again: one pool for each bundle, called like it. Resting instances stand below this object, which is hidden.
/// </summary>
public sealed class Pools : PersistentComponentSingleton<Pools>
{
    private const string HeadName = "[pool]";

    /// <summary>Whoever names no bundle shares one pool.</summary>
    public static string NameOf(string bundleName) => bundleName == "" ? HeadName : bundleName;

    /// <summary>None when the bundle lacks the template.</summary>
    public static Transform? Spawn(string assetName, string bundleName, Vec3 position = default, Quat? rotation = null,
        Transform? parent = null)
    {
        var template = ResourceLoader.LoadPool(assetName, bundleName);
        if (template == null) return null;
        return I.GetPool(bundleName)!.Spawn(template, position, rotation, parent).Transform;
    }

    public static Transform? Spawn(string assetName, string bundleName, Transform? parent) =>
        Spawn(assetName, bundleName, default, null, parent);

    /// <param name="path">"bundle/Name".</param>
    public static Transform? Spawn(string path)
    {
        var (assetName, bundleName) = ResourceLoader.GetResNameAndUrl(path);
        return Spawn(assetName, bundleName);
    }

    public static Transform Spawn(Transform prefab, string bundleName, Vec3 position = default, Quat? rotation = null,
        Transform? parent = null)
    {
        var pool = PoolRegistry.Find(bundleName).OrNull() ?? I.CreatePool(bundleName);
        return pool.Spawn(prefab.Owner, position, rotation, parent).Transform;
    }

    public static void SpawnAsync(string assetName, string bundleName, Action<Transform?> callback) =>
        callback(Spawn(assetName, bundleName));

    /// <summary>Harmless for what did not come from here, or went back already.</summary>
    public static void Despawn(Transform instance, float seconds = 0) =>
        PoolRegistry.Of(instance.Owner).OrNull()?.TakeBack(instance.Owner, seconds);

    public static void DespawnAll(string bundleName)
    {
        if (PoolRegistry.Find(bundleName) is var pool && pool) pool.TakeBackAll();
    }

    public InstancePool? GetPool(string bundleName) => PoolRegistry.Find(NameOf(bundleName));

    public InstancePool CreatePool(string bundleName)
    {
        var pool = PoolRegistry.Make(bundleName);
        pool.Transform.MoveUnder(Transform, false);
        return pool;
    }

    public void DestroyPool(string bundleName) => PoolRegistry.Drop(NameOf(bundleName));

    protected override void OnCreated()
    {
        base.OnCreated();
        if (!isAwakeDestroy) Owner.IsActive = false;
    }
}
