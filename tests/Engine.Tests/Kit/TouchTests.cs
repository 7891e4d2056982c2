namespace Engine.Tests;

public sealed class TouchTests : KitTest
{
    private sealed class Hearer : Component, IPress, IClick, IDrag, IDoubleClick
    {
        public readonly List<string> Heard = [];
        public void OnPress(bool down) => Heard.Add(down ? "press" : "release");
        public void OnClick() => Heard.Add("click");
        public void OnDoubleClick() => Heard.Add("double");
        public void OnDragStart() => Heard.Add("start");
        public void OnDrag(Vec2 movement) => Heard.Add("drag");
        public void OnDragEnd() => Heard.Add("end");
    }

    private static T Area<T>(string name, SceneObject parent, float size = 100) where T : Widget, new()
    {
        var o = Make(name, parent);
        var widget = o.Add<T>();
        widget.Size = new(size, size);
        o.Add<BoxCollider>();
        return widget;
    }

    private SceneObject Panel(string name, int depth = 0, float z = 0, int order = 0)
    {
        var o = Make(name, Root);
        o.Transform.LocalPosition = new(0, 0, z);
        var panel = o.Add<Panel>();
        (panel.Depth, panel.SortingOrder) = (depth, order);
        return o;
    }

    [Fact]
    public void The_frontmost_takes_the_touch_and_every_component_hears_it_in_order()
    {
        var behind = Area<Widget>("Behind", Panel("Far")).Owner;
        var front = Area<Widget>("Front", Panel("Near", z: -61)).Owner;
        var (first, second, hidden) = (front.Add<Hearer>(), front.Add<Hearer>(), behind.Add<Hearer>());
        var any = new List<string>();
        AnyTouch.Clicked += o => any.Add("any " + o?.Name);
        TouchListener.Of(front).Clicked = o => any.Add("listener " + o.Name);
        Host.Run();

        Host.Press("Front");
        Host.Press("Front");
        Assert.Equal(["press", "release", "click", "press", "release", "click", "double"], first.Heard);
        Assert.Equal(first.Heard, second.Heard);
        Assert.Equal(["listener Front", "any Front"], any[..2]);
        Assert.Empty(hidden.Heard);
        Assert.Contains("covered by 'Root/Near/Front'", Assert.Throws<EngineException>(() => Host.Press("Behind")).Message);

        first.Heard.Clear();
        Host.Drag("Front", new(60, 0));
        Assert.Equal(["press", "start", "drag", "drag", "drag", "end", "release"], first.Heard);
    }

    /// <summary>Each case: two panels with depth, z and sorting order; the second must be in front.</summary>
    [Theory]
    [InlineData(0, 0, 0, 1, 0, 0)]
    [InlineData(0, 0, 0, 0, -1, 0)]
    [InlineData(0, 0, 0, 0, 0, 0)]
    [InlineData(9, -9, 0, 0, 0, 1)]
    public void Panels_lie_by_sorting_order_depth_nearness_and_age(int depth1, float z1, int order1, int depth2, float z2, int order2)
    {
        Area<Widget>("One", Panel("P1", depth1, z1, order1));
        var two = Area<Widget>("Two", Panel("P2", depth2, z2, order2)).Owner;
        Host.Run();
        Assert.Equal(two, World.Current.Interface.TakerAt(new(640, 360)));
    }

    [Fact]
    public void Within_a_panel_depth_and_tree_decide_and_inner_panels_come_last()
    {
        var panel = Panel("P");
        var high = Area<Widget>("High", panel);
        high.Depth = 5;
        Area<Widget>("Low", panel);
        Host.Run();
        SceneObject? Taker() => World.Current.Interface.TakerAt(new(640, 360));
        Assert.Equal(high.Owner, Taker());

        var inner = Make("Inner", panel);
        inner.Add<Panel>().SortingOrder = -1;
        var deep = Area<Widget>("Deep", inner).Owner;
        Host.Run();
        Assert.Equal(high.Owner, Taker());
        inner.Get<Panel>()!.SortingOrder = 0;
        Host.Run();
        Assert.Equal(deep, Taker());

        inner.Get<Panel>()!.Clip = new(100, 0, 50, 50);
        Host.Run();
        Assert.Equal(high.Owner, Taker());
        high.Transform.LocalScale = new(1, 1, 0);
        Assert.Equal("Low", Taker()!.Name);
    }

    [Fact]
    public void Things_of_the_scene_are_touched_through_their_camera_where_no_widget_covers_them()
    {
        var eye = Make("Eye");
        eye.Add<Camera>().Depth = -1;
        eye.Add<EventCamera>();
        var target = Make("Target");
        target.Transform.LocalPosition = new(0, 0, 10);
        target.Add<BoxCollider>();
        var heard = target.Add<Hearer>();
        Host.Run();
        Host.Press("Target");
        Assert.Equal(["press", "release", "click"], heard.Heard);

        var cover = Area<Widget>("Cover", Panel("P"));
        Host.Run();
        Assert.Contains("covered by", Assert.Throws<EngineException>(() => Host.Press("Target")).Message);
        cover.Alpha = 0;
        eye.Get<EventCamera>()!.EventMask = 0;
        Assert.Null(World.Current.Interface.TakerAt(new(640, 360)));
    }

    [Fact]
    public void A_button_clicks_while_the_games_time_stands_still()
    {
        var clicks = 0;
        Area<Widget>("Button", Panel("P")).Owner.Add<Button>().Clicked.Add(() => clicks++);
        Clock.Scale = 0;
        Host.Run();
        Host.Press("Button");
        Assert.Equal(1, clicks);
    }
}
