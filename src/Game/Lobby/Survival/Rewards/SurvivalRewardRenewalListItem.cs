namespace Game.Lobby;

/// <summary>A goal of the season with its rewards.</summary>
public sealed class SurvivalRewardRenewalListItem : UIScrollListBase
{
    public Label label_Title;
    public CardSlot Main, Alter;
    /// <summary>The goal that comes next is lit.</summary>
    public SceneObject Next, obj_AlterItemCard, obj_AlterLock;

    /// <param name="hasSecond">The season has a second row, which the player owns when it is open.</param>
    public void SetData(l_SurvivalReward reward, bool isNext, bool hasSecond, bool isOpen)
    {
        var isReceived = SurvivalRewards.IsReceived(reward);
        label_Title.Text = SurvivalRewardTrackTab.Amount((SurviveRewardType)reward.RewardType, SurvivalRewardTrackTab.GoalOf(reward));
        Next.IsActive = isNext;
        Main.Show(reward.RewardItemId, reward.RewardItemCount).OrNull()?.MultiCheckActive(isReceived);
        obj_AlterItemCard.IsActive = hasSecond && reward.AlterRewardItemId != 0;
        if (!obj_AlterItemCard.IsActive) return;
        Alter.Show(reward.AlterRewardItemId, reward.AlterRewardItemCount).OrNull()?.MultiCheckActive(isReceived && isOpen);
        obj_AlterLock.IsActive = !isOpen;
    }
}
