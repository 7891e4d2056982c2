namespace Game.Support;

public static class TextureUtil
{
    /// <summary>Of one colour all over.</summary>
    public static Texture MakeTexture(int width, int height, Colour colour) =>
        Texture.From(width, height, [.. Enumerable.Repeat(colour, width * height)]);
}
