namespace Rules;

public static class GameConst
{
    /// <summary>The box in which what a monster has dropped is shown.</summary>
    public const int SpoilsBox = 17002;

    /// <summary>How long the patrol hunt goes on.</summary>
    public const int HuntDays = 7;

    /// <summary>Account and player of an opponent who is only there to be practised on.</summary>
    public const long BOT_ID = -5;

    /// <summary>Whether the match has no live opponent.</summary>
    public static bool isFakeMatch(EMatchingStyle style) => style is EMatchingStyle.Practice or EMatchingStyle.PvpReplay;

    public static bool IsInGameMoney(ItemSubCategory category) =>
        category is (>= ItemSubCategory.Goldbar and <= ItemSubCategory.FreeCash) or ItemSubCategory.LuckyBag or ItemSubCategory.GuildCoin;

    /// <summary>The item that stands for a currency, or 0.</summary>
    public static int GetItemId(ItemSubCategory category) => category switch
    {
        ItemSubCategory.Goldbar => 1,
        ItemSubCategory.Gold => 2,
        ItemSubCategory.Honor => 4,
        ItemSubCategory.FreeCash => 5,
        ItemSubCategory.LuckyBag => 7,
        ItemSubCategory.GuildCoin => 8,
        ItemSubCategory.ArenaToken1 => 20,
        _ => 0,
    };
}
