namespace Rules;

/// <summary>Broken content and unexpected notices of the battle.</summary>
public static class BattleLog
{
    private static readonly NamedLogger logger = new("Battle");

    public static void LogWarning(string format, params object?[] args) => logger.LogWarning(format, args);
    public static void LogError(string format, params object?[] args) => logger.LogError(format, args);
}
