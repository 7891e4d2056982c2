namespace Game.Lobby;

/// <summary>What a place brings: so many times this, and then always something smaller.</summary>
public sealed class SurvivalPlaceReward : Component
{
    public Label Title, Count;
    public CardSlot Card;
    public SceneObject Info;
    /// <summary>The smaller reward, when its time has come.</summary>
    public GameUITexture Later;

    public void Show(l_SurvivalReward reward)
    {
        var isReceived = SurvivalRewards.IsReceived(reward);
        Title.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalLobbyStatus1_1, SurvivalPlaces.PlacesOf(reward));
        Card.Show(reward.RewardItemId, reward.RewardItemCount).OrNull()?.MultiCheckActive(isReceived);
        Count.Text = SurvivalRewards.CountText(reward);
        Info.IsActive = Count.Text != "";
        Later.Owner.IsActive = isReceived && reward.AlterRewardItemId != 0;
        if (Later.Owner.IsActive) UIHelper.ShowImage(Later, l_Item.Find(reward.AlterRewardItemId)?.AssetName ?? "");
    }
}
