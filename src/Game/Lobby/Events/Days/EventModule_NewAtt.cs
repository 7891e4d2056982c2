namespace Game.Lobby;

/// <summary>The player's own reward calendar, within the event centre.</summary>
public sealed class EventModule_NewAtt : EventModuleBase
{
    public AttendancePopup_Month MonthObj;
    public AttendancePopup_Continue ContinueObj;
    public SceneObject NoCalendar;

    public override void SetData() => AttendanceRpcHelper.CheckTime(this.ThenQuietly<DateTime>(RequestAttendanceList));

    private void RequestAttendanceList(DateTime serverTime) =>
        AttendanceRpcHelper.GetAttendanceList(this.Then<List<vt_Attendance>>(records => Show(records, serverTime)));

    private void Show(List<vt_Attendance> records, DateTime serverTime)
    {
        var month = records.Find(record => record.Type == AttendanceType.Accrue);
        NoCalendar.IsActive = month is not null && !AttendanceUtil.IsAttendanceAlive(AttendanceType.Accrue, serverTime);
        if (NoCalendar.IsActive) MonthObj.Owner.IsActive = ContinueObj.Owner.IsActive = false;
        else if (month is not null) ShowAttendMonthPopup(month);
        else ShowAttendanceContinue(records.FindAll(record => record.Type == AttendanceType.Continue));
    }

    private void ShowAttendMonthPopup(vt_Attendance record)
    {
        ContinueObj.OnHide();
        MonthObj.Show();
        MonthObj.Init(record);
    }

    private void ShowAttendanceContinue(List<vt_Attendance> records)
    {
        MonthObj.OnHide();
        ContinueObj.Show();
        ContinueObj.Initialize(records);
    }
}
