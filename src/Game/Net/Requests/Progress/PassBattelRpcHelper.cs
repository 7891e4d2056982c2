namespace Game.Net;

using static LobbyRequest;

/// <summary>The season pass and its missions.</summary>
public static class PassBattelRpcHelper
{
    private static PassBattleRpc.Client Client => Rpc.I.PassBattleRpc;
    private static AchievementRpc.Client Missions => Rpc.I.AchievementRpc;

    public static void GetBattlePassInfo(Action<BattlePassInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetBattlePassInfo(end), callback, pass => Cache.Me.BattlePassInfo = pass);

    /// <param name="BPId">How many levels.</param>
    public static void BuyBattlePassLevel(int BPId, Action<bool, Exception?>? callback = null) =>
        Plain.Send(end => Client.BuyBattlePassLevel(BPId, end), callback);

    public static void GetBattlePassBonus(int BPLevel, Action<bool, Exception?>? callback = null) =>
        WithView.Send(end => Client.GetBattlePassBonus(BPLevel, end), callback);

    public static void GetPassDailyAchievements(Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vv_AchievementDaily>>(
            end => Missions.GetPassDailyAchievements(end), callback, list => Cache.Me.vPassDailyList = list);

    public static void GetPassWeekAchievements(Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vv_AchievementDaily>>(
            end => Missions.GetPassWeekAchievements(end), callback, list => Cache.Me.vPassWeeklyList = list);

    public static void GetPassAccrueAchievements(Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vv_Achievement>>(
            end => Missions.GetPassAccrueAchievements(end), callback, list => Cache.Me.vPassAccrueList = list);
}
