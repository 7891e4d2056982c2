/*
 * Turns the bytes of plain files into assets: the base class names and yields the single asset
 * that a subclass makes, and decoding waits until the caller enumerates.
 */
using System.Text;

namespace Engine;

/// <summary>Base of readers whose files hold one asset each, named like the file.</summary>
internal abstract class OneAssetReader : IAssetReader
{
    public abstract string[] Endings { get; }

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        var asset = Read(bytes);
        // The folder stays in the name: "data/items.csv" gives "data/items".
        asset.Name = Path.ChangeExtension(entry, null);
        yield return asset;
    }

    protected abstract Asset Read(byte[] bytes);
}

internal sealed class TextFileReader : OneAssetReader
{
    public override string[] Endings => [".txt", ".csv", ".json"];
    /// <summary>
    /// GetString keeps a byte order mark, which would otherwise stand before the first character.
    /// </summary>
    protected override Asset Read(byte[] bytes) => new TextFile { Text = Encoding.UTF8.GetString(bytes).TrimStart('\uFEFF') };
}

internal sealed class BundleManifestReader : OneAssetReader
{
    public override string[] Endings => [".manifest"];
    protected override Asset Read(byte[] bytes) => new BundleManifest(Encoding.UTF8.GetString(bytes));
}
