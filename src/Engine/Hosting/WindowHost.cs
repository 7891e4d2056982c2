namespace Engine;

/// <summary>Runs the engine in a native window.</summary>
public static class WindowHost
{
    /// <summary>Opens the window on the scene and returns when it is closed.</summary>
    public static int Run(string title, string content, string scene) => throw new NotImplementedException();
}
