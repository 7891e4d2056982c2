namespace ContentBuild;

/// <summary>
/// Files that are changed on their way into a bundle. Found by itself: make a class, and the kind is built. Text formats need none: what
/// has an <see cref="Engine.IAssetReader"/> in the engine goes into the bundle as it is, and the build reads it once to list what is wrong
/// in it.
/// </summary>
internal abstract class ContentKind
{
    /// <summary>Endings of the source files, ".svg" and its like.</summary>
    public abstract string[] Endings { get; }

    /// <summary>The ending of what they become.</summary>
    public virtual string Makes => Endings[0];

    /// <summary>Adds entries to the bundle; what is wrong goes to the report and the build goes on to list the rest.</summary>
    public abstract void Build(SourceFile file, BundleFile bundle, BuildRun run);

    /// <summary>Names of the assets that a file becomes.</summary>
    public virtual IEnumerable<string> NamesIn(SourceFile file) => [file.Name];

    public static readonly Dictionary<string, ContentKind> ByEnding =
        (from type in typeof(ContentKind).Assembly.GetTypes()
         where type.IsSubclassOf(typeof(ContentKind)) && !type.IsAbstract
         let kind = (ContentKind)Activator.CreateInstance(type)!
         from ending in kind.Endings
         select (ending, kind)).ToDictionary(p => p.ending, p => p.kind);
}
