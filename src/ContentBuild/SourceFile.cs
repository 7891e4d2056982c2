using Paths = System.IO.Path;

namespace ContentBuild;

/// <summary>A file of the content folder and where it goes.</summary>
/// <param name="Path">As faults show it, from the content folder on.</param>
/// <param name="Bundle">In small letters, without ending.</param>
/// <param name="Name">The key under which the game asks for it.</param>
internal sealed record SourceFile(string FullPath, string Path, string Bundle, string Name)
{
    public const string BuiltIn = "builtin";
    /// <summary>Below pictures/: no bundle, but a folder for each atlas.</summary>
    public const string AtlasFolder = "atlas";
    /// <summary>Beside it: drawings that are no pictures by themselves, but layers of others.</summary>
    private const string PartsFolder = "parts";

    public string Ending => Paths.GetExtension(FullPath).ToLowerInvariant();
    public byte[] Bytes => File.ReadAllBytes(FullPath);

    /// <summary>
    /// Below templates/, pictures/, models/ and files/ the first folder is the bundle. Deeper folders only keep order, except in
    /// "builtin", where the game asks by path. Scenes ship with the program, those of scenes/maps/ have a bundle each.
    /// </summary>
    public static IEnumerable<SourceFile> Find(string content)
    {
        foreach (var room in new[] { "templates", "pictures", "models", "files" })
            foreach (var bundle in Folders(Paths.Combine(content, room)).Where(IsBundle))
                foreach (var file in Files(bundle))
                    yield return Make(content, file, Paths.GetFileName(bundle).ToLowerInvariant(), bundle);
        var scenes = Paths.Combine(content, "scenes");
        var maps = Paths.Combine(scenes, "maps");
        foreach (var file in Files(scenes))
            yield return file.StartsWith(maps)
                ? Make(content, file, Paths.GetFileNameWithoutExtension(file).ToLowerInvariant(), maps)
                : Make(content, file, BuiltIn, scenes);
    }

    private static SourceFile Make(string content, string file, string bundle, string root)
    {
        var inBundle = Paths.ChangeExtension(PathIn(root, file), null);
        return new(file, PathIn(content, file), bundle, bundle == BuiltIn ? inBundle : Paths.GetFileName(inBundle));
    }

    private static bool IsBundle(string folder) => Paths.GetFileName(folder) is not (AtlasFolder or PartsFolder);

    private static IEnumerable<string> Folders(string folder) =>
        Directory.Exists(folder) ? Directory.GetDirectories(folder).Order(StringComparer.Ordinal) : [];

    /// <summary>From the folder on, with the same slashes everywhere.</summary>
    public static string PathIn(string folder, string file) => Paths.GetRelativePath(folder, file).Replace('\\', '/');

    /// <summary>All below it, without hidden ones; none when it is missing.</summary>
    public static IEnumerable<string> Files(string folder) =>
        (Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories) : [])
            .Where(file => !Paths.GetFileName(file).StartsWith('.')).Order(StringComparer.Ordinal);
}
