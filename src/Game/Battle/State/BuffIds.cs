/// <summary>The buffs that the client knows by name.</summary>
public static class BuffIds
{
    /// <summary>Strikes at every tick, and holds the shooter's bow until its end.</summary>
    public const int ArrowRain = 30005;
}
