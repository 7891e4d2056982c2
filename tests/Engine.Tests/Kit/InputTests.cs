namespace Engine.Tests;

public sealed class InputTests : EngineTest
{
    private static void Take(params List<InputEvent> happened) => World.Current.Input.Take(happened);

    [Fact]
    public void A_key_or_press_that_ends_in_the_same_frame_is_seen_by_those_who_poll()
    {
        Take(new(InputKind.KeyDown, Key: Key.Q), new(InputKind.KeyUp, Key: Key.Q), new(InputKind.ButtonDown, new(5, 5)),
            new(InputKind.ButtonUp, new(5, 5)));
        Assert.True(Input.Went(Key.Q) && Input.Held(Key.Q) && !Input.Let(Key.Q));
        Take();
        Assert.True(Input.Let(Key.Q) && !Input.Held(Key.Q) && Input.Button(0) && Input.Touches[0].Phase == TouchPhase.Began);
        Take();
        Assert.True(!Input.Button(0) && Input.Touches[0].Phase == TouchPhase.Ended);
        Take();
        Assert.Empty(Input.Touches);
    }

    [Fact]
    public void All_that_was_typed_during_a_slow_picture_arrives_with_the_next()
    {
        var typed = World.Current.Input.Typed;
        World.Current.Input.IsTyping = true;
        Take(new(InputKind.KeyDown, Key: Key.Control), new(InputKind.KeyDown, Key: Key.V), new(InputKind.KeyUp, Key: Key.V),
            new(InputKind.KeyUp, Key: Key.Control), new(InputKind.KeyDown, Key: Key.Shift), new(InputKind.KeyDown, Key: Key.Left),
            new(InputKind.KeyUp, Key: Key.Left), new(InputKind.KeyUp, Key: Key.Shift), new(InputKind.KeyDown, Key: Key.V),
            new(InputKind.Text, Text: "v"));
        Assert.Equal(
            [(Key.Control, true, false), (Key.V, true, false), (Key.Shift, false, true), (Key.Left, false, true), (Key.V, false, false),
                (Key.None, false, false)],
            typed.Select(one => (one.Key, one.WithControl, one.WithShift)));
        // The press may leave the field.
        Take(new(InputKind.Text, Text: "w"), new(InputKind.ButtonDown));
        Assert.Equal((1, false), (typed.Count, Input.Button(0)));
        Take();
        Assert.True(Input.Button(0));
    }

    [Fact]
    public void A_key_that_is_held_down_types_on_but_answers_only_once()
    {
        var keyboard = new Keyboard(static _ => false);
        foreach (var (key, repeated) in new[] { (Key.Backspace, Key.Backspace), (Key.Return, Key.None), (Key.Escape, Key.None) })
        {
            // Its press filled the screen.
            Assert.Equal(Key.None, keyboard.Press((int)key, key, 0, isRepeated: true));
            Assert.Equal((key, repeated), (keyboard.Press((int)key, key, 0), keyboard.Press((int)key, key, 0, isRepeated: true)));
        }
    }

    /// <summary>What the keys in some places write, as "place letter", and what they press in the game.</summary>
    [Theory]
    [InlineData("Qa Aq M, ;m", "A Q None M")] // French
    [InlineData("Yz Zy Qq", "Z Y Q")] // German
    [InlineData("Qй Eу", "Q E")] // Russian
    [InlineData("Iı 'i", "None I")] // Turkish
    [InlineData("1& 2é", "D1 D2")]
    public void Letters_do_what_their_keys_say_and_all_others_go_by_their_place(string layout, string pressed)
    {
        var keys = layout.Split(' ');
        var keyboard = new Keyboard(letter => keys.Any(key => key[1] == letter.ToString().ToLowerInvariant()[0]));
        Assert.Equal(pressed, string.Join(' ', keys.Select(key => keyboard.Press(key[0], PlaceOf(key[0]), key[1]))));
        // Another layout, or Caps Lock, does not keep a key down.
        Assert.Equal(pressed, string.Join(' ', keys.Select(key => keyboard.Release(key[0], PlaceOf(key[0])))));

        static Key PlaceOf(char name) => Enum.TryParse<Key>(char.IsDigit(name) ? $"D{name}" : $"{name}", out var place) ? place : Key.None;
    }

    [Fact]
    public void The_window_fills_the_screen_and_the_next_start_knows_it()
    {
        foreach (var isFull in (bool[])[true, false])
        {
            World.Current.Sent.Enqueue(new(InputKind.Filled));
            Host.Run();
            World.Current.Window.IsFull = false;
            Window.Prepare();
            Assert.Equal(isFull, Window.IsFull);
        }
    }

