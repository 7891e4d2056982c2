namespace Engine;

public static class Window
{
    private const string FullKey = "FullScreen";

    private static World World => World.Current;

    /// <summary>Pixels of the picture.</summary>
    public static int Width => World.Window.Width;
    public static int Height => World.Window.Height;
    /// <summary>A broader window shows a picture of so many pixels across, stretched: less to draw. 0: as many as it has.</summary>
    public static int WidestPicture { get => World.Window.WidestPicture; set => World.Window.WidestPicture = value; }
    public static IReadOnlyList<(int Width, int Height)> ScreenSizes => World.Window.ScreenSizes;

    /// <summary>It is minimised. Components hear of the change by their own hook; this is for what begins meanwhile.</summary>
    public static bool IsAway => World.IsAway;

    /// <summary>The window fills the screen, also after the next start.</summary>
    public static bool IsFull
    {
        get => World.Window.IsFull;
        set
        {
            World.Window.IsFull = value;
            Preferences.Set(FullKey, value ? 1 : 0);
        }
    }

    public static void Resize(int width, int height, bool full)
    {
        IsFull = full;
        if (!full) World.Window.Resize(width, height);
    }

    public static int FrameRate { get => World.Window.FrameRate; set => World.Window.FrameRate = value; }
    public static bool VSync { get => World.Window.VSync; set => World.Window.VSync = value; }
    public static bool KeepAwake { get => World.Window.KeepAwake; set => World.Window.KeepAwake = value; }
    /// <summary>Asked when the player closes the window; false keeps it open, for a question.</summary>
    public static Func<bool>? MayClose { set => World.MayClose = value; }
    /// <summary>The quit hooks run at the beginning of the next frame; the program ends after it.</summary>
    public static void Quit() => World.Quit();

    /// <summary>As the player left it; a phone has no room beside the game.</summary>
    internal static void Prepare() =>
        World.Window.IsFull = OperatingSystem.IsAndroid() || OperatingSystem.IsIOS() || Preferences.Number(FullKey) == 1;
}
