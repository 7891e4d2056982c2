/*
 * Init asks the server for both days' counts and levels, then fills one GuildAttendanceDay for
 * each from the reward row of that day's level.
 */
namespace Game.Lobby;

using static GuildWords;

/// <summary>How many members came yesterday and today, and what that earns each of them.</summary>
public sealed class GuildAttendancePopup : GuildPopup
{
    public Label AttendanceLevelLabel;
    public GuildAttendanceDay Yesterday, Today;

    public override EFormType Type => EFormType.GuildAttendancePopup;

    public void Init() => GuildRpcHelper.GetAttendanceRewardInfo(this.ThenAsMember<GuildAttendanceReward>(info =>
    {
        AttendanceLevelLabel.Text = Level(info.AttendanceLevel);
        var today = GuildRewardStep.RowOf(info.AttendanceLevel);
        var isClaimed = Cache.Me.CachedGuildEnterance?.State == GuildAttendanceRewardState.Done;
        // If yesterday's level has no reward row, today's row stands in; if neither has one, that
        // day is left as it was.
        if ((GuildRewardStep.RowOf(info.YesterdayAttendanceLevel) ?? today) is { } yesterday)
            Yesterday.Show(UI_MESSAGE.GuildAttendencePopupYesterdayCount, yesterday, info.YesterdayAttendanceCount, isClaimed);
        // Only yesterday's reward can be marked as received.
        if (today is not null) Today.Show(UI_MESSAGE.GuildAttendencePopupTodayCount, today, info.AttendanceCount, false);
    }));
}
