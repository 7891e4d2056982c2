namespace Engine.Tests;

public class MipmapTests
{
    [Theory]
    [InlineData(4, 2, new byte[] { 0, 255, 10, 20, 255, 255, 30, 40 }, new byte[] { 191, 25 })]
    [InlineData(1, 4, new byte[] { 0, 100, 255, 255 }, new byte[] { 50, 255 })]
    [InlineData(5, 1, new byte[] { 10, 20, 99, 30, 50 }, new byte[] { 15, 40 })]
    public void A_halved_picture_holds_the_means_of_each_channel(int width, int height, byte[] reds, byte[] expected)
    {
        var picture = Pixels(reds);
        var half = Mipmaps.Halve(picture, width, height);
        Assert.Equal(Pixels(expected), picture[..(half.Width * half.Height * 4)]);

        static byte[] Pixels(byte[] values) => [.. values.SelectMany(value => new byte[] { value, 0, 255, value })];
    }
}
