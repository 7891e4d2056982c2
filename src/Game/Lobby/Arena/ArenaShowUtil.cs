namespace Game.Lobby;

public static partial class ArenaShowUtil
{
    public static int GetArenaId(int arenaRank) => ArenaRanks.ArenaOf(arenaRank);

    /// <summary>Within its arena a rank counts down from 10 to 1; rank 0 has no level.</summary>
    public static int GetArenaLevel(int arenaRank) => arenaRank == 0 ? 0 : 10 - (Math.Min(arenaRank, 61) - 1) % 10;
}
