/// <summary>An arrow that has landed.</summary>
public sealed record ArrowArrivalInfo(ArrowTargetInfo targetInfo, Vec3 hitPos, int arrowId, ColorVal4? hitColor, Vec3 hitDir);

/// <summary>Who was killed by whom, and which revivals he has bought.</summary>
public sealed record PlayerKilledNotiInfo(long sourceId, long targetId, bool revivable, int goldReviveCount, int goldBarReviveCount);

/// <summary>Holds a decided shot until its arrow has landed, and a landed arrow until its shot is decided.</summary>
public sealed class ArrowArrivalAndFireNotiSync()
    : TwoEventSync<ArrowArrivalInfo, c_BattleFiredSkill>("Arrow has already arrived.", "It has already received a fire noti.")
{
    public c_BattleFiredSkill? SetArrowArrived(long skillInstanceId, ArrowArrivalInfo arrival) => SetEvent1Done(skillInstanceId, arrival);
    public ArrowArrivalInfo? SetReceivedFireNoti(c_BattleFiredSkill fired) => SetEvent2Done(fired.skillInstanceId, fired);
    public ArrowArrivalInfo? FindArrowArrivalInfo(long skillInstanceId) => FindEvent1Info(skillInstanceId);
}

/// <summary>Holds a death until the arrow that brings it has landed.</summary>
public sealed class ArrowArrivalAndPlayerKilledNotiSync()
    : TwoEventSync<ArrowArrivalInfo, PlayerKilledNotiInfo>("Arrow has already arrived.", "It has already received a player deady noti.")
{
    public PlayerKilledNotiInfo? SetArrowArrived(long skillInstanceId, ArrowArrivalInfo arrival) => SetEvent1Done(skillInstanceId, arrival);
    public ArrowArrivalInfo? SetReceivedPlayerDeadNoti(long skillInstanceId, PlayerKilledNotiInfo info) => SetEvent2Done(skillInstanceId, info);
}
