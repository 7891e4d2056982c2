namespace Engine.Tests;

public sealed class ControlTests : KitTest
{
    private T Put<T>(string name, Vec2 size, Vec2 at = default, SceneObject? parent = null) where T : Component
    {
        var o = Make(name, parent ?? Root);
        o.Transform.LocalPosition = at;
        o.Add<Widget>().Size = size;
        o.Add<BoxCollider>();
        return o.Add<T>();
    }

    [Fact]
    public void A_toggle_tells_of_presses_only_after_its_group_has_settled()
    {
        var (first, second) = (Put<Toggle>("First", new(50, 50), new(-100, 0)), Put<Toggle>("Second", new(50, 50), new(100, 0)));
        (first.Group, second.Group) = (7, 7);
        var seen = new List<(bool, bool)>();
        first.Pressed.Add(() => seen.Add((first.Value, second.Value)));
        second.Value = true;
        first.Value = true;
        Assert.Empty(seen);
        Assert.Equal((false, first), (second.Value, Toggle.AnyOn(7)));

        second.Value = true;
        Host.Run();
        Host.Press("First");
        Host.Press("First");
        Assert.Equal([(true, false), (true, false)], seen);

        // The one that was chosen while the group was hidden stays chosen.
        first.Owner.IsActive = second.Owner.IsActive = false;
        second.Value = true;
        first.Owner.IsActive = second.Owner.IsActive = true;
        Assert.Equal((false, true), (first.Value, second.Value));
    }

    [Fact]
    public void A_slider_tells_of_real_changes_and_follows_the_finger()
    {
        var slider = Put<Slider>("Slider", new(200, 20));
        int changes = 0, ends = 0;
        slider.Changed.Add(() => changes++);
        slider.DragEnded.Add(() => ends++);
        slider.Value = 0.5f;
        slider.Value = 0.5f;
        slider.Value = 3;
        Assert.Equal((2, 0, 1f), (changes, ends, slider.Value));
        Host.Run();
        Host.Drag("Slider", new(-50, 0));
        Assert.Equal((0.25f, 1), (slider.Value, ends));

        // The second finger, while the first one lies elsewhere.
        foreach (var touch in new InputEvent[] { new(InputKind.ButtonDown, new(10, 10)), new(InputKind.FingerDown, new(690, 360)) })
        {
            World.Current.Sent.Enqueue(touch);
            Host.Run();
        }
        Assert.Equal(0.75f, slider.Value);
    }

    [Fact]
    public void A_button_that_is_off_hears_nothing()
    {
        var button = Put<Button>("Button", new(80, 40));
        var heard = new List<string>();
        button.Clicked.Add(() => heard.Add(Button.Current!.Owner.Name));
        Host.Run();
        Host.Press("Button");
        button.IsOn = false;
        Host.Run();
        Host.Press("Button");
        Assert.Equal(["Button"], heard);
    }

    [Fact]
    public void A_button_that_is_hidden_under_the_finger_comes_back_unpressed()
    {
        var button = Put<Button>("Button", new(80, 40));
        button.Face = Make("Face", button.Owner).Add<Sprite>();
        button.Pressed.Add(() => button.Owner.IsActive = false);
        Host.Run();
        Host.Press("Button");
        button.Owner.IsActive = true;
        Host.Run();
        Assert.Equal(Colour.White, button.Face.Colour);
    }

    [Fact]
    public void A_text_field_takes_typing_pasting_and_short_cuts_but_leaves_the_games_keys()
    {
        var field = Put<TextInput>("Field", new(200, 40));
        field.Label = Make("Label", field.Owner).Add<Label>();
        (field.Placeholder, field.Limit) = ("Name", 8);
        var changes = 0;
        field.Changed.Add(() => changes++);
        Host.Run();
        Assert.Equal("Name", field.Label.Text);

        Host.Type("Field", "활 쏘는 Q");
        Assert.Equal(("활 쏘는 Q", "활 쏘는 Q", 1), (field.Value, field.Label.Text, changes));
        Host.Key(Key.Backspace);
        Host.Key(Key.Home);
        Clipboard.Text = "ab\ncdefgh";
        World.Current.Input.Take([new InputEvent(InputKind.KeyDown, Key: Key.Control)]);
        World.Current.Input.Take([new InputEvent(InputKind.KeyDown, Key: Key.V)]);
        Assert.False(Input.Went(Key.V));
        World.Current.Interface.HandleInput();
        Assert.Equal(("ab 활 쏘는 ", 3), (field.Value, changes));

        field.Value = "set by code";
        var submitted = "";
        field.Submitted.Add(() => submitted = field.Value);
        Host.Key(Key.Return);
        Assert.Equal(("set by c", false, 3), (submitted, field.Selected, changes));
    }

    /// <summary>Windows tells of that key as of Ctrl and Alt.</summary>
    [Fact]
    public void A_letter_that_is_written_with_AltGr_is_no_short_cut()
    {
        var field = Put<TextInput>("Field", new(200, 40));
        field.Value = "Zosi";
        Host.Run();
        Host.Press("Field");
        Host.Hold(Key.Control, true);
        Host.Hold(Key.Alt, true);
        Host.Key(Key.A);
        Host.Type("ą");
        Assert.Equal("Zosią", field.Value);
    }

