/// <summary>What the stars of the stage take, and what each is worth.</summary>
public partial class GamePause
{
    /// <summary>Marks a count in the table as a limit; players read that from the words.</summary>
    private const string LimitSign = " (以内)";

    public SceneObject StarInfoObj;
    public Label StageNameLabel, ChapterInfoLabel;
    [Filled] private StarInfo[] StarInfos = [];

    public void SetStarInfo()
    {
        var battle = Cache.Me.PVESingleStartInfo;
        var number = battle.StageId % 10 is 0 ? 10 : battle.StageId % 10;
        StageNameLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ResultRewardTitleMain, battle.ChapterId, number);
        ChapterInfoLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ChapterNumber, battle.ChapterId, LocalSwitch.GetLocalChapterMessage(battle.ChapterId).Name);
        StarInfoObj.IsActive = l_Stage.Find(battle.StageId) is { } stage && Enumerable.Range(0, StarInfos.Length).All(i => SetStarInfoLabel(stage, i));
    }

    /// <summary>False when the tables lack the condition or its reward.</summary>
    private bool SetStarInfoLabel(l_Stage stage, int index)
    {
        var (code, data, reward, count) = index switch
        {
            0 => (stage.ClearCode1, stage.Data1, stage.RewardRank1, stage.Count1),
            1 => (stage.ClearCode2, stage.Data2, stage.RewardRank2, stage.Count2),
            2 => (stage.ClearCode3, stage.Data3, stage.RewardRank3, stage.Count3),
            _ => default,
        };
        if (l_ClearRankCode.Find((int)code) is not { } condition || l_Item.Find(reward) is not { } item) return false;
        var line = StarInfos[index];
        line.StarTaskLabel.Text = string.Format(condition.CodeDesc.Replace(LimitSign, ""), data);
        line.ChapterBoxNameLabel.Text = $"{LocalSwitch.GetLocalItemMessage(item.Id).Name}*{count}";
        UIHelper.ShowImage(line.ChapterBoxTexture, item.AssetName);
        return true;
    }

    [Filled]
    public sealed class StarInfo
    {
        public Label StarTaskLabel, ChapterBoxNameLabel;
        public Picture ChapterBoxTexture;
    }
}
