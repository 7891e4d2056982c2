namespace Game.Support;

/// <summary>Tells which areas write to the log, and from which level on; areas without a switch do.</summary>
public sealed class NamedLoggerConfig : PersistentComponentSingleton<NamedLoggerConfig>
{
    public ELogLevel LogLevelFilter;
    public List<LoggerCheckItem> LoggerNameFilter = [];

    public NamedLoggerConfig() =>
        NamedLogger.Filter = (level, name) => !ExistInstance() || (I.CanPassLogLevel(level) && I.CanPassLoggerName(name));

    public bool CanPassLogLevel(ELogLevel level) => level >= LogLevelFilter;
    public bool CanPassLoggerName(string name) => LoggerNameFilter.Find(item => item.LoggerName == name) is not { AllowLog: false };

    [Filled]
    public sealed class LoggerCheckItem
    {
        public string LoggerName = "";
        public bool AllowLog;
    }
}
