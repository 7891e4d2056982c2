namespace Game.Ui;

using static ArenaShowUtil;

/// <summary>The arena's emblem as it was before a duel; then its stars light up or go out, or it turns into that of another rank.</summary>
public sealed class ArenaUpPopup : BasePopupForm
{
    private const float JudgeSeconds = 0.8f, StarSeconds = 0.5f;

    /// <summary>The end of its turn calls <see cref="UpAfterEvent"/>, that of its fade <see cref="DownAfterEvent"/>.</summary>
    public Widget ArenaObj;
    public Picture ArenaIcon;
    public Label ArenaLevelLabel, ArenaNameLabel;
    /// <summary>For each of the three places: the lit star, the dark one, its sparks, and the star that falls out of it.</summary>
    public SceneObject[] ArenaStarOns = [], ArenaStarOffs = [], ArenaStarFires = [], ArenaStarFalls = [];
    /// <summary>The stars that were won or lost, and the new rank.</summary>
    public Label StartStateLabel, ArenaStateLabel;
    /// <summary>The light that gathers before a promotion, the rays of any gain, and the burst of a new rank.</summary>
    public SceneObject BeforeArenaObj, AfterArenaObj, PromotedObj;
    /// <summary>Says that the new rank cannot be lost.</summary>
    public SceneObject ArenaUpTipLabel;

    private int beforeArenaPoint, currentArenaPoint, bonusArenaPoint;
    private Action? onCallbackClose;

    public override EFormType Type => EFormType.ArenaUpPopup;

    private int Rank => GetArenaRank(currentArenaPoint);

    public void ArenaUpInfo(int before, int current, int bonus, Action? close)
    {
        beforeArenaPoint = before;
        currentArenaPoint = current;
        bonusArenaPoint = bonus;
        onCallbackClose = close;
        SetArena(before);
        CallLater(Judge, JudgeSeconds);
    }

    public void UpAfterEvent()
    {
        (BeforeArenaObj.IsActive, AfterArenaObj.IsActive, PromotedObj.IsActive) = (false, true, true);
        ArenaObj.Transform.LocalRotation = Quat.None;
        SetArena(PointsOf(Rank, 0));
        StartRoutine(PlayStarAnim(0, Math.Max(1, GetArenaStar(currentArenaPoint)), StarSeconds));
        if (bonusArenaPoint > 0) Say(StartStateLabel, UI_MESSAGE.GetStar, bonusArenaPoint);
        Say(ArenaStateLabel, UI_MESSAGE.RankUp, GetArenaName(Rank));
        ArenaUpTipLabel.IsActive = l_ArenaRank.Find(Rank)?.Relegation == 1;
    }

    public void DownAfterEvent()
    {
        ArenaObj.Require<AlphaTween>().Reset();
        var stars = StarSlots(Rank).Length;
        SetArena(PointsOf(Rank, stars));
        StartRoutine(PlayStarAnim(stars, stars - 1, StarSeconds));
        Say(StartStateLabel, UI_MESSAGE.LoseStar, 1);
        Say(ArenaStateLabel, UI_MESSAGE.RankDown, GetArenaName(Rank));
        ArenaStateLabel.Colour = Palette.Red;
    }

    public override void OnClose()
    {
        base.OnClose();
        BaseDialog.RunOnce(ref onCallbackClose);
    }

    private static void Say(Label label, UI_MESSAGE text, object value)
    {
        (label.Text, label.Owner.IsActive) = (UIHelper.GetLocalSwitchUI(text, value), true);
        if (text == UI_MESSAGE.LoseStar) label.Colour = Palette.Red;
    }

    private void SetArena(int points)
    {
        SetAraneStar(GetArenaRank(points), points, ArenaStarOns, ArenaStarOffs);
        foreach (var (slot, star) in ArenaStarOns.Index())
            star.Transform.Parent!.Owner.IsActive = StarSlots(GetArenaRank(points)).Contains(slot);
        // The first arena's badge never shows an empty first place, but here that star is yet to be lit.
        if (GetArenaStar(points) == 0 && ArenaStarOns[0].IsActive) ShowStar(0, false);
        SetArenaIcon(GetArenaRank(points), points, ArenaIcon, ArenaLevelLabel, ArenaNameLabel);
    }

    private void Judge()
    {
        var rankBefore = GetArenaRank(beforeArenaPoint);
        if (Rank > rankBefore)
        {
            BeforeArenaObj.IsActive = true;
            ArenaObj.Require<RotationTween>().PlayForward();
        }
        else if (Rank < rankBefore) ArenaObj.Require<AlphaTween>().PlayForward();
        else
        {
            var (from, to) = (GetArenaStar(beforeArenaPoint), GetArenaStar(currentArenaPoint));
            AfterArenaObj.IsActive = to >= from;
            Say(StartStateLabel, to < from ? UI_MESSAGE.LoseStar : UI_MESSAGE.GetStar, Math.Abs(to - from));
            StartRoutine(PlayStarAnim(from, to, 0));
        }
    }

    /// <summary>From one number of stars to another, a star at a time.</summary>
    private IEnumerator PlayStarAnim(int from, int to, float delay)
    {
        if (delay > 0) yield return Wait.Seconds(delay);
        var (slots, isUp) = (StarSlots(Rank), to > from);
        foreach (var slot in isUp ? slots.Take(from..to) : slots.Take(to..from).Reverse())
        {
            SoundController.I.playOneShot("UI", isUp ? "UI_Gold_Up" : "UI_Gold_Down", 0);
            ShowStar(slot, isUp);
            (isUp ? ArenaStarFires : ArenaStarFalls)[slot].IsActive = true;
            if (isUp) ArenaStarOns[slot].Require<ScaleTween>().Restart();
            yield return Wait.Seconds(StarSeconds);
        }
    }

    private void ShowStar(int slot, bool isLit) => (ArenaStarOns[slot].IsActive, ArenaStarOffs[slot].IsActive) = (isLit, !isLit);
}
