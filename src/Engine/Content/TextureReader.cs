namespace Engine;

internal sealed class TextureReader : OneAssetReader
{
    public override string[] Endings => [".png", ".jpg"];
    protected override Asset Read(byte[] bytes) => Texture.From(bytes) ?? throw new FormatException("this is no picture");
}
