namespace Game.Lobby;

/// <summary>A calendar of the event's own, whose days stand in the tables.</summary>
public sealed class EventModule_Attendance : EventDaysModule
{
    public Label label_TitleSub, label_lastItemTitle;
    /// <summary>Of the last day.</summary>
    public EventShowcase Showcase;

    public override void SetData()
    {
        var (subtitle, value) = (jsonObj.Number("titleInfo"), jsonObj.At("attJoinCondition").Number("value1"));
        label_TitleSub.Text = value == 0 ? EventText(subtitle) : EventText(subtitle, value);

        var group = l_EventAttendanceMaster.List.Find(row => row.EventId == eventElement.EventId)?.AttendanceGroup;
        var attItems = l_EventAttendance.List.FindAll(row => row.AttendanceGroup == group).ConvertAll(row => l_Item.find(row.ItemId));
        ShowDays<EventChestItem>(attItems.Count, (row, day, state) => row.SetData(attItems[day], state, OwnBody, Click_RequestAction));

        Showcase.Owner.IsActive = attItems.Count > 0;
        label_lastItemTitle.Text = EventText(EVENT_MESSAGE.LastOfAll, attItems.Count);
        if (attItems.Count > 0) Showcase.ShowItem(attItems[^1].Id);
    }
}
