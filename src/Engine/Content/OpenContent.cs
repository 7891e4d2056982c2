namespace Engine;

/// <summary>
/// The content that one run of the engine has open: what ships with the program, and bundles in the order of their opening.
/// </summary>
internal sealed class OpenContent : ISceneSource
{
    public const string BuiltInFile = "builtin" + AssetKey.BundleEnding;

    private readonly List<ContentBundle> open = [];
    /// <summary>
    /// Bundles that were opened because another one refers to them. Who opens such a bundle by its path gets the same one; the others go
    /// with the last bundle that was opened so.
    /// </summary>
    private readonly Dictionary<string, ContentBundle> helpers = [];

    public ContentBundle? BuiltIn { get; private set; }

    public ContentEvents Events = new();

    /// <summary>Hosts call this first, with the folder of the built content.</summary>
    public void OpenBuiltIn(string folder)
    {
        var load = Read(() => ContentBundle.Read(OpenFile(Path.Combine(folder, BuiltInFile))), BuiltInFile);
        BuiltIn = load.Bundle
            ?? throw new EngineException($"The game's content is missing or damaged in {folder}: please build it with ./play, or with "
                + "dotnet run --project src/ContentBuild");
    }

    /// <summary>For tools that have bundles in memory.</summary>
    public void Add(ContentBundle bundle, bool isBuiltIn)
    {
        if (isBuiltIn) BuiltIn = bundle;
        else open.Add(bundle);
    }

    public BundleLoad Open(string path)
    {
        path = Path.GetFullPath(path);
        return Keep(helpers.Remove(path, out var helper) ? new(helper, null) : Read(() => ContentBundle.Read(OpenFile(path), path), path));
    }

    public BundleLoad Open(byte[] bytes) => Keep(Read(() => ContentBundle.Read(new MemoryStream(bytes, false)), "bytes"));

    /// <summary>
    /// "bundle:Name", or a name that is looked for in the given bundle first, then in the program's own content. That may also hold copies
    /// of what a bundle has, as "bundle/Name", for the time before the bundle is there.
    /// </summary>
    public EngineObject? Find(string reference, Type type, ContentBundle? from = null)
    {
        var colon = reference.IndexOf(':');
        return colon < 0
            ? from?.Load(reference, type) ?? BuiltIn?.Load(reference, type)
            : Bundle(AssetKey.OfBundle(reference[..colon]), from?.Folder)?.Load(reference[(colon + 1)..], type)
                ?? BuiltIn?.Load(reference.Replace(':', '/'), type);
    }

    /// <summary>Scenes stand in the program's own content or in an open bundle.</summary>
    ISceneSource.IReading? ISceneSource.Read(string name) =>
        All.Select(b => b.Load<SceneFile>(name)).FirstOrDefault(found => found is not null);

    public void Forget(ContentBundle bundle, bool withAssets)
    {
        open.Remove(bundle);
        foreach (var (path, _) in helpers.Where(h => h.Value == bundle).ToArray()) helpers.Remove(path);
        // Templates of other bundles may hold what is destroyed now; the next who asks for them gets them with fresh references.
        if (withAssets)
            foreach (var entry in All.SelectMany(b => b.Entries)) entry.Forget<SceneObject>();
        // What was loaded from them may still be in use.
        while (open.Count == 0 && helpers.Values.FirstOrDefault() is { } left) left.Unload(false);
    }

    /// <summary>Lets go of everything for a moment: what the collector then leaves alone is used by somebody and is held again.</summary>
    public void ReleaseUnused()
    {
        var held = All.SelectMany(b => b.Entries).Where(e => e.Assets is not null)
            .Select(e => (Entry: e, Assets: e.Assets!.ConvertAll(a => new WeakReference(a)))).ToArray();
        foreach (var (entry, _) in held) entry.Assets = null;
        Assets.ReturnMemory();
        foreach (var (entry, assets) in held)
            if (assets.ConvertAll(a => a.Target as EngineObject) is var alive && alive.TrueForAll(a => a is not null))
                entry.Assets = alive!;
    }

    public IEnumerable<EngineObject> Loaded => All.SelectMany(b => b.Entries).SelectMany(e => e.Assets ?? []);

    private IEnumerable<ContentBundle> All => (BuiltIn is { } b ? open.Prepend(b) : open).Concat(helpers.Values);

    private ContentBundle? Bundle(string name, string? folder)
    {
        if (name == BuiltIn?.Name) return BuiltIn;
        if (open.Concat(helpers.Values).FirstOrDefault(b => b.Name == name) is { } known) return known;
        if (folder is null || Path.Combine(folder, name + AssetKey.BundleEnding) is var path && !File.Exists(path)) return null;
        var load = Read(() => ContentBundle.Read(OpenFile(path), path), path);
        return load.Bundle is { } bundle ? helpers[path] = bundle : null;
    }

    private BundleLoad Keep(BundleLoad load)
    {
        if (load.Bundle is { } bundle) open.Add(bundle);
        return load;
    }

    private static BundleLoad Read(Func<ContentBundle> read, string what)
    {
        try
        {
            return new(read(), null);
        }
        catch (Exception e) when (e is IOException or InvalidDataException or UnauthorizedAccessException
            or FormatException or ArgumentException)
        {
            return new(null, $"{what} could not be opened as a content bundle: {e.Message}");
        }
    }

    /// <summary>The patch may replace or delete the file while it is open.</summary>
    private static FileStream OpenFile(string path) => new(path, FileMode.Open, FileAccess.Read, FileShare.ReadWrite | FileShare.Delete);
}
