namespace Engine;

public static class Window
{
    public static int Width => throw new NotImplementedException();
    public static int Height => throw new NotImplementedException();
    public static Vec2 StartSize => throw new NotImplementedException();
    public static IReadOnlyList<(int Width, int Height)> ScreenSizes => throw new NotImplementedException();
    public static bool IsFull => throw new NotImplementedException();
    public static void Resize(int width, int height, bool full) => throw new NotImplementedException();
    public static event Action? Resized { add => throw new NotImplementedException(); remove => throw new NotImplementedException(); }
    public static int FrameRate { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static bool VSync { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static bool KeepAwake { get => throw new NotImplementedException(); set => throw new NotImplementedException(); }
    public static void Quit() => throw new NotImplementedException();
}

public static class Device
{
    /// <summary>Random, made once for each installation.</summary>
    public static string Id => throw new NotImplementedException();
    public static string Model => throw new NotImplementedException();
    public static string System => throw new NotImplementedException();
    /// <summary>"ko_KR" and its like, from the environment.</summary>
    public static string Locale => throw new NotImplementedException();
    public static long FreeDisk => throw new NotImplementedException();
    public static int MemoryMegabytes => throw new NotImplementedException();
    public const string Platform = "Android";
    public const bool InEditor = false;
}

/// <summary>Small values that are kept between runs, in one text file.</summary>
public static class Preferences
{
    public static int Number(string key, int missing = 0) => throw new NotImplementedException();
    public static string Text(string key, string missing = "") => throw new NotImplementedException();
    public static void Set(string key, int value) => throw new NotImplementedException();
    public static void Set(string key, string value) => throw new NotImplementedException();
    public static bool Has(string key) => throw new NotImplementedException();
    public static void Delete(string key) => throw new NotImplementedException();
    public static void DeleteAll() => throw new NotImplementedException();
    public static void Save() => throw new NotImplementedException();
}

public static class Files
{
    /// <summary>Folder of what must be kept.</summary>
    public static string Data => throw new NotImplementedException();
    public static string Cache => throw new NotImplementedException();
    /// <summary>What came with the program; read only.</summary>
    public static string Package => throw new NotImplementedException();
    /// <summary>Writes beside the file and then replaces it, so that it is whole or unchanged.</summary>
    public static void WriteWhole(string path, byte[] bytes) => throw new NotImplementedException();
    public static void WriteWhole(string path, string text) => throw new NotImplementedException();
    /// <summary>The path of a name inside the folder; refuses names that would leave it.</summary>
    public static string Inside(string folder, string name) => throw new NotImplementedException();
}
