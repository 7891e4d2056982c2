using System.Text.Json.Serialization;

namespace Game.Core;

/// <summary>What the lobby server says about this client: features that are switched off, and how long fetched data stays fresh.</summary>
public sealed class cAppControl
{
    /// <summary>A stamp that is stale at any time.</summary>
    public const float LongAgo = -3600;
    private const float AttendanceSecs = 300;

    /// <summary>A bit for each feature that is switched off.</summary>
    public int deadFunc;
    public int uiNewSecs;
    public int timeBoxSecs;
    public int rankingSecs;
    public int questSecs;
    public int arenaInfoSecs;
    public int chatSecs;

    /// <summary>Seconds since the start at which the data was fetched.</summary>
    [JsonIgnore] public double TimeStamp_Timebox { get; set; }
    [JsonIgnore] public double TimeStamp_Ranking { get; set; }
    [JsonIgnore] public double TimeStamp_Quest { get; set; }
    [JsonIgnore] public double TimeStamp_ArenaInfo { get; set; }
    [JsonIgnore] public double TimeStamp_Attendance { get; set; }
    [JsonIgnore] public double TimeStamp_Chat { get; set; }

    public bool BlockSteal => IsOff(1);
    public bool BlockPractice => IsOff(2);
    public bool BlockRecord => IsOff(3);
    public bool BlockReplay => IsOff(4);
    public bool BlockEvent => IsOff(6);

    public bool NeedToRefreshTimebox => IsStale(TimeStamp_Timebox, timeBoxSecs);
    public bool NeedToRefreshRanking => IsStale(TimeStamp_Ranking, rankingSecs);
    public bool NeedToRefreshQuest => IsStale(TimeStamp_Quest, questSecs);
    public bool NeedToRefreshArenaInfo => IsStale(TimeStamp_ArenaInfo, arenaInfoSecs);
    public bool NeedToRefreshAttendance => IsStale(TimeStamp_Attendance, AttendanceSecs);
    public bool NeedToRefreshChat => IsStale(TimeStamp_Chat, chatSecs);

    public static cAppControl Default()
    {
        var control = new cAppControl();
        control.Validate();
        return control;
    }

    /// <summary>Intervals that the server left out take their defaults.</summary>
    public void Validate()
    {
        uiNewSecs = uiNewSecs == 0 ? 60 : Math.Max(uiNewSecs, 30);
        timeBoxSecs = Or(timeBoxSecs, 300);
        rankingSecs = Or(rankingSecs, 300);
        questSecs = Or(questSecs, 300);
        arenaInfoSecs = Or(arenaInfoSecs, 300);
        chatSecs = Or(chatSecs, 60);

        static int Or(int seconds, int missing) => seconds == 0 ? missing : seconds;
    }

    /// <summary>Everything but the chat is fetched again when it is next looked at.</summary>
    public void LobbyFullRefresh() =>
        TimeStamp_Attendance = TimeStamp_Timebox = TimeStamp_Ranking = TimeStamp_Quest = TimeStamp_ArenaInfo = LongAgo;

    public void LobbyMinimalRefresh()
    {
        TimeStamp_Timebox = TimeStamp_Quest = LongAgo;
        NetOrin2.UiNew_Expire();
    }

    private bool IsOff(int bit) => (deadFunc & 1 << bit) != 0;

    private static bool IsStale(double stamp, float seconds) => stamp < 1 || Clock.RealNow - stamp > seconds;
}
