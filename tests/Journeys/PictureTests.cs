namespace Journeys;

/// <summary>What really stands in the picture, in a window without content.</summary>
public class PictureTests
{
    private static readonly Colour red = new(1, 0, 0), blue = new(0, 0, 1);

    /// <summary>A box whose near half is red: seen inside out, it would be blue.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_mirrored_model_is_seen_from_outside(float scale) => Draw(() =>
    {
        var mesh = StandIn.For(typeof(Mesh)) is Mesh box ? new Mesh { Points = box.Points, Triangles = box.Triangles, Colours = [.. box.Points.Select(p => p.Z < 0 ? red : blue)] } : null;
        var o = new SceneObject("Box");
        var renderer = o.Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = (mesh, new Material(Shader.Find("Surface")!));
        o.Transform.LocalScale = new Vec3(scale, 1, 1);
        o.Transform.Euler = new Vec3(0, 20, 0);
    }, colour => Assert.True(colour.R > 0.3f && colour.B < 0.1f, $"{colour.R} {colour.B}"));

    [Fact]
    public void A_material_that_lost_its_picture_is_drawn_plain() => Draw(() =>
    {
        var texture = Texture.From([1, 2, 3]);
        var renderer = new SceneObject("Box").Add<MeshRenderer>();
        (renderer.Mesh, renderer.SharedMaterial) = ((Mesh)StandIn.For(typeof(Mesh))!, new Material(Shader.Find("Surface")!) { MainTexture = texture });
        new SceneObject("Nothing").Add<MeshRenderer>().SharedMaterial = renderer.SharedMaterial;
        new SceneObject("Bare").Add<SkinnedRenderer>().Mesh = renderer.Mesh;
    }, colour => Assert.True(colour.R > 0.1f));

    /// <summary>Looks at the middle of the picture.</summary>
    private static void Draw(Action make, Action<Colour> test)
    {
        Colour middle = default;
        Stage.InWindow("", Steps());
        test(middle);

        IEnumerator Steps()
        {
            var camera = new SceneObject("Camera").Add<Camera>();
            (camera.Clear, camera.ClearColour) = (CameraClear.Colour, Colour.Black);
            camera.Transform.Position = new Vec3(0, 0, -2);
            Scenes.Active.Surroundings.Ambient = Colour.White;
            make();
            yield return null;
            yield return Wait.FrameEnd;
            var picture = Texture.From(World.Current.Picture!.Capture())!;
            int place = (picture.Height / 2 * picture.Width + picture.Width / 2) * 4;
            var pixels = picture.TakePixels();
            middle = new Colour(pixels[place] / 255f, pixels[place + 1] / 255f, pixels[place + 2] / 255f);
        }
    }
}
