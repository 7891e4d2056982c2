using Events;

namespace Game.Battle;

/// <summary>How the result of a room's battle is taken: once, and not before the arrow that decided it has landed.</summary>
public sealed partial class ClientBattleController
{
    /// <summary>Seconds that a result waits for its arrow, and that the player waits for a result when the clock has run out.</summary>
    private const float ArrowPatience = 3, ResultPatience = 15;
    /// <summary>Seconds for which the player reads that the time is up.</summary>
    private const float TimeUpSeconds = 1.8f;

    private readonly ArrowArrivalAndBattleResultNotiSync arrowArrivalAndBattleResultNotiSync = new();
    private bool alreadyShowBattleResult, isReady;
    private double? timeOutAt;

    /// <summary>One that came while the field was still being built, or its opening played.</summary>
    private BattleResultNotiInfo? earlyResult;

    /// <summary>The room has said its last word; the player need not have seen it yet.</summary>
    public bool HasResult { get; private set; }

    public bool IsResultOverdue => Clock.Awake - timeOutAt > ResultPatience;

    /// <summary>Of the landing, the notice and the end of the wait, the first one ends the battle.</summary>
    public void OnHitSyncBattleResult(BattleResultNotiInfo info) => Guard(() =>
    {
        if (alreadyShowBattleResult || HasEnded || MainStorage.ClientBattleController != this) return;
        if (!isReady)
        {
            earlyResult ??= info;
            return;
        }
        alreadyShowBattleResult = true;
        TakeBackUndecidedShots();
        CachePrevMyInfo(Cache.Me.SelectedPlayer!);
        SoundController.I.StopLoopSound();
        if (info.arenaResult is { } arena) OnHitSyncBattleResultArena(arena, info.practiceLog);
        else if (info.survivalResult is { } survival) OnHitSyncBattleResultSurvival(survival);
        else OnHitSyncBattleResultPve(info.pveResult ?? throw new Orin2ClientException("No Result"));
    });

    /// <summary>No arrow comes from an opponent who has left: the player has a moment to read of that.</summary>
    private void TakeDuelResult(long skillInstanceId, BattleResultNotiInfo info)
    {
        if (HasEnded) return;
        HasResult = true;
        if (BattleSceneManager.Manager!.IsPlayerLeave) GameManager.I.StartRoutine(BattleResultTimeOut(info, ArrowPatience));
        else if (info.IsTimeOut)
        {
            Scene.BattleTimer.StopTimer();
            Scene.BattleTimer.SetGameOver(0);
            BattleUIManager.I.ActiveBattleController(false);
            GameManager.I.StartRoutine(BattleResultTimeOut(info, TimeUpSeconds));
        }
        else TrySyncArrowArrivalAndBattleResult(skillInstanceId, info);
    }

    private void TrySyncArrowArrivalAndBattleResult(long skillInstanceId, BattleResultNotiInfo info)
    {
        HasResult = true;
        var isDue = skillInstanceId == 0
            || arrowArrivalAndBattleResultNotiSync.SetReceivedBattleResultNoti(skillInstanceId, info) is not null
            || IsArrowRain(skillInstanceId);
        if (isDue) OnHitSyncBattleResult(info);
        else GameManager.I.StartRoutine(BattleResultTimeOut(info, ArrowPatience));
    }

    /// <summary>It hurts over time, with no one arrow to wait for.</summary>
    private bool IsArrowRain(long skillInstanceId) =>
        roomCache.BattleTriggeredBuffList.Find(buff => buff.skillInstanceId == skillInstanceId) is { } buff
        && buff.functionList.Exists(static step => step.function == SkillFunction.TakeDotValArrowRain);

    private IEnumerator BattleResultTimeOut(BattleResultNotiInfo info, float seconds)
    {
        yield return Wait.Seconds(seconds);
        OnHitSyncBattleResult(info);
    }

