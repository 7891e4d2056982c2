/// <summary>What is counted in a battle and told to the server with its result.</summary>
public static partial class AchievementUtil
{
    /// <summary>Own shots of this battle with and without damage.</summary>
    public static int attCount;
    public static int missCount;

    /// <summary>What counts towards the stars of a stage, by <see cref="ClearRankCode"/>.</summary>
    public static Dictionary<int, int> cachedChapterStarCode { get; } = [];

    public static void IncreaseBattleChatperStar(ClearRankCode code, int count) =>
        cachedChapterStarCode[(int)code] = cachedChapterStarCode.GetValueOrDefault((int)code) + count;
}
