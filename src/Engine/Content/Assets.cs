namespace Engine;

/// <summary>Something loaded from content: shared by all who use it.</summary>
public abstract class Asset : EngineObject
{
    public string Name { get; set; } = "";

    /// <summary>About how much memory it takes.</summary>
    internal virtual long MemoryUse => 0;

    /// <summary>The other assets of its file: they are freed together or not at all.</summary>
    internal List<EngineObject>? Siblings;
}

public sealed class TextFile : Asset
{
    /// <summary>Without byte-order mark.</summary>
    public string Text { get; init; } = "";
}

public sealed class BytesFile : Asset
{
    public byte[] Bytes { get; init; } = [];
}

/// <summary>A settings record of the game that templates fill.</summary>
public abstract class SettingsAsset : Asset;

public static class Assets
{
    /// <summary>Frees loaded assets that nothing references.</summary>
    public static void ReleaseUnused() => World.Current.Content.ReleaseUnused();

    /// <summary>Everything of a kind that is loaded, with about how many bytes it takes, the largest first.</summary>
    public static List<(T Asset, long Bytes)> Loaded<T>() where T : Asset =>
        [.. World.Current.Content.Loaded.OfType<T>().Select(asset => (Asset: asset, Bytes: asset.MemoryUse)).OrderByDescending(one => one.Bytes)];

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

/// <summary>What ships inside the program.</summary>
public static class BuiltIn
{
    /// <summary>None when the name is missing or of another kind.</summary>
    public static T? Load<T>(string path) where T : EngineObject => World.Current.Content.BuiltIn?.Load<T>(path);
}
