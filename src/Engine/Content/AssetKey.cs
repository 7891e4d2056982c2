namespace Engine;

/// <summary>Names of assets are keys, not paths: "Name", "name.prefab" and "/*Name*/" are one, and so are both slashes.</summary>
internal static class AssetKey
{
    public const string BundleEnding = ".assetbundle";

    public static string Of(string name)
    {
        var key = name.Replace('\\', '/').ToLowerInvariant();
        if (key.EndsWith(".prefab")) key = key[..^7];
        return key.StartsWith("/*") && key.EndsWith("*/") && key.Length > 4 ? key[2..^2] : key;
    }

    /// <summary>"commonui" for "CommonUI.assetbundle" and for a path to it.</summary>
    public static string OfBundle(string name)
    {
        var key = Path.GetFileName(name.Replace('\\', '/')).ToLowerInvariant();
        return key.EndsWith(BundleEnding) ? key[..^BundleEnding.Length] : key;
    }

    public static string NameOf(EngineObject asset) => asset switch
    {
        Asset a => a.Name,
        SceneObject o => o.Name,
        _ => ""
    };
}
