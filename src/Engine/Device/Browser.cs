namespace Engine;

public static class Browser
{
    public static bool IsWebAddress(string address) =>
        Uri.TryCreate(address, UriKind.Absolute, out var uri) && uri.Scheme is "http" or "https";

    /// <summary>
    /// Opens absolute http and https addresses in the system's browser, all others nowhere; <paramref name="closed"/> is told either way.
    /// </summary>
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
