namespace Game.Battle;

/// <summary>
/// What the stars of a stage ask for, above its opening, and what it is about, below: whoever rides on from a result has not seen the map.
/// </summary>
public sealed class OpeningGoals : Component
{
    public Label[] GoalTexts = [];
    public Sprite[] GoalStars = [];
    public Label Story;

    /// <summary>Raids, lessons and training have no such stars.</summary>
    public static void Show()
    {
        if (Cache.Room is not { MyMatchType: MatchType.PvE, Stage: { ChapterId: > 0 } stage }) return;
        var goals = SceneObjectAllocator.AllocateUI(nameof(OpeningGoals), SystemResourcePath.NewUIAssetBundle,
            BattleUIManager.BaseScene.Transform, true).Require<OpeningGoals>();
        StarGoalText.Show(stage, goals.GoalTexts, goals.GoalStars);
        goals.Story.Text = LocalSwitch.GetLocalStageMessage(stage.Id).Scenario;
    }

    protected override void OnFrame()
    {
        if (!BattleStartCutSceneManager.I.IsPlayingOpening) Owner.Destroy();
        // A great beast's name stands in the same place.
        Story.Owner.IsActive = !Scenes.First<BattleWordBox>();
    }
}
