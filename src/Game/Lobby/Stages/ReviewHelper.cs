namespace Game.Lobby;

public static class ReviewHelper
{
    private static readonly SystemVariable[] Stages =
        [SystemVariable.ReviewStageId01, SystemVariable.ReviewStageId02, SystemVariable.ReviewStageId03];

    /// <summary>The player has just won, for the first time, one of the stages after which he may be asked for a review.</summary>
    public static bool IsReview(l_Stage stage) =>
        Cache.Me.IsStageFirstClear && Stages.Any(setting => l_SystemVariable.GetData<int>(setting) == stage.Id);
}
