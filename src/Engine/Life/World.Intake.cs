namespace Engine;

internal sealed partial class World
{
    private readonly IInputSource source;
    private readonly List<InputEvent> events = [];
    private bool isQuitAsked;

    public IWindow Window { get; }
    public Folders Folders { get; }
    public PreferenceFile Preferences { get; }
    /// <summary>Folders from which "file:" addresses are answered.</summary>
    public List<string> Served { get; } = [];
    /// <summary>The quit hooks have run; the host ends after this frame.</summary>
    public bool HasQuit { get; private set; }

    /// <summary>The window is minimised.</summary>
    public bool IsAway { get; private set; }

    /// <summary>Events of tests, which take the same way as those of the window.</summary>
    public Queue<InputEvent> Sent { get; } = new();

    /// <summary>Asked when the player closes the window; false keeps it open.</summary>
    public Func<bool>? MayClose { get; set; }

    /// <summary>Takes effect at the beginning of the next frame.</summary>
    public void Quit() => isQuitAsked = true;

    private void TakeInput()
    {
        events.Clear();
        source.Read(events);
        while (Sent.TryDequeue(out var sent)) events.Add(sent);
        Input.Take(events);
        Interface.HandleInput();
    }

    private void TellWindowChanges()
    {
        // Nobody minimises the window before he closes the lid.
        if (Clock.HasSlept && !IsAway)
        {
            GoAway();
            Life.CallAll(Component.BackHook);
        }
        foreach (var change in events)
            switch (change.Kind)
            {
                case InputKind.Minimised when !IsAway:
                    IsAway = true;
                    GoAway();
                    break;
                // A window is also "restored" from filling the screen.
                case InputKind.Restored when IsAway:
                    IsAway = false;
                    Life.CallAll(Component.BackHook);
                    break;
                case InputKind.Filled:
                    Engine.Window.IsFull = !Window.IsFull;
                    break;
                case InputKind.Quit:
                    // If nobody can answer, it closes.
                    var mayClose = true;
                    EngineLog.Guard(() => mayClose = MayClose?.Invoke() != false, nameof(MayClose));
                    isQuitAsked |= mayClose;
                    break;
            }
        if (!isQuitAsked || HasQuit)
            return;
        HasQuit = true;
        Life.CallAll(Component.QuitHook);
        EngineLog.Guard(Preferences.Save, "the preferences");
    }

    private void GoAway()
    {
        Life.CallAll(Component.AwayHook);
        EngineLog.Guard(Preferences.Save, "the preferences");
    }
}
