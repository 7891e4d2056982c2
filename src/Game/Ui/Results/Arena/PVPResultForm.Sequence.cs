namespace Game.Ui;

/// <summary>What the duel has brought, told one thing after the other.</summary>
public sealed partial class PVPResultForm
{
    public TutorialUIArenaBox TutorialUI;
    public SceneObject? FxRivalRankingPrefabs, FxArenaChestPrefabs, FxGoldenArrowPrefabs;

    private int ToastCount;
    private bool isArenaTold;

    /// <summary>The last popup has closed and the last toast has gone.</summary>
    public bool IsTold { get; private set; }

    private bool IsTutorialArenaBox => battleResult.RewardBox?.Boxes
        ?.Exists(box => box.ItemId == UIHelper.GetSystemVariable(SystemVariable.ArenaBoxTutorialItemId)) == true;
    private int GoldenArrows => battleResult.EarnedMoney.SumOf(ItemSubCategory.GoldenArrow);

    /// <summary>For the screen that comes to it first; the others go on at once.</summary>
    public void CheckArenaUpDown(Action? next)
    {
        if (isArenaTold) next?.Invoke();
        else PVPGradeUpDownPopup.Announce(this, next);
        isArenaTold = true;
    }

    /// <param name="open">Gets the callback that ends the step, and calls it at once when it has nothing to show.</param>
    private static IEnumerator Step(Action<Action> open)
    {
        var isOver = false;
        open(() => isOver = true);
        do yield return null;
        while (!isOver);
    }

    private void OnFinishAnimation()
    {
        if (battleResult.MatchStyle == EMatchingStyle.PvpReplay) StartRoutine(TellAgain());
        else if (Me.alreadyFixedMatching || !IsRanked) TellAchievements();
        else
        {
            KeepChests();
            StartRoutine(StarAniAndCheckPopup());
            ShowToast();
        }
        if (battleResult.MatchStyle == EMatchingStyle.Friend) Me.alreadyFixedMatching = false;
    }

    private IEnumerator StarAniAndCheckPopup()
    {
        // The lesson on chests begins on this screen: a press that was to close the last popup must not lead past it.
        var isLessonDue = IsTutorialArenaBox && TutorialUI.CheckTutorial();
        bottomObj.IsActive &= !isLessonDue;
        yield return Step(CheckArenaUp);
        yield return CheckLevelUp();
        while (!IsCloseLevelUpPopup) yield return null;
        yield return Step(CheckArenaRivalRank);
        yield return Step(next => CheckArenaBox(GetRewardArenaBox(), next));
        yield return Step(CheckGoldenArrow);
        yield return Step(next => CheckArenaBox(GetRewardFirstArenaBox(), next));

        InitResult(true);
        SetCommonInfo();
        SetResultInfo();
        StartRoutine(StartAnimationSlider(ShowArenaBox));
        if (GoldenArrows > 0 && Rider.GoldenArrow + GoldenArrows > UIHelper.GetSystemVariable(SystemVariable.GoldenArrowMax))
            SimpleToastPopup.CreateSimpleToastPopup(Text(UI_MESSAGE.GoldArrowMax));

        if (isLessonDue)
        {
            ShowBottomButton();
            TutorialUI.Play();
            IsTold = true;
            yield break;
        }
        if (isWin && TutorialUI.CheckTutorial()) TutorialManager.I.FinishedTutorial(TutorialUI.TutorialCode);
        yield return Step(CheckArenaUpDown);
        if (SuccessAchievementList) TellAchievements();
        else IsTold = true;
    }

    /// <summary>What the duel brought that day, all at once. Nothing is counted or paid.</summary>
    private IEnumerator TellAgain()
    {
        (prevLv, prevExp) = (battleResult.Me.Level, battleResult.Me.Exp);
        InitResult(true);
        SetCommonInfo();
        SetResultInfo();
        yield return resultInfo!.StartAnimation();
        ShowArenaBox();
        BottomObjs.Watched.IsActive = IsTold = true;
    }

    private void TellAchievements() => AchievementUtil.ShowAchievementSimpleToastPopup(() => IsTold = true, OnLobbyButton);

    private void CheckArenaUp(Action next)
    {
        var (before, now) = (battleResult.BeforeArenaPoint, battleResult.CurrentArenaPoint);
        if (now != before && ArenaShowUtil.GetArenaRank(before) < ArenaShowUtil.TopRank
            && rootMain!.ShowFormType(EFormType.ArenaUpPopup, false) is ArenaUpPopup popup)
            popup.ArenaUpInfo(before, now, battleResult.BonusArenaPoint, next);
        else next();
    }

    private void CheckArenaRivalRank(Action next)
    {
        if (battleResult is { MatchStyle: EMatchingStyle.Arena, Me.ArenaRank: >= ArenaShowUtil.TopRank, RivalRankingStateInfo: { } state }
            && state.CurMyRank < state.BeforeMyRank && Me.CachedRivalRankings.Count > 0)
            PlayCutScene<RivalRankingCutSceen>(FxRivalRankingPrefabs, next, scene => scene.SetRivalRankingInfo(state, next));
        else next();
    }

    private void CheckArenaBox(l_Item? box, Action next)
    {
        if (box is null) next();
        else PlayArenaBoxCutScene(FxArenaChestPrefabs, box.Id, next);
    }

    private void CheckGoldenArrow(Action next)
    {
        if (GoldenArrows == 0) next();
        else PlayGoldenArrowCutScene(FxGoldenArrowPrefabs, GoldenArrows, next);
    }

    private void ShowArenaBox()
    {
        if (resultInfo is WinResultInfoTabForPVP won) won.ShowArenaBoxObj(GetRewardArenaBox(), GetRewardFirstArenaBox());
    }

    /// <summary>Each toast of a season's reward calls the next; an unknown reward ends them.</summary>
    private void ShowToast()
    {
        if (this == null || battleResult.SeasonRewardIds is not { } ids || ToastCount >= ids.Count) return;
        if (l_ArenaSeasonReward.Find(ids[ToastCount++]) is not { } reward) return;
        var text = battleResult.SeasonText(reward, UI_MESSAGE.ArenaResult_SeasonWinToastPopup, UI_MESSAGE.ArenaResult_TotalWinToastPopup);
        SimpleToastPopup.CreateSimpleToastPopup(text, ShowToast);
    }
}
