namespace Game.Lobby;

public static class StarGoalText
{
    /// <summary>The star beside each goal, lit when it was won in an earlier fight.</summary>
    public static string[] PicturesOfStars(l_Stage stage) => [.. Won(stage).Select(isWon => isWon ? "star_full" : "star_empty")];

    public static IEnumerable<StarGoal> Missing(l_Stage stage) =>
        from it in stage.Goals().Zip(Won(stage)) where !it.Second select it.First;

    public static void Show(l_Stage stage, Label[] goals, Sprite[] stars)
    {
        var pictures = PicturesOfStars(stage);
        foreach (var (i, goal) in stage.Goals().Index()) (goals[i].Text, stars[i].Picture) = (goal.Text, pictures[i]);
    }

    private static IEnumerable<bool> Won(l_Stage stage) =>
        PVEDataHelper.GetClearRank(PVEDataHelper.GetStageInfo(stage.ChapterId, stage.Id)?.ClearRank ?? 0).Select(digit => digit == '1');

    extension(StarGoal goal)
    {
        /// <summary>The goal in the player's language.</summary>
        public string Text => LocalSwitch.GetLocalUIString(StarGoal.TextId(goal.Code)).SafeFormat($"{goal.Data:N0}");

        /// <summary>The same, and how far he has come.</summary>
        public string TextAt(int? count) => count is null ? goal.Text
            : goal.Code is ClearRankCode.HitRateValue or ClearRankCode.PassLevelWithHPabove ? $"{goal.Text} ({count}%)"
            : $"{goal.Text} ({count:N0})";
    }
}
