namespace Journeys;

/// <summary>All pictures of the common atlas with their names, for whoever arranges a screen.</summary>
public sealed class SkinSheet : Sheet
{
    private const int Columns = 16;
    private static readonly Vec2 Cell = new(104, 80);

    public override (int Width, int Height) Size => (1680, 1140);

    public override IEnumerator Show()
    {
        var root = new SceneObject("Root");
        root.Add<InterfaceRoot>().Pixels = true;
        var camera = root.Add<Camera>();
        (camera.Orthographic, camera.Clear, camera.ClearColour) = (true, CameraClear.Colour, Colour.Parse("4A5278"));
        var atlas = BuiltIn.Load<Atlas>("common")!;
        foreach (var (i, name) in atlas.Names.Index())
        {
            var sprite = root.Put(name, (i % Columns - (Columns - 1) / 2f) * Cell.X, 520 - i / Columns * Cell.Y).Add<Sprite>();
            (sprite.Atlas, sprite.Picture) = (atlas, name);
            sprite.ToNativeSize();
            sprite.Size *= Math.Min(1, Math.Min(92 / sprite.Size.X, 52 / sprite.Size.Y));
            var label = sprite.Owner.Put("Name", 0, -37).Add<Label>();
            (label.Text, label.Size, label.FontSize) = (name, new(102, 16), 12);
        }
        yield return null;
    }
}
