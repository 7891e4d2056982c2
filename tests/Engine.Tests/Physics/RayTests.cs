namespace Engine.Tests;

public sealed class RayTests : EngineTest
{
    private static readonly Ray Ahead = new(Vec3.Zero, Vec3.Forward);

    private static T Place<T>(Vec3 at, string name = "target") where T : Collider
    {
        var o = Make(name);
        o.Transform.Position = at;
        return o.Add<T>();
    }

    [Fact]
    public void Each_shape_is_hit_on_its_near_side_and_never_from_inside()
    {
        var box = Place<BoxCollider>(new(0, 0, 10));
        (box.Size, box.Transform.LocalScale) = (new(1, 1, 2), new(-3, 1, 2));
        var ball = Place<SphereCollider>(new(20, 0, 10));
        ball.Transform.LocalScale = new(1, 1, 4);
        var floor = Place<MeshCollider>(new(0, -5, 0));
        floor.Mesh = new() { Points = [new(-9, 0, -9), new(9, 0, -9), new(9, 0, 9), new(-9, 0, 9)], Triangles = [0, 1, 2, 0, 2, 3] };

        foreach (var (ray, expected, distance, normal) in ((Ray, Collider, float, Vec3)[])
        [
            (Ahead, box, 8, -Vec3.Forward),
            (new(new(1.4f, 0, 20), -Vec3.Forward), box, 8, Vec3.Forward),
            (new(new(20, 0, 0), Vec3.Forward), ball, 8, -Vec3.Forward),
            (new(new(8, 0, 8), -Vec3.Up), floor, 5, Vec3.Up),
            (new(new(8, -9, 8), Vec3.Up), floor, 4, -Vec3.Up),
        ])
        {
            Assert.True(Engine.Physics.Ray(ray, out var hit));
            Assert.Equal(expected, hit.Collider);
            Assert.Equal(distance, hit.Distance, 1e-4f);
            Assert.True(hit.Normal == normal && hit.Point == ray.At(hit.Distance), $"{hit.Normal} at {hit.Point}");
            Assert.False(Engine.Physics.Ray(ray, out _, distance - 0.01f));
        }
        foreach (var from in (Vec3[])[new(0, 0, 10), new(20, 0, 10), new(0, 0, 13), new(1.6f, 0, 0)])
            Assert.False(Engine.Physics.Ray(new(from, Vec3.Forward), out _));
    }

    [Fact]
    public void Colliders_follow_their_objects_and_count_only_while_seen()
    {
        var bone = Make("bone");
        var head = Place<BoxCollider>(new(0, 0, 5), "head");
        head.Transform.Parent = bone.Transform;
        var wall = Place<BoxCollider>(new(0, 0, 9), "wall");
        wall.Owner.Layer = 31;
        string First(uint mask = uint.MaxValue) => Engine.Physics.Ray(Ahead, out var hit, mask: mask) ? hit.Collider.Owner.Name : "none";

        Assert.Equal(("head", "wall", 2), (First(), First(1u << 31), Engine.Physics.RayAll(Ahead).Length));
        bone.Transform.Position = new(3, 0, 0);
        Assert.Equal("wall", First());
        head.Centre = new(-3, 0, 0);
        Assert.Equal("head", First());
        head.IsOn = false;
        Assert.True(First() == "wall" && head.Bounds.IsEmpty);
        head.IsOn = true;
        bone.Destroy();
        Assert.Equal("wall", First());
        wall.Transform.LocalScale = new(1, 0, 1);
        Assert.Equal("none", First());
    }

    [Fact]
    public void A_ray_finds_the_head_where_the_animation_has_put_it()
    {
        var figure = Make("figure");
        figure.Transform.Position = new(0, -1, 5);
        var head = Place<SphereCollider>(new(-1, -1, 5), "head");
        head.Transform.Parent = Make("Neck", figure).Transform;
        figure.Add<StateAnimator>().Controller = new AnimationText(
            "clip Rise 1 hold\n0 Neck turn 0 0 -90\ncontroller C\nlayer L\nstate Rise").Controller;
        Assert.False(Engine.Physics.Ray(Ahead, out _));
        Host.Run();
        Assert.True(Engine.Physics.Ray(Ahead, out var hit) && hit.Collider == head);
        head.Owner.IsActive = false;
        Assert.False(Engine.Physics.Ray(Ahead, out _));
    }
}
