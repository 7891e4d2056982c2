namespace Engine;

internal enum InputKind
{
    PointerMoved, PointerPushed, ButtonDown, ButtonUp, Wheel, FingerDown, FingerMoved, FingerUp, KeyDown, KeyUp, Text, Composed, Unfocused,
    Minimised, Restored, Filled, Quit,
}

/// <summary>
/// Positions in pixels, y up; the wheel's steps and the way of a held pointer that is pushed stand in <see cref="Position"/> too.
/// Buttons: 0 left, 1 right, 2 middle. Filled: the player wants the window to fill the screen, or to have it back.
/// Unfocused: the player has gone over to another window.
/// FingerDown, FingerMoved, FingerUp: the second finger on a touch screen; the first one is the mouse.
/// Composed: the text of a word in the making, of which nothing is written yet; empty when it is done or given up.
/// KeyDown: the text is what the key writes, as long as no text field had been clicked and no Text follows.
/// </summary>
internal readonly record struct InputEvent(InputKind Kind, Vec2 Position = default, int Button = 0, Key Key = Key.None, string Text = "")
{
    /// <summary>Whether Ctrl, without Alt, and Shift were held when the key went down; known for <see cref="InputWork.Typed"/>.</summary>
    public bool WithControl { get; init; }
    public bool WithShift { get; init; }
}
