/*
 * Tells a duel's points as one timed sequence around the inherited gauge. Init ties the screen to
 * its result form, shows the points from before the duel and starts Tell. Tell raises the banners
 * of the old rank, runs the gauge, raises the banners again if the rank has changed, and writes
 * the new points. Last it opens one of two ways on: NextStepObj when there are rewards, or the
 * quest popup and BottomObj when there are none. The banners list remembers what was raised, so
 * that the next raising can remove it.
 */
namespace Game.Ui;

using static ArenaShowUtil;

/// <summary>A duel's points as a gauge under the banners of the rider's rank and of its two neighbours.</summary>
public sealed class PVPGradeUpDownGazeForm : ArenaGaugeForm
{
    private const float FirstPause = 0.5f, BannerSeconds = 0.7f, LabelSeconds = 0.4f;

    /// <summary>The points, the end of their band, and their change as a rise or a fall.</summary>
    public Label CurAPLabel, PromotionAPLabel, PlusAPLabel, MinusAPLabel;
    public Label DemotionArenaLabel, CurArenaLabel, PromotionArenaLabel;
    public Label PercentLabel, RemainAPLabel, WinningStreakLabel;
    public SceneObject FadeInLabelObj, NextStepObj, BottomObj, CurArenaFlagFxObj;
    public Transform PrevArenaFlagPositionObj, CurArenaFlagPositionObj, NextArenaFlagPositionObj;
    public ClipPlayer PointUpAni, PointDownAni;

    private readonly List<SceneObject> banners = [];

    public override EFormType Type => EFormType.PVPGradeUpDownGazeForm;

    protected override Label GaugeLabel => PercentLabel;
    protected override bool IsLabelPercent => true;

    public void Init(PVPResultForm parent)
    {
        // Has to come first: ArenaResult reads through the parent that Follow stores, and RunGauge
        // needs the bands that it builds.
        Follow(parent);
        ShowPoints(ArenaResult.BeforeArenaPoint);
        // Both labels get the same signed text, such as +2 or -1; Tell later switches on just one
        // of them.
        PlusAPLabel.Text = MinusAPLabel.Text = $"{StarsBetween(ArenaResult.BeforeArenaPoint, ArenaResult.CurrentArenaPoint):+0;-0;0}";
        StartRoutine(Tell());
    }

    public void OnRematchButton() => OnReplayButton();

    public void ShowRewardPopup()
    {
        // Both are taken while this screen is still open, because it closes before the popup is
        // shown and the popup needs the same result form.
        var (root, parent) = (rootMain!, ParentResultForm);
        OnClose();
        if (root.ShowFormType(EFormType.BattleResultRewardPopup, false) is BattleResultRewardPopup rewards)
            rewards.Init(parent, BaseResultForm.BattleType.PVP);
    }

    private static bool Exists(int rank) => l_ArenaRank.Find(rank) is not null;

    private void ShowPoints(int points) =>
        (CurAPLabel.Text, PromotionAPLabel.Text) = ($"{points:N0}", $"/{ArenaBands.Around(points).Max:N0}");

    private IEnumerator Tell()
    {
        var (before, now) = (ParentResultForm.prevArenaRank, ArenaResult.Me.ArenaRank);
        yield return Wait.Seconds(FirstPause);
        yield return RaiseBanners(before);
        FadeInLabelObj.IsActive = true;
        yield return Wait.Seconds(LabelSeconds);
        (Change > 0 ? PlusAPLabel : MinusAPLabel).Owner.IsActive = true;
        yield return RunGauge(null);
        // The gauge has reached its end by now, so a new rank appears only after the run that led
        // to it.
        if (now != before) yield return RaiseBanners(now);
        yield return TellPoints(now);

        // True only for a list with at least one entry; null and empty both lead to the quest
        // popup.
        var hasRewards = ArenaResult.Rewards is [_, ..];
        if (!hasRewards) QuestHelper.ShowQuestSuccessPopup(OnLobbyButton, null);
        (NextStepObj.IsActive, BottomObj.IsActive) = (hasRewards, !hasRewards);
        ParentResultForm.CheckArenaUpDown(null);
    }

    /// <summary>
    /// The rider's own banner comes first and its neighbours one pause later, so a full raising
    /// lasts 0.7 + 0.7 seconds.
    /// </summary>
    private IEnumerator RaiseBanners(int rank)
    {
        foreach (var banner in banners) SceneObjectAllocator.Destroy(banner, true);
        banners.Clear();
        // Raise leaves a label alone when the neighbour does not exist, so without this an old
        // name would stay under an empty place.
        DemotionArenaLabel.Text = PromotionArenaLabel.Text = "";
        Raise(rank, CurArenaFlagPositionObj, CurArenaLabel);
        CurArenaFlagFxObj.IsActive = true;
        yield return Wait.Seconds(BannerSeconds);
        Raise(rank - 1, PrevArenaFlagPositionObj, DemotionArenaLabel);
        Raise(rank + 1, NextArenaFlagPositionObj, PromotionArenaLabel);
        yield return Wait.Seconds(BannerSeconds);

        void Raise(int of, Transform foot, Label name)
        {
            // Rank 0 passes without a row in the table, so a rider of rank 1 still gets a lower
            // neighbour. Above the last rank there is no row, and that side stays empty.
            if (of != 0 && !Exists(of)) return;
            name.Text = GetArenaName(of);
            if (RaiseBanner(of, foot) is var banner && banner) banners.Add(banner);
        }
    }

    private IEnumerator TellPoints(int rank)
    {
        var (points, streak) = (ArenaResult.CurrentArenaPoint, ArenaResult.WinningStreakCount);
        // Measured to the end of the last band that the gauge covers. If that is 1200 and the
        // rider has 1150, the label names 50; with no higher rank or nothing missing, it is
        // emptied.
        var missing = Bands.MaxArenaPoints[^1] - points;
        ShowPoints(points);
        RemainAPLabel.Text = Exists(rank + 1) && missing > 0 ? Text(UI_MESSAGE.PVPResultPopUpNext2, missing) : "";
        // The second value is capped by the system variable: a streak of 7 under a limit of 5
        // gives 7 and 5.
        if (Change > 0 && streak > 1)
            WinningStreakLabel.Text = Text(UI_MESSAGE.PVPResultPopUpAddPoint, streak,
                Math.Min(streak, UIHelper.GetSystemVariable(SystemVariable.ArenaChainWinnigPointLimit)));
        // No change at all plays the same clip as a loss.
        var movement = Change > 0 ? PointUpAni : PointDownAni;
        movement.Play();
        while (movement.IsPlaying()) yield return null;
    }
}
