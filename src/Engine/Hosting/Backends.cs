namespace Engine;

/// <summary>The renderer: draws the frame. Absent in the headless host.</summary>
internal interface IPicture : IDisposable
{
    void DrawFrame(World world);
    /// <summary>The last frame as PNG, drawn anew at double size and halved, so that edges are smooth.</summary>
    byte[] Capture();
}

/// <summary>Takes finished samples: 48,000 a second, two channels, called from the sound thread.</summary>
internal interface ISoundOutput : IDisposable
{
    /// <summary>Somebody may hear what is played. A device can come late, go, and come again.</summary>
    bool IsHeard { get; }
    /// <summary>From here on asks for samples, left and right in turn, whenever a device wants more.</summary>
    void Begin(Action<Span<float>> fill);
}

/// <summary>The window and what the system does for it.</summary>
internal interface IWindow
{
    /// <summary>Of the picture, in pixels; the window may be larger.</summary>
    int Width { get; }
    int Height { get; }
    /// <summary>The window's own pixels, over which the picture is stretched.</summary>
    (int Width, int Height) Surface { get; }
    /// <summary>A broader window gets a picture of this width; 0 gives each of its pixels one of the picture.</summary>
    int WidestPicture { get; set; }
    /// <summary>It fills the screen; afterwards it has its old size and place.</summary>
    bool IsFull { get; set; }
    /// <summary>Sizes that the screen can show.</summary>
    IReadOnlyList<(int Width, int Height)> ScreenSizes { get; }
    void Resize(int width, int height);
    int FrameRate { get; set; }
    bool VSync { get; set; }
    bool KeepAwake { get; set; }
    string ClipboardText { get; set; }
    /// <summary>"ko_KR" and its like, from the user's settings; empty where they say nothing.</summary>
    string Locale { get; }
    /// <summary>Shows a web page outside the program.</summary>
    void Browse(Uri address);

    static (int Width, int Height) PictureOn((int Width, int Height) surface, int widest) =>
        widest == 0 || widest >= surface.Width ? surface : (widest, (int)((long)surface.Height * widest / surface.Width));
}

/// <summary>Window and input events. Headless, the tests put events in.</summary>
internal interface IInputSource
{
    /// <summary>Adds what happened at window, pointer and keyboard since the last frame, in order.</summary>
    void Read(List<InputEvent> events);
}
