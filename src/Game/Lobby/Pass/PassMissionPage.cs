namespace Game.Lobby;

/// <summary>Missions that pay points of the pass, below a line that says how long they last.</summary>
public abstract class PassMissionPage : MissionPage
{
    public Countdown resetTimeLabel;
    public Button ClaimAllButton;

    protected PassForm passForm => (PassForm)parentForm!;

    public override void UpdateData()
    {
        base.UpdateData();
        ClaimAllButton.IsOn = Claimable.Count > 0;
        AttendanceRpcHelper.CheckTime(this.ThenQuietly<DateTime>(ShowEnd));
    }

    protected sealed override void Request(Action<Exception?> end)
    {
        passForm.FollowPoints();
        RequestList(end);
    }

    protected abstract void RequestList(Action<Exception?> end);

    protected abstract void ShowEnd(DateTime serverTime);

    /// <param name="dateText">Takes month, day and hour.</param>
    protected string EndText(UI_MESSAGE dateText, DateTime lastDay, int days, int hours) => UIHelper.GetLocalSwitchUI(
        UI_MESSAGE.PassDateAndRest, UIHelper.GetLocalSwitchUI(dateText, lastDay.Month, lastDay.Day, passForm.Track.EndHour),
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.PassTimeLeft, days, hours));
}
