using System.Diagnostics;

/// <summary>Notes about broken content and unexpected notices, for an attached debugger; players never see them.</summary>
public static class BattleLog
{
    [Conditional("DEBUG")]
    public static void LogError(string format, params object?[] args) => Debug.WriteLine(string.Format(format, args), "Battle");

    [Conditional("DEBUG")]
    public static void LogWarning(string format, params object?[] args) => LogError(format, args);
}

/// <summary>The same for the battle's screens.</summary>
public static class BattleUILog
{
    [Conditional("DEBUG")]
    public static void LogError(string format, params object?[] args) => Debug.WriteLine(string.Format(format, args), "BattleUI");
}
