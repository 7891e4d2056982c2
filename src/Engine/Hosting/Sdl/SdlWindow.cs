using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>The native window with its OpenGL context.</summary>
internal sealed unsafe partial class SdlWindow : IWindow, IInputSource, IDisposable
{
    /// <summary>Milliseconds: the slowest screen shows a picture earlier.</summary>
    private const ulong LongestWait = 50;

    private readonly SDL_Window* window;
    private readonly SDL_GLContextState* context;
    private bool hasAppeared, isUnseen;
    private (int, int, int, int) caret;

    public SdlWindow(string title, int width, int height)
    {
        SDL_SetHint(SDL_HINT_VIDEO_ALLOW_SCREENSAVER, "1");
        // The word in the making stands in the text field; the system shows what else it could be.
        SDL_SetHint(SDL_HINT_IME_IMPLEMENTED_UI, "composition");
        if (!SDL_Init(SDL_InitFlags.SDL_INIT_VIDEO))
            throw new EngineException($"No window can be opened ({SDL_GetError()}): please start the game on a desktop with X11 or "
                + "Wayland, and install libgl1 with libx11-6 and libxext6, or with libwayland-egl1 and libwayland-cursor0");
        Set(SDL_GLAttr.SDL_GL_CONTEXT_MAJOR_VERSION, 3);
        Set(SDL_GLAttr.SDL_GL_CONTEXT_MINOR_VERSION, 3);
        Set(SDL_GLAttr.SDL_GL_CONTEXT_PROFILE_MASK, (int)SDL_GLProfile.SDL_GL_CONTEXT_PROFILE_CORE);
        Set(SDL_GLAttr.SDL_GL_DEPTH_SIZE, 24);
        window = SDL_CreateWindow(title, width, height,
            SDL_WindowFlags.SDL_WINDOW_OPENGL | SDL_WindowFlags.SDL_WINDOW_RESIZABLE | SDL_WindowFlags.SDL_WINDOW_HIGH_PIXEL_DENSITY
            | SDL_WindowFlags.SDL_WINDOW_HIDDEN);
        if (window != null) SeeToScale(width, height);
        context = window == null ? null : SDL_GL_CreateContext(window);
        if (context == null)
            throw new EngineException(
                $"OpenGL 3.3 is missing ({SDL_GetError()}): please install a graphics driver (libgl1, libgl1-mesa-dri)");
        VSync = true;
        ReadSize();
        SeeToRelease();

        static void Set(SDL_GLAttr attribute, int value) => SDL_GL_SetAttribute(attribute, value);
    }

    public int Width { get; private set; }
    public int Height { get; private set; }
    public (int Width, int Height) Surface { get; private set; }
    public int WidestPicture
    {
        get;
        set
        {
            field = value;
            ReadSize();
        }
    }
    public int FrameRate { get; set; } = 60;
    /// <summary>Each refresh of the screen may bring the next picture: waiting for every second one would make late frames later.</summary>
    public bool VSync { get; set => SDL_GL_SetSwapInterval((field = value) ? 1 : 0); }
    public bool KeepAwake { get; set => _ = (field = value) ? SDL_DisableScreenSaver() : SDL_EnableScreenSaver(); }
    public string ClipboardText { get => SDL_GetClipboardText() ?? ""; set => SDL_SetClipboardText(value); }

    public string Locale
    {
        get
        {
            using var wished = SDL_GetPreferredLocales();
            return wished is { Count: > 0 }
                ? $"{Marshal.PtrToStringUTF8((nint)wished[0].language)}_{Marshal.PtrToStringUTF8((nint)wished[0].country)}"
                : "";
        }
    }

    /// <summary>Only then may the system compose letters from several keys; in a battle that would swallow them.</summary>
    public bool TakesText
    {
        get;
        set
        {
            if (field != value) _ = (field = value) ? SDL_StartTextInput(window) : SDL_StopTextInput(window);
        }
    }

    public IReadOnlyList<(int Width, int Height)> ScreenSizes
    {
        get
        {
            using var modes = SDL_GetFullscreenDisplayModes(SDL_GetPrimaryDisplay());
            var sizes = new List<(int, int)>();
            for (int i = 0; i < (modes?.Count ?? 0); i++) sizes.Add((modes![i].w, modes[i].h));
            return [.. sizes.Distinct()];
        }
    }

    /// <summary>Stands in the title bar and in lists of windows.</summary>
    public void SetIcon(Texture picture)
    {
        int row = picture.Width * 4;
        var (fromBelow, pixels) = (new byte[row * picture.Height], new byte[row * picture.Height]);
        picture.CopyPixels(fromBelow);
        for (int y = 0; y < picture.Height; y++) fromBelow.AsSpan(row * (picture.Height - 1 - y), row).CopyTo(pixels.AsSpan(row * y));
        fixed (byte* first = pixels)
        {
            var surface = SDL_CreateSurfaceFrom(picture.Width, picture.Height, SDL_PIXELFORMAT_RGBA32, (nint)first, row);
            SDL_SetWindowIcon(window, surface);
            SDL_DestroySurface(surface);
        }
    }

    /// <summary>Where the next letter stands, in pixels: beside it the system offers the words that could be meant.</summary>
    public void ShowCaret(Rect place)
    {
        float unit = 1 / Math.Max(0.01f, Density);
        var area = ((int)(place.X * unit), (int)((Height - place.Top) * unit), (int)(place.Width * unit), (int)(place.Height * unit));
        if (caret == area) return;
        caret = area;
        var told = new SDL_Rect { x = area.Item1, y = area.Item2, w = area.Item3, h = area.Item4 };
        SDL_SetTextInputArea(window, &told, 0);
    }

    public void Resize(int width, int height) => SDL_SetWindowSize(window, width, height);

    public void Browse(Uri address) => SDL_OpenURL(address.AbsoluteUri);

    public nint Function(string name) => SDL_GL_GetProcAddress(name);

    /// <summary>The window appears with its first picture, instead of standing empty while that is made.</summary>
    public void Show()
    {
        if (!hasAppeared)
        {
            hasAppeared = SDL_ShowWindow(window);
            SeeToFilling();
        }
        ulong start = SDL_GetTicks();
        SDL_GL_SwapWindow(window);
        if (VSync) SeeToWaiting(SDL_GetTicks() - start);
    }

    public void Dispose()
    {
        SDL_RemoveEventWatch(&Free, (nint)window);
        SDL_GL_DestroyContext(context);
        SDL_DestroyWindow(window);
        SDL_QuitSubSystem(SDL_InitFlags.SDL_INIT_VIDEO);
    }

    /// <summary>
    /// A window that nobody sees would wait for a second or for ever, and the fight in it stand still. Who comes back to it gives it the
    /// focus.
    /// </summary>
    private void SeeToWaiting(ulong waited)
    {
        bool isLeft = !SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_INPUT_FOCUS);
        if (isUnseen == (isLeft && (isUnseen || waited > LongestWait))) return;
        isUnseen = !isUnseen;
        SDL_GL_SetSwapInterval(isUnseen ? 0 : 1);
    }

    private void ReadSize()
    {
        int width, height;
        SDL_GetWindowSizeInPixels(window, &width, &height);
        Surface = (width, height);
        (Width, Height) = IWindow.PictureOn(Surface, WidestPicture);
    }
}
