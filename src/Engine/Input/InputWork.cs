namespace Engine;

/// <summary>Turns the events of window and keys into the state that <see cref="Input"/> shows.</summary>
internal sealed class InputWork
{
    /// <summary>Moving the mouse over so many heights of the window turns the phone by half a right angle.</summary>
    private const float FullTilt = 1.5f;

    private readonly Queue<InputEvent> waiting = new();
    private readonly List<Touch> touches = [];
    private readonly HashSet<Key> held = [], went = [], let = [];
    private readonly bool[] buttons = new bool[3];

    public IReadOnlyList<Touch> Touches => touches;
    public Vec2 Pointer { get; private set; }
    public Vec2 Movement { get; private set; }
    /// <summary>Steps of the wheel in this frame.</summary>
    public Vec2 Wheel { get; private set; }
    public Vec2? AimStart { get; set; }
    /// <summary>A text field of the interface takes the keys.</summary>
    public bool IsTyping { get; set; }
    /// <summary>A text field of the overlay does, and leaves no key to the game.</summary>
    public bool IsTypingOnOverlay { get; set; }
    public bool TakesText => IsTyping || IsTypingOnOverlay;
    /// <summary>Texts and keys in the order in which they were typed, repeated ones too.</summary>
    public List<InputEvent> Typed { get; } = [];
    /// <summary>In pixels, where the text field writes next: the system shows there from which words it lets the player choose.</summary>
    public Rect Caret { get; set; }

    public Vec2 Lean { get; set => field = new(Math.Clamp(value.X, -2, 2), Math.Clamp(value.Y, -1, 1)); }

    /// <summary>At rest as a phone is held that leans back by half a right angle.</summary>
    public Vec3 Tilt
    {
        get
        {
            const float half = MathF.PI / 4;
            float x = MathF.Sin(half * Lean.X), z = -MathF.Sin(half * (1 - Lean.Y));
            return new Vec3(x, -MathF.Sqrt(MathF.Max(0, 1 - x * x - z * z)), z);
        }
    }

    public bool IsDown(int button) => button is >= 0 and < 3 && buttons[button];
    public bool Went(Key key) => IsGameKey(key) && went.Contains(key);
    public bool WentWhileTyping(Key key) => went.Contains(key);
    public bool Held(Key key) => IsGameKey(key) && held.Contains(key);
    public bool Let(Key key) => IsGameKey(key) && let.Contains(key);

    /// <summary>Step 1 of the frame, before the interface hears of it.</summary>
    public void Take(List<InputEvent> events)
    {
        foreach (var e in events) waiting.Enqueue(e);
        went.Clear();
        let.Clear();
        Typed.Clear();
        (Movement, Wheel) = (default, default);
        touches.RemoveAll(t => t.Phase is TouchPhase.Ended or TouchPhase.Cancelled);
        for (var i = 0; i < touches.Count; i++) touches[i] = touches[i] with { Phase = TouchPhase.Still, Movement = default };

        bool pressed = false, released = false;
        InputEvent last = default;
        while (waiting.TryPeek(out var next))
        {
            // X11 tells a very short click twice where a window manager sees it first: the second one would press what has just opened.
            // It sees none while another button is held: who clicks twice on a slow picture while he aims has shot twice.
            if (last.Kind == InputKind.ButtonUp && !buttons[1] && next == last with { Kind = InputKind.ButtonDown }
                && waiting.ElementAtOrDefault(1) == last)
            {
                waiting.Dequeue();
                waiting.Dequeue();
                continue;
            }
            // What follows a press waits for the next frame, so that nobody misses it or takes it for something else.
            // Only what is typed does not: on a slow picture it would lag behind the fingers. A press that may leave its field waits,
            // and so does one that follows a release: who polls would miss it.
            if (pressed && next.Kind is InputKind.PointerMoved or InputKind.ButtonDown or InputKind.ButtonUp
                    or InputKind.FingerDown or InputKind.FingerMoved or InputKind.FingerUp
                || next.Kind == InputKind.KeyUp && went.Count > 0 && !TakesText
                || next.Kind == InputKind.KeyDown && let.Contains(next.Key) && !TakesText
                || next.Kind is InputKind.ButtonDown or InputKind.FingerDown && (released || Typed.Count > 0 && TakesText))
                break;
            Apply(last = waiting.Dequeue());
            pressed |= next.Kind is InputKind.ButtonDown or InputKind.FingerDown;
            released |= next.Kind is InputKind.ButtonUp or InputKind.FingerUp;
        }
    }

