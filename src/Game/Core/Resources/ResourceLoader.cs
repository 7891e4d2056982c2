using QEL.AssetBundles;

namespace Game.Core;

/// <summary>Takes assets out of the downloaded bundles and out of the program's own content.</summary>
public static partial class ResourceLoader
{
    private const string PrefabExtension = ".prefab";

    /// <summary>From the program's own content.</summary>
    public static T? Load<T>(string path) where T : EngineObject => BuiltIn.Load<T>(path);

    /// <summary>A template of a bundle.</summary>
    public static SceneObject? Load(string prefabName, string bundleName) =>
        LoadType<SceneObject>(prefabName + PrefabExtension, bundleName);

    public static SceneObject? LoadResourcePrefab(string prefabName, string bundleName) => Load(prefabName, bundleName);

    /// <summary>The bundle stays open until the next scene change, so that many loads open it once.</summary>
    public static T? LoadType<T>(string assetName, string bundleName) where T : EngineObject
    {
        var bundle = bundleName.ToLowerInvariant();
        var load = AssetBundleManager.I.LoadAsset(bundle, assetName, typeof(T));
        AssetBundleManager.I.UnloadAssetBundle(bundle, DeleteMode.Delay);
        return load.GetAsset<T>();
    }

    public static bool Has(string assetName, string bundleName)
    {
        var has = AssetBundleManager.I.HasAsset(bundleName, assetName);
        AssetBundleManager.I.UnloadAssetBundle(bundleName, DeleteMode.Delay);
        return has;
    }

    public static IEnumerator LoadAsync(string prefabName, string bundleName, Action<SceneObject?> callback) =>
        LoadTypeAsync(prefabName + PrefabExtension, bundleName, callback);

    public static IEnumerator LoadTypeAsync<T>(string assetName, string bundleName, Action<T?> callback) where T : EngineObject
    {
        callback(LoadType<T>(assetName, bundleName));
        yield break;
    }

    /// <summary>A template that is read once and then kept in the pool of its bundle.</summary>
    public static SceneObject? LoadPool(string prefabName, string bundleName)
    {
        if (prefabName == "") return null;
        bundleName = Pools.NameOf(bundleName);
        var pool = Pools.I.GetPool(bundleName).OrNull() ?? Pools.I.CreatePool(bundleName);
        if (pool.TemplateOf(prefabName) is var known && known) return known;
        var loaded = Load(prefabName, bundleName);
        AddLoadedPrefab(loaded, pool);
        return loaded;
    }

    /// <summary>The first template of a name stays.</summary>
    public static void AddLoadedPrefab(SceneObject? template, InstancePool pool)
    {
        if (template && !pool.Has(template.Name)) pool.Add(template);
    }

    public static void LoadPoolAsync(string prefabName, string bundleName, Action<SceneObject?> callback) =>
        callback(LoadPool(prefabName, bundleName));

    /// <summary>"bundle/Name" into its two parts.</summary>
    public static (string AssetName, string BundleName) GetResNameAndUrl(string path)
    {
        var end = path.LastIndexOf('/');
        return (path[(end + 1)..], end < 0 ? "" : path[..end]);
    }
}
