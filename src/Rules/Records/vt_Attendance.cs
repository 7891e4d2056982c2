namespace Rules;

public sealed partial class vt_Attendance
{
    public static vt_Attendance CreateAttendance(long accountId, AttendanceType type, AttendanceUserType userType) =>
        new() { AccountId = accountId, Type = type, UserType = userType, Month = Clock.Local.Month };

    /// <summary>True when a reward may be given now: one a day, until the event's last one. Refuses with the reason otherwise.</summary>
    public static bool IsAccureAttendanceReward(vt_Attendance attendance, l_AttendanceMaster attendanceMasterData, DateTime currentTime)
    {
        if (attendance.Day >= attendanceMasterData.ResetValue)
            throw new Orin2Exception { ErrorCode = ContentsErrorCode.EndThisTimeAttendanceReward };
        if (attendance.LastRewardTimeStamp.Date == currentTime.Date)
            throw new Orin2Exception { ErrorCode = ContentsErrorCode.AlreadyRewardedForAttendance };
        return true;
    }
}
