namespace Engine;

public enum TouchPhase { Began, Moved, Still, Ended, Cancelled }

public struct Touch
{
    public int Id;
    public Vec2 Position, Movement;
    public TouchPhase Phase;
}

public enum Key
{
    None, Escape, Return, Tab, Space, Backspace, Delete, Left, Right, Up, Down, Home, End, Shift, Control, Alt,
    A, B, C, D, E, F, G, H, I, J, K, L, M, N, O, P, Q, R, S, T, U, V, W, X, Y, Z,
    D0, D1, D2, D3, D4, D5, D6, D7, D8, D9, F1, F2, F3, F4, F5, F6, F7, F8, F9, F10, F11, F12,
}

/// <summary>Fingers, pointer and keys. Pixels, y up. A press and release that arrive in one frame are spread over two.</summary>
public static class Input
{
    public static IReadOnlyList<Touch> Touches => throw new NotImplementedException();
    public static Vec2 Pointer => throw new NotImplementedException();
    public static bool Button(int index) => throw new NotImplementedException();
    /// <summary>True in the frame in which the key went down.</summary>
    public static bool Went(Key key) => throw new NotImplementedException();
    public static bool Held(Key key) => throw new NotImplementedException();
    public static bool Let(Key key) => throw new NotImplementedException();
    public static float MouseX => throw new NotImplementedException();
    public static float MouseY => throw new NotImplementedException();
    /// <summary>How the phone is held; here the mouse moves it while the right button is down.</summary>
    public static Vec3 Tilt => throw new NotImplementedException();
    /// <summary>Where the second finger of the right button begins, as a share of the window; none: there is no second finger.</summary>
    public static Vec2? AimStart { get; set; }
}
