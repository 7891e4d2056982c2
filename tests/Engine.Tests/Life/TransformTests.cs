namespace Engine.Tests;

public sealed class TransformTests : EngineTest
{
    private static void Near(Vec3 expected, Vec3 actual) =>
        Assert.True(Vec3.Distance(expected, actual) < 1e-4f, $"{actual} in place of {expected}");

    [Fact]
    public void Moving_keeps_the_world_or_the_local_values()
    {
        var parent = Make("parent").Transform;
        (parent.Position, parent.Euler, parent.LocalScale) = (new(10, 0, 0), new(0, 90, 0), new(2, 2, 2));
        var child = Make("child").Transform;
        (child.Position, child.Euler) = (new(10, 0, 4), new(0, 45, 0));

        child.MoveUnder(parent, true);
        Near(new(10, 0, 4), child.Position);
        Near(new(-2, 0, 0), child.LocalPosition);
        Near(Vec3.One, child.WorldScale);
        Near(Vec3.One / 2, child.LocalScale);
        Near(new(0, 45, 0), child.Euler);
        child.MoveUnder(null, false);
        Near(new(-2, 0, 0), child.Position);

        child.MoveUnder(parent, false);
        parent.Position = Vec3.Zero;
        Near(new(0, 0, 4), child.Position);
        Near(new(1, 2, 3), child.ToLocal(child.ToWorld(new(1, 2, 3))));
        parent.LocalScale = new(-1, 1, 1);
        Near(new(0, 0, -2), child.Position);
        Assert.Throws<EngineException>(() => parent.Parent = child);
    }

    [Fact]
    public void Children_keep_their_order_without_the_destroyed()
    {
        var parent = Make("p");
        foreach (var name in (string[])["a", "b", "c", "d"])
            Make(name, parent);
        string Names() => string.Concat(parent.Transform.Children.Select(t => t.Owner.Name));
        parent.Child("b")!.Owner.Destroy();
        Assert.Equal(("acd", "c", 2), (Names(), parent.Transform.ChildAt(1).Owner.Name, parent.Child("d")!.Place));
        parent.Child("d")!.Place = 0;
        parent.Child("a")!.Place = 9;
        Assert.Equal("dca", Names());
        Host.Run();
        Assert.Equal("dca", Names());
    }

    [Fact]
    public void Searches_go_depth_first_through_what_is_on_below_their_root()
    {
        var root = Make("root", active: false);
        SceneObject a = Make("a", root), off = Make("off", a, false), deep = Make("deep", off), b = Make("b", root);
        foreach (var o in (SceneObject[])[deep, b])
            o.Add<Recorder>();
        Assert.Equal((b, deep), (root.Below<Recorder>()!.Owner, root.Below<Recorder>(true)!.Owner));
        Assert.Equal((null, b), (Make("far", Make("off", b, false)).Above<Recorder>(), b.Child("off/far")!.Above<Recorder>(true)!.Owner));
        Assert.Equal(["root", "a", "b"], root.AllBelow<Transform>().Select(t => t.Owner.Name));
        Assert.Equal((deep.Transform, b.Transform, null),
            (root.Child("a/off/deep"), root.Transform.ChildStarting("b"), root.Child("deep")));
        Assert.Equal((null, null, 0), (Scenes.Find("b"), Scenes.First<Recorder>(), Scenes.All<Recorder>().Length));
        Assert.Equal("Component Not Found. (self:'a', type:'Recorder')",
            Assert.Throws<EngineException>(() => a.Require<Recorder>()).Message);
        root.IsActive = true;
        Assert.Equal(b, Assert.Single(Scenes.All<Recorder>()).Owner);
    }
}
