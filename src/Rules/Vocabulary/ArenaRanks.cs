namespace Rules;

public static class ArenaRanks
{
    /// <summary>A rider's arena points are his rank times this, and the stars that he has in it.</summary>
    public const int PointsOfARank = 1000;

    /// <summary>The arena of a rank: ten ranks make one, the last begins at rank 61; rank 0 has none.</summary>
    public static int ArenaOf(int arenaRank) => (Math.Min(arenaRank, 61) + 9) / 10;

    public static int FirstOf(int arena) => arena * 10 - 9;
}
