using SDL;
using static SDL.SDL3;

namespace Engine;

internal sealed unsafe partial class SdlWindow
{
    /// <summary>Milliseconds in which a window manager has answered.</summary>
    private const ulong Patience = 1000;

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
