namespace Engine;

/// <summary>The main loop: a world in a native window, with picture and sound.</summary>
internal sealed class WindowRun : IDisposable
{
    private const string Icon = "Image/Icon";

    private readonly SdlWindow window;
    private readonly SdlSound sound = new();
    private readonly TimeSource time;
    private bool isLeaving;

    public WindowRun(string title, Folders folders, TimeSource time, int seed, int width = 1280, int height = 720)
    {
        this.time = time;
        NativeHeap.ReturnLargeBlocks();
        NativeLibraries.Check();
        window = new SdlWindow(title, width, height);
        World = new World(window, window, time, folders, seed) { Picture = new GlPicture(window.Function) };
        World.Log.Record = Print;
        World.Sound.Open(sound);
    }

    public World World { get; }

    /// <summary>With the content that ships with the program, and the window's icon in it.</summary>
    public void Open(string content)
    {
        World.Content.OpenBuiltIn(content);
        if (BuiltIn.Load<Texture>(Icon) is { } icon) window.SetIcon(icon);
    }

    public void Frame()
    {
        long start = time.Now;
        window.TakesText = World.Input.TakesText;
        if (window.TakesText) window.ShowCaret(World.Input.Caret);
        World.RunFrame();
        window.Show();
        World.Worked?.Invoke((time.Now - start) / (double)GameClock.Second);
    }

    /// <summary>At the wanted frame rate. Waiting for the screen may take part of that time, but need not.</summary>
    public void UntilClosed()
    {
        // Who ends the program from a terminal leaves the game as by closing its window.
        using var interrupted = PosixSignalRegistration.Create(PosixSignal.SIGINT, Leave);
        using var ended = PosixSignalRegistration.Create(PosixSignal.SIGTERM, Leave);
        long next = time.Now;
        while (!World.HasQuit)
        {
            Frame();
            next = Math.Max(next + GameClock.Second / Math.Clamp(window.FrameRate, 1, 1000), time.Now - GameClock.Second / 100);
            long left = next - time.Now;
            if (left > 0) Thread.Sleep(TimeSpan.FromSeconds(left / (double)GameClock.Second));
        }
    }

    /// <summary>A second signal ends a program that hangs.</summary>
    private void Leave(PosixSignalContext signal)
    {
        signal.Cancel = !isLeaving;
        isLeaving = true;
        World.Quit();
    }

    public void Dispose()
    {
        // The sound thread asks the world for samples: it ends first.
        sound.Dispose();
        World.Picture!.Dispose();
        World.Dispose();
        window.Dispose();
    }

    private static void Print(LogEntry entry)
    {
        if (entry.Kind == LogKind.Message) return;
        Console.Error.WriteLine($"{entry.Kind}: {entry.Text}");
        if (entry.Stack != "") Console.Error.WriteLine(entry.Stack);
    }
}
