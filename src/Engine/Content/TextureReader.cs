namespace Engine;

/// <summary>
/// The game also asks for a picture's alpha, as NAME + "_a", and multiplies both. Pictures carry their own alpha, so that this twin is
/// plain white.
/// </summary>
internal sealed class TextureReader : IAssetReader
{
    private const string Twin = "_a";

    public string[] Endings => [".png", ".jpg"];
    public string[] OtherNames(string name) => [name + Twin];

    public IEnumerable<EngineObject> Read(string entry, byte[] bytes, IAssetSource others)
    {
        var texture = Texture.From(bytes) ?? throw new FormatException("this is no picture");
        texture.Name = Path.ChangeExtension(entry, null);
        yield return texture;
        var white = Texture.From(1, 1, [Colour.White]);
        white.Name = texture.Name + Twin;
        yield return white;
    }
}
