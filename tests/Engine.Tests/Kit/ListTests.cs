namespace Engine.Tests;

public sealed class ListTests : KitTest
{
    /// <summary>A list whose rows are used again, as the game's own lists do it: it overrides what the scroll view offers.</summary>
    private sealed class Recycler : ScrollView
    {
        public const int Columns = 3, Count = 100;
        public const float Cell = 50;
        public readonly List<int> Rows = [.. Enumerable.Range(0, 15)];
        public int Moves;

        public override Box ContentBounds => Box.Between(new(-75, 100 - Count / Columns * Cell), new(75, 100));

        public override void MoveRelative(Vec3 by)
        {
            base.MoveRelative(by);
            Moves++;
            var last = Columns * (int)MathF.Ceiling((200 + Transform.LocalPosition.Y) / Cell) - 1;
            var further = last - Rows[^1];
            for (var i = 0; i < Rows.Count && further > 0; i++) Rows[i] += further;
        }
    }

    private T List<T>(int rows, Vec2? view = null) where T : ScrollView
    {
        var o = Make("List", Root);
        var size = view ?? new Vec2(150, 200);
        o.Add<Panel>().Clip = new Rect(-size.X / 2, -size.Y / 2, size.X, size.Y);
        for (var i = 0; i < rows; i++)
        {
            var row = Make($"Row{i}", o);
            row.Transform.LocalPosition = new(0, -i * 50);
            row.Add<Widget>().Size = new(150, 50);
            row.Add<BoxCollider>();
        }
        var list = o.Add<T>();
        Host.Run();
        return list;
    }

    private static float Top(ScrollView list) => list.View.Top - list.ContentBounds.Max.Y;

    [Fact]
    public void A_list_starts_at_its_top_follows_the_finger_and_springs_back()
    {
        var list = List<ScrollView>(10);
        list.ResetPosition();
        Assert.Equal((0, 75f), (Top(list), list.Transform.LocalPosition.Y));
        list.SetDragAmount(0, 1);
        Assert.Equal((-300, -list.Panel.ClipOffset.Y), (Top(list), list.Transform.LocalPosition.Y));

        list.ResetPosition();
        var stopped = 0;
        list.Stopped.Add(() => stopped++);
        Host.Drag("List/Row1", new(30, -60));
        Assert.True(Top(list) > 0);
        Host.Until(() => stopped == 1 && Top(list) == 0, "the list did not spring back to its top", 3);

        Host.Drag("List/Row3", new(0, 90));
        Assert.True(list.Transform.LocalPosition.X == 0 && Top(list) < -90);

        var small = List<ScrollView>(2);
        small.SetDragAmount(1, 1);
        Assert.Equal(0, Top(small));
    }

    [Fact]
    public void A_flick_runs_on_and_a_finger_that_rested_leaves_the_list_where_it_is()
    {
        var list = List<ScrollView>(40);
        var (flicked, rested) = (Glide(0), Glide(10));
        Assert.True(flicked > 100 && rested < 1, $"after the flick {flicked}, after the rest {rested}");

        float Glide(int frames)
        {
            list.ResetPosition();
            Host.HoldDown("List/Row1");
            var from = Input.Pointer;
            for (var i = 1; i <= 3; i++) Host.PointAt(from + new Vec2(0, 20 * i));
            Host.Run(frames);
            Host.LetGo();
            var left = Top(list);
            Host.Run(60);
            return left - Top(list);
        }
    }

    /// <summary>It once stood askew, and the arrows that turn the pages stayed away.</summary>
    [Fact]
    public void A_page_that_is_touched_on_its_way_still_comes_to_rest_in_the_centre()
    {
        var list = List<ScrollView>(10, new(150, 50));
        var rests = 0;
        list.Owner.Add<CentreOnChild>().Finished.Add(() => rests++);
        Host.Drag("List/Row0", new(0, 40));
        Host.Press(new Vec2(640, 360));
        Host.Until(() => rests == 1, "the page did not come to rest", 2);
    }

