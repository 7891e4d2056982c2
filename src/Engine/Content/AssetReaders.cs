namespace Engine;

/// <summary>
/// Turns the bytes of one kind of bundle entry into assets. Found by itself: make a class with an empty constructor, and the kind exists.
/// Text formats stand in the bundle as they were written; the content build reads them with the same class to list what is wrong in them.
/// </summary>
internal interface IAssetReader
{
    /// <summary>Endings of the entries that it reads, ".anim" and its like.</summary>
    string[] Endings { get; }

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
    /// <summary>By "bundle:Name" or a name of the same bundle; a missing one is reported once and gives none.</summary>
    T? Find<T>(string reference) where T : EngineObject;

    /// <summary>Something is wrong in the file, but reading goes on: the build lists it with all others, the game logs it.</summary>
    void Report(ContentFault fault);
}

/// <summary>What is wrong in a content file; the build lists all of them, the game logs them.</summary>
internal sealed class ContentFault(string file, int line, string message) : Exception($"{file}({line}): {message}");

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
