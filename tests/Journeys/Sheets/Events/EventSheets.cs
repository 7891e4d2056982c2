/*
 * Opens the event centre at one event after another, each in a state worth seeing. EventSheet does
 * the common work: it finds the running event by Kind, opens the centre with Group, waits for a
 * module, then chooses the event and scrolls to it. Subclasses name the template, change the event
 * or the account in Prepare, or go on clicking after base.Open has finished. EventsOfflineSheet
 * stands apart and only asks for the centre.
 */
namespace Journeys;

using static EventModulePopup;

/// <summary>The event centre at the page of one of the <see cref="Festival"/>'s events.</summary>
public abstract class EventSheet : ScreenSheet<EventModulePopup>
{
    public override bool IsOnline => true;

    /// <summary>The name of its template, behind "EventModule_".</summary>
    protected abstract string Kind { get; }
    protected virtual EventTypeEnum Group => EventTypeEnum.Event;

    /// <summary>
    /// Exactly one running event may use the template: Single throws on none and on two.
    /// </summary>
    protected RunningEvent Event => Server.World.Events.Single(running => running.Module == Kind);

    public override IEnumerator Open()
    {
        // Cleared before the centre is created, so that its first-show state does not decide what
        // the sheet shows.
        EventPopupBase.IsShowFirst = false;
        CreateEventPopup(Group);
        // The centre first opens a page of its own choice; only when that module exists is it told
        // to change to the wanted event.
        yield return Unseen(Wait.Until(() => Shown.Module != null));
        Shown.ShowEvent(Event.Id);
        // The scroll wants a place in the list, not an id. First throws if the opened group does
        // not hold the event, which points to a wrong Group.
        Shown._scroll.RelocateWithSeq(Shown.Events.Index().First(one => one.Item.EventId == Event.Id).Index);
        yield return Unseen(Wait.Seconds(0.2f));
    }

    /// <summary>
    /// Today is left out: with days = 2 the turns are dated yesterday and the day before, so
    /// today's turn is still open.
    /// </summary>
    protected void TookPartOnDaysBefore(int days) => Server.Player.Service<EventService>().ProgressIn(Event).Turns
        .AddRange(Enumerable.Range(1, days).Select(ago => (Clock.Local.Date.AddDays(-ago), 0)));
}

public sealed class EventsOfflineSheet : PromptSheet<EventModulePopup>
{
    protected override void Ask() => CreateEventPopup(EventTypeEnum.Event);
}

public class EventBasicSheet : EventSheet
{
    protected override string Kind => "Basic";
}

public sealed class EventOverSheet : EventBasicSheet
{
    /// <summary>
    /// A minute in the past is enough for the event to be over while it stays in the world's list,
    /// where Event still finds it.
    /// </summary>
    protected override void Prepare(OfflineAccount saved) => Event.End = Clock.Local.AddMinutes(-1);
}

public sealed class EventBannerSheet : EventSheet
{
    protected override string Kind => "Banner";
}

public sealed class EventRaidSheet : EventSheet
{
    protected override string Kind => "Raid";
}

public sealed class EventSurvivalSheet : EventSheet
{
    protected override string Kind => "Survival";
}

public class EventCalendarSheet : EventSheet
{
    protected override string Kind => "NewAtt";

    /// <summary>Until the toast of the day's reward has gone.</summary>
    protected override float Settling => 6;
}

public sealed class EventWaitingChestsSheet : EventCalendarSheet
{
    /// <summary>
    /// No iterator, so both answers and the flag are in place as soon as Open is called, before
    /// base.Open takes its first step.
    /// </summary>
    public override IEnumerator Open()
    {
        // An empty list tells the client that nothing has been collected yet.
        Server.Next("GetAttendanceList").Answer(new List<vt_Attendance>());
        // One reward for each row of the Continue type, each of 300 pieces of item 2.
        Server.Next("ClaimAttendanceReward").Answer(l_AttendanceMaster.List.Where(row => row.Type == AttendanceType.Continue)
            .Select(row => new AttendanceReward { AttendanceMasterId = row.Id, Reward = new() { ItemId = 2, Count = 300 } }).ToList());
        Cache.Me.newAttendance_Continue = true;
        return base.Open();
    }
}

public sealed class EventQuestSheet : EventSheet
{
    protected override string Kind => "Quest";

    protected override void Prepare(OfflineAccount saved)
    {
        // Counts every task's deed 7 times, so the page shows tasks with progress rather than an
        // untouched list.
        foreach (var task in l_AchievementEvent.List) saved.Selected.Deeds.Count(task.Code, 7);
    }
}

public sealed class EventShopSheet : EventSheet
{
    protected override string Kind => "Shop";
}

public sealed class EventAttendanceSheet : EventSheet
{
    protected override string Kind => "Attendance";

    protected override void Prepare(OfflineAccount saved) => TookPartOnDaysBefore(2);
}

public sealed class EventOldPlayerSheet : EventSheet
{
    protected override string Kind => "OldPlayer";

    protected override void Prepare(OfflineAccount saved) => TookPartOnDaysBefore(4);
}

public class EventGachaSheet : EventSheet
{
    protected override string Kind => "Gacha";
}

public sealed class EventGachaWonSheet : EventGachaSheet
{
    public override IEnumerator Open()
    {
        // The module can be cast only after base.Open, which has waited for it and switched to
        // this event.
        yield return base.Open();
        ((EventModule_Gacha)Shown.Module!).Click_RequestActionItem(1);
    }
}

public class EventGacha2Sheet : EventSheet
{
    protected override string Kind => "Gacha2";
    /// <summary>
    /// This event is listed in another group than the default; Open would not find it under Event.
    /// </summary>
    protected override EventTypeEnum Group => EventTypeEnum.SuperBox;
}

public sealed class EventGachaDetailSheet : EventGacha2Sheet
{
    public override IEnumerator Open()
    {
        yield return base.Open();
        ((EventModule_Gacha2)Shown.Module!).Click_OpenGachaInfo();
    }
}

public abstract class EventGiftSheet : EventSheet
{
    /// <summary>
    /// Shared by the sheets whose events are sold as gift bags, so that each of them has only its
    /// Kind to give.
    /// </summary>
    protected override EventTypeEnum Group => EventTypeEnum.GiftBag;
}

public sealed class EventNewShopSheet : EventGiftSheet
{
    protected override string Kind => "NewShop";
}

public sealed class EventOneGiftSheet : EventGiftSheet
{
    protected override string Kind => "OneGift";
}

public sealed class EventAttProductSheet : EventGiftSheet
{
    protected override string Kind => "AttProduct";
}

public sealed class EventGacha3Sheet : EventGiftSheet
{
    protected override string Kind => "Gacha3";
}
