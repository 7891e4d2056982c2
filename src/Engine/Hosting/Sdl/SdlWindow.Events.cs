using System.Text;
using SDL;
using static SDL.SDL3;

namespace Engine;

internal sealed unsafe partial class SdlWindow
{
    private static readonly Dictionary<SDL_Scancode, Key> places = MakePlaces();

    private readonly Keyboard keyboard = new(IsElsewhere);

    /// <summary>Those that lie on a touch screen. The system makes a mouse of the first one.</summary>
    private SDL_FingerID? firstFinger, secondFinger;

    public void Read(List<InputEvent> events)
    {
        SDL_Event e;
        while (SDL_PollEvent(&e))
            if (Translate(e) is { } translated) events.Add(translated);
    }

    private InputEvent? Translate(in SDL_Event e)
    {
        switch ((SDL_EventType)e.type)
        {
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION when held is not null:
                return new(InputKind.PointerPushed, new Vec2(e.motion.xrel, -e.motion.yrel) * Density);
            case SDL_EventType.SDL_EVENT_MOUSE_MOTION: return new(InputKind.PointerMoved, Pixels(e.motion.x, e.motion.y));
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_DOWN: return Press(InputKind.ButtonDown, e.button);
            case SDL_EventType.SDL_EVENT_MOUSE_BUTTON_UP: return Press(InputKind.ButtonUp, e.button);
            case SDL_EventType.SDL_EVENT_MOUSE_WHEEL: return new(InputKind.Wheel, new Vec2(e.wheel.x, e.wheel.y));
            case SDL_EventType.SDL_EVENT_FINGER_DOWN: return Touch(InputKind.FingerDown, e.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_MOTION: return Touch(InputKind.FingerMoved, e.tfinger);
            case SDL_EventType.SDL_EVENT_FINGER_UP or SDL_EventType.SDL_EVENT_FINGER_CANCELED:
                return Touch(InputKind.FingerUp, e.tfinger);
            // The game never hears of this Enter: it would confirm what is open.
            case SDL_EventType.SDL_EVENT_KEY_DOWN when (e.key.mod & SDL_Keymod.SDL_KMOD_ALT) != 0 && PlaceOf(e) == Key.Return:
                return e.key.repeat ? null : new(InputKind.Filled);
            case SDL_EventType.SDL_EVENT_KEY_DOWN:
                return new(InputKind.KeyDown, Key: keyboard.Press((int)e.key.scancode, PlaceOf(e), (uint)e.key.key, e.key.repeat),
                    Text: TakesText ? "" : TextOf(e.key));
            case SDL_EventType.SDL_EVENT_KEY_UP:
                return new(InputKind.KeyUp, Key: keyboard.Release((int)e.key.scancode, PlaceOf(e)));
            case SDL_EventType.SDL_EVENT_TEXT_INPUT: return new(InputKind.Text, Text: Marshal.PtrToStringUTF8((nint)e.text.text) ?? "");
            case SDL_EventType.SDL_EVENT_TEXT_EDITING:
                return new(InputKind.Composed, Text: Marshal.PtrToStringUTF8((nint)e.edit.text) ?? "");
            case SDL_EventType.SDL_EVENT_WINDOW_MINIMIZED: return Leave(InputKind.Minimised);
            case SDL_EventType.SDL_EVENT_WINDOW_FOCUS_LOST: return Leave(InputKind.Unfocused);
            case SDL_EventType.SDL_EVENT_WINDOW_RESTORED: return new(InputKind.Restored);
            case SDL_EventType.SDL_EVENT_QUIT: return new(InputKind.Quit);
            case SDL_EventType.SDL_EVENT_WINDOW_PIXEL_SIZE_CHANGED:
                ReadSize();
                return null;
            default: return null;
        }
    }

    /// <summary>The releases happen where nobody tells of them.</summary>
    private InputEvent Leave(InputKind how)
    {
        Hold(null);
        firstFinger = secondFinger = null;
        return new(how);
    }

    private InputEvent Press(InputKind kind, in SDL_MouseButtonEvent e)
    {
        var place = held ?? (e.x, e.y);
        if ((SDLButton)e.button == SDLButton.SDL_BUTTON_RIGHT) Hold(kind == InputKind.ButtonDown ? place : null);
        return new(kind, Pixels(place.X, place.Y), Button(e.button));
    }

    /// <summary>None for the first finger, and for those on a touchpad, which lie on no place of the picture.</summary>
    private InputEvent? Touch(InputKind kind, in SDL_TouchFingerEvent e)
    {
        if (SDL_GetTouchDeviceType(e.touchID) != SDL_TouchDeviceType.SDL_TOUCH_DEVICE_DIRECT) return null;
        if (kind == InputKind.FingerDown)
        {
            if (firstFinger is null) firstFinger = e.fingerID;
            else secondFinger ??= e.fingerID;
        }
        var isSecond = secondFinger == e.fingerID;
        if (kind == InputKind.FingerUp)
        {
            if (isSecond) secondFinger = null;
            else if (firstFinger == e.fingerID) firstFinger = null;
        }
        return isSecond ? new(kind, new Vec2(e.x * Width, (1 - e.y) * Height)) : null;
    }

    /// <summary>Pixels of the picture in one of the window's own units.</summary>
    private float Density => SDL_GetWindowPixelDensity(window) * Width / Math.Max(1, Surface.Width);

    /// <summary>From the window's own units, y down, to pixels, y up.</summary>
    private Vec2 Pixels(float x, float y) => new(x * Density, Height - y * Density);

    private static Key PlaceOf(in SDL_Event e) => places.GetValueOrDefault(e.key.scancode);

    /// <summary>What a key writes by itself. The system tells that only while it knows of a text field.</summary>
    private static string TextOf(in SDL_KeyboardEvent e)
    {
        if ((e.mod & (SDL_Keymod.SDL_KMOD_CTRL | SDL_Keymod.SDL_KMOD_ALT | SDL_Keymod.SDL_KMOD_GUI)) != 0) return "";
        return Rune.TryCreate((uint)SDL_GetKeyFromScancode(e.scancode, e.mod, false), out var letter) && !Rune.IsControl(letter)
            ? letter.ToString()
            : "";
    }

    private static bool IsElsewhere(Key letter)
    {
        var place = SDL_GetScancodeFromKey((SDL_Keycode)('a' + (letter - Key.A)), null);
        return place != SDL_Scancode.SDL_SCANCODE_UNKNOWN && places.GetValueOrDefault(place) != letter;
    }

    private static int Button(byte button) =>
        (SDLButton)button switch { SDLButton.SDL_BUTTON_LEFT => 0, SDLButton.SDL_BUTTON_RIGHT => 1, _ => 2 };

    private static Dictionary<SDL_Scancode, Key> MakePlaces()
    {
        var all = new Dictionary<SDL_Scancode, Key>
        {
            [SDL_Scancode.SDL_SCANCODE_KP_ENTER] = Key.Return,
            [SDL_Scancode.SDL_SCANCODE_KP_1] = Key.D1,
            [SDL_Scancode.SDL_SCANCODE_KP_2] = Key.D2,
            [SDL_Scancode.SDL_SCANCODE_AC_BACK] = Key.Escape,
            [SDL_Scancode.SDL_SCANCODE_LSHIFT] = Key.Shift,
            [SDL_Scancode.SDL_SCANCODE_RSHIFT] = Key.RightShift,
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
