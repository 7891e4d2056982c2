namespace Game.Support;

/// <summary>Notes that belong to no area, and claims that should hold.</summary>
public static class CDebug
{
    private static readonly NamedLogger logger = new("Default");

    /// <summary>Only notes with this text in them are written.</summary>
    public static string LogKey { get; set; } = "";

    public static void Log(string format, params object?[] args)
    {
        if (checkLogFilter(format)) logger.Log(format, args);
    }

    public static void LogWarning(string format, params object?[] args) => logger.LogWarning(format, args);
    public static void LogError(string format, params object?[] args) => logger.LogError(format, args);

    /// <summary>A claim that does not hold is an error of the program, which goes on all the same.</summary>
    public static void Assert(bool condition, string format = "Assert Failure", params object?[] args)
    {
        if (!condition) EngineLog.Write(LogKind.Error, $"[ASSERT] {(args.Length == 0 ? format : string.Format(format, args))}");
    }

    public static bool checkLogFilter(string format) => format.Contains(LogKey);
}
