public static partial class ArenaShowUtil
{
    /// <summary>The arena of a rank: ten ranks make one, the last begins at rank 61; rank 0 has none.</summary>
    public static int GetArenaId(int arenaRank) => (Math.Min(arenaRank, 61) + 9) / 10;
}
