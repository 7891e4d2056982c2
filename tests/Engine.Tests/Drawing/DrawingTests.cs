using System.Numerics;

namespace Engine.Tests;

public class DrawingTests : EngineTest
{
    private static readonly Vertex[] triangle = new Vertex[3];
    private static readonly ushort[] corners = [0, 1, 2];

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void The_camera_says_where_a_point_is_drawn_and_finds_it_again(bool orthographic)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        (camera.Orthographic, camera.Viewport) = (orthographic, new Rect(0.25f, 0, 0.5f, 1));
        camera.Transform.Position = new Vec3(3, 2, -8);
        camera.Transform.Euler = new Vec3(10, -20, 5);
        foreach (var point in (Vec3[])[new(0, 0, 0), new(2, 1, 5), new(-4, 3, 1)])
        {
            var drawn = Vector4.Transform(new Vector4(point.X, point.Y, point.Z, 1), camera.Projection);
            var said = camera.ToViewport(point);
            Assert.Equal(drawn.X / drawn.W * 0.5f + 0.5f, said.X, 4);
            Assert.Equal(drawn.Y / drawn.W * 0.5f + 0.5f, said.Y, 4);
            Assert.InRange(drawn.Z / drawn.W, -1, 1);
            var screen = camera.ToScreen(point);
            Assert.InRange(Vec3.Distance(point, camera.FromScreen(screen)), 0, 1e-3f);
            var ray = camera.RayAt(screen);
            Assert.InRange(Vec3.Cross(point - ray.Origin, ray.Direction).Length, 0, 1e-3f);
        }
        var behind = camera.ToScreen(camera.Transform.Position - camera.Transform.Forward * 3);
        Assert.Equal(-3, behind.Z, 3);
        Assert.True(float.IsFinite(camera.ToScreen(camera.Transform.Position).X));
    }

    [Theory]
    [InlineData(1, 1)]
    [InlineData(0.5f, 1)]
    [InlineData(1, 0.8f)]
    public void A_part_of_the_window_distorts_nothing(float width, float height)
    {
        var camera = new SceneObject("Camera").Add<Camera>();
        camera.Viewport = new Rect(0, 0, width, height);
        var (middle, beside, above) = (camera.ToScreen(new(0, 0, 5)), camera.ToScreen(new(1, 0, 5)), camera.ToScreen(new(0, 1, 5)));
        Assert.Equal(beside.X - middle.X, above.Y - middle.Y, 2);
    }

    [Fact]
    public void Things_are_drawn_by_queue_then_order_then_from_far_to_near()
    {
        var haze = new Material(Shader.Find(EffectShader.Haze)!) { Name = "haze" };
        var late = new Material(haze) { Name = "late", Queue = 3100 };
        var solid = new Material(Shader.Find("Surface")!) { Name = "solid" };
        var list = new DrawList(new FrameData());
        list.Begin(new SceneObject("Camera").Add<Camera>());
        Add(late, 1);
        Add(new Material(haze) { Name = "near" }, 5);
        Add(new Material(haze) { Name = "front" }, 50, 1);
        Add(new Material(haze) { Name = "far" }, 9);
        Add(solid, 7);
        Add(late, 2, queue: 2900);
        list.Sort();
        Assert.Equal(["solid", "late", "far", "near", "front", "late"], list.Batches.ToArray().Select(b => b.Material.Name));

        void Add(Material material, float distance, int order = 0, int queue = 0) =>
            list.Add(triangle, corners, material, order, queue, new Vec3(0, 0, distance));
    }

    [Fact]
    public void Figures_come_before_things_and_the_land_and_what_fades_after_it()
    {
        var list = new DrawList(new FrameData());
        list.Begin(Make("Camera").Add<Camera>());
        var owner = Make("Figure").Add<MeshRenderer>();
        Mesh Shape() => new() { Points = new Vec3[3], Triangles = [0, 1, 2] };
        Material Look(string name) => new(Shader.Find("Surface")!) { Name = name };
        var (fading, land) = (Look("fading"), Shape());
        fading.Set(MaterialProperty.GlobalAlpha, 0.5f);
        land.IsScenery = true;
        list.Add(Shape(), Matrix.One, fading, null);
        list.Add(land, Matrix.One, Look("land"), null);
        list.Add(Shape(), Matrix.One, Look("thing"), null);
        list.AddBent(Shape(), 0, Matrix.One, Look("figure"), owner, 0);
        list.Sort();
        Assert.Equal(["figure", "thing", "land", "fading"], list.Batches.ToArray().Select(b => b.Material.Name));
    }

    [Fact]
    public void Neighbours_that_look_alike_are_drawn_at_once()
    {
        var frame = new FrameData();
        var list = new DrawList(frame);
        list.Begin(new SceneObject("Camera").Add<Camera>());
        var material = new Material(Shader.Find("Surface")!);
        var mesh = new Mesh { Points = new Vec3[3], Triangles = [0, 1, 2] };
        for (int i = 0; i < 3; i++)
        {
            list.Add(mesh, Matrix.From(new Vec3(i, 0), Quat.None, Vec3.One), material, null);
            list.Add(triangle, corners, material);
        }
        list.Add(mesh, Matrix.From(Vec3.Zero, Quat.None, new Vec3(-1, 1, 1)), material, null);
        list.Sort();
        // Triangles of the frame, three copies, and the mirrored one, whose faces are turned round.
        Assert.Equal([(9, 0, false), (3, 3, false), (3, 1, true)],
            list.Batches.ToArray().Select(b => (b.Indices, b.Instances, b.IsMirrored)));
        Assert.Equal(Enumerable.Range(0, 9), frame.Triangles.ToArray());
    }

    [Fact]
    public void A_renderer_copies_its_material_when_it_is_asked_for_its_own()
    {
        int tint = Names.Hash("_TintColor");
        var shared = new Material(Shader.Find("Surface")!);
        var (a, b) = (Make("A").Add<MeshRenderer>(), Make("B").Add<MeshRenderer>());
        (a.SharedMaterial, b.SharedMaterial) = (shared, shared);
        a.Material!.Set(tint, Colour.Black);
        Assert.Same(a.Material, a.SharedMaterial);
        Assert.Equal(Colour.White, b.SharedMaterial!.Colour(tint));
        Assert.Null(Make("C").Add<MeshRenderer>().Material);
    }

    [Fact]
    public void Spots_on_the_ground_lie_side_by_side_but_not_below_what_is_carried()
    {
        var mount = Make("Mount");
        var rider = Make("Rider", mount);
        BlobShadow fore = Spot(mount), hind = Spot(mount), carried = Spot(rider);
        var frame = new FrameData();
        var list = new DrawList(frame);
        list.Begin(Make("Camera").Add<Camera>());
        Assert.Equal([4, 8, 8], new[] { fore, hind, carried }.Select(Drawn));

        BlobShadow Spot(SceneObject below) => Make("Spot", below).Add<BlobShadow>();

        int Drawn(BlobShadow spot)
        {
            spot.Draw(list);
            return frame.Vertices.Length;
        }
    }

    [Fact]
    public void Only_effects_exist_seen_through_everything()
    {
        Assert.Null(Shader.Find("Surface_NoZTest"));
        Assert.Null(Shader.Find("Nothing"));
        Assert.Same(Shader.Find(EffectShader.Glow + "_NoZTest"), Shader.Find(EffectShader.Glow + "_NoZTest"));
    }
}
