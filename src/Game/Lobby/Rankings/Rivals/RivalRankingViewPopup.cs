/*
 * Lists the rivals and plays the player's rise. The data is either handed over through
 * SetRivalRankingInfo or fetched once the opening tween ends; SetData then writes the texts, fills
 * the rows and compares the player's place with Cache.Me.BeforeRivalRank. A rise in a running race
 * goes through the Rise routine, other cases go straight on, and both end in OnFinishUpDownAni,
 * which may open RivalRankingEventPopup on top.
 */
namespace Game.Lobby;

/// <summary>The race among the player's rivals: who stands where, what each place wins, and how long it lasts.</summary>
public sealed class RivalRankingViewPopup : BasePopupForm
{
    private const int RowsInView = 5, Podium = 3;

    public Countdown TopDescLabel;
    public Label MiddleDescLabel, BottomDescLabel;
    public SceneObject DescObj, NeedsServer, NoRace;
    public UIDraggablePanel2 RankingScroll;
    /// <summary>Lies over the player's row, and lets a copy of it rise into that place.</summary>
    public SceneObject UpRankAni;
    public PVPRankingListItem RisingRow;

    private vRivalRankingInfo? RankingInfo;
    private StepRoutine? rising;
    private bool hasOpened;

    public override EFormType Type => EFormType.RivalRankingViewPopup;
    public Action? OnCloseCallback { get; set; }

    private vRivalRankingStateInfo Round => RankingInfo!.StateInfo;
    private List<vRivalRanking> Rivals => RankingInfo!.RivalRankings;

    public override void Show()
    {
        base.Show();
        // After a match it opens from the popup of the player's progress.
        if (rootMain!.IsBasePopup()) Beneath = rootMain.currentForm;
    }

    /// <summary>The tween ends a second time when the popup closes.</summary>
    public void OnFinishTweenPopup()
    {
        if (hasOpened) return;
        hasOpened = true;
        if (RankingInfo is not null) SetData();
        else ArenaRpcHelper.GetRivalRankingInfo(this.Then<vRivalRankingInfo>(info =>
        {
            SetRivalRankingInfo(info);
            SetData();
        }));
    }

    /// <summary>
    /// Missing parts become empty ones, and rivals without a profile are dropped, because the code
    /// below reads Profile unchecked. It has to run before SetData, as Round and Rivals fail
    /// without it.
    /// </summary>
    public void SetRivalRankingInfo(vRivalRankingInfo info)
    {
        RankingInfo = new() { StateInfo = info.StateInfo ?? new(), RivalRankings = info.RivalRankings?.FindAll(HasRider) ?? [] };
        Cache.Me.CachedRivalRankingInfo = Round;

        static bool HasRider(vRivalRanking rival) => rival.Profile is not null;
    }

    public override void OnClose()
    {
        // Set here too, so that a popup closed before its opening tween ended does not start
        // loading when the closing tween ends.
        hasOpened = true;
        StopRoutine(rising);
        base.OnClose();
        OnCloseCallback?.Invoke();
    }

    private void SetData()
    {
        // The answer can arrive while another form is in front; then nothing is drawn or
        // remembered.
        if (rootMain!.currentForm != this) return;
        var position = Rivals.FindIndex(rival => rival.Profile.PlayerId == Cache.SelectedPlayerid);
        // A smaller number is a better place: from 4 to 2 is a rise. A remembered 0 lets no place
        // from 1 up count as one.
        var hasRisen = position >= 0 && Round.CurMyRank < Cache.Me.BeforeRivalRank;
        // Must come first, as the next line reads DescObj, which this sets.
        SetDescData();
        (NetworkNevlinController.IsOffline ? NeedsServer : NoRace).IsActive = Rivals.Count == 0 && !DescObj.IsActive;
        RankingScroll.Fill<PVPRankingListItem>(Rivals.Count, (row, i) => Fill(row, Rivals[i]));
        // Puts the player's row in the middle where possible. With 10 rivals, index 7 starts at 5,
        // and index 1 or a missing player at 0. The check on the count keeps the upper bound from
        // going negative, on which Clamp throws.
        if (Rivals.Count > RowsInView) RankingScroll.StartSetPosition(Math.Clamp(position - RowsInView / 2, 0, Rivals.Count - RowsInView));

        var isRunning = Round.State == RivalRankingState.Start;
        // In a running race only a rise changes the remembered place. After a fall from 2 to 4, a
        // climb to 3 is therefore no rise. Outside a running race it goes back to 0.
        if (!isRunning || hasRisen) Cache.Me.BeforeRivalRank = isRunning ? Round.CurMyRank : 0;
        var isOnPodium = hasRisen && Rivals[position].Rank is >= 1 and <= Podium;
        if (isRunning && hasRisen) rising = StartRoutine(Rise(Rivals[position], isOnPodium));
        else OnFinishUpDownAni(isOnPodium);
    }

