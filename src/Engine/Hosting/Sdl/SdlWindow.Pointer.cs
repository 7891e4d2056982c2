using System.Runtime.CompilerServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

/// <summary>
/// While a button is down, an X server lends the pointer to the window. SDL wants it for itself as soon as none is, and waits up to five
/// seconds if the next press has come meanwhile. So it never gets to hold the pointer without a button.
/// </summary>
internal sealed unsafe partial class SdlWindow
{
    private const int MostMoves = 256;

    /// <summary>Where the right button holds the pointer, so that no edge of the screen ends the aim.</summary>
    private (float X, float Y)? held;

    private void Hold((float X, float Y)? place)
    {
        if (held is null == place is null) return;
        SDL_SetWindowRelativeMouseMode(window, place is not null && SDL_GetMouseState(null, null) != 0);
        if (held is { } back)
        {
            // Where the pointer has been since is no place on which the player put it.
            SDL_FlushEvent((uint)SDL_EventType.SDL_EVENT_MOUSE_MOTION);
            SDL_WarpMouseInWindow(window, back.X, back.Y);
        }
        held = place;
    }

    private void SeeToRelease()
    {
        if (SDL_GetCurrentVideoDriver() == "x11") SDL_AddEventWatch(&Free, (nint)window);
    }

    /// <summary>SDL calls this before it goes on to take the pointer; the event itself is read later.</summary>
    [UnmanagedCallersOnly(CallConvs = [typeof(CallConvCdecl)])]
    private static SDLBool Free(nint window, SDL_Event* e)
    {
        if (e->Type != SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP || e->button.Button != SDLButton.SDL_BUTTON_RIGHT) return true;
        // The last moves of the aim would be lost with it.
        const uint Moves = (uint)SDL_EventType.SDL_EVENT_MOUSE_MOTION;
        var moves = stackalloc SDL_Event[MostMoves];
        int count = SDL_PeepEvents(moves, MostMoves, SDL_EventAction.SDL_GETEVENT, Moves, Moves);
        SDL_SetWindowRelativeMouseMode((SDL_Window*)window, false);
        SDL_PeepEvents(moves, count, SDL_EventAction.SDL_ADDEVENT, 0, 0);
        return true;
    }
}
