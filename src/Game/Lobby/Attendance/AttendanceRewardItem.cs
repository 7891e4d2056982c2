namespace Game.Lobby;

/// <summary>One day of a <see cref="BaseAttendancePopup"/>.</summary>
public sealed class AttendanceRewardItem : Component
{
    public Label DayNumLabel;
    public CardSlot ItemIconPosition;
    public AnimationWrapper Stemp;

    /// <summary>From 1.</summary>
    public int Index { get; private set; }

    public void InitReswardItem(l_ItemGroup reward, int index, bool isReward)
    {
        (Index, Stemp.Owner.IsActive) = (index, isReward);
        DayNumLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttendanceNum, index);
        var card = ItemIconPosition.Show(reward.ItemID, reward.Count);
        if (card && AttendanceUtil.Shines(reward)) card.LightFxPlay();
    }

    public IEnumerator PlayAni() => Stemp.Appear();
}
