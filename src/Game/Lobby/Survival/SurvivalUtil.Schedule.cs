/*
 * Compares a given time with the raid table and the system variables; a window lies within a
 * single hour.
 */
namespace Game.Lobby;

/// <summary>When raids and the survival mode are open, by the server's clock.</summary>
public static partial class SurvivalUtil
{
    /// <summary>
    /// An elapsed time of 1800 gives 30, so minutes 0 to 29 of the opening hour count.
    /// </summary>
    public static bool IsRaidOn(DateTime now) =>
        l_RaidSchedule.List.Exists(row => row.OpenTime == now.Hour && now.Minute < row.ElapsedTime / 60);

    public static bool IsSurvivalOn(DateTime now)
    {
        const int EveryHour = 0;
        var hour = UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeH);
        return SurvivalOpen() && (hour == EveryHour || hour == now.Hour)
            && now.Minute >= UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeM)
            && now.Minute < UIHelper.GetSystemVariable(SystemVariable.SurvivalCloseTimeM);
    }
}
