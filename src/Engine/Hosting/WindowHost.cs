namespace Engine;

/// <summary>Runs the engine in a native window.</summary>
public static class WindowHost
{
    /// <summary>Opens the window on the scene and returns when it is closed.</summary>
    public static int Run(string title, string content, string scene) => Run(title, content, scene, null);

    /// <summary>For tools: an empty scene name opens none, and <paramref name="begin"/> is called once before the first frame.</summary>
    internal static int Run(string title, string content, string scene, Action? begin) => throw new NotImplementedException();
}
