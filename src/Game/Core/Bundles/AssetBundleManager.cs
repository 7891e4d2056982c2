namespace QEL.AssetBundles;

public enum DeleteMode
{
    /// <summary>Now, with everything that was loaded from it.</summary>
    Immidiate,
    /// <summary>With the next <see cref="AssetBundleManager.FlushAssetsBundleHeap"/>; what was loaded stays usable.</summary>
    Delay,
}

/// <summary>
/// Opens the downloaded bundles and counts who uses them. Each load counts one, each <see cref="UnloadAssetBundle"/> gives one back.
/// Bundles that assets of an open one refer to are opened by the engine and not counted.
/// </summary>
public sealed partial class AssetBundleManager : PersistentComponentSingleton<AssetBundleManager>
{
    private readonly Dictionary<string, AssetBundleRef> assetBundleRefs = [];
    private readonly HashSet<string> deleteRequest = [];

    private sealed class AssetBundleRef(ContentBundle bundle)
    {
        public ContentBundle Bundle => bundle;
        public int RefCount = 1;
    }

    /// <summary>0 for one that is not open.</summary>
    public int GetBundleRef(string name) => assetBundleRefs.GetValueOrDefault(name)?.RefCount ?? 0;

    /// <summary>False for one that is not open.</summary>
    public bool AddBundleRef(string name)
    {
        if (!assetBundleRefs.TryGetValue(name, out var entry)) return false;
        deleteRequest.Remove(name);
        entry.RefCount++;
        return true;
    }

    public AssetBundleLoadOperationFull LoadAssetBundle(string name)
    {
        Open(name, out var error);
        return new(error);
    }

    public AssetBundleLoadAssetOperationFull LoadAsset(string bundleName, string assetPath, Type type)
    {
        if (Open(bundleName, out var error) is not { } bundle) return new(null, error);
        var load = bundle.LoadAsync(assetPath, type);
        return new(load.Asset, load.Error);
    }

    /// <summary>Opens the bundle like <see cref="LoadAsset"/>, but reads nothing.</summary>
    public bool HasAsset(string bundleName, string assetPath) => Open(bundleName, out _) is { } bundle && bundle.Has(assetPath);

    public AssetBundleLoadLevelOperation LoadLevelAsync(string bundleName, string levelName, bool isAdditive) =>
        new(Open(bundleName, out var error) is null ? null : Scenes.LoadAsync(levelName, isAdditive), error);

    public void UnloadAssetBundle(string name, DeleteMode mode)
    {
        if (!assetBundleRefs.TryGetValue(name, out var entry)) return;
        entry.RefCount = Math.Max(0, entry.RefCount - 1);
        if (entry.RefCount > 0) return;
        if (mode == DeleteMode.Delay) deleteRequest.Add(name);
        else Close(name, true);
    }

    public void FlushAssetsBundleHeap()
    {
        foreach (var name in deleteRequest.ToArray()) Close(name, false);
    }

    /// <summary>Whoever uses them, with everything that was loaded from them.</summary>
    public void CloseAll()
    {
        foreach (var name in assetBundleRefs.Keys.ToArray()) Close(name, true);
    }

    private ContentBundle? Open(string name, out string? error)
    {
        error = null;
        if (AddBundleRef(name)) return assetBundleRefs[name].Bundle;
        var opened = ContentBundle.OpenAsync(PatchManager.GetAssetBundlePath(name, false));
        if (opened.Bundle is { } bundle) assetBundleRefs.Add(name, new(bundle));
        else EngineLog.Write(LogKind.Warning, error = opened.Error!);
        return opened.Bundle;
    }

    private void Close(string name, bool withAssets)
    {
        deleteRequest.Remove(name);
        if (assetBundleRefs.Remove(name, out var entry)) entry.Bundle.Unload(withAssets);
    }
}