    private bool IsGameKey(Key key) => !IsTypingOnOverlay && (!IsTyping || key is Key.Escape or Key.Return or Key.Tab);

    private void Apply(InputEvent e)
    {
        switch (e.Kind)
        {
            case InputKind.PointerMoved:
                MoveTo(e.Position);
                break;
            case InputKind.PointerPushed:
                MoveBy(e.Position);
                break;
            case InputKind.ButtonDown when e.Button is >= 0 and < 3:
                MoveTo(e.Position);
                buttons[e.Button] = true;
                // While the right button is held nobody sees the pointer: the left one then touches nothing.
                if (e.Button == 0 && !buttons[1]) Begin(0, e.Position);
                else if (e.Button == 1 && AimStart is { } start) Begin(1, new Vec2(start.X * Window.Width, start.Y * Window.Height));
                break;
            case InputKind.ButtonUp when e.Button is >= 0 and < 3:
                MoveTo(e.Position);
                buttons[e.Button] = false;
                End(e.Button, TouchPhase.Ended);
                break;
            case InputKind.FingerDown:
                Begin(1, e.Position);
                break;
            case InputKind.FingerMoved:
                Move(1, e.Position - touches.Find(t => t.Id == 1).Position);
                break;
            case InputKind.FingerUp:
                End(1, TouchPhase.Ended);
                break;
            case InputKind.Wheel:
                Wheel += e.Position;
                break;
            case InputKind.KeyDown:
                if (held.Add(e.Key)) went.Add(e.Key);
                Typed.Add(e with
                {
                    WithControl = held.Contains(Key.Control) && !held.Contains(Key.Alt),
                    WithShift = held.Contains(Key.Shift) || held.Contains(Key.RightShift),
                });
                break;
            case InputKind.KeyUp:
                if (held.Remove(e.Key)) let.Add(e.Key);
                break;
            case InputKind.Text or InputKind.Composed:
                Typed.Add(e);
                break;
            case InputKind.Minimised or InputKind.Unfocused:
                // The releases happen where nobody tells of them.
                for (var i = 0; i < touches.Count; i++) End(touches[i].Id, TouchPhase.Cancelled);
                Array.Clear(buttons);
                held.Clear();
                break;
        }
    }

    private void Begin(int finger, Vec2 position)
    {
        touches.RemoveAll(t => t.Id == finger);
        touches.Insert(finger == 0 ? 0 : touches.Count, new Touch { Id = finger, Position = position, Phase = TouchPhase.Began });
    }

    private void End(int finger, TouchPhase how)
    {
        var i = touches.FindIndex(t => t.Id == finger);
        if (i >= 0) touches[i] = touches[i] with { Phase = how };
    }

    private void MoveTo(Vec2 position)
    {
        var by = position - Pointer;
        Pointer = position;
        if (by.X != 0 || by.Y != 0) MoveBy(by);
    }

    /// <summary>
    /// While the right button is held the mouse moves the second finger and the phone, and the first finger stands still.
    /// </summary>
    private void MoveBy(Vec2 by)
    {
        Movement += by;
        if (buttons[1]) Lean += by / Math.Max(1, Window.Height * FullTilt);
        Move(buttons[1] ? 1 : 0, by);
    }

    private void Move(int finger, Vec2 by)
    {
        for (var i = 0; i < touches.Count; i++)
            // Who has let go moves on with a free hand, in the same frame too.
            if (touches[i] is var t && t.Id == finger && t.Phase is not (TouchPhase.Ended or TouchPhase.Cancelled))
            {
                var phase = t.Phase == TouchPhase.Began ? TouchPhase.Began : TouchPhase.Moved;
                touches[i] = t with { Position = t.Position + by, Movement = t.Movement + by, Phase = phase };
            }
    }
}
