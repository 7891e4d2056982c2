namespace Game.Support;

/// <summary>The same for the battle's screens.</summary>
public static class BattleUILog
{
    private static readonly NamedLogger logger = new("BattleUI");

    public static void LogError(string format, params object?[] args) => logger.LogError(format, args);
}
