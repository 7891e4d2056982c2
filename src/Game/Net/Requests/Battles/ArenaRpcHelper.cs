namespace Game.Net;

using static LobbyRequest;

/// <summary>The arena's standing, rewards and rankings.</summary>
public static class ArenaRpcHelper
{
    private static ArenaRPC.Client Client => Rpc.I.ArenaRpc;

    public static void EnterArena(Action<vEnterArena?, Exception?>? callback = null) =>
        Plain.OnlySuccess().Send(end => Client.EnterArena(end), callback);

    public static void GetArenaInfo(Action<vArenaInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetArenaInfo(end), callback, info => (Cache.Me.ArenaInfo, Cache.Me.IsMatchOpen) = (info, false));

    public static void RequestDailyReward(int dailyAchievementId, Action<int, Exception?>? callback = null) =>
        Plain.Send(end => Client.RequestDailyReward(dailyAchievementId, end), callback);

    public static void GetRewardArenaStreak(Action<vRewardArenaStreak?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetRewardArenaStreak(end), callback);

    public static void GetRewardArenaAccure(Action<vRewardArenaAccure?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetRewardArenaAccure(end), callback);

    public static void RequestRankReward(Action<vRewardArenaRanking?, Exception?>? callback = null) =>
        Plain.Send(
            end => Client.RequestRankReward(end), callback, reward => Cache.Me.SelectedPlayer?.NationalAthlete = reward.NationalAthlete);

    public static void GetArenaRankingInfo(Action<vArenaRankingInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetArenaRankingInfo(end), callback, info => Cache.Me.ArenaRankingInfo = info);

    /// <summary>Only the head of the local ranking is kept, for the screen that shows so many.</summary>
    public static void GetRankings(int offset, int count, bool passed, bool accure, bool local,
        Action<List<vArenaRanking>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetRankings(offset, count, passed, accure, local, end), callback, ranking =>
        {
            if (local && offset == 0 && count >= Ranking_BaseTab.Rows) Cache.Me.ArenaRankingList = ranking;
        });

    public static void GetWeaponRankings(int offset, int count, bool passed, bool local, ItemSubCategory weapon,
        Action<vWeaponRankingInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetWeaponRankings(offset, count, passed, local, weapon, end), callback);

    public static void GetNationalRankings(int offset, int count, Action<List<vArenaRanking>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetNationalRankings(offset, count, end), callback);

    public static void GetNationalWeaponRankings(int offset, int count, ItemSubCategory weapon,
        Action<List<vArenaRanking>?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetNationalWeaponRankings(offset, count, weapon, end), callback);

    public static void GetNationRankings(int offset, int count, Action<vNationRankingInfo?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetNationRankings(offset, count, end), callback);

    public static void GetSurviveRanking(int offset, int count, Action<vSurviveRanking?, Exception?>? callback = null) =>
        Plain.Send(end => Client.GetSurviveRanking(offset, count, end), callback);

    /// <summary>A round that the player has won counts for the quests, after the callback has shown it.</summary>
    public static void GetRivalRankingInfo(Action<vRivalRankingInfo?, Exception?>? callback = null) =>
        Plain.Send<vRivalRankingInfo>(end => Client.GetRivalRankingInfo(end), (rivals, failure) =>
        {
            callback?.Invoke(rivals, failure);
            if (IsWon(rivals)) AchievementUtil.IncreaseQuestCountAfterCheck(QuestCode.RivalRankingRank1, false, 1, null);
        });

    private static bool IsWon(vRivalRankingInfo? rivals) =>
        rivals?.StateInfo?.State == RivalRankingState.Result
        && rivals.RivalRankings?.Find(rival => rival.Rank == 1)?.Profile?.PlayerId == Cache.SelectedPlayerid;
}
