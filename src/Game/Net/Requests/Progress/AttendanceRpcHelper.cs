namespace Game.Net;

using static LobbyRequest;
using static PacketHolder._PACKET_TYPE_;

/// <summary>The reward calendar, and the server's clock by which it goes.</summary>
public static class AttendanceRpcHelper
{
    private static AttendanceRpc.Client Client => Rpc.I.AttendanceRpc;

    /// <summary>The local clock less the server's; none until the server has told its time.</summary>
    private static TimeSpan? m_serverTimeSpan;

    /// <summary>Asks the server only once; from then on it answers before it returns.</summary>
    public static void CheckTime(Action<DateTime, Exception?>? callback = null)
    {
        if (m_serverTimeSpan is not { } span)
        {
            Plain.Send(end => Client.CheckTime(end), callback, now =>
            {
                m_serverTimeSpan = Cache.Me.ServerTimeInterval = Clock.Local - now;
                ServerClock.Kind = now.Kind;
            });
            return;
        }

        Cache.Me.ServerTimeInterval = span;
        callback?.Invoke(ServerClock.Now, null);
    }

    public static void GetAttendanceList(Action<List<vt_Attendance>?, Exception?>? callback = null) =>
        Plain.OneOf(ATTENDANCELIST).Send(end => Client.GetAttendanceList(end), callback);

    public static void GetAttendanceReward(Action<vt_PlayerItem?, Exception?>? callback = null) =>
        Marking.Send(end => Client.GetAttendanceReward(end), callback, _ => Cache.Me.newAttendance_Accrue = false);

    public static void ClaimAttendanceReward(Action<List<AttendanceReward>?, Exception?>? callback = null) =>
        Marking.Send(end => Client.ClaimAttendanceReward(end), callback, _ => Cache.Me.newAttendance_Continue = false);

    /// <summary>Takes the calendar's mark away, however it ends.</summary>
    public static void CheckAttendanceNewReward(Action<Exception?>? callback = null)
    {
        GetAttendanceList((_, failure) =>
        {
            if (failure is null) CheckTime((_, noTime) => End(noTime));
            else End(failure);
        });

        void End(Exception? failure)
        {
            Cache.Me.newAttendanceReward = false;
            callback?.Invoke(failure);
        }
    }
}
