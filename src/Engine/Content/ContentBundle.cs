using System.IO.Compression;

namespace Engine;

/// <summary>
/// An open bundle of content: a zip whose entries are read when they are first asked for. Names: see <see cref="AssetKey"/>.
/// A file that is no bundle gives none and an error text, never an exception.
/// </summary>
public sealed class ContentBundle
{
    /// <summary>Entry that lists the names under which an asset is found besides its entry's own: "name, entry, number in the file", by tabs.</summary>
    internal const string NamesEntry = ".names";
    private const long LargestEntry = 1 << 28;

    private readonly ZipArchive zip;
    private readonly Dictionary<string, List<Place>> places = [];
    private readonly Dictionary<string, BundleEntry> entries = [];
    private readonly Source source;

    /// <summary>One place where a name leads to; number -1 stands for the first asset of the right kind.</summary>
    private readonly record struct Place(BundleEntry Entry, int Number);

    private ContentBundle(Stream stream, string? path)
    {
        zip = new ZipArchive(stream, ZipArchiveMode.Read);
        Folder = Path.GetDirectoryName(path);
        Name = zip.Comment;
        source = new(this);
        foreach (var file in zip.Entries)
        {
            if (file.FullName == NamesEntry || AssetReaders.For(file.FullName) is not { } reader) continue;
            var entry = entries[file.FullName] = new(file, reader);
            Add(file.FullName[..^Path.GetExtension(file.FullName).Length], new(entry, -1));
        }
        if (zip.GetEntry(NamesEntry) is not { } names) return;
        foreach (var line in System.Text.Encoding.UTF8.GetString(Bytes(names)).Split('\n', StringSplitOptions.RemoveEmptyEntries))
            if (line.Split('\t') is [var name, var file, var number] && entries.TryGetValue(file, out var entry)) Add(name, new(entry, int.Parse(number)));
    }

    /// <summary>The bundle's own name without ending, in small letters; it does not depend on the file's name.</summary>
    public string Name { get; }

    /// <summary>Where bundles that this one refers to are looked for when they are not open; none for bundles from memory.</summary>
    internal string? Folder { get; }

    public IEnumerable<string> AllNames => places.Keys;

    public static ContentBundle? Open(string path) => OpenAsync(path).Bundle;
    public static ContentBundle? Open(byte[] bytes) => OpenAsync(bytes).Bundle;

    /// <summary>Opening reads the table of contents only, so it is done when the call returns.</summary>
    public static BundleLoad OpenAsync(string path) => World.Current.Content.Open(path);
    public static BundleLoad OpenAsync(byte[] bytes) => World.Current.Content.Open(bytes);

    /// <exception cref="InvalidDataException">The stream holds no bundle.</exception>
    internal static ContentBundle Read(Stream stream, string? path = null)
    {
        try
        {
            return new(stream, path);
        }
        catch
        {
            stream.Dispose();
            throw;
        }
    }

    public bool Has(string name) => places.ContainsKey(AssetKey.Of(name));

    /// <summary>None when the name is missing or of another kind.</summary>
    public T? Load<T>(string name) where T : EngineObject => (T?)Load(name, typeof(T));

    public EngineObject? Load(string name, Type type)
    {
        foreach (var (entry, number) in places.GetValueOrDefault(AssetKey.Of(name)) ?? [])
        {
            var assets = entry.Assets ??= Read(entry);
            var asset = number < 0 ? Array.Find(assets, type.IsInstanceOfType) : assets.ElementAtOrDefault(number);
            if (type.IsInstanceOfType(asset)) return asset;
        }
        return null;
    }

    public AssetLoad LoadAsync(string name, Type type) => new(Load(name, type), $"{Name} holds no {type.Name} '{name}'");

    /// <summary>Closes the bundle. With its assets: whatever was loaded from it is destroyed; without: it stays usable.</summary>
    public void Unload(bool withAssets)
    {
        World.Current.Content.Forget(this, withAssets);
        zip.Dispose();
        if (withAssets)
            foreach (var asset in entries.Values.SelectMany(e => e.Assets ?? [])) Assets.Destroy(asset);
        places.Clear();
        entries.Clear();
    }

    internal IEnumerable<BundleEntry> Entries => entries.Values;

    private void Add(string name, Place place)
    {
        var key = AssetKey.Of(name);
        if (!places.TryGetValue(key, out var list)) places[key] = list = [];
        list.Add(place);
    }

    private EngineObject[] Read(BundleEntry entry)
    {
        try
        {
            EngineObject[] assets = [.. entry.Reader.Read(entry.Name, Bytes(entry.File), source)];
            foreach (var asset in assets.OfType<Asset>()) asset.Siblings = assets;
            return assets;
        }
        catch (Exception e) when (e is ContentFault or InvalidDataException or FormatException)
        {
            source.Report(e as ContentFault ?? new(entry.Name, 0, e.Message));
            return [];
        }
    }

    private byte[] Bytes(ZipArchiveEntry file)
    {
        if (file.Length > LargestEntry) throw new InvalidDataException($"{file.FullName} is too large");
        using var stream = file.Open();
        using var bytes = new MemoryStream((int)file.Length);
        stream.CopyTo(bytes);
        return bytes.ToArray();
    }

    /// <summary>Where the assets of this bundle find others.</summary>
    private sealed class Source(ContentBundle bundle) : IAssetSource
    {
        private readonly HashSet<string> missing = [];

        public T? Find<T>(string reference) where T : EngineObject
        {
            var found = World.Current.Content.Find<T>(reference, bundle);
            if (found is null && missing.Add(reference)) Report(new(bundle.Name, 0, $"no {typeof(T).Name} '{reference}'"));
            return found;
        }

        public void Report(ContentFault fault) => World.Current.Content.Report(fault);
    }
}

/// <summary>A file of a bundle, with what was read from it.</summary>
internal sealed class BundleEntry(ZipArchiveEntry file, IAssetReader reader)
{
    public ZipArchiveEntry File => file;
    public string Name => file.FullName;
    public IAssetReader Reader => reader;
    public EngineObject[]? Assets;

    /// <summary>Who asks again gets it read anew.</summary>
    public void Forget<T>()
    {
        if (Assets is not null && Array.Exists(Assets, a => a is T)) Assets = null;
    }
}
