namespace Journeys;

/// <summary>All pictures that the tables name, with their names.</summary>
public sealed class ThingsSheet : Sheet
{
    private const int Columns = 20;

    public override (int Width, int Height) Size => (1680, 1100);

    public override IEnumerator Show()
    {
        var root = new SceneObject("Root");
        root.Add<InterfaceRoot>().Pixels = true;
        var camera = root.Add<Camera>();
        (camera.Orthographic, camera.Clear, camera.ClearColour) = (true, CameraClear.Colour, Colour.Parse("232E4D"));
        var bundle = Stage.Bundle("image");
        foreach (var (i, name) in bundle.AllNames.Where(name => !name.EndsWith("_a") || name == "class_a").Order().Index())
        {
            if (bundle.Load<Texture>(name) is not { } texture) continue;
            var picture = root.Put("Picture", (i % Columns - (Columns - 1) / 2f) * 83, 510 - i / Columns * 76).Add<Picture>();
            (picture.Texture, picture.Size) = (texture, new(54, 54f * texture.Height / texture.Width));
            var label = picture.Owner.Put("Label", 0, -35).Add<Label>();
            (label.Text, label.Size, label.FontSize) = (name, new(82, 14), 11);
        }
        yield return null;
    }
}
