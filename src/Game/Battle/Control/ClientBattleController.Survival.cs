namespace Game.Battle;

using static SurvivalUtil;

/// <summary>What the server of a survival tells, in a fight and between two.</summary>
public sealed partial class ClientBattleController : BattleSurvivalRoomNotiRpc.Iface, BattleSurvivalNotiRPC.Iface
{
    public event Action? BattleSurvivalRoomNotiRpc_OnAllReady;
    public event Action<SurvivalUserData, ESurvivialMatchRequestType>? OnSurviveBattleStart;
    public event Action<BattleSurvivalResult>? OnSurvivalMatchResult;

    /// <summary>With the moment from which the player may flee.</summary>
    public event Action<DateTime>? BattleSurvivalRoomNotiRpc_OnSurvivalRunawayCastingStart;
    /// <summary>Who flees, and when he will be away.</summary>
    public event Action<long, DateTime>? BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawayStart;
    public event Action<long>? BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawaySuccess;

    /// <summary>Right after it is made: the next fight is announced before its scene comes.</summary>
    public void InitSurvival() => Register(BattleSurvivalNotiRPC.Service, isRecorded: false);

    public void SurviveBattleStart(
        SurvivalUserData battleUser, ESurvivialMatchRequestType reqType, int battleNo, int mapId, int environmentId, int startPoint)
    {
        mapId = l_ArenaMap.Known(mapId);
        (Cache.Status.pvpMapId, Cache.Status.environmentId) = (mapId, environmentId);
        (Cache.Room.BattleStartPositionIndex, Cache.Room.mapId) = (startPoint, mapId);
        OnSurviveBattleStart?.Invoke(battleUser, reqType);
    }

    public void SurvivalMatchResult(BattleSurvivalResult result)
    {
        Set_SurvivalState(SURVIVAL_STATE.BATTLE_END);
        Set_SurvivalBattleResult(result);
        OnSurvivalMatchResult?.Invoke(result);
    }

    public void SurviveBattleToastMsg(BattleSurvivalMessage battleMessage) => SurvivalManager.I.AddBattleSurvivalMessage(battleMessage);

    public void OnChoiceFinish() => Set_SurvivalChoiceState(SURVIVAL_CHOICE.CHOICE_COMPLETE);

    void BattleSurvivalRoomNotiRpc.Iface.OnAllReady() => Guard(() =>
    {
        BattleSurvivalRoomNotiRpc_OnAllReady?.Invoke();
        Set_SurvivalState(SURVIVAL_STATE.BATTLE);
    });

    public void OnSurvivalBattleResult(BattleSurvivalResult result) => OnBattleSurvivalResultImpl(result);

    public void OnBattleSurvivalResultImpl(BattleSurvivalResult result) => Guard(() =>
    {
        Set_SurvivalState(SURVIVAL_STATE.BATTLE_END);
        TakeDuelResult(result.SkillInstanceId, new(survivalResult: result));
    });

    public void OnSurvivalRunawayCastingStart(DateTime castCompleteData) =>
        BattleSurvivalRoomNotiRpc_OnSurvivalRunawayCastingStart?.Invoke(castCompleteData);

    public void OnSurvivalBattleRunawayStart(long playeId, DateTime successDate) =>
        BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawayStart?.Invoke(playeId, successDate);

    public void OnSurvivalBattleRunawaySuccess(long playeId) => BattleSurvivalRoomNotiRpc_OnSurvivalBattleRunawaySuccess?.Invoke(playeId);

    /// <summary>The result's own notice says more.</summary>
    public void OnSurvivalBattleEndEx01(bool isWin, long roomNo) { }

    // Of an older kind of server.
    public void OnSurvivalBattleEnd(bool isWin) => throw new NotSupportedException();
    void BattleSurvivalRoomNotiRpc.Iface.OnNoContest() => throw new NotSupportedException();

    private void OnHitSyncBattleResultSurvival(BattleSurvivalResult result)
    {
        (roomCache.isEnd, roomCache.isWin, roomCache.BattleSurvivalResult) = (true, result.ResultType == ESurvivialResultType.Win, result);
        roomCache.isTimeOut = result.ResultType is ESurvivialResultType.TimeOut or ESurvivialResultType.Runaway
            or ESurvivialResultType.EnermyRunaway or ESurvivialResultType.MatchTimeout;
        SurvivalManager.I.AddResultDeadUser(result);
        EndDuel(() => SurvivalResultShow(result));
    }

    private void SurvivalResultShow(BattleSurvivalResult result)
    {
        // What is left of him he takes into the next fight.
        if (SurvivalMyInfo is { } me) (me.status, me.killCnt) = (roomCache.Me!.Status!, result.KillCount);
        var screen = ShowResult(EFormType.SurvivalResultForm) as SurvivalResultForm;
        screen.OrNull()?.UpdateInfo(result);
        BattleEndEventController.I.UpdateInfo(result, prevLv, prevExp);
        AnalyticsUtil.TrackEvent("Reward_Survival", result.RewardItemList);
    }
}
