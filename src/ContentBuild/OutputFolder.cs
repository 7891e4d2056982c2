namespace ContentBuild;

/// <summary>The files that a run makes. Writing leaves what is equal alone and removes what no longer belongs there.</summary>
internal sealed class OutputFolder(string folder)
{
    private readonly Dictionary<string, byte[]> files = [];

    public void Add(string path, byte[] bytes) => files[Path.Combine(folder, path)] = bytes;
    public void Add(string path, string text) => Add(path, System.Text.Encoding.UTF8.GetBytes(text));

    public void Write()
    {
        foreach (var old in Directory.Exists(folder) ? Directory.GetFiles(folder, "*", SearchOption.AllDirectories) : [])
            if (!files.ContainsKey(old)) File.Delete(old);
        foreach (var (path, bytes) in files)
        {
            if (File.Exists(path) && new FileInfo(path).Length == bytes.Length && File.ReadAllBytes(path).AsSpan().SequenceEqual(bytes))
                continue;
            Directory.CreateDirectory(Path.GetDirectoryName(path)!);
            File.WriteAllBytes(path, bytes);
        }
    }
}
