namespace Game.Lobby;

/// <summary>The days of a calendar and what each of them brings.</summary>
public static partial class AttendanceUtil
{
    private const int AnyArena = -1;

    public static l_AttendanceMaster? GetAttendanceMasterInfo(AttendanceType attendType) =>
        l_AttendanceMaster.List.Find(row => row.Type == attendType);

    /// <summary>A calendar without dates runs always; one with a start and no end never.</summary>
    public static bool IsAttendanceAlive(AttendanceType attendType, DateTime serverTime) =>
        GetAttendanceMasterInfo(attendType) is { StartDate: var start, EndDate: var end }
        && (start == default && end == default || start <= serverTime && serverTime < end);

    /// <summary>In the order of the days.</summary>
    public static List<l_Attendance> GetAttendanceList(l_AttendanceMaster? attendMaster)
    {
        if (attendMaster is null) return Missing<l_Attendance>("l_AttendanceMaster data is NULL!");
        return [.. l_Attendance.List.Where(day => day.AttendanceGroup == attendMaster.AttendanceGroup).OrderBy(day => day.CountValue)];
    }

    public static List<l_ItemGroup> GetItemGroupList(List<l_Attendance>? attendList)
    {
        if (attendList is null) return Missing<l_ItemGroup>("List<l_Attendance> data is NULL!");
        return [.. attendList.Select(day => new ItemGroupKey(day.RewardGroup, AnyArena)).SelectMany(key =>
            l_ItemGroup.DicTable?.GetValueOrDefault(key) ?? Missing<l_ItemGroup>($"[{key}] not contain l_ItemGroup.DicTable!"))];
    }

    public static List<l_ItemGroup> RewardsOf(int group) => l_ItemGroup.GetGroup(group, AnyArena);

    public static bool Shines(l_ItemGroup reward) => reward.Effect == l_SystemVariable.GetData<int>(SystemVariable.ItemGroupEffect_LightFx);

    /// <summary>In hours and minutes, of which a begun one counts.</summary>
    public static string TimeLeft(TimeSpan left, UI_MESSAGE withHours, UI_MESSAGE minutes, UI_MESSAGE lastMinute)
    {
        var (hour, minute) = Math.DivRem((int)left.TotalMinutes + 1, 60);
        var text = UIHelper.GetLocalSwitchUI(hour > 0 ? withHours : minute > 1 ? minutes : lastMinute);
        return text.Replace("{HH}", $"{hour}").Replace("{MM}", $"{minute}");
    }

    public static int GetLastRewardDay(vt_Attendance? attendInfo) => attendInfo?.Day ?? 0;

    /// <summary>Enough of an item for its card.</summary>
    public static vt_PlayerItem createPlayerItem(l_ItemGroup info) => new() { ItemId = info.ItemID, Count = info.Count };

    private static List<T> Missing<T>(string fault)
    {
        EngineLog.Write(LogKind.Error, fault);
        return [];
    }
}
