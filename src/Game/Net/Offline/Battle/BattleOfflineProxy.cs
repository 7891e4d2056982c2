/// <summary>
/// Leads the battles against prepared opponents: who fights, when it begins, who has won and what it pays. The shots go the way of all
/// battles inside the program.
/// </summary>
public sealed partial class BattleOfflineProxy : InprocessBattleServer
{
    private readonly Rpc rpc;
    private readonly ClientRoomCache room;
    private TimeScheduleData? battleTimeOutSchedule;
    private DateTime startedAt;
    private bool hasEnded;

    public BattleOfflineProxy(Rpc rpc, ClientRoomCache room) : base(rpc, room) => (this.rpc, this.room) = (rpc, room);

    protected override float NoticeDelay
    {
        get
        {
            var config = OfflineProxyConfig.I;
            var half = config.BattleNotiRpcDealyRangeSec * 0.5f;
            return Math.Max(0, config.BattleNotiRpcDealyAverageSec + EngineRandom.Range(-half, half));
        }
    }

    public override BattleJoinResult Join(long playerId, long roomNo) =>
        OfflineProxyConfig.I.Room?.ForRoom() ?? throw new Orin2Exception { ErrorCode = ContentsErrorCode.CantFindBattleRoom };

    public override void Ready(long playerId) => TimeScheduler.I.AddSchedule(OfflineProxyConfig.I.AllReadyNotiDelaySec, () =>
    {
        rpc.BattleRoomNotiRpc.OnAllReady();
        startedAt = Clock.Local;
        battleTimeOutSchedule = TimeScheduler.I.AddSchedule(
            l_SystemVariable.GetData<int>(SystemVariable.LeaguePlayTime), () => End(false, true));
    });

    public override DateTime Ping(DateTime time) => time;

    protected override void OnKilled(long playerId)
    {
        if (playerId != room.MyPlayerId && playerId != room.Enemy?.playerId) return;
        StopAll();
        End(playerId != room.MyPlayerId, false);
    }

    /// <summary>Only the first end counts; an arrow that still flies changes nothing.</summary>
    private void End(bool isWin, bool isTimeOut)
    {
        if (hasEnded) return;
        hasEnded = true;
        if (battleTimeOutSchedule is not null) TimeScheduler.I.RemoveSchedule(battleTimeOutSchedule);
        rpc.BattleRoomNotiRpc.OnPvPBattleEndEx01(isWin, 0);
        rpc.BattleRoomNotiRpc.OnBattleArenaResult(
            rpc.LobbyOfflineProxy!.FinishMatch(isWin, isTimeOut, (long)(Clock.Local - startedAt).TotalSeconds, LastShot));
        rpc.InGameMissionNotiRpc.OnAchieveInGameMission(isWin ? missions.FindAll(mission => mission.Completed) : []);
    }

    /// <summary>The arrow with which the result is shown; 0 when none has decided.</summary>
    private long LastShot => Room.BattleFiredSkillList.LastOrDefault(fired => fired.isDead)?.skillInstanceId ?? 0;
}
