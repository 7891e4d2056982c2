using System.Runtime.InteropServices;
using SDL;
using static SDL.SDL3;

namespace Engine;

internal sealed unsafe partial class SdlWindow
{
    private static readonly Dictionary<SDL_Scancode, Key> keys = MakeKeys();

    public void Read(InputEvents events)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            if (Translate(e) is { } translated) events.List.Add(translated);
    }

    private InputEvent? Translate(in SDL_Event e)
    {
        switch ((SDL_EventType)e.type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: return new(InputKind.PointerMoved, Pixels(e.motion.x, e.motion.y));
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN: return new(InputKind.ButtonDown, Pixels(e.button.x, e.button.y), Button(e.button.button));
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: return new(InputKind.ButtonUp, Pixels(e.button.x, e.button.y), Button(e.button.button));
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: return new(InputKind.Wheel, new Vec2(e.wheel.x, e.wheel.y));
            case SDL_EventType.SDL_EVENT_KEY_DOWN: return new(InputKind.KeyDown, Key: keys.GetValueOrDefault(e.key.scancode), Button: e.key.repeat ? 1 : 0);
            case SDL_EventType.SDL_EVENT_KEY_UP: return new(InputKind.KeyUp, Key: keys.GetValueOrDefault(e.key.scancode));
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: return new(InputKind.Text, Text: Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: return new(InputKind.Minimised);
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: return new(InputKind.Restored);
            case SDL_EventType.SDL_EVENT_QUIT: return new(InputKind.Quit);
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                ReadSize();
                return new(InputKind.Resized, new Vec2(Width, Height));
            default: return null;
        }
    }

    /// <summary>From the window's own units, y down, to pixels, y up.</summary>
    private Vec2 Pixels(float x, float y)
    {
        float density = SDL_GetWindowPixelDensity(window);
        return new Vec2(x * density, Height - y * density);
    }

    private static int Button(byte button) => (SDLButton)button switch { SDLButton.SDL_BUTTON_LEFT => 0, SDLButton.SDL_BUTTON_RIGHT => 1, _ => 2 };

    private static Dictionary<SDL_Scancode, Key> MakeKeys()
    {
        var all = new Dictionary<SDL_Scancode, Key>
        {
            [SDL_Scancode.SDL_SCANCODE_KP_ENTER] = Key.Return,
            [SDL_Scancode.SDL_SCANCODE_AC_BACK] = Key.Escape,
            [SDL_Scancode.SDL_SCANCODE_LSHIFT] = Key.Shift,
            [SDL_Scancode.SDL_SCANCODE_RSHIFT] = Key.Shift,
            [SDL_Scancode.SDL_SCANCODE_LCTRL] = Key.Control,
            [SDL_Scancode.SDL_SCANCODE_RCTRL] = Key.Control,
            [SDL_Scancode.SDL_SCANCODE_LALT] = Key.Alt,
            [SDL_Scancode.SDL_SCANCODE_RALT] = Key.Alt,
        };
        // The others are called alike on both sides, digits apart: "SDL_SCANCODE_1" is D1.
        foreach (var key in Enum.GetValues<Key>())
        {
            string name = key.ToString().ToUpperInvariant();
            if (name is ['D', >= '0' and <= '9']) name = name[1..];
            if (Enum.TryParse<SDL_Scancode>("SDL_SCANCODE_" + name, out var code)) all[code] = key;
        }
        return all;
    }
}
