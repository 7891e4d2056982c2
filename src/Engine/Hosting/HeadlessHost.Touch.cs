namespace Engine;

public sealed partial class HeadlessHost
{
    /// <summary>Goes through the real touch order and fails when something covers the control, and says what.</summary>
    public void Press(string path) => Press(Reach.PointOf(path));

    public void Press(Vec2 point)
    {
        Touch(point, InputKind.ButtonDown);
        Touch(point, InputKind.ButtonUp);
    }

    /// <summary>Presses and keeps the finger there, until <see cref="LetGo"/>.</summary>
    public void HoldDown(string path) => Touch(Reach.PointOf(path), InputKind.ButtonDown);

    public void LetGo() => Touch(Input.Pointer, InputKind.ButtonUp);

    /// <summary>Moves the mouse, with its button as it is.</summary>
    public void PointAt(Vec2 point) => Touch(point, InputKind.PointerMoved);

    public void PointAt(string path) => PointAt(Reach.PointOf(path));

    /// <summary>Presses, moves over three frames by so many pixels, and lets go.</summary>
    public void Drag(string path, Vec2 by) => Drag(Reach.PointOf(path), by);

    public void Drag(Vec2 from, Vec2 by)
    {
        Touch(from, InputKind.ButtonDown);
        for (var i = 1; i <= 3; i++)
            Touch(from + by * (i / 3f), InputKind.PointerMoved);
        Touch(from + by, InputKind.ButtonUp);
    }

    /// <summary>Turns the wheel with the pointer on a control; steps below 0 go down the page.</summary>
    public void Roll(string path, float steps) => Roll(Reach.PointOf(path), steps);

    public void Roll(Vec2 point, float steps)
    {
        Touch(point, InputKind.PointerMoved);
        Touch(new Vec2(0, steps), InputKind.Wheel);
    }

    /// <summary>Presses the text field and types into it.</summary>
    public void Type(string path, string text)
    {
        Press(path);
        Type(text);
    }

    /// <summary>Types wherever the focus is.</summary>
    public void Type(string text)
    {
        window.Add(new(InputKind.Text, Text: text));
        Run();
    }

    /// <summary>Presses the window's cross.</summary>
    public void CloseWindow()
    {
        window.Add(new(InputKind.Quit));
        Run();
    }

    public void Key(Key key)
    {
        Hold(key, true);
        Run();
        Hold(key, false);
        Run();
    }

    /// <summary>The key goes down or comes up with the next frame.</summary>
    public void Hold(Key key, bool isHeld) => window.Add(new(isHeld ? InputKind.KeyDown : InputKind.KeyUp, Key: key));

    /// <summary>With the next frame the mouse moves by so many pixels, with its right button down; the button stays so.</summary>
    public void Steer(Vec2 by)
    {
        if (!Input.Button(1)) window.Add(new(InputKind.ButtonDown, Input.Pointer, 1));
        window.Add(new(InputKind.PointerPushed, by));
    }

    /// <summary>The left button goes down or comes up with the next frame, wherever the pointer is.</summary>
    public void HoldButton(bool isHeld) => window.Add(new(isHeld ? InputKind.ButtonDown : InputKind.ButtonUp, Input.Pointer));

    /// <summary>The right button comes up with the next frame.</summary>
    public void EndSteering() => window.Add(new(InputKind.ButtonUp, Input.Pointer, 1));

    /// <summary>Minimises the window, or restores it.</summary>
    public void Minimise(bool away = true)
    {
        window.Add(new(away ? InputKind.Minimised : InputKind.Restored));
        Run();
    }

    private void Touch(Vec2 point, InputKind kind)
    {
        window.Add(new(kind, point));
        Run();
    }
}
