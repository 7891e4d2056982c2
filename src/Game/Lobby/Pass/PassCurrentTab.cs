namespace Game.Lobby;

/// <summary>The missions that last for the whole season.</summary>
public sealed class PassCurrentTab : PassMissionPage
{
    protected override IEnumerable<Mission> Missions => Cache.Me.vPassAccrueList?.Select(Mission.Of) ?? [];

    protected override void RequestList(Action<Exception?> end) => PassBattelRpcHelper.GetPassAccrueAchievements(end);

    /// <summary>The last day counts as one.</summary>
    protected override void ShowEnd(DateTime serverTime)
    {
        if (passForm.Track.LastDay is not { } day) return;
        var left = day - serverTime;
        resetTimeLabel.Text = EndText(UI_MESSAGE.PassSeasonUntil, day, left.Days < 0 ? 0 : left.Days + 1, Math.Max(0, left.Hours));
    }
}
