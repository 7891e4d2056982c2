namespace Engine.Tests;

public sealed class CopyTests : EngineTest
{
    [Filled]
    private sealed class Entry
    {
        public string Text = "";
        public SceneObject? Target;
    }

    private struct Link
    {
        public Transform? To;
        public int Weight;
    }

    private sealed class Filled : Component
    {
        public int Number;
        public Transform? Inside, Outside;
        public List<Entry> Entries = [];
        public Link[] Links = [];
        public Curve Curve = new();
        public object? Shared;
        public Action? Handler;
        public Dictionary<int, int> Table = [];
        public readonly List<int> Own = [];
        [Filled]
        private string m_secret = "";
        private string unmarked = "";
        [field: Filled]
        public float Speed { get; set; }
        public string Secret { get => m_secret + unmarked; set => m_secret = unmarked = value; }
    }

    [Fact]
    public void A_copy_carries_what_templates_fill_and_refers_to_itself()
    {
        var outside = Make("outside").Transform;
        var source = Make("source", active: false);
        var child = Make("child", source);
        child.Transform.LocalPosition = new(1, 2, 3);
        var part = source.Add<Filled>();
        part.IsOn = false;
        (part.Number, part.Speed, part.Secret, part.Inside, part.Outside) = (7, 1.5f, "s", child.Transform, outside);
        part.Entries = [new() { Text = "a", Target = child }];
        part.Links = [new() { To = child.Transform, Weight = 2 }];
        part.Curve = Curve.Straight(0, 0, 1, 5);
        part.Shared = new object();
        part.Handler = () => { };
        part.Table[1] = 1;
        part.Own.Add(4);

        var copy = source.Copy();
        var to = copy.Get<Filled>()!;
        var twin = copy.Child("child")!;
        Assert.Equal(("source", false, false, 7, 1.5f, "s"), (copy.Name, copy.IsActive, to.IsOn, to.Number, to.Speed, to.Secret));
        Assert.Equal((twin, outside, twin.Owner, twin), (to.Inside, to.Outside, to.Entries[0].Target, to.Links[0].To));
        Assert.NotSame(child.Transform, twin);
        Assert.Equal((new Vec3(1, 2, 3), 2, 5f), (twin.LocalPosition, to.Links[0].Weight, to.Curve.At(1)));
        Assert.Same(part.Shared, to.Shared);
        Assert.Equal((null, 0, 4), (to.Handler, to.Table.Count, Assert.Single(to.Own)));

        to.Entries[0].Text = "b";
        to.Curve.Keys.Clear();
        to.Own.Clear();
        Assert.Equal(("a", 1f, 1), (part.Entries[0].Text, part.Curve.Duration, part.Own.Count));
    }

    [Fact]
    public void A_copy_below_a_template_belongs_to_it()
    {
        var template = new Template("t");
        var part = new Template("part").Copy(template.Transform);
        Assert.True(!part.InScene && Scenes.Find("part") == null);
        Assert.Throws<EngineException>(() => part.Transform.MoveUnder(Make("live").Transform, true));
        Assert.True(template.Copy().Child("part")!.Owner.InScene);
    }

    [Fact]
    public void A_copy_leaves_out_what_was_destroyed_and_may_stand_below_its_source()
    {
        var source = Make("source");
        Make("gone", source).Destroy();
        source.Add<Filled>().Destroy();
        var copy = source.Copy(Make("kept", source).Transform);
        Assert.Equal(["source", "kept"], copy.AllBelow<Transform>().Select(t => t.Owner.Name));
        Assert.Null(copy.Get<Filled>());
    }
}
