namespace Game.Net;

/// <summary>
/// The calendars of the account: a reward for each day on which the player comes, and from its start again when it is full; and chests
/// for coming on days in a row, from his second day on.
/// </summary>
public sealed class AttendanceAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), AttendanceRpc.Iface
{
    /// <summary>In l_ItemGroup, the rows of calendars stand under this arena.</summary>
    private const int AnyArena = -1;

    private static l_AttendanceMaster? Calendar => l_AttendanceMaster.List.Find(row => row.Type == AttendanceType.Accrue);

    private static l_AttendanceMaster? ChestCalendar => l_AttendanceMaster.List.Find(row => row.Type == AttendanceType.Continue);

    /// <summary>Not before the day after the last reward, even on a clock that was set back.</summary>
    public bool IsRewardWaiting => Calendar is not null && (Me.Attendance?.LastRewardTimeStamp.Date ?? default) < Clock.Local.Date;

    public bool AreChestsWaiting =>
        ChestCalendar is not null && Rider.Player.CreateDt.Date < Clock.Local.Date && LastChests < Clock.Local.Date;

    private DateTime LastChests => Me.ChestDays.LastOrDefault()?.LastRewardTimeStamp.Date ?? default;

    public DateTime CheckTime() => Clock.Local;

    public List<vt_Attendance> GetAttendanceList() =>
        [.. Calendar is { } calendar ? [Record(calendar)] : Array.Empty<vt_Attendance>(), .. Me.ChestDays];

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

    /// <summary>One chest more each day, up to as many as the table has. A missed day begins the row anew.</summary>
    public List<AttendanceReward> ClaimAttendanceReward()
    {
        var calendar = ChestCalendar ?? throw Refuse(ContentsErrorCode.NoAttendanceEvent);
        Require(AreChestsWaiting, ContentsErrorCode.AlreadyRewardedForAttendance);
        var chests = l_ReAttendance.List.Where(row => row.AttendanceMasterId == calendar.Id).ToLookup(row => row.CountValue);
        var isInARow = (Clock.Local.Date - LastChests).Days <= calendar.ResetValue;
        var days = isInARow ? Math.Min(Me.ChestDays.Count + 1, chests.Max(row => row.Key)) : 1;
        Me.ChestDays = [.. chests[days].Select((chest, day) => Open(chest, calendar, day + 1))];
        return Me.ChestDays.ConvertAll(day => new AttendanceReward
        {
            AttendanceMasterId = calendar.Id,
            Reward = vt_PlayerItem.CreateTutorialItem(Rider.Player.PlayerId, day.RewardedItem, day.RewardedItemCount)!,
        });
    }

    private vt_Attendance Open(l_ReAttendance chest, l_AttendanceMaster calendar, int day)
    {
        var record = vt_Attendance.CreateAttendance(Me.Account.AccountId, calendar.Type, calendar.UserType);
        var reward = Rewards.DrawOfGroup(chest.RewardGroup, Rider.Arena, Rider.Player.BodyType)!;
        (record.AttendanceId, record.Day, record.LastRewardTimeStamp) = (calendar.Id, day, Clock.Local);
        (record.RewardedItem, record.RewardedItemCount) = (reward.ItemID, reward.Count);
        Post(reward.ItemID, reward.Count, UI_MESSAGE.GiftOfTheDay);
        return record;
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
