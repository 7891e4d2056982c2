namespace Journeys;

/// <summary>The twelfth day has just been stamped.</summary>
public class AttendanceMonthSheet : DialogSheet<AttendancePopup_Month>
{
    protected virtual int DaysBefore => 11;

    /// <summary>Until the toast has gone.</summary>
    protected override float Settling => 5;

    protected override void Prepare(OfflineAccount saved) =>
        saved.Attendance = new() { AttendanceId = 1, Day = DaysBefore, LastRewardTimeStamp = Clock.Local.AddDays(-1) };

    protected override void Ask() => AttendanceUtil.ShowAttendancePopup(isButton: true);
}

public sealed class AttendanceFullSheet : AttendanceMonthSheet
{
    protected override int DaysBefore => 27;
}

/// <summary>One day is opened, one waits, one is still to come.</summary>
public sealed class AttendanceChestsSheet : ScreenSheet<AttendancePopup_Continue>
{
    public override IEnumerator Open()
    {
        // Once more after Back, when today's chests are claimed.
        Rpc.I.LobbyOfflineProxy!.Me.ChestDays =
            [new() { AttendanceId = 2, Type = AttendanceType.Continue, LastRewardTimeStamp = Clock.Local.AddDays(-1) }];
        (Cache.Me.newAttendance_Accrue, Cache.Me.newAttendance_Continue) = (false, true);
        AttendanceUtil.ShowAttendanceContinue([]);
        yield return Unseen(Wait.Seconds(0.2f));
        Shown.chestItemList[0].Click_Open2();
        Cache.Me.newAttendance_Accrue = false;
    }

    protected override void Prepare(OfflineAccount saved) => saved.Selected.Player.CreateDt = Clock.Local.AddDays(-9);
}

public sealed class AttendanceSlotsSheet : DialogSheet<BaseAttendancePopup>
{
    protected override void Ask()
    {
        var dialog = SceneObjectAllocator.AllocatePool("BaseAttendancePopup", "newui.assetbundle", Root.popupPanel)!
            .Require<BaseAttendancePopup>();
        dialog.Show();
        dialog.FindItemSlot(AttendanceUtil.GetItemGroupList(l_Attendance.List), 2);
        dialog.StartRoutine(dialog.attendanceRewardList[2].PlayAni());
    }
}

public class AttendanceWheelSheet : ScreenSheet<AttendancePopup>
{
    public override Type[] Shows => [typeof(AttendancePopup), typeof(Attendance_RulletTab)];

    public override IEnumerator Open()
    {
        Root.ShowFormType(EFormType.AttendancePopup, false);
        yield break;
    }
}

public sealed class AttendanceHoursSheet : AttendanceWheelSheet
{
    public override Type[] Shows => [typeof(Attendance_Connect)];

    public override IEnumerator Open()
    {
        yield return base.Open();
        Shown.SetToggle(1);
        var hours = Shown.Below<Attendance_Connect>()!;
        hours.StartRoutine(hours.PlayAni(1));
    }
}
