namespace Game.Lobby;

/// <summary>
/// Arena points hold rank and stars: a thousand for each rank, one for each star. Ten ranks make an arena; in the last one, which has a
/// single rank, places count instead of stars.
/// </summary>
public static partial class ArenaShowUtil
{
    public const int TopRank = 61;

    /// <summary>In the last arena: where wins begin to count, and where it takes another name.</summary>
    public const int FirstWinPoints = 61_500, HighestPoints = 61_550;

    private const int RanksOfArena = 10;

    public static int GetArenaRank(int points) => Math.Min(points / ArenaRanks.PointsOfARank, TopRank);
    public static int GetArenaStar(int points) => GetArenaRank(points) < TopRank ? points % ArenaRanks.PointsOfARank : 0;
    public static int GetArenaId(int arenaRank) => ArenaRanks.ArenaOf(arenaRank);

    public static int PointsOf(int arenaRank, int stars) => arenaRank * ArenaRanks.PointsOfARank + stars;

    /// <summary>The stars won on the way from one sum of points to another, below zero when lost; in the last arena, its points.</summary>
    public static int StarsBetween(int from, int to) => StarsUpTo(to) - StarsUpTo(from);

    /// <summary>Within its arena a rank counts down from 10 to 1; rank 0 has no level.</summary>
    public static int GetArenaLevel(int arenaRank) => arenaRank == 0 ? 0 : RanksOfArena - (Math.Min(arenaRank, TopRank) - 1) % RanksOfArena;

    /// <summary>With the level, where there is one.</summary>
    public static string GetArenaName(int arenaRank) =>
        arenaRank is > 0 and < TopRank ? $"{TextsOf(arenaRank).ArenaName} {GetArenaLevel(arenaRank)}" : TextsOf(arenaRank).ArenaName;

    public static string NameOfArena(int arena) => TextsOf(ArenaRanks.FirstOf(arena)).ArenaName;

    /// <summary>With its number.</summary>
    public static string TitleOfArena(int arena) => UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaNumberAndName, NameOfArena(arena), arena);

    public static string GetArenaAliasName(int arenaRank) => TextsOf(arenaRank).ArenaAliasName;

    private static int StarsUpTo(int points) => points - PointsOf(GetArenaRank(points), 0)
        + l_ArenaRank.List.Where(row => row.ArenaRankId < GetArenaRank(points)).Sum(row => row.PromotionArenaStar);

    private static ArenaRankMessage TextsOf(int arenaRank) => LocalSwitch.GetArenaRankMessage(Math.Min(arenaRank, TopRank));
}
