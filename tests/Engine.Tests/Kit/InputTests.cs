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
}