    /// <summary>During a slow picture all of it happens at once, and the system knows of no field that takes text.</summary>
    [Fact]
    public void What_is_typed_right_after_a_click_on_a_text_field_reaches_it()
    {
        var (field, middle) = (Put<TextInput>("Field", new(200, 40)), new Vec2(640, 360));
        Host.Run();
        foreach (var happened in (InputEvent[])
            [new(InputKind.ButtonDown, middle), new(InputKind.ButtonUp, middle), new(InputKind.KeyDown, Key: Key.Q, Text: "Q"),
                new(InputKind.KeyUp, Key: Key.Q), new(InputKind.KeyDown, Key: Key.I, Text: "i"), new(InputKind.KeyDown, Key: Key.Left)])
            World.Current.Sent.Enqueue(happened);
        Host.Run(3);
        Assert.Equal("Qi", field.Value);
    }

    [Fact]
    public void A_word_in_the_making_is_seen_where_it_will_stand_and_belongs_to_the_value_only_when_it_is_done()
    {
        Put<Button>("Button", new(40, 40), new(200, 0));
        var field = Put<TextInput>("Field", new(200, 40));
        field.Label = Make("Label", field.Owner).Add<Label>();
        field.Value = "활 Q";
        Host.Press("Field");
        Host.Key(Key.End);
        Host.Key(Key.Left);
        var start = World.Current.Input.Caret.X;
        foreach (var (composed, shown) in new[] { ("ㅅ", "활 ㅅQ"), ("소", "활 소Q"), ("", "활 Q"), ("쏘", "활 쏘Q") })
        {
            Send(new(InputKind.Composed, Text: composed));
            Assert.Equal((shown, "활 Q", composed != ""), (field.Label.Text, field.Value, World.Current.Input.Caret.X > start));
        }
        var place = World.Current.Input.Caret;
        Assert.True(place.Height > 10 && new Rect(540, 340, 200, 40).Contains(place.Centre), $"{place}");
        Send(new(InputKind.Text, Text: "쏘"));
        Assert.Equal(("활 쏘Q", "활 쏘Q"), (field.Label.Text, field.Value));

        // Korean has a syllable in the making at nearly every moment, also when its writer clicks on "OK".
        Send(new(InputKind.Composed, Text: "다"));
        Host.Press("Button");
        Assert.Equal((false, "활 쏘다Q"), (field.Selected, field.Value));

        void Send(InputEvent happened)
        {
            World.Current.Sent.Enqueue(happened);
            Host.Run();
        }
    }

    [Fact]
    public void An_offered_value_gives_way_to_what_is_typed_also_after_a_first_click()
    {
        var field = Put<TextInput>("Field", new(200, 40));
        field.Label = Make("Label", field.Owner).Add<Label>();
        foreach (var (clicks, typed) in new[] { (0, "Jo"), (1, "Jo"), (2, "NevaJo") })
        {
            field.Value = "Neva";
            field.SelectAll();
            for (var i = 0; i < clicks; i++) Host.Press("Field");
            if (clicks > 1) Host.Key(Key.End);
            World.Current.Sent.Enqueue(new(InputKind.Text, Text: "Jo"));
            Host.Run();
            Assert.Equal(typed, field.Value);
        }
    }

    [Fact]
    public void A_text_field_slides_only_as_far_as_a_long_line_needs()
    {
        var field = Put<TextInput>("Field", new(200, 40));
        field.Label = Make("Label", field.Owner).Add<Label>();
        Assert.Equal("Dorin", Shown("Dorin", width: 0)); // Its row has not been placed yet.
        Assert.Matches(".+ ford$", Shown("a long road to the ford", 120));
        Assert.NotEqual(field.Value, field.Label.Text);
        Assert.Equal("Dorin", Shown("Dorin", 120));

        string Shown(string value, float width)
        {
            (field.Label.Size, field.Value) = (new(width, 30), value);
            field.SelectAll();
            return field.Label.Text;
        }
    }

    [Fact]
    public void A_drop_down_opens_a_row_for_each_item_and_closes_on_a_choice_or_elsewhere()
    {
        var choice = Put<DropDown>("Choice", new(100, 30));
        var list = Make("List", choice.Owner);
        list.Transform.LocalPosition = new(0, -60);
        choice.List = list.Add<Widget>();
        choice.Row = Put<Widget>("Row", new(100, 30), parent: list).Owner;
        var chosen = new List<string>();
        choice.Changed.Add(() => chosen.Add(choice.Value));
        foreach (var item in (string[])["one", "two", "three"]) choice.Add(item);
        Host.Run();
        Assert.False(list.IsActive);

        Host.Press("Choice");
        Assert.True(choice.IsOpen && list.Transform.ChildCount == 4);
        var second = World.Current.Interface.TakerAt(new(640, 360 - 90))!;
        second.Get<TouchListener>()!.Clicked!(second);
        Assert.Equal((false, "two"), (choice.IsOpen, choice.Value));
        Assert.Equal(["one", "two"], chosen);
    }
}
