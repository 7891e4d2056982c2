namespace Game.Lobby;

/// <summary>One mission: its reward, how far the player is, and whether it is under way, to be claimed or done with.</summary>
public class MissionRow : UIScrollListBase
{
    public CardSlot Slot;
    public Label TitleLabel, TipLabel, CountLabel;
    /// <inheritdoc cref="CardSlot.Times"/>
    public Label Times;
    public Slider ProgressSlider;
    public SceneObject receiveButton, ReceiveStateSprite, CompletedStateSprite;

    private Action<Mission>? claim;

    public Mission? Shown { get; private set; }

    /// <param name="onClaim">None: its reward is claimed elsewhere.</param>
    public void OnSetItemData(Mission mission, Action<Mission>? onClaim)
    {
        (claim, Shown) = (onClaim, mission);
        Slot.Show(mission.Reward.ItemId, mission.Reward.Count);
        Times.Text = Slot.Times;
        (TitleLabel.Text, TipLabel.Text) = (mission.Title, mission.Text);
        var count = Math.Max(0, Math.Min(mission.Count, mission.Goal));
        CountLabel.Text = $"{UIHelper.TextCommaFormat(count)} / {UIHelper.TextCommaFormat(mission.Goal)}";
        ProgressSlider.Value = mission.IsClaimed || mission.IsReached ? 1 : (float)count / mission.Goal;
        (receiveButton.IsActive, CompletedStateSprite.IsActive) = (mission.CanClaim && claim is not null, mission.IsClaimed);
        ReceiveStateSprite.IsActive = !receiveButton.IsActive && !mission.IsClaimed;
    }

    public void ReceiveReward()
    {
        if (Shown is { CanClaim: true }) claim?.Invoke(Shown);
    }
}
