using SDL;
using static SDL.SDL3;

namespace Engine;

internal sealed unsafe partial class SdlWindow
{
    /// <summary>Milliseconds in which a window manager has answered.</summary>
    private const ulong Patience = 1000;
    /// <summary>Of the screen: the window's own frame has to fit, too.</summary>
    private const float LargestShare = 0.9f;
    /// <summary>Of the first size: texts can just be read there, on a plain screen.</summary>
    private const int SmallestPart = 3;

    /// <summary>Where the window was before it had to fill the screen.</summary>
    private SDL_Rect? before;
    private bool isUnmanaged;

    public bool IsFull
    {
        get => isUnmanaged || SDL_GetWindowFlags(window).HasFlag(SDL_WindowFlags.SDL_WINDOW_FULLSCREEN);
        set
        {
            if (value == IsFull) return;
            if (isUnmanaged) Place(before!.Value);
            else
            {
                before = value ? Bounds : null;
                SDL_SetWindowFullscreen(window, value);
                if (hasAppeared) SeeToFilling();
            }
            isUnmanaged &= value;
        }
    }

    private SDL_Rect Bounds
    {
        get
        {
            SDL_Rect bounds;
            SDL_GetWindowPosition(window, &bounds.x, &bounds.y);
            SDL_GetWindowSize(window, &bounds.w, &bounds.h);
            return bounds;
        }
    }

    /// <summary>
    /// As large as on any other desktop, if the screen has room: some systems count in pixels, of which a sharp screen has many more.
    /// </summary>
    private void SeeToScale(int width, int height)
    {
        SDL_SetWindowMinimumSize(window, width / SmallestPart, height / SmallestPart);
        SDL_Rect room;
        if (!SDL_GetDisplayUsableBounds(SDL_GetDisplayForWindow(window), &room)) return;
        var wanted = SDL_GetWindowDisplayScale(window) / SDL_GetWindowPixelDensity(window);
        var scale = Math.Min(wanted, LargestShare * Math.Min(room.w / (float)width, room.h / (float)height));
        if (!(scale > 1)) return;
        (width, height) = ((int)(width * scale), (int)(height * scale));
        Place(new SDL_Rect { x = room.x + (room.w - width) / 2, y = room.y + (room.h - height) / 2, w = width, h = height });
    }

    /// <summary>A bare X server has nobody who would do it.</summary>
    private void SeeToFilling()
    {
        if (before is null || SDL_GetCurrentVideoDriver() != "x11") return;
        for (var end = SDL_GetTicks() + Patience; !IsFull && SDL_GetTicks() < end;) SDL_SyncWindow(window);
        if (IsFull) return;
        SDL_SetWindowFullscreen(window, false);
        SDL_Rect screen;
        SDL_GetDisplayBounds(SDL_GetDisplayForWindow(window), &screen);
        Place(screen);
        isUnmanaged = true;
    }

    private void Place(SDL_Rect bounds)
    {
        SDL_SetWindowPosition(window, bounds.x, bounds.y);
        SDL_SetWindowSize(window, bounds.w, bounds.h);
    }
}
