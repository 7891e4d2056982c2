namespace Game.Net;

/// <summary>
/// The calendar of the account: a reward for each day on which the player comes, and from its start again when it is full.
/// </summary>
public sealed class AttendanceAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), AttendanceRpc.Iface
{
    /// <summary>In l_ItemGroup, the rows of calendars stand under this arena.</summary>
    private const int AnyArena = -1;

    private static l_AttendanceMaster? Calendar => l_AttendanceMaster.List.Find(row => row.Type == AttendanceType.Accrue);

    /// <summary>Not before the day after the last reward, even on a clock that was set back.</summary>
    public bool IsRewardWaiting => Calendar is not null && (Me.Attendance?.LastRewardTimeStamp.Date ?? default) < Clock.Local.Date;

    public DateTime CheckTime() => Clock.Local;

    public List<vt_Attendance> GetAttendanceList() => Calendar is { } calendar ? [Record(calendar)] : [];

    public vt_PlayerItem GetAttendanceReward()
    {
        var calendar = Calendar ?? throw Refuse(ContentsErrorCode.NoAttendanceEvent);
        Require(IsRewardWaiting, ContentsErrorCode.AlreadyRewardedForAttendance);
        var record = Me.Attendance = Record(calendar);
        var day = l_Attendance.List.Find(row => row.AttendanceGroup == calendar.AttendanceGroup && row.CountValue == record.Day + 1);
        var reward = l_ItemGroup.List.Find(row => row.RewardGroup == day?.RewardGroup && row.Arena == AnyArena)
            ?? throw Refuse(ContentsErrorCode.EndThisTimeAttendanceReward);
        record.Day++;
        record.RewardedCount++;
        (record.RewardedItem, record.RewardedItemCount, record.LastRewardTimeStamp) = (reward.ItemID, reward.Count, Clock.Local);
        Post(reward.ItemID, reward.Count, UI_MESSAGE.GiftOfTheDay);
        return vt_PlayerItem.CreateTutorialItem(Rider.Player.PlayerId, reward.ItemID, reward.Count)!;
    }

    /// <summary>A full calendar is shown until the day is over.</summary>
    private vt_Attendance Record(l_AttendanceMaster calendar)
    {
        if (Me.Attendance is { } record && (record.Day < calendar.ResetValue || !IsRewardWaiting)) return record;
        var begun = vt_Attendance.CreateAttendance(Me.Account.AccountId, calendar.Type, calendar.UserType);
        begun.AttendanceId = calendar.Id;
        return begun;
    }
}
