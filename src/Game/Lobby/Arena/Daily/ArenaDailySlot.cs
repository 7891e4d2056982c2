namespace Game.Lobby;

/// <summary>One reward of a day: locked, to be claimed, or taken.</summary>
public sealed class ArenaDailySlot : Component
{
    public CardSlot Card;
    public Label Battles;
    /// <inheritdoc cref="CardSlot.Times"/>
    public Label Times;
    public SceneObject Taken, Claim;

    public void Show(l_ArenaDailyReward reward, bool isTaken, bool canClaim)
    {
        Card.Show(reward.RewardItemId, reward.RewardItemCount);
        Times.Text = Card.Times;
        Battles.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ArenaDayBattles, reward.NeedJoinCount);
        (Taken.IsActive, Claim.IsActive) = (isTaken, canClaim);
    }
}
