using System.Runtime.InteropServices;

namespace Journeys;

/// <summary>What really stands in the picture, in a window with an empty scene.</summary>
public class PictureTests
{
    private static readonly Colour Red = new(1, 0, 0), Blue = new(0, 0, 1);
    private static readonly Mesh Cube = (Mesh)StandIn.For(typeof(Mesh))!;

    /// <summary>A box whose near half is red: seen inside out, it would be blue.</summary>
    [Theory]
    [InlineData(1)]
    [InlineData(-1)]
    public void A_mirrored_model_is_seen_from_outside_and_hit_where_it_is_seen(float scale)
    {
        var (hit, missed) = (false, false);
        var (seenAt, otherSide) = (new Vec2(640 + 210 * scale, 360), new Vec2(640 - 210 * scale, 360));
        var picture = Draw(camera =>
        {
            var (model, box) = (new SceneObject("Model").Transform, Box(p => p.Z < 0 ? Red : Blue));
            box.Position = new(0.6f, 0, 0);
            box.Owner.Add<BoxCollider>().Size = Vec3.One / 2;
            box.Parent = model;
            model.LocalScale = new(scale, 1, 1);
            (hit, missed) = (Physics.Ray(camera.RayAt(seenAt), out _), !Physics.Ray(camera.RayAt(otherSide), out _));
        });
        Assert.True(picture(seenAt) is { R: > 0.3f, B: < 0.1f } && picture(otherSide) == Colour.Black);
        Assert.True(hit && missed);
    }

    [Fact]
    public void What_lost_its_picture_mesh_or_material_does_not_stop_the_frame()
    {
        var picture = Draw(_ =>
        {
            var material = Box(_ => Red).Require<MeshRenderer>().SharedMaterial!;
            material.MainTexture = Texture.From([1, 2, 3]);
            new SceneObject("Nothing").Add<MeshRenderer>().SharedMaterial = material;
            new SceneObject("Bare").Add<SkinnedRenderer>().Mesh = Cube;
        });
        Assert.True(picture(new(640, 360)).R > 0.3f);
    }

    [Theory, InlineData(0), InlineData(-0.4f)]
    public void A_view_without_room_is_left_out(float width)
    {
        var picture = Draw(_ =>
        {
            Box(_ => Red);
            var eye = new SceneObject("Eye").Add<Camera>();
            (eye.Viewport, eye.Depth) = (new(0, 0, width, 1), 1);
            eye.Owner.Add<SmoothEdgesEffect>();
        });
        Assert.True(picture(new(640, 360)).R > 0.3f);
    }

    [Theory, InlineData(false), InlineData(true)]
    public void A_camera_that_draws_into_a_texture_can_still_fill_the_screen(bool isBlurred)
    {
        var picture = Draw(camera =>
        {
            Box(_ => Red);
            camera.Target = new(1280, 720);
            camera.Owner.Add<Game.Battle.RadialBlur>().IsEnabled = isBlurred;
        });
        Assert.True(picture(new(640, 360)).R > 0.5f);
        Assert.Equal(isBlurred, picture(new(733, 360)).R > 0.02f);
    }

    [Fact]
    public void A_label_has_its_two_colours_and_the_width_that_it_has_without_a_window()
    {
        float headless, width = 0;
        using (new HeadlessHost()) headless = Write().Size.X;
        var picture = Draw(camera =>
        {
            camera.Orthographic = true;
            var label = Write();
            camera.Transform.Parent = label.Owner.Add<InterfaceRoot>().Transform;
            width = label.Size.X;
        });
        var inked = Enumerable.Range(0, 1280).Where(x => picture(new(x, 360)).R > 0.5f).ToArray();
        Assert.Equal(headless, width);
        Assert.InRange(inked[^1] - inked[0], width - 25, width);
        Assert.Equal((Red, Colour.White), (picture(new(inked[0] + 3, 360)), picture(new(inked[^1] - 3, 360))));

        static Label Write()
        {
            var label = new SceneObject("Label").Add<Label>();
            (label.Text, label.FontSize, label.Overflow) = ("[FF0000]HH[-]HH", 100, TextOverflow.Free);
            return label;
        }
    }

    /// <summary>A red box stands before black, its right edge at pixel 729: the colour at a pixel of the middle row.</summary>
    public static TheoryData<string, int, string> Effects => new()
    {
        { "none", 731, "black" }, { "none", 725, "red" }, { "grey", 640, "grey" }, { "sepia", 640, "brown" },
        { "background", 731, "dim red" }, { "radial", 735, "dim red" }, { "bloom", 731, "dim red" },
        { "focus on it", 727, "red" }, { "focus far", 728, "dim red" },
    };

