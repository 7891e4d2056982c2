namespace Game.Support;

/// <summary>What <see cref="BattleLog"/> is to the battle, for its screens.</summary>
public static class BattleUILog
{
    private static readonly NamedLogger logger = new("BattleUI");

    public static void LogError(string format, params object?[] args) => logger.LogError(format, args);
}
