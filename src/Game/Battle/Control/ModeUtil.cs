namespace Game.Battle;

public static class ModeUtil
{
    /// <summary>Seconds until a battle ends by itself.</summary>
    /// <param name="stageID">The stage or the raid; 0 against other players.</param>
    public static int GetTotalBattleTime(int stageID)
    {
        var match = Cache.Room.MyMatchType;
        if (stageID == 0) return l_SystemVariable.GetData<int>(match == MatchType.Survival ? "SurvivalBattleTime" : "LeaguePlayTime");
        var isRaid = match == MatchType.PvERaidBoss;
        var time = isRaid ? l_Raid.Find(stageID)?.TotalTime : l_Stage.Find(stageID)?.TotalTime;
        if (time is null) BattleLog.LogError(isRaid ? "l_Laid({0}) Not Found" : "l_Mode({0}) Not Found", stageID);
        return time ?? 0;
    }
}
