namespace Game.Ui;

/// <summary>How a run has ended for the player. The best three get a medal.</summary>
public sealed class SurvivalEndTab : Component
{
    private const int Medals = 3;

    /// <summary>The layouts for the best three and for all others.</summary>
    public SceneObject obj_Ranker, obj_Default;
    public Sprite[] sprite_Medal;
    public Label label_RankerRank, label_RankerKill, label_RankerPlayTime, label_RankerMessage;
    public Label label_Rank, label_Kill, label_PlayTime, label_Message;
    public UILabelCounting label_RankerPoint, label_Point;
    public SceneObject Reward;
    public GameUITexture tex_Chest;

    public void InitSurvivalEndTab(BattleSurvivalResult result)
    {
        var isRanker = result.Rank <= Medals;
        (Owner.IsActive, obj_Ranker.IsActive, obj_Default.IsActive) = (true, isRanker, !isRanker);
        foreach (var (i, medal) in sprite_Medal.Index()) medal.Owner.IsActive = i == result.Rank - 1;
        if (isRanker) Show(result, label_RankerRank, label_RankerKill, label_RankerPlayTime, label_RankerMessage, label_RankerPoint);
        else Show(result, label_Rank, label_Kill, label_PlayTime, label_Message, label_Point);
        Reward.IsActive = result.RewardItemList is { Count: > 0 };
        if (Reward.IsActive) UIHelper.ShowImage(tex_Chest, result.RewardItemList[0].Item.AssetName);
    }

    private static void Show(BattleSurvivalResult result, Label place, Label beaten, Label time, Label message, UILabelCounting points)
    {
        place.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalLobbyStatus1_1, result.Rank);
        (points.OriginValue, points.ChangeValue) = (0, result.GetPoints);
        beaten.Text = $"{result.KillCount}";
        time.Text = SurvivalTime.Text(new(result.SurviveAccureTime), UI_MESSAGE.SurvivalBattleResultTime);
        message.Text = SurvivalPlaces.MessageOf(result.Rank);
    }
}
