using System.Reflection;
using System.Security.Cryptography;
using Engine;

namespace ContentBuild;

/// <summary>
/// What the last check read and found sound. A bundle is read again when it has changed, or when something has changed in another one that
/// it, or a bundle between the two, may have asked for. A screen that only the game's code opens is asked for by nobody, so a change in it
/// costs one bundle.
/// </summary>
internal sealed class ReadBundles(string path, string gameShape, params Assembly[] readers)
{
    /// <summary>Another one, when <see cref="ContentCheck"/> looks for more.</summary>
    private const string Check = "1";

    private readonly string program =
        string.Join(' ', [Check, gameShape, .. readers.Select(reader => $"{reader.ManifestModule.ModuleVersionId}")]);

    /// <param name="Asked">A hash of those of its files that any bundle asked for.</param>
    private sealed record Known(string Bundle, string Hash, string Asked, string[] Asks);

    /// <summary>Tells the others what they ask for, which nobody has to find out again.</summary>
    public List<BundleFile> Changed(List<BundleFile> bundles)
    {
        var known = Read().ToDictionary(k => k.Bundle);
        var asked = AllAsked(known.Values.Select(k => (k.Bundle, k.Asks.AsEnumerable())));
        var changed = bundles.FindAll(b => known.GetValueOrDefault(b.Name)?.Hash != b.Hash.ToString());
        var spreading = changed.Where(b => known.GetValueOrDefault(b.Name)?.Asked != HashOf(b, asked)).Select(b => b.Name)
            .Concat(known.Keys.Except(bundles.Select(b => b.Name))).ToHashSet();
        while (known.Values.Count(k => AsksAny(k) && spreading.Add(k.Bundle)) > 0) { }

        var unchanged = bundles.Except(changed).Where(b => !spreading.Contains(b.Name)).ToList();
        foreach (var bundle in unchanged) bundle.Asks.UnionWith(known[bundle.Name].Asks);
        return [.. bundles.Except(unchanged)];

        bool AsksAny(Known k) => k.Asks.Any(ask => Places(k.Bundle, ask).Any(place => spreading.Contains(place.Bundle)));
    }

    public void Write(List<BundleFile> bundles)
    {
        var asked = AllAsked(bundles.Select(b => (b.Name, b.Asks.AsEnumerable())));
        var lines = bundles.Select(b => string.Join('\t', [b.Name, b.Hash.ToString(), HashOf(b, asked), .. b.Asks]));
        var beside = path + ".new";
        File.WriteAllLines(beside, lines.Prepend(program));
        File.Move(beside, path, true);
    }

    private IEnumerable<Known> Read() =>
        !File.Exists(path) || File.ReadAllLines(path) is not [var by, .. var lines] || by != program ? []
            : lines.Select(line => line.Split('\t')).Select(words => new Known(words[0], words[1], words[2], words[3..]));

    private static HashSet<(string Bundle, string Key)> AllAsked(IEnumerable<(string Bundle, IEnumerable<string> Asks)> bundles) =>
        [.. bundles.SelectMany(b => b.Asks.SelectMany(ask => Places(b.Bundle, ask)))];

    /// <summary>Where the engine looks for what an asset names, one after the other.</summary>
    public static (string Bundle, string Key)[] Places(string bundle, string ask) => ask.IndexOf(':') is var colon and >= 0
        ? [(AssetKey.OfBundle(ask[..colon]), AssetKey.Of(ask[(colon + 1)..])), (SourceFile.BuiltIn, AssetKey.Of(ask.Replace(':', '/')))]
        : [(bundle, AssetKey.Of(ask)), (SourceFile.BuiltIn, AssetKey.Of(ask))];

    private static string HashOf(BundleFile bundle, HashSet<(string Bundle, string Key)> asked)
    {
        using var hash = IncrementalHash.CreateHash(HashAlgorithmName.MD5);
        foreach (var (entry, bytes) in bundle.Entries)
            if (NamesIn(entry, bytes).Any(name => asked.Contains((bundle.Name, name)))) hash.AppendData(bytes);
        return Convert.ToHexStringLower(hash.GetHashAndReset());
    }

    private static IEnumerable<string> NamesIn(string entry, byte[] bytes)
    {
        var key = AssetKey.Of(Path.ChangeExtension(entry, null));
        return AssetReaders.For(entry) is { } reader
            ? [key, .. reader.OtherNames(key), .. reader.HoldsSeveral ? reader.NamesIn(bytes).Select(AssetKey.Of) : []]
            : [key];
    }
}