    [Theory, MemberData(nameof(Effects))]
    public void Effects_change_the_picture(string effect, int x, string expected)
    {
        var colour = Draw(camera =>
        {
            Box(_ => Red);
            var eye = camera.Owner;
            if (effect == "grey") eye.Add<GreyEffect>();
            if (effect == "sepia") eye.Add<SepiaEffect>();
            if (effect == "background") eye.Add<BackgroundBlurEffect>();
            if (effect == "radial") eye.Add<RadialBlurEffect>().Density = 1;
            if (effect == "bloom") eye.Add<BloomEffect>().Threshold = 0.1f;
            if (effect.StartsWith("focus")) eye.Add<DepthOfFieldEffect>().Distance = effect == "focus far" ? 50 : 1.75f;
        })(new(x, 360));
        Assert.Equal(expected, colour switch
        {
            { R: < 0.02f } => "black",
            { G: < 0.02f, R: > 0.87f } => "red",
            { G: < 0.02f } => "dim red",
            _ => colour.R > colour.B + 0.05f ? "brown" : "grey",
        });
    }

    [Fact]
    public void A_vignette_darkens_the_corners()
    {
        var picture = Draw(camera => (camera.ClearColour, camera.Owner.Add<VignetteEffect>().Strength) = (Colour.White, 1));
        Assert.True(picture(new(640, 360)) == Colour.White && picture(new(5, 5)).R < 0.2f);
    }

    [Fact]
    public void A_picture_within_the_picture_leaves_the_card_when_nobody_sees_it()
    {
        CardCount? targets = null;
        Stage.InWindow("", Steps());
        Assert.InRange(targets!.Most, 3, 15);

        IEnumerator Steps()
        {
            Window.FrameRate = 1000;
            targets = new("Framebuffer");
            var eye = new SceneObject("Eye").Add<Camera>();
            for (var frame = 0; frame < 300; frame++)
            {
                if (frame % 10 == 0) eye.Target = new(64, 64);
                yield return Wait.FrameEnd;
                targets.Look();
            }
        }
    }

    /// <summary>One of its calls answers 0.</summary>
    [Theory]
    [InlineData("glGetIntegerv", "OpenGL 3.3 is missing")]
    [InlineData("glCheckFramebufferStatus", "cannot draw a picture of 1024 x 1024 pixels")]
    public void A_driver_that_cannot_draw_the_game_is_told_in_a_sentence(string call, string expected)
    {
        Exception? told = null;
        Stage.InWindow("", Steps());
        Assert.Contains(expected, Assert.IsType<EngineException>(told).Message);

        IEnumerator Steps()
        {
            var window = (SdlWindow)World.Current.Window;
            Nothing nothing = static (_, _) => 0;
            var answer = Marshal.GetFunctionPointerForDelegate(nothing);
            told = Record.Exception(() => new GlPicture(name => name == call ? answer : window.Function(name)));
            GC.KeepAlive(nothing);
            yield break;
        }
    }

    private delegate nint Nothing(nint first, nint second);

    /// <summary>Also where nobody manages the screen's windows, as on the one that these tests bring.</summary>
    [Fact]
    public void The_window_fills_the_screen_and_comes_back()
    {
        (int Width, int Height) screen = default;
        var sizes = new List<(int, int)>();
        Stage.InWindow("", Steps());
        Assert.Equal([(1280, 720), screen, (1280, 720)], sizes);

        IEnumerator Steps()
        {
            screen = Window.ScreenSizes[0];
            foreach (var isFull in (bool[])[false, true, false])
            {
                Window.IsFull = isFull;
                // The system answers when it likes.
                for (var frame = 0; frame < 30; frame++) yield return null;
                sizes.Add((Window.Width, Window.Height));
            }
        }
    }

    private static Transform Box(Func<Vec3, Colour> colourAt)
    {
        var renderer = new SceneObject("Box").Add<MeshRenderer>();
        renderer.Mesh = new Mesh { Points = Cube.Points, Triangles = Cube.Triangles, Colours = [.. Cube.Points.Select(colourAt)] };
        renderer.SharedMaterial = new Material(Shader.Find("Surface")!);
        return renderer.Transform;
    }

    /// <returns>The colour at a pixel, y up.</returns>
    private static Func<Vec2, Colour> Draw(Action<Camera> make)
    {
        byte[] pixels = [];
        Stage.InWindow("", Steps());
        return at => ((int)at.Y * 1280 + (int)at.X) * 4 is var i
            ? new Colour(pixels[i] / 255f, pixels[i + 1] / 255f, pixels[i + 2] / 255f) : default;

        IEnumerator Steps()
        {
            var camera = new SceneObject("Camera").Add<Camera>();
            (camera.Clear, camera.ClearColour) = (CameraClear.Colour, Colour.Black);
            camera.Transform.Position = new Vec3(0, 0, -2);
            Scenes.Active.Surroundings.Ambient = Colour.White;
            make(camera);
            yield return null;
            yield return Wait.FrameEnd;
            var captured = Texture.From(World.Current.Picture!.Capture())!;
            captured.CopyPixels(pixels = new byte[captured.Width * captured.Height * 4]);
        }
    }
}
