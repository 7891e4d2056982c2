namespace Engine;

/// <summary>A service of a phone that a desktop may lack. Answers come at the beginning of the next frame, never inside the call.</summary>
public interface IPort
{
    bool IsAvailable { get; }
}

/// <summary>A service that no desktop has: calls are accepted, nothing is stored or sent.</summary>
public sealed class AbsentPort(string what) : IPort
{
    public bool IsAvailable => false;

    /// <param name="refused">Hears why nothing came of it.</param>
    public void Ask(Action<string> refused) => Ports.Answer(() => refused($"{what} is not available on this computer"));
}

public static class Ports
{
    public static readonly AbsentPort Billing = new("The store"), Payment = new("Payment"), Identity = new("This sign-in"),
        PushNotices = new("Push"), Motor = new("Vibration"), TiltSensor = new("The tilt sensor");

    /// <summary>Gives an answer at the beginning of the next frame: callers store their state after the call.</summary>
    public static void Answer(Action answer) => World.Current.Side.HandOver(answer);
}

public static class Browser
{
    public static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>Opens absolute http and https addresses in the system's browser, all others nowhere; <paramref name="closed"/> is told either way.</summary>
    public static void Open(string address, Action? closed = null)
    {
        if (IsWebAddress(address))
            World.Current.Window.Browse(new(address));
        else
            EngineLog.Write(LogKind.Warning, $"'{address}' is no address for the browser");
        if (closed != null)
            Ports.Answer(closed);
    }
}

public static class Clipboard
{
    public static string Text { get => World.Current.Window.ClipboardText; set => World.Current.Window.ClipboardText = value; }
}
