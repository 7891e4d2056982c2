/// <summary>What one area of the game notes for its developers: it stands in the engine's log under the area's name. Players never see it.</summary>
public sealed class NamedLogger(string loggerName)
{
    public void LogError(string format, params object?[] args)
    {
        if (NamedLoggerConfig.CanLogError(loggerName)) EngineLog.Write(LogKind.Warning, $"[{loggerName}] {string.Format(format, args)}");
    }
}
