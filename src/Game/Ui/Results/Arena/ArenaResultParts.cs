namespace Game.Ui;

/// <summary>What several screens read from the result of a duel. A list that the server has left out is an empty one.</summary>
internal static class ArenaResultParts
{
    private const int RewardOfStreak = 1;

    public static int SumOf(this List<DiffMoney>? money, ItemSubCategory kind) =>
        money?.Where(entry => entry.MoneyCategory == kind).Sum(entry => entry.MoneyAmount) ?? 0;

    public static int LastOf(this List<DiffMoney>? money, ItemSubCategory kind) =>
        money?.FindLast(entry => entry.MoneyCategory == kind)?.MoneyAmount ?? 0;

    /// <summary>Why a reward of the season was given: for a streak, or for all wins.</summary>
    public static string SeasonText(this BattleArenaResult result, l_ArenaSeasonReward reward, UI_MESSAGE streak, UI_MESSAGE total) =>
        (int)reward.RewardType == RewardOfStreak
            ? UIHelper.GetLocalSwitchUI(streak, result.WinningStreakCount)
            : UIHelper.GetLocalSwitchUI(total, result.AccrueWinCount);
}
