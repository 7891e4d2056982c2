namespace Game.Battle;

/// <summary>What a battle's room tells: that all are ready, who fell and rose, and how it ended. These notices are never blocked.</summary>
public sealed partial class ClientBattleController : BattleRoomNotiRpc.Iface, BattleRevivalNotiRpc.Iface
{
    private const UI_MESSAGE Ok = UI_MESSAGE.AttendentPop_05;

    private readonly ArrowArrivalAndAllDeadNotiSync arrowArrivalAndAllDeadNotiSync = new();

    /// <summary>Whose fall waits for its arrow. One who rises before it has landed does not fall.</summary>
    private readonly HashSet<long> falling = [];

    public event Action? BattleRoomNotiRpc_OnAllReady;

    void BattleRoomNotiRpc.Iface.OnAllReady() => Guard(() => BattleRoomNotiRpc_OnAllReady?.Invoke());

    public void OnPvEBattleEndEx01(bool isWin, long tid) => Guard(static () => BattleUIManager.I.ActiveBattleController(true));

    public void OnBattleArenaResult(BattleArenaResult result) => OnBattleArenaResultImpl(result, null);

    public void OnPracticeBattleResult(BattleArenaResult result, LastBattleStatisticsInfo logs) => OnBattleArenaResultImpl(result, logs);

    public void OnPvEBattleResult(PvEBattleResult result) =>
        Guard(() => TrySyncArrowArrivalAndBattleResult(result.SkillInstanceId, new(pveResult: result)));

    void BattleRoomNotiRpc.Iface.OnNoContest()
    {
        if (HasResult) return;
        HasResult = true;
        var box = UIManager.I.ShowLabelOnlyPopup(
            LocalSwitch.GetLocalUIString(UI_MESSAGE.NoContestTitle), "", E_BUTTONSTYLE.BUTTON_OKONLY, E_LABELSTYLE.LABEL_CAPTION,
            GoLobby, GoLobby);
        if (box == null)
        {
            GoLobby();
            return;
        }
        box.SetLabeStyle(E_LABELSTYLE.LABEL_CAPTION,
            [LocalSwitch.GetLocalUIString(UI_MESSAGE.NoContestText), LocalSwitch.GetLocalUIString(UI_MESSAGE.NoContestNote)]);
        box.SetOkBtnLabel(LocalSwitch.GetLocalUIString(Ok));
    }

    public void OnPlayerRevival(BattleRevivalResult result) => Guard(() =>
    {
        if (HasResult || result.Status?.playerId != result.SourceId) return;
        var (id, status) = (result.SourceId, result.Status);
        var risen = PlayerManager.I.GetPlayerSurely(id);
        falling.Remove(id);
        BattleUIManager.I.StopGiveUpTimer();
        roomCache.BattlePlayerStatusList!.RemoveFirst(row => row.playerId == id);
        roomCache.BattlePlayerStatusList!.Add(status);
        result.Skills ??= [];
        foreach (var skill in result.Skills)
            roomCache.BattlePlayerSkillList!.Upsert(skill, row => row.playerId == skill.playerId && row.skillId == skill.skillId);
        if (!roomCache.IsMe(id))
        {
            risen.OnPlayerRevival(id, status.health, status.shield);
            Scene.AllyPlayerContainer.OrNull()?.AsyncHP(id, status.health, 1, status.shield, 1);
        }
        else if (PlayerManager.I.RepPlayer is { } eyes)
        {
            eyes.OnPlayerRevival(id, status.health, status.shield);
            Scene.PlayerInfo.OrNull()?.AsyncHP(status.health, 1, status.shield, 1);
            BattleUIManager.I.ActiveBattleController(true);
            BattleUIManager.I.OnRevival(result);
        }
        BattleAllEvent.FireEvtPlayerRevival(result);
    });

    public void OnPlayerAllDead(long skillInstanceId, int countDownSec) => Guard(() =>
    {
        var info = new AllDeadNotiInfo(countDownSec, Clock.RealNow);
        if (skillInstanceId == 0 || arrowArrivalAndAllDeadNotiSync.SetReceivedAllDeadNoti(skillInstanceId, info) is not null)
            OnHitSyncAllDead(info);
    });

    // The result's own notice says more.
    public void OnPvPBattleEndEx01(bool isWin, long tid) { }
    public void OnPvPBattleResult(PvPBattleResult result) { }
    public void OnPlayerGiveUp(long sourceId) { }

    // Of an older kind of server.
    public void OnPvPBattleEnd(bool isWin) => throw new NotSupportedException(nameof(OnPvPBattleEnd));
    public void OnPvEBattleEnd(bool isWin) => throw new NotSupportedException(nameof(OnPvEBattleEnd));

    private static void GoLobby() => BattleSceneManager.Manager.OrNull()?.ForceEndBattle();

    private void OnBattleArenaResultImpl(BattleArenaResult result, LastBattleStatisticsInfo? log) => Guard(() =>
    {
        if (ReplayManager.I.IsReplayMode) result.MatchStyle = EMatchingStyle.PvpReplay;
        TakeDuelResult(result.SkillInstanceId, new(arenaResult: result, practiceLog: log));
    });

    private static void OnHitSyncAllDead(AllDeadNotiInfo info) =>
        Guard(() => BattleUIManager.I.SetLastTime(info.countDownSec - (float)(Clock.RealNow - info.countDownStartTime)));

    /// <summary>A rider who has fallen in a raid may buy another life.</summary>
    private void OfferRevival(PlayerKilledNotiInfo info)
    {
        var controls = BattleUIManager.I;
        if (roomCache.MyMatchType != MatchType.PvERaidBoss || !roomCache.IsMe(info.targetId) || !controls.mBattleControllerActive) return;
        (roomCache.CurRevivalable, roomCache.CurRevivalUseCountByGoldCoin, roomCache.CurRevivalUseCountByGoldBar) =
            (info.revivable, info.goldReviveCount, info.goldBarReviveCount);
        controls.ActiveBattleController(false);
        controls.GiveUpPopup(true);
    }
}
