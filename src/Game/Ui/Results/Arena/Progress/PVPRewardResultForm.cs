/*
 * Shows what a duel has changed, step by step. SetData ties the screen to its result form, fills
 * the panels, and starts StartAniamtion, which plays the points, runs the gauge, lets a change of
 * arena be announced, and then plays stars and chest. The bottom buttons come last, after the
 * achievement toast. The steps share wonBox, EndBoxJump and StarAniCount, so the panels have to be
 * set before the sequence starts.
 */
namespace Game.Ui;

/// <summary>How far a duel has brought the rider: to the next rank, to the next chest, to the star box, and among his rivals.</summary>
public sealed partial class PVPRewardResultForm : ArenaGaugeForm
{
    public Picture Emblem;
    public Label ArenaRankLabel, ArenaPointLabel, EarnedArenaPointLabel;
    public SceneObject ResultPointObj, PreseasonObj, WinArenaPointObj, BonusArenaPointObj;
    public Label WinArenaPointLabel, BonusArenaPointDescLabel, BonusArenaPointLabel;
    public AnimationWrapper ArenaPointAni, TimeBoxRewardAni;
    public SceneObject RivalRankingBtnObj;
    public Label RivalRankingLabel, RivalRankingUpDownLabel;
    public SceneObject BottomBtnsObj;

    public override EFormType Type => EFormType.PVPRewardResultForm;

    protected override Label GaugeLabel => ArenaPointLabel;
    protected override bool IsLabelPercent => false;

    public void SetData(PVPResultForm form)
    {
        // Comes first because every later step reads ArenaResult, which goes through the parent
        // stored here.
        Follow(form);
        SetArenaPointInfo();
        SetTimebox();
        SetStarBox();
        SetRivalRanking(ArenaResult.RivalRankingStateInfo ?? new());
        StartRoutine(StartAniamtion());
    }

    /// <summary>The result would ask the same question; it is asked once.</summary>
    public void OnRematchButton()
    {
        // With a warning due, the replay becomes the continuation handed to the warning instead of
        // starting at once.
        if (LobbyArenaBoxUtil.CheckArenaBoxWarning()) PVPResultForm.WarnOfFullSlots(OnReplayButton);
        else OnReplayButton();
    }

    /// <summary>
    /// Runs on the root form, because closing this screen stops its own routines.
    /// </summary>
    public void OnRivalRanking() => rootMain!.StartRoutine(rootMain.FadeShowForm(EFormType.RivalRankingViewPopup, false, null));

    private static Wait Play(AnimationWrapper animation)
    {
        animation.Play();
        return Wait.Until(() => !animation.IsPlaying);
    }

    private void SetArenaPointInfo()
    {
        var result = ArenaResult;
        // Starts from the old rank; the gauge calls ShowRank as it passes into others.
        ShowRank(ParentResultForm.prevArenaRank);
        (PreseasonObj.IsActive, ResultPointObj.IsActive) = (result.PreSeason, !result.PreSeason);
        (WinArenaPointObj.IsActive, BonusArenaPointObj.IsActive) = (result.IsWin, result is { IsWin: true, WinningStreakCount: > 1 });
        // The total already contains the streak's bonus, so the win's own share is the difference:
        // 3 earned with a bonus of 1 shows +3, +2 and +1.
        var earned = ArenaShowUtil.StarsBetween(result.BeforeArenaPoint, result.CurrentArenaPoint);
        (EarnedArenaPointLabel.Text, WinArenaPointLabel.Text) = (Signed(earned), Signed(earned - result.BonusArenaPoint));
        BonusArenaPointDescLabel.Text = Text(UI_MESSAGE.PVPResultPopUpAddPoint, result.WinningStreakCount);
        BonusArenaPointLabel.Text = Signed(result.BonusArenaPoint);

        static string Signed(int points) => $"{points:+#,0;-#,0;0}";
    }

    private void ShowRank(int rank)
    {
        ArenaRankLabel.Text = ArenaShowUtil.GetArenaName(rank);
        ArenaShowUtil.ShowEmblem(Emblem, rank);
    }

    private void SetRivalRanking(vRivalRankingStateInfo ranking)
    {
        Cache.Me.BeforeRivalRank = ranking.BeforeMyRank;
        RivalRankingBtnObj.IsActive = ranking.State != RivalRankingState.None;
        RivalRankingLabel.Text = Text(UI_MESSAGE.ArenaResultRivalRankingLable01, ranking.CurMyRank);
        // The order of the cases matters: a ranking that has ended or is being settled hides any
        // movement. A smaller number is a better place, so going from 5 to 3 is a gain of 2, and
        // from 3 to 5 gives -2, shown as a loss of 2.
        RivalRankingUpDownLabel.Text = (ranking.State, ranking.BeforeMyRank - ranking.CurMyRank) switch
        {
            (RivalRankingState.End, _) => Text(UI_MESSAGE.RankingFreeTime),
            (RivalRankingState.Result, _) => Text(UI_MESSAGE.RivalRankingLabel_Result),
            (_, > 0 and var gained) => Text(UI_MESSAGE.Result_high, gained),
            (_, < 0 and var lost) => Text(UI_MESSAGE.Result_Low, -lost),
            _ => "",
        };
    }

    private IEnumerator StartAniamtion()
    {
        yield return Play(ArenaPointAni);
        yield return RunGauge(ShowRank);
        var isAnnounced = false;
        // The sequence stands still until this callback comes, so CheckArenaUpDown has to call it
        // even when there is nothing to announce.
        ParentResultForm.CheckArenaUpDown(() => isAnnounced = true);
        while (!isAnnounced) yield return null;
        // Started as a routine of its own, so the stars fly while the chest's panel is animated.
        StartRoutine(StartStartEffect());
        yield return Play(TimeBoxRewardAni);
        // The wait that follows needs both the end of the jump and every star counted, whichever
        // comes last.
        if (wonBox is not null) ShowChest(wonBox);
        while (!EndBoxJump || StarAniCount < ArenaResult.ClearRank) yield return null;
        AchievementUtil.ShowAchievementSimpleToastPopup(ShowButtons, OnLobbyButton);
    }

    private void ShowButtons()
    {
        // The toast may call back after the screen has gone, when there are no buttons left to
        // show.
        if (this) BottomBtnsObj.IsActive = true;
    }
}
