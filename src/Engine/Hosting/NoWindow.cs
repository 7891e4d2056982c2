namespace Engine;

/// <summary>Keeps what a window would be told.</summary>
internal sealed class NoWindow : IWindow, IInputSource
{
    private readonly Queue<InputEvent> coming = new();

    public int Width { get; private set; } = 1280;
    public int Height { get; private set; } = 720;
    public bool IsFull { get; private set; }
    public IReadOnlyList<(int Width, int Height)> ScreenSizes { get; } = [(1280, 720), (1600, 900), (1920, 1080)];
    public int FrameRate { get; set; } = 60;
    public bool VSync { get; set; } = true;
    public bool KeepAwake { get; set; }
    public string ClipboardText { get; set; } = "";
    public List<Uri> Browsed { get; } = [];

    public void Resize(int width, int height, bool full)
    {
        (Width, Height, IsFull) = (width, height, full);
        Add(new(InputKind.Resized));
    }

    public void Browse(Uri address) => Browsed.Add(address);

    public void Add(InputEvent happened) => coming.Enqueue(happened);

    public void Read(InputEvents events)
    {
        while (coming.TryDequeue(out var happened))
            events.List.Add(happened);
    }
}
