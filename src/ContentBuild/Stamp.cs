namespace ContentBuild;

/// <summary>
/// What the last good run was made from, and what it made: as long as files, sizes and times are the same, there is nothing to do.
/// </summary>
internal sealed class Stamp
{
    private readonly string path, made, sourcesNow;

    public Stamp(string output, params IEnumerable<string> sources)
    {
        (path, made) = (Path.Combine(output, "stamp.txt"), Path.Combine(output, "content"));
        sourcesNow = List(sources);
    }

    public bool IsCurrent => File.Exists(path) && File.ReadAllText(path) == Now;
    private string Now => $"{sourcesNow}\n{List(made)}";

    public void Write() => File.WriteAllText(path, Now);
    public void Remove() => File.Delete(path);

    private static string List(params IEnumerable<string> places) =>
        string.Join('\n',
            places.SelectMany(Files).Select(f => $"{f.FullName} {f.Length} {f.LastWriteTimeUtc.Ticks}").Order(StringComparer.Ordinal));

    private static IEnumerable<FileInfo> Files(string source) =>
        File.Exists(source) ? [new(source)]
        : Directory.Exists(source) ? new DirectoryInfo(source).EnumerateFiles("*", SearchOption.AllDirectories)
        : [];
}
