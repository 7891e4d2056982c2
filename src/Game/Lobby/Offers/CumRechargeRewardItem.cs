/*
 * Draws one row of the recharge list from the tier's table entry, its status and the sum recharged
 * so far. The row decides nothing itself: its buttons hand the shop visit and the claim to the
 * parent module, which SetData must have stored before a press.
 */
namespace Game.Lobby;

/// <summary>One tier of <see cref="EventModule_CumulativeRecharge"/>: what is still missing to it, and what it brings.</summary>
public sealed class CumRechargeRewardItem : UIScrollListBase
{
    public Label GoalLabel, RechargeLabel;
    public Slider Progress;
    /// <summary>Rewards beyond them are granted unseen.</summary>
    public CardSlot[] RewardItems = [];
    /// <summary>One of the three is shown.</summary>
    public SceneObject GotoObj, ReceiveObj, OffReceiveObj;

    private EventModule_CumulativeRecharge _parent;
    private int activityId;

    /// <param name="status">See <see cref="Offer.Running"/>.</param>
    public void SetData(EventModule_CumulativeRecharge parent, l_RechargeActivity tier, int status, int haveRecharge)
    {
        (_parent, activityId) = (parent, tier.Id);
        // A finished tier counts as full whatever the sum says. For a tier of 100 with 30
        // recharged, 70 remain and the bar stands at 0.3.
        var remaining = status == Offer.Over ? 0 : Math.Max(0, tier.Data - haveRecharge);
        GoalLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.OfferSpend, tier.Data);
        RechargeLabel.Text = EventModuleBase.EventText(EVENT_MESSAGE.ToGo, remaining);
        // The lower bound of 1 keeps a tier of 0 from dividing by zero.
        Progress.Value = 1 - remaining / (float)Math.Max(1, tier.Data);
        var rewards = RewardText.List(tier.RewardItem);
        foreach (var (i, slot) in RewardItems.Index())
            if (i < rewards.Count) slot.Show(rewards[i].Item.Id, rewards[i].Count);
            else slot.Clear();
        (GotoObj.IsActive, OffReceiveObj.IsActive) = (status == Offer.Locked, status == Offer.Over);
        // A status that is neither locked nor over falls to the claim button.
        ReceiveObj.IsActive = !GotoObj.IsActive && !OffReceiveObj.IsActive;
    }

    public void OnClickGotoShop() => _parent.Click_GotoShopBase(DirectType.Cash);
    public void OnClickReceive() => _parent.RecviceAction(activityId);
}
