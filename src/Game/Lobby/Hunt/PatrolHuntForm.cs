/*
 * Shows the tasks of one day at a time and claims their rewards. Show locks the later tabs and
 * calls RefreshScroll, whose answer replaces info and redraws the day, the points and the time
 * left. A press on a tab goes through ChangeTobTabToggle to ShowDay. Claims for one task or for
 * the whole day meet in the private Claim, which sets isClaiming and ends in RefreshScroll again.
 */
namespace Game.Lobby;

/// <summary>
/// The tasks of a rider's first week, a tab for each day, and the bonuses that their points bring. A request that fails says nothing.
/// </summary>
public sealed partial class PatrolHuntForm : BaseForm
{
    /// <summary>By day.</summary>
    public PatrolHuntDayTab[] TopInfos = [];
    public UIDraggablePanel2 scroll_Content;
    public Button ClaimAll;
    public Countdown EndTimeLabel;

    private PatrolHuntInfo? info;
    private List<PatrolHuntTask> huntTasks = [];
    private bool isClaiming;

    public override EFormType Type => EFormType.PatrolHuntForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.SevenDayEvent;
    protected override bool AsksServer => true;
    /// <summary>From 1; 0 until the server has answered.</summary>
    public int ShownDay { get; private set; }
    public bool IsOver => info?.PatrolHuntDay > GameConst.HuntDays;

    /// <summary>
    /// Counts as day 1 before the first answer and stays at the last day once the hunt is over, so
    /// that every tab is then open.
    /// </summary>
    private int patrolHuntDay => Math.Clamp(info?.PatrolHuntDay ?? 1, 1, GameConst.HuntDays);

    public override void Show()
    {
        base.Show();
        (ClaimAll.IsOn, RequestWaitObj!.IsActive) = (false, true);
        foreach (var (i, tab) in TopInfos.Index()) tab.Show(isLocked: i > 0, isNew: false);
        RefreshScroll();
    }

    public void RefreshScroll() => PatrolHuntRpcHelper.GetPatrolHuntInfo((answer, _) =>
    {
        if (!this) return;
        (RequestWaitObj!.IsActive, isClaiming) = (false, false);
        // The wait sign and isClaiming are cleared before this test, so a failed request leaves
        // the old tasks on screen and the buttons working.
        if (answer is null) return;
        info = answer;
        // The first answer opens today's tab; later ones keep the day the player is looking at.
        ShowDay(ShownDay == 0 ? patrolHuntDay : Math.Min(ShownDay, patrolHuntDay));
        UpdatePointInfo(answer);
        ShowTimeLeft();
    });

    public void ChangeTobTabToggle()
    {
        // FindIndex gives -1 when no toggle is on, which makes 0 here and is ignored, as is the
        // day already shown.
        var day = Array.FindIndex(TopInfos, tab => tab.TopToggle.Value) + 1;
        if (day == ShownDay || day == 0) return;
        if (day > patrolHuntDay) SimpleToastPopup.Tell(UI_MESSAGE.HuntDayLocked);
        else if (info is not null) ShowDay(day);
        // After a press on a locked day this puts the toggle back on the day shown. Before the
        // first answer ShownDay is 0, and Max keeps the index from becoming -1.
        TopInfos[Math.Max(0, ShownDay - 1)].TopToggle.Value = true;
    }

    /// <summary>
    /// The request names only the day; the ready tasks are passed along to stop an empty claim and
    /// to list the rewards afterwards.
    /// </summary>
    public void OneClick() =>
        Claim(huntTasks.FindAll(PatrolHuntItem.IsReady), end => PatrolHuntRpcHelper.GetPatrolHuntDayReward(ShownDay, end));

    public void Claim(PatrolHuntTask task) => Claim([task], end => PatrolHuntRpcHelper.GetPatrolHuntReward(task.PatrolHuntId, end));

    private void Claim(List<PatrolHuntTask> tasks, Action<Action<bool, Exception?>> request)
    {
        if (isClaiming || tasks.Count == 0) return;
        isClaiming = true;
        // Only a failure tells that nothing was paid: the answer's own word says nothing.
        request((_, failure) =>
        {
            if (failure is null)
            {
                // The rewards shown are looked up from the tasks that were claimed, not taken from
                // the answer.
                RewardToast.Show(tasks.SelectMany(PatrolHuntItem.RewardsOf), isMailed: item => item.SubCategory != ItemSubCategory.PassExp);
                RefreshLobby();
            }
            if (this) RefreshScroll();
        });
    }

    private void ShowDay(int day)
    {
        (ShownDay, huntTasks) = (day, PatrolHuntItem.InOrder(TasksOf(day)));
        scroll_Content.Fill<PatrolHuntItem>(huntTasks.Count, (row, i) => row.OnSetItemData(this, huntTasks[i]));
        ClaimAll.IsOn = huntTasks.Exists(PatrolHuntItem.IsReady);
        foreach (var (i, tab) in TopInfos.Index())
        {
            // With day 4 reached, the tab at index 4 is day 5 and locked. The day being shown gets
            // no mark, since its ready tasks are already in view.
            tab.Show(isLocked: i + 1 > patrolHuntDay, isNew: i + 1 != day && TasksOf(i + 1).Exists(PatrolHuntItem.IsReady));
            tab.TopToggle.Value = i + 1 == day;
        }
    }

    /// <summary>Midnight opens the next day, or ends the hunt.</summary>
    private void ShowTimeLeft()
    {
        // Runs after each good answer, so the countdown of the one before has to be stopped first.
        EndTimeLabel.Stop();
        // The time left is the full days after today and the full hours before midnight: at 20:15
        // it shows 23 - 20 = 3 hours.
        if (IsOver) EndTimeLabel.Text = LocalSwitch.GetLocalUIString(UI_MESSAGE.HuntOver);
        else
            EndTimeLabel.RunToMidnight(_ => UIHelper.GetLocalSwitchUI(
                UI_MESSAGE.HuntTimeLeft, GameConst.HuntDays - patrolHuntDay, 23 - ServerClock.Now.Hour), RefreshScroll);
    }

    /// <summary>
    /// A missing answer or day gives an empty list, so callers need no test for null.
    /// </summary>
    private List<PatrolHuntTask> TasksOf(int day) => info?.TaskInfo?.Find(list => list.PatrolHuntDay == day)?.TaskDay ?? [];

    /// <summary>The purse has changed, and so have the main screen's marks for the hunt and the mail.</summary>
    private static void RefreshLobby()
    {
        NetOrin2.UiNewDirty();
        LobbyTopHud.Refresh();
    }
}
