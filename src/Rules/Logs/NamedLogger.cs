namespace Rules;

public enum ELogLevel
{
    Log, Warning, Error, Fatal, None,
}

/// <summary>
/// What one area of the game notes for its developers: it stands in the engine's log under the area's name. Players never see it.
/// </summary>
public sealed class NamedLogger(string loggerName)
{
    /// <summary>Text, stack and kind of everything in the engine's log, on the main thread.</summary>
    public static event Action<string, string, LogKind>? LogMessageReceived
    {
        add => EngineLog.Written += value;
        remove => EngineLog.Written -= value;
    }

    /// <summary>Tells by level and name what is written; without one, all is.</summary>
    public static Func<ELogLevel, string, bool>? Filter { get; set; }

    public void Log(string format, params object?[] args) => Write(ELogLevel.Log, format, args);
    public void LogWarning(string format, params object?[] args) => Write(ELogLevel.Warning, format, args);
    public void LogError(string format, params object?[] args) => Write(ELogLevel.Error, format, args);
    public void LogFatal(string format, params object?[] args) => Write(ELogLevel.Fatal, format, args);

    /// <summary>The game goes on after all of them, so none counts as an error of the engine.</summary>
    private void Write(ELogLevel level, string format, object?[] args)
    {
        if (Filter?.Invoke(level, loggerName) == false) return;
        EngineLog.Write(level == ELogLevel.Log ? LogKind.Message : LogKind.Warning, $"[{loggerName}] {Fill(format, args)}");
    }

    /// <summary>A note that is badly written must not end what it reports on.</summary>
    private static string Fill(string format, object?[] args)
    {
        try
        {
            return args.Length == 0 ? format : string.Format(format, args);
        }
        catch (FormatException)
        {
            return string.Join(' ', [format, .. args]);
        }
    }
}
