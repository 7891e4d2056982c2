namespace Game.Lobby;

/// <summary>One day of a <see cref="BaseAttendancePopup"/>.</summary>
public sealed class AttendanceRewardItem : Component
{
    public Label DayNumLabel;
    public CardSlot ItemIconPosition;
    public AnimationWrapper Stemp;

    /// <param name="index">From 1.</param>
    public void InitReswardItem(l_ItemGroup reward, int index, bool isReward)
    {
        Stemp.Owner.IsActive = isReward;
        DayNumLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttendanceNum, index);
        var card = ItemIconPosition.Show(reward.ItemID, reward.Count);
        if (card && AttendanceUtil.Shines(reward)) card.LightFxPlay();
    }

    public IEnumerator PlayAni()
    {
        yield return Wait.FrameEnd;
        Stemp.Owner.IsActive = true;
        Stemp.Rewind();
        Stemp.Play();
    }
}
