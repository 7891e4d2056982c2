namespace Engine;

/// <summary>Hears every touch after the object that took it; none when nobody did.</summary>
public static class AnyTouch
{
    /// <summary>What was touched last.</summary>
    public static SceneObject? Selected => World.Current.Interface.Selected.OrNull();

    public static event Action<SceneObject?, bool>? Pressed;
    public static event Action<SceneObject?>? Clicked, DoubleClicked;
    public static event Action<SceneObject?, Vec2>? Dragged;
    /// <summary>A key, with the object that was touched last.</summary>
    public static event Action<SceneObject?, Key>? KeyPressed;

    internal static void TellPressed(SceneObject? o, bool down) => Tell(() => Pressed?.Invoke(o, down));
    internal static void TellClicked(SceneObject? o) => Tell(() => Clicked?.Invoke(o));
    internal static void TellDoubleClicked(SceneObject? o) => Tell(() => DoubleClicked?.Invoke(o));
    internal static void TellDragged(SceneObject? o, Vec2 movement) => Tell(() => Dragged?.Invoke(o, movement));
    internal static void TellKey(SceneObject? o, Key key) => Tell(() => KeyPressed?.Invoke(o, key));

    /// <summary>Handlers live longer than a test's world.</summary>
    internal static void Forget()
    {
        Pressed = null;
        Clicked = null;
        DoubleClicked = null;
        Dragged = null;
        KeyPressed = null;
    }

    private static void Tell(Action call) => EngineLog.Guard(call, nameof(AnyTouch));
}
