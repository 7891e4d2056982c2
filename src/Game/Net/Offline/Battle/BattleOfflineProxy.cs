namespace Game.Net;

/// <summary>
/// Leads the battles of matches and rooms: who fights, when it begins, who has won and what it pays. The shots go the way of all
/// battles inside the program.
/// </summary>
public sealed class BattleOfflineProxy(Rpc rpc, ClientRoomCache room) : InprocessBattleServer(rpc, room)
{
    private readonly Rpc rpc = rpc;
    private readonly BattleMissions missions = new();
    private readonly HashSet<long> fallen = [];
    private DateTime startedAt;
    private bool hasEnded;

    protected override float NoticeDelay
    {
        get
        {
            var config = OfflineProxyConfig.I;
            var half = config.BattleNotiRpcDealyRangeSec * 0.5f;
            return Math.Max(0, config.BattleNotiRpcDealyAverageSec + EngineRandom.Range(-half, half));
        }
    }

    private MatchAnswers Matches => rpc.LobbyOfflineProxy!.Answers<MatchAnswers>();

    public override BattleJoinResult Join(long playerId, long roomNo) =>
        Matches.Room?.ForRoom() ?? throw Refusal.Of(ContentsErrorCode.CantFindBattleRoom);

    public override void Ready(long playerId) => TimeScheduler.I.AddSchedule(OfflineProxyConfig.I.AllReadyNotiDelaySec, () =>
    {
        if (!OfflineProxyConfig.I.Enable) return;
        rpc.BattleRoomNotiRpc.OnAllReady();
        startedAt = Clock.Played.AddSeconds(UIReadyFight.FightTime);
        InitBattleTimer(UIReadyFight.FightTime);
    });

    public override DateTime Ping(DateTime time) => time;

    public override List<c_InGameMission> GetMissions(long playerId) => missions.Draw(Room.MyPlayerId);

    public override c_InGameMission Action(long playerId, int missionId, BattleMissionCode code, int count) =>
        missions.Count(playerId, missionId, code, count);

    /// <summary>A battle that was left has no result.</summary>
    public override void OnBattleEnd()
    {
        hasEnded = true;
        base.OnBattleEnd();
    }

    protected override void OnKilled(long playerId, long skillInstanceId)
    {
        if (Room.IsAlly(playerId)) TellFallen(playerId, skillInstanceId);
        else if (playerId == Room.MyPlayerId || playerId == Room.Enemy?.playerId)
            SendResult(playerId != Room.MyPlayerId, false, skillInstanceId);
    }

    /// <summary>A companion falls once, and for good: when the blow lands, or at once if it was none.</summary>
    private void TellFallen(long playerId, long skillInstanceId)
    {
        if (hasEnded || !fallen.Add(playerId)) return;
        var isByBlow = Room.BattleFiredSkillList.Exists(blow => blow.skillInstanceId == skillInstanceId && blow.isDead);
        rpc.BattleNotiRpc.OnBattlePlayerKilled(isByBlow ? skillInstanceId : 0, Room.Enemy!.playerId, playerId, false, 0, 0);
    }

    /// <param name="delay">Seconds until the fight begins.</param>
    private void InitBattleTimer(float delay = 0) => TimeScheduler.I.AddSchedule(
        delay + ModeUtil.GetTotalBattleTime(Room.MyMatchType == MatchType.PvERaidBoss ? Room.raidId : Room.stageId), OnBattleEndByTimeOut);

    private void OnBattleEndByTimeOut()
    {
        if (!OfflineProxyConfig.I.Enable || BattleTutorial.I.TutorialStart) return;
        if (UIManager.I.GetScene<BattleSceneUI>() is var screen && screen && screen.BattleTimer.endlesstime) InitBattleTimer();
        else SendResult(false, true, 0);
    }

    /// <summary>Only the first end counts; an arrow that still flies changes nothing.</summary>
    /// <param name="skillInstanceId">The arrow with which the result is shown; 0 when none has decided.</param>
    private void SendResult(bool isWin, bool isTimeOut, long skillInstanceId)
    {
        if (hasEnded) return;
        OnBattleEnd();
        var notices = rpc.BattleRoomNotiRpc;
        var done = isWin ? missions.Done : [];
        var outcome = new BattleOutcome(isWin, isTimeOut, (long)(Clock.Played - startedAt).TotalSeconds, skillInstanceId)
        {
            UsedItems = Room.UsedItems(Room.MyPlayerId), Missions = done.ConvertAll(mission => mission.MissionId),
            Fired = Room.BattleFiredSkillList,
        };
        if (Room.BattleMode != BattleMode.PvP)
        {
            foreach (var shot in Room.BattleFiredSkillList.Where(shot => Room.IsEnemy(shot.targetId)))
                Room.GetPlayer(shot.sourceId)!.totalDamage += shot.healthDamage + shot.shieldDamage;
            notices.OnPvEBattleEndEx01(isWin, 0);
            notices.OnPvEBattleResult(Matches.FinishHunt(l_Raid.Find(Room.raidId), outcome, (isWin ? Room.Me : Room.Enemy)!.teamId, Room));
            return;
        }

        notices.OnPvPBattleEndEx01(isWin, 0);
        var result = Matches.FinishDuel(outcome);
        if (Matches.IsPractice) notices.OnPracticeBattleResult(result, new() { Logs = outcome.Log });
        else notices.OnBattleArenaResult(result);
        rpc.InGameMissionNotiRpc.OnAchieveInGameMission(done);
    }
}
