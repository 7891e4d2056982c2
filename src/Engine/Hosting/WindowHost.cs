using System.Runtime;

namespace Engine;

/// <summary>Runs the engine in a native window.</summary>
public static class WindowHost
{
    /// <summary>Opens the window on the scene and returns when it is closed.</summary>
    /// <param name="content">Folder of the built content.</param>
    /// <param name="scene">Empty: none.</param>
    /// <param name="begin">Called once before the first frame.</param>
    public static int Run(string title, string content, string scene, Action? begin = null) => Run(title, content, scene, begin, false);

    /// <param name="isStepped">Time and chance go as in tests, however slow the machine is.</param>
    internal static int Run(string title, string content, string scene, Action? begin, bool isStepped)
    {
        TimeSource time = new DeviceTime(TimeProvider.System);
        if (isStepped) time = new SteppedTime(time.Utc, time.Local);
        var folders = FoldersOf(title, content);
        // Most of a start is compiling: another core does ahead what the last start needed.
        ProfileOptimization.SetProfileRoot(folders.Cache);
        ProfileOptimization.StartProfile("start.profile");
        using var run = new WindowRun(title, folders, time, isStepped ? 1 : Environment.TickCount);
        Window.Prepare();
        run.Open(content);
        if (scene != "") Scenes.Load(scene);
        begin?.Invoke();
        run.UntilClosed();
        return 0;
    }

    private static Folders FoldersOf(string title, string content)
    {
        string name = title.ToLowerInvariant().Replace(' ', '-');
        // The tests choose both folders, and on other systems too they must not touch what the player has saved.
        string? chosen = Environment.GetEnvironmentVariable("XDG_DATA_HOME"), cache = Environment.GetEnvironmentVariable("XDG_CACHE_HOME");
        string data = Path.Combine(Path.IsPathRooted(chosen)
            ? Path.GetFullPath(chosen)
            : Environment.GetFolderPath(Environment.SpecialFolder.LocalApplicationData, Environment.SpecialFolderOption.DoNotVerify), name);
        if (string.IsNullOrEmpty(cache) && OperatingSystem.IsLinux())
            cache = Path.Combine(Environment.GetFolderPath(Environment.SpecialFolder.UserProfile), ".cache");
        cache = string.IsNullOrEmpty(cache) ? Path.Combine(data, "cache") : Path.Combine(cache, name);
        // Where the data itself is closed the game says so, in its window.
        Files.Own(data);
        if (!Files.Own(cache)) Files.Own(cache = Path.Combine(data, "cache"));
        Files.RemoveUnfinished(data);
        Files.RemoveUnfinished(cache);
        return new Folders(data, cache, content);
    }
}
