namespace Game.Ui;

/// <summary>What a raid has brought, and who of the party has done how much of it.</summary>
public sealed partial class PVEBossResultForm : BaseResultForm
{
    private const int HiddenBuffType = 4;
    private const string FaultCategory = "raidresulterr";

    public PVEBossResultPlayerListItem[] playerList;

    /// <summary>Holds the rows, and brings them in when it is shown.</summary>
    public SceneObject listAnimation;

    /// <summary>Why it was lost, and how near it was.</summary>
    public Label Reason;

    /// <summary>The celebration of the box.</summary>
    public SceneObject? FxPrefabs;

    private PvEBattleResult battleResult = null!;

    public override EFormType Type => EFormType.PVEBossResultForm;

    public override void Show()
    {
        base.Show();
        BgmUtil.PlayPveBgm();
        BattleUIManager.I.CloseAllGiveUpPopup();
        ChooseExits();
    }

    /// <summary>Once, right after the screen was opened.</summary>
    public void UpdateInfo(PvEBattleResult result, int prevExp, int prevLv)
    {
        (battleResult, this.prevExp, this.prevLv) = (result, prevExp, prevLv);
        (isWin, rank, battleType) = (Cache.Room.isWin, result.EarnedClearRank, BattleType.RAID);
        (time, timeRankValue) = ((long)MathF.Round(BattleUIManager.BaseScene.BattleTimer.mResultTime), GetTimeRankValue());
        BuffItems = (result.Buffs ?? []).FindAll(buff => l_Buff.Find(buff.BuffId) is { Icon: not "" } row
            && (int)row.BuffType != HiddenBuffType && buff.RemainCount != 0 && buff.BuffUntil > ServerClock.Now);
        if (isWin) CallLater(MonsterDissolve, DissolveSeconds);
        else ShowDefeat(Cache.Room);
        // Without a fresh list of friends the known one serves: the result must be told.
        FriendRpcHelper.GetFriendList((_, failure) =>
        {
            if (this == null) return;
            RpcExceptionHandling.ShowCommonPopup(failure);
            Guarded(FaultCategory, SetData);
        });
    }

    public override int[] GetTimeRankValue() =>
        l_Raid.List.Find(raid => raid.MonsterId == Cache.Room.Enemy?.monsterId)?.TimeRanks ?? [0, 0, 0];

    /// <summary>The bubble of that rider's row.</summary>
    public EmoticonChat? GetPlayerListItem(long playerId) =>
        Array.Find(playerList, row => row.player?.playerId == playerId).OrNull()?.emotionChat;

    public void OnCloseGetRewardBoxCutSceen() => ShowRewardPopup(rewardList!, battleResult.RewardBoxItemId, CheckAchievement);

    protected override void OnCreated()
    {
        base.OnCreated();
        listAnimation.IsActive = false;
    }

    private void ShowDefeat(ClientRoomCache room)
    {
        LoseProposalObj!.IsActive = true;
        var reason = room.Me is { Status.health: <= 0 } ? UI_MESSAGE.RaidFell
            : BattleUIManager.BaseScene.BattleTimer.IsTimeUp ? UI_MESSAGE.RaidTimeUp : UI_MESSAGE.ResultRemains;
        Reason.Text = UIHelper.GetLocalSwitchUI(reason, DefeatAdvice.PercentLeft(room.Enemy!));
    }

    private void SetData()
    {
        InitResult(false);
        SetCommonInfo();
        rewardList = battleResult.RewardItemList ?? [];
        if (resultInfo is WinResultInfoTabForRaid panel) panel.RaidWinInfo(battleResult, timeRankValue);
        listAnimation.IsActive = true;
        var shares = RaidShare.Of(battleResult.BattlePlayers ?? [], isWin);
        foreach (var (i, row) in playerList.Index())
        {
            row.Owner.IsActive = i < shares.Count;
            if (i < shares.Count) row.UpdateInfo(shares[i]);
        }
        StartRoutine(StartAnimationSlider(OnFinishAnimation));
    }

    private void OnFinishAnimation()
    {
        bottomObj.IsActive = true;
        if (isWin && rewardList!.Count > 0) PlayArenaBoxCutScene(FxPrefabs, battleResult.RewardBoxItemId, OnCloseGetRewardBoxCutSceen);
        else CheckAchievement();
    }
}
