namespace Game.Ui;

public static partial class UIHelper
{
    private const int DaysOfYear = 365;

    private static readonly UI_MESSAGE[] TimesLeft =
    [
        UI_MESSAGE.PVPRankingRewardPopup_04, UI_MESSAGE.PVPRankingRewardPopup_09, UI_MESSAGE.PVPRankingRewardPopup_10,
        UI_MESSAGE.PVPRankingRewardPopup_11, UI_MESSAGE.PVPRankingRewardPopup_12,
    ];

    /// <summary>The server's time, as far as this machine knows it.</summary>
    public static DateTime GetNowServerTime() => ServerClock.Now;

    public static DateTime AsLocalTime(DateTime serverTime) => serverTime + ServerClock.Interval;

    /// <summary>As "2 d 5 h"; nothing when it is over.</summary>
    public static string TimeLeft(TimeSpan left) => GetSeasonReaminTimeStr(TimesLeft, left.Ticks, true);

    /// <summary>Minutes and seconds, in the last minute only seconds.</summary>
    public static string MinutesLeft(TimeSpan left) => left.TotalMinutes < 1
        ? GetLocalSwitchUI(UI_MESSAGE.SecondCount, left.Seconds)
        : GetLocalSwitchUI(UI_MESSAGE.RecordTime, (int)left.TotalMinutes, left.Seconds);

    /// <summary>The two largest units of the time that is left; nothing when it is over.</summary>
    /// <param name="texts">For days and hours, days, hours and minutes, hours, minutes.</param>
    /// <param name="isTicks">Else it counts seconds.</param>
    public static string GetSeasonReaminTimeStr(UI_MESSAGE[] texts, long left, bool isTicks)
    {
        if (left < 0) return "";
        var span = isTicks ? TimeSpan.FromTicks(left) : TimeSpan.FromSeconds(left);
        return span switch
        {
            { Days: > 0, Hours: > 0 } => GetLocalSwitchUI(texts[0], span.Days, span.Hours),
            { Days: > 0 } => GetLocalSwitchUI(texts[1], span.Days),
            { Hours: > 0, Minutes: > 0 } => GetLocalSwitchUI(texts[2], span.Hours, span.Minutes),
            { Hours: > 0 } => GetLocalSwitchUI(texts[3], span.Hours),
            _ => GetLocalSwitchUI(texts[4], span.Minutes),
        };
    }

    /// <summary>How long ago a player was last seen. A time that is ahead of our clock counts as just now.</summary>
    public static string GetLastLoggedString(bool isConnecting, DateTime time)
    {
        if (isConnecting) return GetLocalSwitchUI(UI_MESSAGE.FriendListItem_01);
        var span = GetNowServerTime() - time;
        return span switch
        {
            { TotalHours: < 1 } => GetLocalSwitchUI(UI_MESSAGE.FriendListItem_03, Math.Max(span.Minutes, 0)),
            { Days: 0 } => GetLocalSwitchUI(UI_MESSAGE.FriendListItem_04, span.Hours),
            { Days: < DaysOfYear } => GetLocalSwitchUI(UI_MESSAGE.FriendListItem_05, span.Days),
            _ => GetLocalSwitchUI(UI_MESSAGE.FriendListItem_06, span.Days / DaysOfYear),
        };
    }
}
