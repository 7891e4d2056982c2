namespace Engine;

public static class Assets
{
    /// <summary>Frees loaded assets that nothing references.</summary>
    public static void ReleaseUnused() => World.Current.Content.ReleaseUnused();

    /// <summary>Everything of a kind that is loaded, with about how many bytes it takes, the largest first.</summary>
    public static List<(T Asset, long Bytes)> Loaded<T>() where T : Asset =>
        [.. World.Current.Content.Loaded.OfType<T>().Select(asset => (Asset: asset, Bytes: asset.MemoryUse))
            .OrderByDescending(one => one.Bytes)];

    /// <summary>What the last scene needed, or the loading of this one, goes back to the system. Takes a tenth of a second.</summary>
    public static void ReturnMemory()
    {
        GC.Collect(GC.MaxGeneration, GCCollectionMode.Aggressive, true, true);
        NativeHeap.Trim();
    }

    internal static void Destroy(EngineObject asset)
    {
        if (asset is SceneObject template) template.DestroyNow();
        else asset.IsDead = true;
    }
}
