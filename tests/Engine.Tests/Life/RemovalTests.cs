namespace Engine.Tests;

public sealed class RemovalTests : EngineTest
{
    public RemovalTests() => Recorder.Seen.Clear();

    [Fact]
    public void The_destroyed_is_absent_at_once_and_gone_after_the_frame()
    {
        var parent = Make("parent");
        var o = Make("o", parent);
        SceneObject stays = Make("stays", o), goes = Make("goes", o);
        var part = o.Add<Recorder>();
        var key = new Dictionary<object, int> { [o] = 1, [part] = 2 };
        part.Act = (self, hook) =>
        {
            if (hook != "disabled")
                return;
            Assert.True(self == null);
            Assert.Same(self, self!.Get<Recorder>());
            Assert.Equal(goes, self!.Below<Transform>()!.ChildAt(0).Owner);
        };
        Host.Run();

        o.Destroy();
        Assert.True(o == null && part == null && !o.Alive() && part.OrNull() is null);
        Assert.Equal((0, null, null), (parent.Transform.ChildCount, parent.Below<Recorder>(), Scenes.Find("o")));
        Assert.Equal((1, 2), (key[o!], key[part!]));
        stays.Transform.MoveUnder(null, true);
        Host.Run();

        Assert.True(stays != null && goes == null && stays.InScene && !goes!.InScene);
        Assert.Equal("o", o!.Name);
        foreach (var use in (Action[])
        [
            () => o.Transform.Position = Vec3.One, () => o.Add<Recorder>(), () => o.Copy(), () => stays.Transform.Parent = o.Transform,
            () => part!.StartRoutine(Array.Empty<int>().GetEnumerator()), () => o.IsActive = false,
        ])
            Assert.Throws<EngineException>(use);
        Assert.Equal(2, Host.Census().Objects);
    }

    [Fact]
    public void Last_hooks_run_from_the_parent_down_and_may_rescue_a_child()
    {
        var o = Make("o");
        SceneObject child = Make("child", o), saved = Make("saved", o);
        foreach (var each in (SceneObject[])[o, child, saved])
            each.Add<Recorder>();
        o.Get<Recorder>()!.Act = (_, hook) => { if (hook == "disabled") saved.Transform.MoveUnder(null, false); };
        Recorder.Take();
        o.DestroyNow();
        Assert.Equal("o.disabled child.disabled o.destroyed child.destroyed", Recorder.Take());
        Assert.True(saved.InScene && saved.Get<Recorder>() != null);
    }

    [Fact]
    public void One_component_can_go_alone_also_in_its_own_hook()
    {
        var o = Make("o");
        var first = o.Add<Recorder>();
        var second = o.Add<Recorder>();
        first.Act = (self, hook) => { if (hook == "frame") self.DestroyNow(); };
        Host.Run(2);
        Assert.Equal(second, Assert.Single(o.GetAll<Recorder>()));
        Assert.Equal(3, Recorder.Seen.Count(s => s == "o.frame"));
    }

    [Fact]
    public void Nothing_begins_on_what_was_destroyed()
    {
        var o = Make("o");
        o.Add<Recorder>().Act = (self, _) => self.CallLater(() => Recorder.Seen.Add("later"), 0);
        Recorder.Take();
        o.Destroy();
        Assert.True(o.Add<Recorder>() == null);
        Host.Run(3);
        Assert.Equal("o.disabled o.destroyed", Recorder.Take());
        Assert.Throws<EngineException>(() => Make("other").Copy(o.Transform));
    }
}
