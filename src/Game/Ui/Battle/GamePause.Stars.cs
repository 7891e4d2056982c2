namespace Game.Ui;

/// <summary>What the stars of the stage take, and what each is worth.</summary>
public partial class GamePause
{
    public SceneObject StarInfoObj;
    public Label StageNameLabel, ChapterInfoLabel;
    [Filled] private StarInfo[] StarInfos = [];

    public void SetStarInfo()
    {
        var battle = Cache.Me.PVESingleStartInfo;
        StageNameLabel.Text = StageTexts.Number(battle.ChapterId, battle.StageId);
        ChapterInfoLabel.Text = StageTexts.Chapter(battle.ChapterId);
        StarInfoObj.IsActive = l_Stage.Find(battle.StageId) is { } stage
            && Enumerable.Range(0, StarInfos.Length).All(i => SetStarInfoLabel(stage, i));
    }

    /// <summary>False when the tables lack the condition or its reward.</summary>
    private bool SetStarInfoLabel(l_Stage stage, int index)
    {
        var goal = stage.Goals()[index];
        if (l_ClearRankCode.Find((int)goal.Code) is null || l_Item.Find(goal.RewardItemId) is not { } item) return false;
        var line = StarInfos[index];
        line.Star.Picture = StarGoalText.PicturesOfStars(stage)[index];
        line.StarTaskLabel.Text = goal.TextAt(PVECharterStarUtil.CountOf(goal.Code, BattleUIManager.BaseScene.BattleTimer.mResultTime));
        SetBoxInfo(line.ChapterBoxNameLabel, line.ChapterBoxTexture, item, goal.RewardCount);
        return true;
    }

    private static void SetBoxInfo(Label label, Picture texture, l_Item item, int count)
    {
        label.Text = $"{LocalSwitch.GetLocalItemMessage(item.Id).Name}*{count}";
        UIHelper.ShowImage(texture, item.AssetName);
    }

    [Filled]
    public sealed class StarInfo
    {
        public Sprite Star;
        public Label StarTaskLabel, ChapterBoxNameLabel;
        public Picture ChapterBoxTexture;
    }
}
