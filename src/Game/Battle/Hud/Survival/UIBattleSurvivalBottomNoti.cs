/*
 * Keeps a countdown, a rider count, a message log and an optional member list in step with
 * SurvivalManager. Initialize starts from the manager's present state; after that two callbacks,
 * held only while the component is enabled, bring each new time and message. Both scroll views ask
 * back for their rows by index, so the list behind a view must hold the data before the row is
 * added.
 */
namespace Game.Battle;

/// <summary>How a survival stands: the time that is left, how many still ride, and what has just happened among them.</summary>
public sealed class UIBattleSurvivalBottomNoti : Component
{
    public Label label_SurvivalTimer, label_SurvivalMember;

    public UINotiScroll scroll_MessageView;

    /// <summary>Everybody who takes part, while the player waits for an opponent.</summary>
    public SceneObject? obj_RemainMember;
    public UINotiScroll? scroll_RemainMember;

    private readonly List<BattleSurvivalMessage> listSurvivalMessage = [];
    private List<vt_Profile>? listMember;
    private Tween[] listRemainMemberViewTweener = [];
    private bool isReady;
    private int shownSecond = -1;

    private static SurvivalManager Run => SurvivalManager.I;

    /// <summary>Again for each wait: the news of the last one are old.</summary>
    public void Initialize()
    {
        isReady = true;
        listSurvivalMessage.Clear();
        scroll_MessageView.Init(updateScrollView, 0);
        onLifeTime(Run.GetSurvivalRemainTime());
        updateRemainMember(Run.GetLastBattleSurvivalMessage());
        if (obj_RemainMember == null) return;
        listRemainMemberViewTweener = obj_RemainMember.GetAll<Tween>();
        obj_RemainMember.IsActive = false;
    }

    public void ShowRemainMemberView()
    {
        if (obj_RemainMember == null || scroll_RemainMember == null) return;
        obj_RemainMember.IsActive = true;
        foreach (var tween in listRemainMemberViewTweener) tween.Restart();
        // Copied once, so that an index means the same profile on later shows and when a message
        // redraws the rows.
        listMember ??= [.. Run.DicMatchUser.Values];
        scroll_RemainMember.Init(updateRemainMemberScrollView, listMember.Count);
    }

    public void HideRemainMemberView()
    {
        foreach (var tween in listRemainMemberViewTweener) tween.PlayReverse();
    }

    protected override void OnStarted()
    {
        // Skipped if the owner has called Initialize already; a second run would empty the log.
        if (!isReady) Initialize();
    }

    protected override void OnEnabled()
    {
        Run.CB_LifeTimer += onLifeTime;
        Run.CB_SurvivalMessage += onNotiMessage;
    }

    protected override void OnDisabled()
    {
        // The manager can be gone before this component, as at shutdown, and then there is nothing
        // to unsubscribe from.
        if (!SurvivalManager.ExistInstance()) return;
        Run.CB_LifeTimer -= onLifeTime;
        Run.CB_SurvivalMessage -= onNotiMessage;
    }

    /// <param name="left">Zero as long as no run has begun.</param>
    private void onLifeTime(TimeSpan left)
    {
        // Rewrites the label only when the whole second changes: after 61.9 s, a call with 61.2 s
        // also gives 61 and returns. Zero leaves the old text.
        if (left == TimeSpan.Zero || shownSecond == (int)left.TotalSeconds) return;
        shownSecond = (int)left.TotalSeconds;
        label_SurvivalTimer.Text = SurvivalTime.Text(left);
    }

    private void onNotiMessage(BattleSurvivalMessage message)
    {
        updateRemainMember(message);
        // A mere change of the count gets no line in the log.
        if (message.MsgType == ESurvivalToastMsg.UpdateUserCnt) return;
        listSurvivalMessage.Add(message);
        scroll_MessageView.Add();
        if (scroll_RemainMember == null) return;
        foreach (var row in scroll_RemainMember.AllBelow<SurvivalRankListItem>()) Show(row, row.ListItem!.Index);
    }

    /// <summary>
    /// Without a message yet, everybody matched counts as riding; 7 is shown as 07.
    /// </summary>
    private void updateRemainMember(BattleSurvivalMessage? last) =>
        label_SurvivalMember.Text = $"{last?.RemainMember ?? Run.DicMatchUser.Count:00}";

    private void updateScrollView(UIListItem row, int index) =>
        row.Target.Require<SurvivalLogListItem>().InitSurvivalLog(listSurvivalMessage[index]);

    private void updateRemainMemberScrollView(UIListItem row, int index) => Show(row.Target.Require<SurvivalRankListItem>(), index);

    private void Show(SurvivalRankListItem row, int index) => row.InitSurvivalRankListItem(listMember![index]);
}
