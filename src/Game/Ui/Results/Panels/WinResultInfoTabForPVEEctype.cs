namespace Game.Ui;

/// <summary>A passed practice stage, and its two prizes.</summary>
public sealed class WinResultInfoTabForPVEEctype : UserResultInfoTab
{
    public GameUITexture Reward1Texture, Reward2Texture;
    public Label Reward1NameLabel, Reward2NameLabel;
    public SceneObject Reward1CheckOn, Reward2CheckOn;

    public void SetPVEInfo(BattlePVESingleResult result)
    {
        if (result.Stage is not { } played || l_Stage.Find(played.StageId) is not { } stage) return;
        var isReceived = played.ClearCount > 0;
        Reward1CheckOn.IsActive = StagePrize.Show(Reward1NameLabel, Reward1Texture, l_Item.Find(stage.RewardShow1)) && isReceived;
        Reward2CheckOn.IsActive = StagePrize.Show(Reward2NameLabel, Reward2Texture, l_Item.Find(stage.RewardShow2)) && isReceived;
    }
}