    private void OnHitSyncBattleResultArena(BattleArenaResult result, LastBattleStatisticsInfo? log)
    {
        ReplayManager.I.InputDeactivate();
        (roomCache.isEnd, roomCache.isWin, roomCache.BattleArenaResult) = (true, result.IsWin, result);
        roomCache.isTimeOut = result.IsTimeOut;
        result.Enemy ??= roomCache.Enemy!.profile;
        if (!GameConst.isFakeMatch(result.MatchStyle)) Book(result);
        result.Me ??= Cache.Me.SelectedPlayer!;
        EndDuel(() => PVPResultShow(result, log));
    }

    private void OnHitSyncBattleResultPve(PvEBattleResult result)
    {
        (roomCache.isEnd, roomCache.isWin, roomCache.PvEBattleResult) = (true, result.WinnerTeamId == roomCache.Me!.teamId, result);
        Cache.Me.Take(result.Account, result.Player);
        TakeRewards(result.RewardItemList);
        BattleUIManager.I.GiveUpPopup(false);
        BattleSceneManager.Manager!.EndToBattle(() =>
        {
            if (roomCache.MyMatchType == MatchType.PvERaidBoss) RaidResultShow(result);
        });
        MapEngine.I.SetResultSetting();
    }

    /// <summary>What a result leaves out stays as it is.</summary>
    private static void Book(BattleArenaResult result)
    {
        var me = Cache.Me;
        me.IsMatchOpen = false;
        me.ArenaInfo?.ArenaPoint = result.CurrentArenaPoint;
        me.Take(null, result.Me);
        TakeRewards(result.Rewards);
        me.ExtraList = result.Extras ?? me.ExtraList;
        me.ArenaBoxRewardBattleCount = result.RewardBox?.ArenaBoxRewardBattleCount ?? me.ArenaBoxRewardBattleCount;
    }

    private static void TakeRewards(List<vt_PlayerItem>? items)
    {
        if (items is not { Count: > 0 }) return;
        Cache.Me.AddNewItems(items);
        foreach (var item in items) Cache.Me.ListPlayerItem.Upsert(item, known => known.ItemUiid == item.ItemUiid);
    }

    private void EndDuel(Action showResult)
    {
        MapEngine.I.SetResultSetting();
        if (roomCache.isWin) End();
        else BattleEndCutSceneManager.I.PrepareLoseEnd(roomCache.Enemy!.playerId, roomCache.MyPlayerId, End);
        EventManager.TriggerEvent(new RunEffectEvent(false));

        void End()
        {
            if (!HasEnded) BattleSceneManager.Manager!.EndToBattle(showResult);
        }
    }

    private void PVPResultShow(BattleArenaResult result, LastBattleStatisticsInfo? log)
    {
        var screen = BattleChatSingleton.NowBattleChat.PvpResult = ShowResult(EFormType.PVPResultForm) as PVPResultForm;
        screen.OrNull()?.UpdateInfo(result, prevExp, prevLv, prevArenaRank, log);
        BattleEndEventController.I.UpdateInfo(result, prevLv, prevExp);
        AnalyticsUtil.TrackEvent("Reward_Pvp", result.Rewards);
    }

    private void RaidResultShow(PvEBattleResult result)
    {
        Preferences.Set("RaidClearCheck", 1);
        var screen = BattleChatSingleton.NowBattleChat.BossResult = ShowResult(EFormType.PVEBossResultForm) as PVEBossResultForm;
        screen.OrNull()?.UpdateInfo(result, prevExp, prevLv);
        BattleEndEventController.I.UpdateInfo(result, prevLv, prevExp);
        AnalyticsUtil.TrackEvent("Reward_Pve_Boss_Raid", result.RewardItemList);
    }

    /// <summary>Without its screen, the way leads straight back.</summary>
    private static BaseForm? ShowResult(EFormType screen)
    {
        if (FormCatalogue.Has(screen)) return Scene.ShowFormType(screen, false);
        BattleSceneManager.Manager!.GotoLobby(true);
        return null;
    }
}
