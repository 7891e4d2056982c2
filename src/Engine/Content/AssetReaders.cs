namespace Engine;

/// <summary>
/// Turns the bytes of one kind of bundle entry into assets. Found by itself: make a class with an empty constructor, and the kind exists.
/// Text formats stand in the bundle as they were written; the content build reads them with the same class to list what is wrong in them.
/// </summary>
internal interface IAssetReader
{
    /// <summary>Endings of the entries that it reads, ".anim" and its like.</summary>
    string[] Endings { get; }

    /// <summary>True for files whose assets have names of their own, which <see cref="NamesIn"/> tells.</summary>
    bool HoldsSeveral => false;
    IEnumerable<string> NamesIn(byte[] bytes) => [];

    /// <summary>Names under which an entry is found besides its own.</summary>
    string[] OtherNames(string name) => [];

    /// <summary>
    /// One file may hold several assets (clips and a controller); each has its <see cref="Asset.Name"/> and is found by it.
    /// A fault that ends the reading is thrown as <see cref="ContentFault"/>; one that does not goes to <see cref="IAssetSource.Report"/>.
    /// </summary>
    /// <param name="entry">Name in the bundle with its ending, "HN_Chest02.model".</param>
    IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others);
}

/// <summary>How a reader asks for the assets that its own refers to.</summary>
internal interface IAssetSource
{
    /// <summary>The bundle that is being read.</summary>
    string Bundle { get; }

    /// <summary>
    /// By "bundle:Name", or a name of the same bundle or the program's own content; a missing one is reported once and gives none.
    /// </summary>
    EngineObject? Find(string reference, Type type);
    T? Find<T>(string reference) where T : EngineObject => (T?)Find(reference, typeof(T));

    /// <summary>Something is wrong in the file, but reading goes on: the build lists it with all others, the game logs it.</summary>
    void Report(ContentFault fault);

    /// <summary>No object of the template fits this field of a component: the build lists it, the game goes on.</summary>
    void Empty(Type component, FilledField field, TextPlace place) { }
}

/// <summary>All kinds of assets, by the ending of their entries.</summary>
internal static class AssetReaders
{
    private static readonly Dictionary<string, IAssetReader> byEnding = Collect();

    /// <summary>None: the entry is not an asset.</summary>
    public static IAssetReader? For(string entry) => byEnding.GetValueOrDefault(Path.GetExtension(entry));

    private static Dictionary<string, IAssetReader> Collect() =>
        (from type in typeof(IAssetReader).Assembly.GetTypes()
         where type is { IsClass: true, IsAbstract: false } && type.IsAssignableTo(typeof(IAssetReader))
         let reader = (IAssetReader)Activator.CreateInstance(type)!
         from ending in reader.Endings
         select (ending, reader)).ToDictionary(p => p.ending, p => p.reader, StringComparer.OrdinalIgnoreCase);
}
