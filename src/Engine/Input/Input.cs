namespace Engine;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

public struct Touch
{
    public int Id;
    public Vec2 Position, Movement;
    public TouchPhase Phase;
}

/// <summary>Fingers, pointer and keys. Pixels, y up. A press and release that arrive in one frame are spread over two.</summary>
public static class Input
{
    private static InputWork Work => World.Current.Input;

    /// <summary>
    /// The left button is the first finger, the right one the second (see <see cref="AimStart"/>), as is the second one on a touch screen.
    /// </summary>
    public static IReadOnlyList<Touch> Touches => Work.Touches;
    public static Vec2 Pointer => Work.Pointer;
    /// <summary>0 left, 1 right, 2 middle.</summary>
    public static bool Button(int index) => Work.IsDown(index);
    /// <summary>True in the frame in which the key went down. While a text is typed only Escape, Return and Tab are game keys.</summary>
    public static bool Went(Key key) => Work.Went(key);
    /// <summary>The same, also while a text is typed.</summary>
    public static bool WentWhileTyping(Key key) => Work.WentWhileTyping(key);
    public static bool Held(Key key) => Work.Held(key);
    /// <summary>A text field has the keys.</summary>
    public static bool IsTyping => Work.TakesText;
    /// <summary>True in the frame in which the key came up.</summary>
    public static bool Let(Key key) => Work.Let(key);
    /// <summary>How the phone is held; here the mouse moves it while the right button is down.</summary>
    public static Vec3 Tilt => Work.Tilt;
    /// <summary>
    /// How far the mouse has tilted the phone from its rest, to the right and upwards, in halves of a right angle:
    /// up to 2 sideways, up to 1 up and down.
    /// </summary>
    public static Vec2 Lean { get => Work.Lean; set => Work.Lean = value; }
    /// <summary>Where the second finger of the right button begins, as a share of the window; none: there is no second finger.</summary>
    public static Vec2? AimStart { get => Work.AimStart; set => Work.AimStart = value; }
}
