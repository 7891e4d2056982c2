namespace Engine;

/// <summary>Draws the frame. Absent in the headless host.</summary>
internal interface IPicture
{
    void DrawFrame(World world);
    /// <summary>The last frame as PNG.</summary>
    byte[] Capture();
}

/// <summary>Takes finished samples: 48,000 a second, two channels, called from the sound thread.</summary>
internal interface ISoundOutput : IDisposable
{
    /// <summary>Asks for samples whenever the device wants more.</summary>
    void Begin(Action<float[]> fill);
}

/// <summary>Window and input events. Headless, the tests put events in.</summary>
internal interface IInputSource
{
    void Read(InputEvents events);
}

/// <summary>What happened at window, pointer and keyboard since the last frame, in order.</summary>
internal sealed class InputEvents
{
    public readonly List<InputEvent> List = [];
}

internal enum InputKind { PointerMoved, ButtonDown, ButtonUp, Wheel, KeyDown, KeyUp, Text, Minimised, Restored, Resized, Quit }

internal readonly record struct InputEvent(InputKind Kind, Vec2 Position = default, int Button = 0, Key Key = Key.None, string Text = "");
