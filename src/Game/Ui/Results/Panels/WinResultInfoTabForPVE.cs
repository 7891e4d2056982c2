namespace Game.Ui;

/// <summary>A won stage: its stars with their boxes, the gold bars, and what was found.</summary>
public sealed class WinResultInfoTabForPVE : WinResultInfoTab
{
    /// <summary>Of a star from an earlier ride, which this one has not won again: the stage keeps it.</summary>
    private const float KeptStar = 0.65f;

    public Label StageName, CashLabel, LearnedLabel;
    public SceneObject CashObj;
    /// <summary>The two prizes that the stage is known for.</summary>
    public SceneObject BoxObj;
    public GameUITexture Reward1Texture, Reward2Texture;
    public Label Reward1NameLabel, Reward2NameLabel;
    /// <summary>One for each star.</summary>
    public BoxInfo[] BoxInfos = [];
    public SpoilsRow Spoils;

    /// <summary>The cached chapter must still be as it was before the battle.</summary>
    public void SetPVEInfo(BattlePVESingleResult result)
    {
        CashObj.IsActive = result.IncreaseGoldbar > 0;
        CashLabel.Text = $"{result.IncreaseGoldbar:##,##0}";
        LearnedLabel.Text = $"+{result.IncreaseExperience:N0}";
        if (result.Stage is not { } played || l_Stage.Find(played.StageId) is not { } stage) return;
        StageName.Text = LocalSwitch.GetLocalStageMessage(stage.Id).Name;
        BoxObj.IsActive = stage.GoldBar != 0 || stage.Frequency != 0 || stage.Id > (Cache.Me.LastClearStage?.StageId ?? 0);
        SetBoxInfo(Reward1NameLabel, Reward1Texture, l_Item.Find(stage.RewardShow1), 1);
        SetBoxInfo(Reward2NameLabel, Reward2Texture, l_Item.Find(stage.RewardShow2), 1);

        var now = PVEDataHelper.GetClearRank(result.Rank);
        var before = PVEDataHelper.GetClearRank(PVEDataHelper.GetStageInfo(played.ChapterId, stage.Id)?.ClearRank ?? 0);
        foreach (var (i, goal) in stage.Goals().Index())
        {
            var (box, item, isWon, wasWon) = (BoxInfos[i], l_Item.Find(goal.RewardItemId), now[i] == '1', before[i] != '0');
            box.BoxObj.IsActive = item is not null;
            SetBoxInfo(box.ChapterBoxNameLabel, box.ChapterBoxTexture, item, goal.RewardCount);
            var received = isWon || wasWon ? UI_MESSAGE.StageAlreadyReceive : UI_MESSAGE.StageNotToReceive;
            box.ChapterReceiveLabel.Text = Tint(isWon && !wasWon).SafeFormat(LocalSwitch.GetLocalUIString(received));
            starInfoSprite[i].Owner.IsActive = isWon || wasWon;
            starInfoSprite[i].Alpha = isWon ? 1 : KeptStar;
            SetStarInfoLabel(stage, i, Tint(isWon));
        }
    }

    /// <summary>Without an item neither is shown.</summary>
    public static void SetBoxInfo(Label label, GameUITexture picture, l_Item? item, int count)
    {
        if (StagePrize.Show(label, picture, item)) label.Text = $"{label.Text}*{count}";
    }

    /// <param name="colourFormat">Takes the text of the star's condition.</param>
    public void SetStarInfoLabel(l_Stage stage, int index, string colourFormat)
    {
        var (goal, label) = (stage.Goals().ElementAtOrDefault(index), starInfoLabel[index]);
        label.Owner.IsActive = l_ClearRankCode.Find((int)goal.Code) is not null;
        if (label.Owner.IsActive) label.Text = colourFormat.SafeFormat(goal.TextAt(PVECharterStarUtil.Reached[index]));
    }

    protected override void OnCreated()
    {
        (CashObj.IsActive, CashLabel.Text, BoxObj.IsActive) = (false, "", false);
        foreach (var box in BoxInfos) box.BoxObj.IsActive = false;
    }

    private static string Tint(bool isLit) => LocalSwitch.GetLocalUIString(isLit ? UI_MESSAGE.HighlightString : UI_MESSAGE.NoticeString);

    [Filled]
    public sealed class BoxInfo
    {
        public SceneObject BoxObj;
        public GameUITexture ChapterBoxTexture;
        public Label ChapterBoxNameLabel, ChapterReceiveLabel;
    }
}