    [Fact]
    public void The_right_button_is_a_second_finger_that_also_turns_the_phone()
    {
        Assert.True(Vec3.Distance(Input.Tilt, new(0, -0.7071f, -0.7071f)) < 0.001f);
        Take(new InputEvent(InputKind.ButtonDown, new(100, 100)));
        Take(new InputEvent(InputKind.ButtonDown, new(100, 100), 1));
        Assert.Single(Input.Touches);
        Take(new InputEvent(InputKind.ButtonUp, new(100, 100), 1));

        Input.AimStart = new(0.5f, 0.25f);
        Take(new InputEvent(InputKind.ButtonDown, new(100, 100), 1));
        Assert.Equal((1, new Vec2(640, 180)), (Input.Touches[1].Id, Input.Touches[1].Position));
        Take(new InputEvent(InputKind.PointerMoved, new(100 + 1080, 100 + 1080)));
        Assert.Equal((new Vec2(1720, 1260), new Vec2(100, 100)), (Input.Touches[1].Position, Input.Touches[0].Position));
        // Both aiming axes are at their ends now.
        Assert.True(Vec3.Distance(Input.Tilt, new(0.7071f, -0.7071f, 0)) < 0.001f);
    }

    /// <summary>His click once did not count, and the view went on turning with the free hand.</summary>
    [Fact]
    public void Who_lets_go_while_the_mouse_moves_on_has_let_go()
    {
        Take(new InputEvent(InputKind.ButtonDown, new(5, 5)));
        Take(new(InputKind.ButtonUp, new(5, 5)), new(InputKind.PointerMoved, new(9, 5)));
        Assert.Equal((TouchPhase.Ended, new Vec2(5, 5)), (Input.Touches[0].Phase, Input.Touches[0].Position));
        Take(new InputEvent(InputKind.PointerMoved, new(20, 5)));
        Assert.Empty(Input.Touches);

        // Nor is the first of two quick clicks lost.
        Take(new InputEvent(InputKind.ButtonDown, new(5, 5)));
        Take(new(InputKind.ButtonUp, new(5, 5)), new(InputKind.ButtonDown, new(5, 5)));
        Assert.Equal(TouchPhase.Ended, Input.Touches[0].Phase);
        Take();
        Assert.Equal(TouchPhase.Began, Input.Touches[0].Phase);

        // Nobody tells of a release over another window.
        Take(new InputEvent(InputKind.Unfocused));
        Assert.Equal((false, TouchPhase.Cancelled), (Input.Button(0), Input.Touches[0].Phase));
    }

    /// <summary>A second click would press what the first has opened, such as the answer to a question.</summary>
    [Fact]
    public void A_click_that_the_system_tells_twice_counts_once()
    {
        InputEvent press = new(InputKind.ButtonDown, new(5, 5)), release = press with { Kind = InputKind.ButtonUp };
        Take(press, release, press, release);
        Take();
        Assert.Equal(TouchPhase.Ended, Input.Touches[0].Phase);
        Take();
        Assert.Empty(Input.Touches);

        // No window manager sees what he presses while the right button aims.
        Take(press with { Button = 1 });
        Take(press, release, press, release);
        Take();
        Take();
        Assert.True(Input.Button(0));
    }

    /// <summary>The first arrow once did not leave the string. While the right button aims, the left one touches nothing.</summary>
    [Fact]
    public void Who_draws_again_at_once_has_let_go_in_between()
    {
        Take(new InputEvent(InputKind.ButtonDown, Button: 1));
        Take(new(InputKind.ButtonDown), new(InputKind.KeyDown, Key: Key.Space));
        Take(new(InputKind.ButtonUp), new(InputKind.KeyUp, Key: Key.Space), new(InputKind.KeyDown, Key: Key.Space),
            new(InputKind.ButtonDown));
        Assert.False(Input.Button(0) || Input.Held(Key.Space));
        Take();
        Assert.True(Input.Button(0) && Input.Held(Key.Space));
    }

    [Fact]
    public void A_second_finger_on_a_touch_screen_presses_while_the_first_one_aims()
    {
        Take(new InputEvent(InputKind.ButtonDown, new(100, 100)));
        Take(new(InputKind.PointerMoved, new(120, 100)), new(InputKind.FingerDown, new(900, 200)), new(InputKind.FingerMoved, new(910, 205)),
            new(InputKind.FingerUp, new(910, 205)));
        Assert.Equal([(0, TouchPhase.Moved, new(120, 100)), (1, TouchPhase.Began, new Vec2(900, 200))], Seen());
        Take();
        Assert.Equal([(0, TouchPhase.Still, new(120, 100)), (1, TouchPhase.Ended, new Vec2(910, 205))], Seen());
        Assert.Equal((true, false, new Vec2(120, 100)), (Input.Button(0), Input.Button(1), Input.Pointer));

        static IEnumerable<(int, TouchPhase, Vec2)> Seen() => Input.Touches.Select(t => (t.Id, t.Phase, t.Position));
    }
}
