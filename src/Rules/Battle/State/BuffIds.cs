namespace Rules;

/// <summary>The buffs that the client knows by name.</summary>
public static class BuffIds
{
    /// <summary>Strikes at every tick, and holds the shooter's bow until its end.</summary>
    public const int ArrowRain = 30005;

    /// <summary>From arrow rain to the arena's shield: whoever uses them has seen enough when they begin.</summary>
    public static bool IsSeenAtUse(int buffId) => buffId is >= 20012 and <= 20014;
}
