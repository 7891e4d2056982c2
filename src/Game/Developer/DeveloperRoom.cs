namespace Game.Developer;

/// <summary>
/// All that <c>./play developer</c> adds: a console, and panels that read and change the running game. Each opens with the key that a line
/// on the screen tells. Nothing in the game needs them.
/// </summary>
public sealed class DeveloperRoom : Component
{
    private const float LineHeight = 20, Gap = 8;

    private readonly (Key Key, DeveloperPanel Panel)[] panels =
    [
        (Key.F1, new DisplayFPS()), (Key.F2, new MemoryStateDisplayer()), (Key.F3, new StatViewUI()), (Key.F4, new EtcPanel()),
        (Key.F5, new OfflineProxyBattleTool()), (Key.F6, new QualitySettingControl()), (Key.F7, new HumanScenePreviewer()),
        (Key.F8, new FxTestTool()), (Key.F9, new StateMachineViewer()), (Key.F11, new LobbyGyroTest()),
    ];

    private bool isLineHidden;

    public static DeveloperRoom? Current => Scenes.First<DeveloperRoom>().OrNull();

    public IEnumerable<DeveloperPanel> Panels => panels.Select(one => one.Panel);

    /// <summary>It outlasts scenes and restarts.</summary>
    public static void Open()
    {
        var room = new SceneObject(nameof(DeveloperRoom)) { Survives = true };
        room.Add<DeveloperRoom>();
        room.Add<InGameConsole>();
    }

    public T Show<T>(bool isShown = true) where T : DeveloperPanel
    {
        var panel = Panels.OfType<T>().Single();
        panel.Show(isShown, FreePlace());
        return panel;
    }

    protected override void OnFrame()
    {
        foreach (var (key, panel) in panels)
        {
            if (Input.WentWhileTyping(key)) panel.Show(!panel.IsOpen, FreePlace());
            if (panel.IsOpen) panel.Work();
        }
        if (Input.WentWhileTyping(Key.F12)) isLineHidden = !isLineHidden;
    }

    protected override void OnOverlay(Overlay overlay)
    {
        foreach (var (_, panel) in panels)
            if (panel.IsOpen) panel.Draw(overlay);
        if (isLineHidden) return;
        var line = new Rect(0, Window.Height - LineHeight, Window.Width, LineHeight);
        overlay.Quad(line, new(0, 0, 0, 0.55f));
        overlay.Label(new(line.X + Gap, line.Y, line.Width, line.Height),
            $"` Console   {string.Join("   ", panels.Select(one => $"{one.Key} {one.Panel.Title}"))}   F12 Hide this line", Page.Quiet);
    }

    /// <summary>To the right of those that are open, or where the first one is.</summary>
    private Vec2 FreePlace()
    {
        var x = Panels.Where(panel => panel.IsOpen).Select(panel => panel.Place.Right + Gap).DefaultIfEmpty(Gap).Max();
        return new(x > Window.Width * 0.8f ? Gap : x, 106);
    }
}
