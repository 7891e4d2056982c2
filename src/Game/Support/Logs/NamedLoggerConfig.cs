/// <summary>Tells which areas write to the log; those without a switch do.</summary>
public sealed class NamedLoggerConfig : PersistentComponentSingleton<NamedLoggerConfig>
{
    public List<LoggerCheckItem> LoggerNameFilter = [];

    public static bool CanLogError(string name) =>
        !ExistInstance() || I.LoggerNameFilter.Find(item => item.LoggerName == name) is not { AllowLog: false };

    [Filled]
    public sealed class LoggerCheckItem
    {
        public string LoggerName = "";
        public bool AllowLog;
    }
}
