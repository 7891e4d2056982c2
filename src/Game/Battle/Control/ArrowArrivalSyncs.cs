namespace Game.Battle;

/// <summary>An arrow that has landed.</summary>
public sealed record ArrowArrivalInfo(ArrowTargetInfo targetInfo, Vec3 hitPos, int arrowId, ColorVal4? hitColor, Vec3 hitDir);

/// <summary>Who was killed by whom, and which revivals he has bought.</summary>
public sealed record PlayerKilledNotiInfo(long sourceId, long targetId, bool revivable, int goldReviveCount, int goldBarReviveCount);

/// <summary>Seconds that the server leaves a party to come back to life, and the real time at which it said so.</summary>
public sealed record AllDeadNotiInfo(int countDownSec, double countDownStartTime);

/// <summary>A result from a battle's server: one of the three kinds.</summary>
public sealed record BattleResultNotiInfo(
    BattleArenaResult? arenaResult = null, BattleSurvivalResult? survivalResult = null, PvEBattleResult? pveResult = null,
    LastBattleStatisticsInfo? practiceLog = null)
{
    /// <summary>The clock has decided a match between riders.</summary>
    public bool IsTimeOut => arenaResult is { IsTimeOut: true }
        || survivalResult is { ResultType: ESurvivialResultType.TimeOut or ESurvivialResultType.MatchTimeout };
}

/// <summary>Holds a decided shot until its arrow has landed, and a landed arrow until its shot is decided.</summary>
public sealed class ArrowArrivalAndFireNotiSync()
    : TwoEventSync<ArrowArrivalInfo, c_BattleFiredSkill>("Arrow has already arrived.", "It has already received a fire noti.")
{
    public c_BattleFiredSkill? SetArrowArrived(long skillInstanceId, ArrowArrivalInfo arrival) => SetEvent1Done(skillInstanceId, arrival);
    public ArrowArrivalInfo? SetReceivedFireNoti(c_BattleFiredSkill fired) => SetEvent2Done(fired.skillInstanceId, fired);
    public ArrowArrivalInfo? FindArrowArrivalInfo(long skillInstanceId) => FindEvent1Info(skillInstanceId);

    /// <summary>Decided, and not landed yet.</summary>
    public bool IsUnderWay(long skillInstanceId) => FindEvent2Info(skillInstanceId) is not null && FindEvent1Info(skillInstanceId) is null;
}

/// <summary>Holds a death until the arrow that brings it has landed.</summary>
public sealed class ArrowArrivalAndPlayerKilledNotiSync()
    : TwoEventSync<ArrowArrivalInfo, PlayerKilledNotiInfo>("Arrow has already arrived.", "It has already received a player deady noti.")
{
    public PlayerKilledNotiInfo? SetArrowArrived(long skillInstanceId, ArrowArrivalInfo arrival) => SetEvent1Done(skillInstanceId, arrival);
    public ArrowArrivalInfo? SetReceivedPlayerDeadNoti(long skillInstanceId, PlayerKilledNotiInfo info) =>
        SetEvent2Done(skillInstanceId, info);
}

/// <summary>Holds the death of a whole party until the arrow that brings it has landed.</summary>
public sealed class ArrowArrivalAndAllDeadNotiSync()
    : TwoEventSync<ArrowArrivalInfo, AllDeadNotiInfo>("Arrow has already arrived.", "It has already received an all dead noti.")
{
    public AllDeadNotiInfo? SetArrowArrived(long skillInstanceId, ArrowArrivalInfo arrival) => SetEvent1Done(skillInstanceId, arrival);
    public ArrowArrivalInfo? SetReceivedAllDeadNoti(long skillInstanceId, AllDeadNotiInfo info) => SetEvent2Done(skillInstanceId, info);
}

/// <summary>
/// Holds a result until the last arrow has landed. What comes twice is passed over: nothing may keep a battle from its end.
/// </summary>
public sealed class ArrowArrivalAndBattleResultNotiSync() : TwoEventSync<ArrowArrivalInfo, BattleResultNotiInfo>("", "")
{
    public BattleResultNotiInfo? SetArrowArrived(long skillInstanceId, ArrowArrivalInfo arrival) =>
        FindEvent1Info(skillInstanceId) is null ? SetEvent1Done(skillInstanceId, arrival) : null;

    public ArrowArrivalInfo? SetReceivedBattleResultNoti(long skillInstanceId, BattleResultNotiInfo info) =>
        FindEvent2Info(skillInstanceId) is null ? SetEvent2Done(skillInstanceId, info) : null;
}
