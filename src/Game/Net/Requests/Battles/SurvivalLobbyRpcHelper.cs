namespace Game.Net;

using static LobbyRequest;

/// <summary>Before a survival match: its page of skills, rented gear, rewards and matching. The player is told of every failure.</summary>
public static class SurvivalLobbyRpcHelper
{
    private static SurvivalLobbyRpc.Client Client => Rpc.I.SurvivalLobbyRpc;

    public static void GetDetailPage(Action<vSurvivalDetailInfo>? callback = null) =>
        Plain.WithPopup().Ask(end => Client.GetDetailPage(end), callback, details =>
        {
            SurvivalUtil.Set_DetailInfo(details);
            TakePage(details.SkillPage);
        });

    public static void GetSkillPage(Action<SkillPage>? callback = null) =>
        Plain.WithPopup().Ask(end => Client.GetSkillPage(end), callback, TakePage);

    public static void SaveSkillStat(vt_StatOption option, Action<Exception?>? callback = null) =>
        WithView.Undoing(DropEdits).Send(end => Client.SaveSkillStat(option, end), ThenPopup(callback), KeepEdits);

    public static void SetUsableSkillStat(vt_StatOption skill, Action<Exception?>? callback = null) =>
        WithView.PopupInstead().Undoing(DropEdits).Send(end => Client.SetUsableSkillStat(skill, end), callback, KeepEdits);

    public static void ClearSkillStatPage(Action? callback = null) =>
        WithView.PopupInstead().Undoing(DropEdits).Send(end => Client.ClearSkillStatPage(end), _ => callback?.Invoke(), KeepEdits);

    public static void GetRentGearInfo(Action<vSurvivalRentGearInfo>? callback = null) =>
        Plain.WithPopup().Ask(end => Client.GetRentGearInfo(end), callback);

    public static void SetCurRentGearSet(int setNo, Action<vSurvivalRentGearInfo>? callback = null) =>
        WithView.WithPopup().Ask(end => Client.SetCurRentGearSet(setNo, end), callback);

    public static void BuyRentGearSet(int setNo, Action<vSurvivalRentGearInfo>? callback = null) =>
        WithView.WithPopup().Ask(end => Client.BuyRentGearSet(setNo, end), callback);

    public static void RecvReward(int type, int rewardId, Action? callback = null) =>
        WithView.PopupInstead().Send(end => Client.RecvReward(type, rewardId, end), _ => callback?.Invoke());

    public static void BuySurvivalAlterReweardOpen(SurviveRewardType rType, Action<Exception?>? callback = null) =>
        WithView.WithPopup().Fetch<vSurviveRewardPage>(
            end => Client.BuySurvivalAlterReweardOpen(rType, end), callback, page => SurvivalUtil.DetailInfo?.RewardPage = page);

    public static void MatchRequest(List<int> consumableItems, Action<Exception?>? callback = null) =>
        Plain.Send(end => Client.MatchRequest(consumableItems, end), ThenPopup(callback));

    public static void MatchRequestCancel(Action<Exception?>? callback = null) =>
        WithView.Send(end => Client.MatchRequestCancel(end), ThenPopup(callback));

    private static void KeepEdits() => PresetDataHelper.SetSkillBookData(true);
    private static void DropEdits() => PresetDataHelper.InitSurvivalStatData();

    private static void TakePage(SkillPage? page)
    {
        if (page?.Skills is not null) Cache.Me.SurvivalSkillPage = page;
        PresetDataHelper.InitSurvivalStatData();
    }

    /// <summary>For callbacks that close dialogs after a failure: its message must outlast them.</summary>
    private static Action<Exception?> ThenPopup(Action<Exception?>? callback) => failure =>
    {
        callback?.Invoke(failure);
        RpcExceptionHandling.ShowCommonPopup(failure);
    };
}
