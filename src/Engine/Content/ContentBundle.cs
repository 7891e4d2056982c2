using System.IO.Compression;

namespace Engine;

/// <summary>
/// An open asset bundle: a zip whose entries are read when they are first asked for. Names: see <see cref="AssetKey"/>.
/// A file that is no bundle gives none and an error text, never an exception.
/// </summary>
public sealed class ContentBundle
{
    private const long LargestEntry = 1 << 28;

    private readonly ZipArchive zip;
    private readonly List<BundleEntry> entries = [];
    private readonly Dictionary<string, List<BundleEntry>> byName = [];
    private readonly Source source;
    private bool isWhollyNamed;

    private ContentBundle(Stream stream, string? path)
    {
        zip = new ZipArchive(stream, ZipArchiveMode.Read);
        Folder = Path.GetDirectoryName(path);
        Name = zip.Comment;
        source = new(this);
        foreach (var file in zip.Entries)
        {
            if (AssetReaders.For(file.FullName) is not { } reader) continue;
            var entry = new BundleEntry(file, reader);
            entries.Add(entry);
            foreach (var name in reader.OtherNames(entry.Key).Prepend(entry.Key)) AddName(name, entry);
        }
    }

    /// <summary>The bundle's own name without ending, in small letters; it does not depend on the file's name.</summary>
    public string Name { get; }

    /// <summary>Where bundles that this one refers to are looked for when they are not open; none for bundles from memory.</summary>
    internal string? Folder { get; }

    public IEnumerable<string> AllNames
    {
        get
        {
            NameAll();
            return byName.Keys;
        }
    }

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

    public bool Has(string name) => byName.ContainsKey(AssetKey.Of(name)) || AllNames.Contains(AssetKey.Of(name));

    /// <summary>None when the name is missing or of another kind.</summary>
    public T? Load<T>(string name) where T : EngineObject => (T?)Load(name, typeof(T));

    public EngineObject? Load(string name, Type type)
    {
        var key = AssetKey.Of(name);
        if (Find(key, type) is { } found) return found;
        if (isWhollyNamed) return null;
        NameAll();
        return Find(key, type);
    }

    public AssetLoad LoadAsync(string name, Type type) => new(Load(name, type),
        byName.GetValueOrDefault(AssetKey.Of(name))?.Find(entry => entry.Fault is not null)?.Fault!.Message
            ?? $"{Name} holds no {type.Name} '{name}'");

    /// <summary>Closes the bundle. With its assets: whatever was loaded from it is destroyed; without: it stays usable.</summary>
    public void Unload(bool withAssets)
    {
        World.Current.Content.Forget(this, withAssets);
        zip.Dispose();
        if (withAssets)
            foreach (var asset in entries.SelectMany(e => e.Assets ?? [])) Assets.Destroy(asset);
        byName.Clear();
        entries.Clear();
    }

    internal IReadOnlyList<BundleEntry> Entries => entries;

    /// <summary>Done once a name is not found: only their text tells the names in files that hold several assets.</summary>
    private void NameAll()
    {
        if (isWhollyNamed) return;
        isWhollyNamed = true;
        foreach (var entry in entries.Where(e => e.Reader.HoldsSeveral))
            try
            {
                foreach (var name in entry.Reader.NamesIn(Bytes(entry.File))) AddName(name, entry);
            }
            catch (Exception e) when (e is ContentFault or InvalidDataException or IOException)
            {
                // Whoever reads the file is told.
            }
    }

    internal List<EngineObject> AssetsOf(BundleEntry entry) => entry.Assets ?? Read(entry);

    private void AddName(string name, BundleEntry entry)
    {
        var key = AssetKey.Of(name);
        if (!byName.TryGetValue(key, out var list)) byName[key] = list = [];
        if (!list.Contains(entry)) list.Add(entry);
    }

    /// <summary>An asset of that name; by the name of its file also the first of the right kind in it.</summary>
    private EngineObject? Find(string key, Type type)
    {
        EngineObject? first = null;
        foreach (var entry in byName.GetValueOrDefault(key) ?? [])
        {
            var fitting = AssetsOf(entry).FindAll(type.IsInstanceOfType);
            if (fitting.Find(a => AssetKey.Of(AssetKey.NameOf(a)) == key) is { } named) return named;
            if (entry.Key == key) first ??= fitting.FirstOrDefault();
        }
        return first;
    }

    /// <summary>An asset is found as soon as its reader hands it out, so that assets may refer to each other in a circle.</summary>
    private List<EngineObject> Read(BundleEntry entry)
    {
        var assets = entry.Assets = [];
        try
        {
            foreach (var asset in entry.Reader.Read(entry.Name, Bytes(entry.File), source))
            {
                assets.Add(asset);
                if (asset is Asset a) a.Siblings = assets;
                else if (asset is Template t) t.Siblings = assets;
            }
        }
        catch (Exception e) // damaged bytes can fail a reader in any way
        {
            entry.Fault = e as ContentFault ?? new(entry.Name, 0, e.Message);
            source.Report(entry.Fault);
        }
        return assets;
    }

    private byte[] Bytes(ZipArchiveEntry file)
    {
        if (file.Length > LargestEntry) throw new InvalidDataException($"{file.FullName} is too large");
        using var stream = file.Open();
        var whole = new byte[file.Length];
        stream.ReadExactly(whole);
        // Unpacking notices only some kinds of damage.
        return Crc32.Of(whole) == file.Crc32 ? whole : throw new InvalidDataException("it is damaged");
    }

    /// <summary>Where the assets of this bundle find others.</summary>
    private sealed class Source(ContentBundle bundle) : IAssetSource
    {
        private readonly HashSet<string> missing = [];

        public string Bundle => bundle.Name;

        public EngineObject? Find(string reference, Type type)
        {
            World.Current.Content.Events.Asked(bundle.Name, reference);
            var found = World.Current.Content.Find(reference, type, bundle);
            if (found is null && missing.Add(reference)) World.Current.Content.Events.Missing(bundle.Name, reference, type);
            return found;
        }

        public void Report(ContentFault fault) => World.Current.Content.Events.Fault(bundle.Name, fault);
        public void Empty(Type component, FilledField field, TextPlace place) =>
            World.Current.Content.Events.Empty(component, field, place);
    }
}

/// <summary>A file of a bundle, with what was read from it.</summary>
internal sealed class BundleEntry(ZipArchiveEntry file, IAssetReader reader)
{
    public ZipArchiveEntry File => file;
    public string Name => file.FullName;
    public readonly string Key = AssetKey.Of(file.FullName[..^Path.GetExtension(file.FullName).Length]);
    public IAssetReader Reader => reader;
    public List<EngineObject>? Assets;
    /// <summary>What ended its reading.</summary>
    public ContentFault? Fault;

    /// <summary>Who asks again gets it read anew.</summary>
    public void Forget<T>()
    {
        if (Assets is not null && Assets.Exists(a => a is T)) Assets = null;
    }
}
