namespace Game.Lobby;

/// <summary>The opening hours of the modes that have any, by the server's time.</summary>
public static partial class SurvivalUtil
{
    /// <summary>The hour 0 stands for every hour.</summary>
    public static bool IsSurvivalOn(DateTime time) =>
        SurvivalOpen() && UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeH) is var hour && (hour == 0 || hour == time.Hour)
        && time.Minute >= UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeM)
        && time.Minute < UIHelper.GetSystemVariable(SystemVariable.SurvivalCloseTimeM);

    public static bool IsRaidOn(DateTime time) =>
        l_RaidSchedule.List.Exists(row => row.OpenTime == time.Hour && time.Minute < row.ElapsedTime / 60);
}
