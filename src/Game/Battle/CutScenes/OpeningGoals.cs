namespace Game.Battle;

/// <summary>What the stars of a stage ask for, above its opening: whoever rides on from a result has not seen them on the map.</summary>
public sealed class OpeningGoals : Component
{
    public Label[] GoalTexts = [];
    public Sprite[] GoalStars = [];

    /// <summary>Raids, lessons and training have no such stars.</summary>
    public static void Show()
    {
        if (Cache.Room is not { MyMatchType: MatchType.PvE, Stage: { ChapterId: > 0 } stage }) return;
        var goals = SceneObjectAllocator.AllocateUI(nameof(OpeningGoals), SystemResourcePath.NewUIAssetBundle,
            BattleUIManager.BaseScene.Transform, true).Require<OpeningGoals>();
        StarGoalText.Show(stage, goals.GoalTexts, goals.GoalStars);
    }

    protected override void OnFrame()
    {
        if (!BattleStartCutSceneManager.I.IsPlayingOpening) Owner.Destroy();
    }
}
