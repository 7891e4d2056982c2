public static partial class ArenaShowUtil
{
    /// <summary>The arena of a rank: ten ranks make one, the last begins at rank 61; rank 0 has none.</summary>
    public static int GetArenaId(int arenaRank) => (Math.Min(arenaRank, 61) + 9) / 10;

    /// <summary>Within its arena a rank counts down from 10 to 1; rank 0 has no level.</summary>
    public static int GetArenaLevel(int arenaRank) => arenaRank == 0 ? 0 : 10 - (Math.Min(arenaRank, 61) - 1) % 10;
}