    private static void Fill(PVPRankingListItem row, vRivalRanking rival)
    {
        row.OnSetItemData(rival.Profile, rival.Rank, rival.TotalArenaPoint);
        row.SetRewardItem(rival.Rank);
    }

    /// <summary>
    /// If the scroll has no row for the player, the movement is skipped and the routine goes
    /// straight to the end step.
    /// </summary>
    private IEnumerator Rise(vRivalRanking mine, bool isOnPodium)
    {
        if (RankingScroll.Rows<PVPRankingListItem>().FirstOrDefault(row => row.IsMe(Cache.SelectedPlayerid)) is var own && own)
        {
            // Scrolling is locked because the copy is placed once, at the row's position; a moving
            // list would leave it in the wrong spot. The row is hidden so that the player is not
            // seen twice.
            RankingScroll.IsOn = own.Owner.IsActive = false;
            yield return Wait.Seconds(0.5f);
            (UpRankAni.Transform.Position, UpRankAni.IsActive) = (own.Transform.Position, true);
            RisingRow.Require<Widget>().FillOpenSize(own.Require<Widget>().Size);
            Fill(RisingRow, mine);
            yield return Wait.Seconds(RisingRow.Require<PositionTween>().Duration);
            RankingScroll.IsOn = own.Owner.IsActive = true;
            UpRankAni.IsActive = false;
        }
        OnFinishUpDownAni(isOnPodium);
    }

    /// <summary>
    /// Nothing is celebrated during a tutorial. A finished race needs a rival in first place, a
    /// running one needs the player to have risen into the first three.
    /// </summary>
    private void OnFinishUpDownAni(bool isOnPodium)
    {
        if (TutorialManager.I.IsPlaying) return;
        var isOver = Round.State == RivalRankingState.Result;
        if (!(isOver ? Rivals.Exists(rival => rival.Rank == 1) : isOnPodium)) return;
        if (rootMain!.ShowFormType(EFormType.RivalRankingEventPopup, false) is not RivalRankingEventPopup honours) return;
        honours.Beneath = this;
        honours.Init(isOver, Rivals);
    }

    /// <summary>
    /// A state that is not listed hides the middle text and leaves the top and bottom texts as they
    /// were.
    /// </summary>
    private void SetDescData()
    {
        MiddleDescLabel.Owner.IsActive = Round.State is RivalRankingState.End or RivalRankingState.Join;
        DescObj.IsActive = Round.State == RivalRankingState.Join;
        switch (Round.State)
        {
            case RivalRankingState.Start: Describe(UI_MESSAGE.RivalRanking_MidTitle2, UI_MESSAGE.RivalRanking_BottomTitle1); break;
            case RivalRankingState.End: Describe(UI_MESSAGE.RivalRanking_MidTitle3, UI_MESSAGE.RivalRanking_BottomTitle1); break;
            case RivalRankingState.Result: Describe(UI_MESSAGE.RivalRanking_MidTitle1, UI_MESSAGE.RivalRanking_BottomTitle2); break;
            case RivalRankingState.Join: Describe(UI_MESSAGE.RivalRanking_MidTitle3, UI_MESSAGE.RivalRanking_BottomTitle3); break;
        }
    }

    private void Describe(UI_MESSAGE top, UI_MESSAGE bottom)
    {
        TopDescLabel.Run(Round.RemainTime, left => RivalTime.Text(top, left));
        BottomDescLabel.Text = UIHelper.GetLocalSwitchUI(bottom);
    }
}
