using System.IO.Compression;
using System.Text;
using Engine;

namespace ContentBuild;

/// <summary>A bundle in the making. The same entries give the same bytes.</summary>
internal sealed class BundleFile(string name)
{
    private static readonly DateTimeOffset AnyDate = new(2000, 1, 1, 0, 0, 0, TimeSpan.Zero);
    private static readonly string[] PackedAlready = [".png", ".jpg", ".ttf", ".otf"];

    private readonly SortedDictionary<string, byte[]> entries = new(StringComparer.Ordinal);

    /// <summary>In small letters, without ending.</summary>
    public string Name => name;
    public byte[] Bytes { get; private set; } = [];
    public ContentHash Hash { get; private set; }
    /// <summary>What its assets name, as they name it.</summary>
    public readonly SortedSet<string> Asks = new(StringComparer.Ordinal);
    /// <summary>Other bundles that assets of this one refer to.</summary>
    public readonly SortedSet<string> Needs = new(StringComparer.Ordinal);

    /// <param name="entry">Name with ending; the ending tells the engine how to read it.</param>
    public void Add(string entry, byte[] bytes)
    {
        lock (entries) entries[entry] = bytes;
    }

    public IEnumerable<KeyValuePair<string, byte[]>> Entries => entries;
    public string? Text(string entry) => entries.TryGetValue(entry, out var bytes) ? Encoding.UTF8.GetString(bytes) : null;
    public IEnumerable<(string Entry, string Text)> Texts(params string[] endings) =>
        entries.Keys.Where(entry => endings.Any(entry.EndsWith)).Select(entry => (entry, Text(entry)!));

    public void Pack()
    {
        using var file = new MemoryStream();
        using (var zip = new ZipArchive(file, ZipArchiveMode.Create, true) { Comment = name })
            foreach (var (entry, bytes) in entries)
            {
                var packed = zip.CreateEntry(entry,
                    PackedAlready.Contains(Path.GetExtension(entry)) ? CompressionLevel.NoCompression : CompressionLevel.Fastest);
                packed.LastWriteTime = AnyDate;
                using var stream = packed.Open();
                stream.Write(bytes);
            }
        Bytes = file.ToArray();
        Hash = ContentHash.Of(Bytes);
    }
}
