namespace Game.Ui;

/// <summary>The result of a duel: who fought, what it brought, and what comes next.</summary>
public sealed partial class PVPResultForm : BaseResultForm
{
    public SceneObject WinTitle, LoseTitle, TimeOutObj;
    public EmoticonChat myEmotionChat, enemyEmotionChat;
    public BottomColl BottomObjs = new();

    public override EFormType Type => EFormType.PVPResultForm;

    public BattleArenaResult battleResult { get; private set; } = null!;
    public int prevArenaRank { get; private set; }
    /// <summary>What the star box held before this duel.</summary>
    public int PrevStarCount { get; private set; }

    private static UserCache Me => Cache.Me;

    /// <summary>Practice or a replay: there was no living opponent.</summary>
    private bool IsFake => GameConst.isFakeMatch(battleResult.MatchStyle);
    private bool IsRanked => !IsFake && battleResult.MatchStyle != EMatchingStyle.Friend;

    /// <summary>Once, right after the screen was opened.</summary>
    public void UpdateInfo(BattleArenaResult result, int prevExp, int prevLv, int prevArenaRank, LastBattleStatisticsInfo? statistics) =>
        Guarded("pvpresulterr2", () =>
        {
            battleResult = result;
            this.prevExp = prevExp;
            this.prevLv = prevLv;
            this.prevArenaRank = prevArenaRank;
            isWin = Cache.Room.isWin;
            rank = result.ClearRank;
            time = result.Elapsed;
            battleType = BattleType.PVP;
            (rewardList, timeRankValue, PrevStarCount) = (result.Rewards ?? [], GetTimeRankValue(), Me.StarBoxRewardStarCount);
            refreshBuffList(result.Buffs ?? []);
            (WinTitle.IsActive, LoseTitle.IsActive, TimeOutObj.IsActive) = (isWin, !isWin, result.IsTimeOut);
            SetAccuracyRate();
            ShowBottomButton();
            UserInfoSetting();
            EnemyInfoSetting();
            GuilCoinInfoSetting();
            OnFinishAnimation();
            PrepareRecord(statistics);
            ShowFriendlyMatchButton(Me.friendlyMatchRequester is not null);
            LoseProposalObj!.IsActive = !isWin && bottomObj.IsActive;
        });

    public override void Show()
    {
        base.Show();
        BattleUIManager.I.CloseAllGiveUpPopup();
    }

    public override int[] GetTimeRankValue() => [0, 0, l_ArenaPvpResult.List.Find(row => row.ArenaRank == prevArenaRank)?.BattleTime ?? 0];

    /// <summary>By the result's style: the player's own may be the arena's again, as when another challenge was withdrawn.</summary>
    public void ShowBottomButton()
    {
        (bottomObj.IsActive, BottomObjs.FriendlyMatchResult.IsActive) = (IsRanked, !IsRanked);
        BottomObjs.FriendlyMatchDetailButton.IsActive = BottomObjs.FriendlyBattleThumnail.IsActive =
            !IsRanked && battleResult.MatchStyle != EMatchingStyle.PvpReplay;
    }

    public void refreshBuffList(List<Buff> buffs) => BuffItems = buffs.FindAll(buff =>
        l_Buff.Find(buff.BuffId) is { } row && (int)row.BuffType is not (3 or 4)
        && buff.RemainCount != 0 && buff.BuffUntil > ServerClock.Now);

    public l_Item? GetRewardArenaBox() => (battleResult.RewardBox?.Boxes ?? [])
        .Select(box => l_Item.Find(box.ItemId)).FirstOrDefault(item => item?.SubCategory == ItemSubCategory.ArenaBox);

    public l_Item? GetRewardFirstArenaBox() => l_Item.Find(battleResult.ItemId);

    protected override void OnCreated() => Guarded("pvpresulterr1", () =>
    {
        base.OnCreated();
        myEmotionChat.Init();
        enemyEmotionChat.Init();
        foreach (var part in new[] { bottomObj, BottomObjs.FriendlyMatchResult, BottomObjs.FriendlyBattleThumnail, TimeOutObj })
            part.IsActive = false;
    });

    protected override void OnStarted() => Guarded("pvpresulterr2", base.OnStarted);

    private static string Text(UI_MESSAGE id, params object[] values) => UIHelper.GetLocalSwitchUI(id, values);

    private void SetAccuracyRate() => BottomObjs.ArenaAccuracyRate.Text =
        Text(UI_MESSAGE.JustPercent, battleResult.TotalCount < 1 ? 0 : battleResult.HitCount * 100 / battleResult.TotalCount);

    private void SetResultInfo()
    {
        var (result, place) = (battleResult, ReplayManager.I.MeThen?.Rank ?? Me.ArenaRankingInfo?.LocalRanking ?? 0);
        if (resultInfo is LoseResultInfoTabForPVP lost) lost.PVPLoseInfo(result, place);
        if (resultInfo is not WinResultInfoTabForPVP won) return;
        won.PVPWinInfo(result, place);
        won.PVPMyComboInfo(result);
    }

    /// <summary>Counts the stars for the star box. The result may name only the new chest: those that wait in their slots stay.</summary>
    private void KeepChests()
    {
        LobbyArenaBoxUtil.CheckNewStarBox(battleResult.ClearRank);
        Me.StarBoxRewardStarCount += battleResult.ClearRank;
        if (!isWin || battleResult.RewardBox?.Boxes is not { } boxes) return;
        List<TimeBox> held = [.. Me.ListTimeBox.Where(old => !boxes.Exists(box => box.Itemuiid == old.Itemuiid)), .. boxes];
        LobbyArenaBoxUtil.CheckNewTimeBox(held);
        Me.ListTimeBox = held;
    }

    [Filled]
    public sealed class BottomColl
    {
        public Label ArenaAccuracyRate = null!;
        /// <summary>In the place of the ways out, after a match that does not count.</summary>
        public SceneObject FriendlyMatchResult = null!;
        /// <summary>The second takes the place of the panel.</summary>
        public SceneObject FriendlyMatchDetailButton = null!, FriendlyBattleThumnail = null!;
        public SceneObject Watched = null!;
        /// <summary>Shown while a challenge waits for its answer.</summary>
        public SceneObject FriendlyMatchButton = null!;
    }
}
