namespace Game.Lobby;

using static SurvivalUtil;

/// <summary>The hours of the mode, which decide over the start button.</summary>
public sealed partial class SurvivalForm
{
    public SceneObject obj_TimeOn, obj_TimeOff;
    public Label label_CurTime;
    /// <summary>The button to ride out, and what stands there while the mode is closed.</summary>
    public SceneObject obj_StartButtonStart, obj_StartButtonOff;
    public Label OpensAt;

    private StepRoutine? hours;

    private static int OpenHour => UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeH);
    private static int OpenMinute => UIHelper.GetSystemVariable(SystemVariable.SurvivalOpenTimeM);
    private static int CloseMinute => UIHelper.GetSystemVariable(SystemVariable.SurvivalCloseTimeM);

    /// <summary>A mode that is open around the clock has no time that runs out.</summary>
    private static bool EverCloses => OpenHour != 0 || OpenMinute > 0 || CloseMinute < 60;

    private IEnumerator setting_SurvivalTime()
    {
        while (true)
        {
            var now = ServerClock.Now;
            var hour = now.Date.AddHours(now.Hour);
            obj_TimeOff.IsActive = !(obj_TimeOn.IsActive = CanRideOut(now));
            var left = TimeSpan.FromSeconds(Math.Ceiling((hour.AddMinutes(CloseMinute) - now).TotalSeconds));
            label_CurTime.Owner.IsActive = EverCloses;
            label_CurTime.Text = UIHelper.GetLocalSwitchUI(
                UI_MESSAGE.MinutesAndSeconds, $"{(int)left.TotalMinutes:00}", $"{left.Seconds:00}");
            OpensAt.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalOpensAt, $"{NextOpening(now):HH:mm}");
            ShowStartButton();
            yield return Wait.Seconds(1);
        }
    }

    private static DateTime NextOpening(DateTime now)
    {
        var opening = now.Date.AddHours(OpenHour == 0 ? now.Hour : OpenHour).AddMinutes(OpenMinute);
        return opening > now ? opening : OpenHour == 0 ? opening.AddHours(1) : opening.AddDays(1);
    }

    /// <summary>Who waits with others may leave them at any hour.</summary>
    private void ShowStartButton()
    {
        var isOn = CanRideOut(ServerClock.Now);
        LeaveOthers.Owner.IsActive = bMatchStart;
        (obj_StartButtonStart.IsActive, obj_StartButtonOff.IsActive) = (!bMatchStart && isOn, !bMatchStart && !isOn);
    }
}
