using System.Diagnostics;

namespace Engine;

/// <summary>A service of a phone that a desktop may lack. Answers come at the beginning of the next frame, never inside the call.</summary>
public interface IPort
{
    bool IsAvailable { get; }
}

public static class Ports
{
    /// <summary>Gives an answer at the beginning of the next frame: callers store their state after the call.</summary>
    public static void Answer(Action answer) => World.Current.Side.HandOver(answer);
}

public static class Browser
{
    /// <summary>Opens absolute http and https addresses in the system's browser, all others nowhere; <paramref name="closed"/> is told either way.</summary>
    public static void Open(string address, Action? closed = null)
    {
        if (Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https")
            World.Current.Window.Browse(uri);
        else
            EngineLog.Write(LogKind.Warning, $"'{address}' is no address for the browser");
        if (closed != null)
            Ports.Answer(closed);
    }
}

/// <summary>The browser of the desktop; the address is handed over as it is, without a shell.</summary>
internal static class SystemBrowser
{
    public static void Open(Uri address)
    {
        var start = OperatingSystem.IsWindows()
            ? new ProcessStartInfo(address.AbsoluteUri) { UseShellExecute = true }
            : new ProcessStartInfo(OperatingSystem.IsMacOS() ? "open" : "xdg-open", [address.AbsoluteUri]);
        try
        {
            Process.Start(start)?.Dispose();
        }
        catch (System.ComponentModel.Win32Exception e)
        {
            EngineLog.Write(LogKind.Warning, $"No browser could be opened: {e.Message}");
        }
    }
}

public static class Clipboard
{
    public static string Text { get => World.Current.Window.ClipboardText; set => World.Current.Window.ClipboardText = value; }
}
