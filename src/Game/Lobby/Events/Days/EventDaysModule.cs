namespace Game.Lobby;

using static EventDayItem;

/// <summary>An event with one reward for each day, which are claimed in their order.</summary>
public abstract class EventDaysModule : EventModuleBase
{
    public Label label_RewardCount;
    public UIDraggablePanel2 scroll_RewardItem;

    protected static BodyType OwnBody => BaseItem.OwnUnlessGiven(BodyType.None);

    /// <summary>How many days are claimed, and so the index of the next.</summary>
    private int attDate => jsonObj.Number("attDate");

    public override void Refresh(EventResult result)
    {
        base.Refresh(result);
        SimpleToastPopup.Tell(UI_MESSAGE.AttendentPop_04);
    }

    protected void ShowDays<TRow>(int count, Action<TRow, int, BTN_STATE> fill) where TRow : EventDayItem
    {
        label_RewardCount.Text = EventText(EVENT_MESSAGE.DaysTaken, attDate);
        scroll_RewardItem.Fill<TRow>(count, (row, day) => fill(row, day, StateOf(day)));
        scroll_RewardItem.RelocateWithSeq(attDate);
    }

    private BTN_STATE StateOf(int day) => day < attDate ? BTN_STATE.COMPLETE
        : day == attDate && eventElement.State == EEventJoinStatus.Achieved ? BTN_STATE.ON : BTN_STATE.READY;
}
