namespace Game.Lobby;

/// <summary>One day of the month's calendar.</summary>
public sealed class AttendanceMonthItem : UIScrollListBase
{
    public Label dayLabel;

    /// <inheritdoc cref="CardSlot.Times"/>
    public Label CountLabel;
    public CardSlot ItemTrnas;

    /// <summary>The stamp.</summary>
    public AnimationWrapper CompleteAni;

    /// <summary>Around the first day that has no stamp.</summary>
    public SceneObject NextFlag;

    /// <summary>Behind a reward that the table singles out.</summary>
    public SceneObject SpecialFlag;

    /// <summary>From 0.</summary>
    public int Day { get; private set; } = -1;

    /// <param name="lastDay">How many days are stamped.</param>
    /// <param name="endDay">How many there are.</param>
    public void SetItem(int index, l_ItemGroup reward, int lastDay, int endDay)
    {
        Day = index;
        dayLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.AttendanceNum, index + 1);
        (CompleteAni.Owner.IsActive, NextFlag.IsActive) = (index < lastDay, index == lastDay);
        SpecialFlag.IsActive = AttendanceUtil.Shines(reward);
        var card = ItemTrnas.Show(reward.ItemID, reward.Count);
        CountLabel.Text = ItemTrnas.Times;
        if (card && index + 1 == endDay && SpecialFlag.IsActive) card.LightFxPlay();
    }

    public void PlayAnimation()
    {
        CompleteAni.Owner.IsActive = true;
        CompleteAni.Rewind();
        CompleteAni.Play();
    }

    public bool IsAniPlaying() => CompleteAni.IsPlaying;
}
