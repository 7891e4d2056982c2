namespace Engine;

/// <summary>Runs the engine in a native window.</summary>
public static class WindowHost
{
    /// <summary>Opens the window on the scene and returns when it is closed.</summary>
    /// <param name="content">Folder of the built content.</param>
    public static int Run(string title, string content, string scene)
    {
        using var run = new WindowRun(title, FoldersOf(title, content), new DeviceTime(), Environment.TickCount);
        run.World.Content.OpenBuiltIn(content);
        Scenes.Load(scene);
        run.UntilClosed();
        return 0;
    }

    private static Folders FoldersOf(string title, string content)
    {
        string name = title.ToLowerInvariant().Replace(' ', '-');
        string data = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.Create), name);
        string? cache = OperatingSystem.IsLinux() ? Environment.GetEnvironmentVariable("XDG_CACHE_HOME") : null;
        if (string.IsNullOrEmpty(cache) && OperatingSystem.IsLinux()) cache = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        cache = cache is null ? Path.Combine(data, "cache") : Path.Combine(cache, name);
        Directory.CreateDirectory(data);
        Directory.CreateDirectory(cache);
        return new Folders(data, cache, content);
    }
}