    /// <summary>Two fingers on a touchpad; a wheel has only the other way.</summary>
    [Fact]
    public void Steps_to_the_right_show_what_lies_to_the_right()
    {
        var list = List<ScrollView>(1, new(50, 50));
        list.Movement = ScrollMovement.Horizontal;
        list.ResetPosition();
        var start = list.Transform.LocalPosition.X;
        Host.PointAt(new Vec2(640, 360));
        World.Current.Sent.Enqueue(new(InputKind.Wheel, new(1, 0)));
        Host.Run(60);
        Assert.InRange(start - list.Transform.LocalPosition.X, 50, 75);
    }

    [Fact]
    public void Rows_can_be_used_again_by_overriding_the_list()
    {
        var list = List<Recycler>(0);
        list.MoveRelative(new(0, 2.5f * Recycler.Cell));
        Assert.Equal(Enumerable.Range(6, 15), list.Rows);

        // A spring moves the list through the same operation, and the view stays in place.
        var done = 0;
        Spring.Begin(list.Owner, new(0, 400), 13, () => done++);
        Host.Until(() => done == 1, "the spring did not end", 3);
        Assert.Equal((new Vec3(0, 400), new Vec2(0, -400)), (list.Transform.LocalPosition, list.Panel.ClipOffset));
        Assert.True(list.Moves > 5 && list.Rows[^1] == 35);
    }

    /// <summary>Content from..to in a view from -100 to 100, and the smallest move that sets it right.</summary>
    [Theory]
    [InlineData(-300, 50, 50)]
    [InlineData(-90, 400, -10)]
    [InlineData(-150, 150, 0)]
    [InlineData(20, 120, -20)]
    [InlineData(-130, -30, 30)]
    [InlineData(0, 50, 0)]
    public void Content_is_moved_as_little_as_needed(float from, float to, float by)
    {
        var panel = Make("Panel", Root).Add<Panel>();
        panel.Clip = new(-100, -100, 200, 200);
        Assert.Equal(new Vec2(0, by), panel.ConstrainOffset(new(0, from), new(0, to)));
    }

    [Fact]
    public void A_grid_places_children_in_order_and_a_text_list_keeps_its_view()
    {
        var grid = Make("Grid", Root).Add<Grid>();
        (grid.PerLine, grid.Cell) = (2, new(10, 20));
        for (var i = 0; i < 4; i++) Make($"{i}", grid.Owner, i != 1);
        grid.Arrange();
        Assert.Equal([new(0, 0), new(10, 0), new(0, -20)], new[] { "0", "2", "3" }.Select(n => (Vec2)grid.Child(n)!.LocalPosition));

        var lines = Make("Lines", Root).Add<TextList>();
        lines.Label = Make("Label", lines.Owner).Add<Label>();
        (lines.Label.Size, lines.Label.FontSize) = (new(400, 78), 20);
        for (var i = 0; i < 10; i++) lines.Add($"[FF0000]line {i}[-]");
        Assert.Equal(["line 7", "line 8", "line 9"], Markup.Strip(lines.Label.Text).Split('\n'));
        lines.Scroll = 1;
        lines.Add("new");
        Assert.StartsWith("line 0", Markup.Strip(lines.Label.Text));
        lines.Scroll = 0;
        Assert.EndsWith("new", lines.Label.Text);
    }

    [Fact]
    public void Anchors_hold_edges_at_the_window_and_follow_its_size()
    {
        var bar = Make("Bar", Root).Add<Widget>();
        (bar.Size, bar.Left, bar.Right) =
            (new(100, 40), new() { ToScreen = true, Offset = 10 }, new() { ToScreen = true, Share = 1, Offset = -10 });
        bar.Top = new() { ToScreen = true, Share = 1 };
        // Whoever shows a screen may ask for its sizes before it is first drawn.
        Assert.Equal((new Vec2(1260, 40), new Vec3(0, 340)), (bar.Size, bar.Transform.LocalPosition));
        Host.Run();
        Window.Resize(1600, 720, false);
        Host.Run(2);
        Assert.Equal(1580, bar.Size.X);
    }
}
