namespace ContentBuild;

/// <summary>What the last good run was made from: as long as files, sizes and times are the same, there is nothing to do.</summary>
internal sealed class Stamp
{
    private readonly string path, now;

    public Stamp(string output, params IEnumerable<string> sources)
    {
        path = Path.Combine(output, "stamp.txt");
        now = string.Join('\n', sources.SelectMany(Files).Select(f => $"{f.FullName} {f.Length} {f.LastWriteTimeUtc.Ticks}").Order(StringComparer.Ordinal));
    }

    public bool IsCurrent => File.Exists(path) && File.ReadAllText(path) == now;

    public void Write() => File.WriteAllText(path, now);
    public void Remove() => File.Delete(path);

    private static IEnumerable<FileInfo> Files(string source) =>
        File.Exists(source) ? [new(source)] : Directory.Exists(source) ? new DirectoryInfo(source).EnumerateFiles("*", SearchOption.AllDirectories) : [];
}
