namespace Engine.Tests;

public sealed class SpriteTests : KitTest
{
    /// <summary>Squeezed into a line of the screen, the middle would be mixed with what lies beside the picture in its atlas.</summary>
    [Theory]
    [InlineData(100, 0.2f, 0.8f)]
    [InlineData(75, 0.2f, 0.8f)]
    [InlineData(42, 0.48f, 0.52f)]
    public void The_middle_of_a_low_button_is_cut_rather_than_squeezed(float height, float from, float to)
    {
        var atlas = new Atlas { Texture = Texture.From(1, 1, [Colour.White]) };
        atlas.Add("button", new(new(0, 0, 1, 1), new(10, 100), 0, 20, 0, 20));
        var panel = Make("P", Root);
        panel.Add<Panel>();
        var sprite = Make("s", panel).Add<Sprite>();
        (sprite.Atlas, sprite.Picture, sprite.Size) = (atlas, "button", new(10, height));
        Host.Run();
        // Without a window it is painted only when somebody asks for its place.
        _ = Panel.DrawOf(sprite);
        var middle = sprite.Batch!.Vertices[4..8].ToArray().Select(vertex => vertex.Uv.Y).ToArray();
        Assert.Equal(from, middle.Min(), 0.001f);
        Assert.Equal(to, middle.Max(), 0.001f);
    }
}
