namespace Game.Lobby;

/// <summary>A count of the player's wins, and the steps at which it pays.</summary>
public abstract class PVPSeasonRewardStepsTab : BaseTab
{
    public Label CountLabel;
    public UIDraggablePanel2 rewardScroll;
    public SceneObject NeedsServer;

    protected PVPSeasonRewardPopup rewardPopup => (PVPSeasonRewardPopup)parentForm!;

    public override void Show()
    {
        base.Show();
        NeedsServer.IsActive = NetworkNevlinController.IsOffline;
        UpdateData();
    }

    protected void ShowSteps(UI_MESSAGE countText, int count, List<vv_ArenaAchievement>? steps)
    {
        CountLabel.Text = UIHelper.GetLocalSwitchUI(countText, count);
        PVPSeasonRewardItem.Fill(rewardScroll, steps ?? [], (row, group) => row.OnSetItemData(group));
    }
}
