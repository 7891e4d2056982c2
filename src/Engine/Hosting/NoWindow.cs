/*
 * Plays window and input source for a headless run: settings are plain values to read back, Browse
 * only notes the address, and events put in with Add wait until Read.
 */
namespace Engine;

/// <summary>Keeps what a window would be told.</summary>
internal sealed class NoWindow : IWindow, IInputSource
{
    private readonly Queue<InputEvent> coming = new();

    public (int Width, int Height) Surface { get; private set; } = (1280, 720);
    /// <summary>
    /// Worked out anew from Surface: 1920 by 1080 with WidestPicture 1280 gives 1280 by 720.
    /// </summary>
    public int Width => IWindow.PictureOn(Surface, WidestPicture).Width;
    public int Height => IWindow.PictureOn(Surface, WidestPicture).Height;
    public int WidestPicture { get; set; }
    public bool IsFull { get; set; }
    public IReadOnlyList<(int Width, int Height)> ScreenSizes { get; } = [(1280, 720), (1600, 900), (1920, 1080)];
    public int FrameRate { get; set; } = 60;
    public bool VSync { get; set; } = true;
    public bool KeepAwake { get; set; }
    public string ClipboardText { get; set; } = "";
    public string Locale => "";
    public List<Uri> Browsed { get; } = [];

    public void Resize(int width, int height) => Surface = (width, height);

    public void Browse(Uri address) => Browsed.Add(address);

    public void Add(InputEvent happened) => coming.Enqueue(happened);

    public void Read(List<InputEvent> events)
    {
        // Empties the queue, oldest first, so each event is handed over once.
        while (coming.TryDequeue(out var happened))
            events.Add(happened);
    }
}
