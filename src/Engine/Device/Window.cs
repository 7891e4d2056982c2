namespace Engine;

public static class Window
{
    private static World World => World.Current;

    /// <summary>Pixels of the picture.</summary>
    public static int Width => World.Window.Width;
    public static int Height => World.Window.Height;
    /// <summary>A broader window shows a picture of so many pixels across, stretched: less to draw. 0: as many as it has.</summary>
    public static int WidestPicture { get => World.Window.WidestPicture; set => World.Window.WidestPicture = value; }
    public static IReadOnlyList<(int Width, int Height)> ScreenSizes => World.Window.ScreenSizes;
    public static bool IsFull => World.Window.IsFull;
    public static void Resize(int width, int height, bool full) => World.Window.Resize(width, height, full);
    public static int FrameRate { get => World.Window.FrameRate; set => World.Window.FrameRate = value; }
    public static bool VSync { get => World.Window.VSync; set => World.Window.VSync = value; }
    public static bool KeepAwake { get => World.Window.KeepAwake; set => World.Window.KeepAwake = value; }
    /// <summary>The quit hooks run at the beginning of the next frame; the program ends after it.</summary>
    public static void Quit() => World.Quit();
}
