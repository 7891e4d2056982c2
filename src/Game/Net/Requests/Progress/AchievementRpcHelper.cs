namespace Game.Net;

using static LobbyRequest;

/// <summary>Tells the server what the player has done, and claims what that has earned.</summary>
public static class AchievementRpcHelper
{
    private const int Daily = 1, Accrued = 2;

    private static AchievementRpc.Client Client => Rpc.I.AchievementRpc;
    private static UserCache Me => Cache.Me;

    public static void Action(int achieveCode, int count, Action<int>? callback = null) =>
        Marking.WithPopup().Ask(end => Client.Action(achieveCode, count, end), callback, _ => RefreshAchievementList(achieveCode, count));

    /// <param name="countList">One for each code.</param>
    public static void ActionList(List<int> codeList, List<int> countList, Action<List<int>>? callback = null) =>
        Plain.WithPopup().Ask(end => Client.ActionList(codeList, countList, end), callback, _ =>
        {
            foreach (var (code, count) in codeList.Zip(countList)) RefreshAchievementList(code, count);
        });

    public static void GetAccrueAchievements(Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vv_Achievement>>(end => Client.GetAccrueAchievements(end), callback, ConvertAchievementListToDictionary);

    public static void GetDailyAchievements(Action<Exception?>? callback = null) =>
        Plain.Fetch<List<vv_AchievementDaily>>(end => Client.GetDailyAchievements(end), callback, list => Me.vAchievementDailyList = list);

    public static void RequestCompensate(int achieveId, Action<Exception?>? callback = null) =>
        Marking.Fetch<vt_Account>(end => Client.Compensate(achieveId, end), callback, account => Me.Take(account));

    public static void RequestCompensateList(List<int> achieveIds, Action<Exception?>? callback = null) =>
        Marking.Fetch<vt_Account>(end => Client.CompensateList(achieveIds, end), callback, account => Me.Take(account));

    /// <param name="type">1 for the daily ones, 2 for those that add up.</param>
    public static void RequestCompleteCount(int type, Action<Exception?>? callback = null) =>
        Marking.Fetch<int>(end => Client.CompletedCount(type, end), callback, count =>
        {
            if (type == Daily) Me.CurAchievementCompleteCountDaily = count;
            else if (type == Accrued) Me.CurAchievementCompleteCountAccrue = count;
        });

    public static void ReportBattleData(long weaponId, List<string> shootTimeList, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.ReportBattleData(weaponId, shootTimeList, end), callback);

    /// <summary>Counts along with the server, so that the lists need not be asked for anew.</summary>
    public static void RefreshAchievementList(int achievementCode, int achievementCount)
    {
        var code = (AchievementCode)achievementCode;
        if (Me.vAchievementAccumDic.GetValueOrDefault(code) is { } lasting) lasting.CurrentCount = Sum(lasting.CurrentCount);
        if (Me.vAchievementDailyList?.Find(one => one.ActionCode == achievementCode) is { } daily)
            daily.CurrentCount = Sum(daily.CurrentCount);

        int Sum(int known) => WeaponCodes.CountsKinds(code) ? known | achievementCount : known + achievementCount;
    }

    /// <summary>Keeps the list, and for each code the first achievement that is not rewarded yet. An empty list changes nothing.</summary>
    public static void ConvertAchievementListToDictionary(List<vv_Achievement> accAchievementList)
    {
        if (accAchievementList.Count == 0) return;
        Me.vAchievementAccumList = accAchievementList;
        Me.vAchievementAccumDic = accAchievementList.Where(one => !one.IsReward).DistinctBy(one => one.ActionCode)
            .ToDictionary(one => (AchievementCode)one.ActionCode);
    }
}
