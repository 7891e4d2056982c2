namespace Game.Lobby;

/// <summary>The opening hours of the modes that have any, and what a survival forbids today, by the server's time.</summary>
public static partial class SurvivalUtil
{
    public static bool SurvivalOpen() => l_SystemVariable.GetData(SystemVariable.SurvivalOpen, 0) == 1;

    /// <summary>The hour 0 stands for every hour.</summary>
    public static bool IsSurvivalOn(DateTime time) =>
        SurvivalOpen() && UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeH) is var hour && (hour == 0 || hour == time.Hour)
        && time.Minute >= UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeM)
        && time.Minute < UIHelper.GetSystemVariable(SystemVariable.SurvivalCloseTimeM);

    /// <summary>Open, with other riders to meet.</summary>
    public static bool CanRideOut(DateTime time) => IsSurvivalOn(time) && !NetworkNevlinController.IsOffline;

    public static bool IsRaidOn(DateTime time) =>
        l_RaidSchedule.List.Exists(row => row.OpenTime == time.Hour && time.Minute < row.ElapsedTime / 60);

    public static l_SurvivalWeekLimit? Get_TodaySurvivalLimit() => l_SurvivalWeekLimit.Find(Today);

    public static string Get_TodayWeekString() => NameOf(Today);

    /// <summary>Of a day of the tables; empty for any other number.</summary>
    public static string NameOf(int day) =>
        day is >= 1 and <= 7 ? LocalSwitch.GetLocalUIString(UI_MESSAGE.SurvivalLimitDay1 + day - 1) : "";

    public static List<l_SurvivalLimitId> Get_TodaySurvivalLimitId() => Get_TodaySurvivalLimit() is { } today ? RulesOf(today) : [];

    /// <summary>The rules of a day, in the order of the week's table. What is no number there stands for rule 0.</summary>
    public static List<l_SurvivalLimitId> RulesOf(l_SurvivalWeekLimit day) =>
    [
        .. day.LimitId.Split(',').Select(static id => int.TryParse(id, out var number) ? number : 0)
            .Select(static id => l_SurvivalLimitId.List.Find(row => row.LimitId == id)).OfType<l_SurvivalLimitId>(),
    ];

    /// <summary>The week of the tables begins with Monday, as 1.</summary>
    public static int Today => ServerClock.Now.DayOfWeek is var day && day == DayOfWeek.Sunday ? 7 : (int)day;
}
