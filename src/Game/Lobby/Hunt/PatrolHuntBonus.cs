/*
 * Draws one bonus with its reward, the points it needs and its state. A press goes back to the
 * form that filled the row.
 */
namespace Game.Lobby;

/// <summary>What so many points bring.</summary>
public sealed class PatrolHuntBonus : UIScrollListBase
{
    public CardSlot Slot;
    public Label PointCountLabel, NameLabel;
    public SceneObject LockObj, AlreadyReceiveObj, ReadyObj;

    private PatrolHuntForm form = null!;
    private l_SevenDayEventReward bonus = null!;

    public void Show(PatrolHuntForm parent, l_SevenDayEventReward shown, bool isLocked, bool isReceived)
    {
        (form, bonus) = (parent, shown);
        Slot.Show(bonus.RewardItemId, bonus.RewardItemStack);
        PointCountLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.HuntPointsNeeded, bonus.Cont);
        NameLabel.Text = ItemMessage.GetItemMessage(bonus.RewardItemId).Name;
        (LockObj.IsActive, AlreadyReceiveObj.IsActive, ReadyObj.IsActive) = (isLocked, isReceived, !isLocked && !isReceived);
    }

    /// <summary>
    /// Works in every state: the form tells what a locked bonus is, says that a received one was
    /// paid, or claims it.
    /// </summary>
    public void Press() => form.ReceivePointReward(bonus);
}
