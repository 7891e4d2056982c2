namespace Engine;

/// <summary>The list of all bundles, itself an asset of the bundle that carries the platform's name.</summary>
public sealed class BundleManifest : Asset
{
    public const string AssetName = "Manifest";

    private readonly Dictionary<string, (ContentHash Hash, string[] Direct)> bundles = [];

    public IReadOnlyList<string> AllBundles { get; }

    /// <param name="text">A line each: name, hash, then the bundles that it needs.</param>
    internal BundleManifest(string text)
    {
        Name = AssetName;
        foreach (var line in text.Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line.Split(' ') is [var name, var hash, .. var direct]) bundles[name] = (ContentHash.Parse(hash), direct);
        AllBundles = [.. bundles.Keys];
    }

    /// <summary>All that one bundle needs, directly or not.</summary>
    public IReadOnlyList<string> DependenciesOf(string bundle)
    {
        var found = new List<string>();
        Collect(bundle);
        found.Remove(bundle);
        return found;

        void Collect(string name)
        {
            foreach (var needed in bundles.GetValueOrDefault(name).Direct ?? [])
            {
                if (found.Contains(needed)) continue;
                found.Add(needed);
                Collect(needed);
            }
        }
    }

    /// <summary>Not valid for a bundle that is not listed.</summary>
    public ContentHash HashOf(string bundle) => bundles.GetValueOrDefault(bundle).Hash;
}
