namespace Game.Ui;

/// <summary>What the fight against a stage's monster has brought, told one thing after the other, and what comes next.</summary>
public sealed partial class PVEResultForm : BaseResultForm
{
    private const string FaultCategory = "pveresulterr2";

    private readonly List<vt_PlayerItem> RewardList = [];
    private BattlePVESingleResult battleResult = null!;

    public override EFormType Type => EFormType.PVEResultForm;

    /// <summary>Once, right after the screen was opened.</summary>
    public void UpdateInfo(BattlePVESingleResult result, int prevExp, int prevLv) => Guarded(FaultCategory, () =>
    {
        (battleResult, this.prevExp, this.prevLv) = (result, prevExp, prevLv);
        isWin = Cache.Room.isWin;
        rank = result.Rank;
        time = result.Elapsed;
        battleType = BattleType.PVE;
        timeRankValue = GetTimeRankValue();
        InventoryRpcHelper.GetStartChargeTime(static (_, failure) => RpcExceptionHandling.ShowCommonPopup(failure));
        InitResult(false);
        SetCommonInfo();
        if (isWin) ShowVictory(result);
        else LoseProposalObj!.IsActive = true;
        StartRoutine(StartAnimationSlider(OnFinishAnimation));
        // Last: the panel tells new stars from old ones by the chapter as it was, and a lobby inside the program answers at once.
        RefreshProgress();
    });

    public override int[] GetTimeRankValue() =>
        battleResult.Stage is { } played && l_Stage.Find(played.StageId) is { } stage && l_ClearRank.Find(stage.ClearRankId) is { } ranks
            ? [ranks.BattleTimeRank1, ranks.BattleTimeRank2, ranks.BattleTimeRank3]
            : [0, 0, 0];

    public void OnCloseGetRewardBoxCutSceen() => ShowRewardPopup(RewardList, battleResult.ItemId, CheckAchievement);

    protected override void OnStarted() => Guarded(FaultCategory, base.OnStarted);

    private void ShowVictory(BattlePVESingleResult result)
    {
        RewardList.AddRange(RewardHeaps.Of(result));
        if (resultInfo is WinResultInfoTabForPVEEctype practice) practice.SetPVEInfo(result);
        if (resultInfo is not WinResultInfoTabForPVE panel) return;
        panel.SetPVEInfo(result);
        panel.Spoils.Lay(RewardList);
        CallLater(MonsterDissolve, DissolveSeconds);
    }

    private static void RefreshProgress()
    {
        if (Cache.Room.isWin) BattlePVESingleRPCHelper.GetLastClearStage();
        if (Cache.Room.Stage is not { } stage) return;
        BattlePVESingleRPCHelper.GetChapter(stage.ChapterId);
        if (l_Stage.Find(stage.NextStage) is not { } next || next.ChapterId == stage.ChapterId) return;
        if (PVEDataHelper.GetChapterInfo(next.ChapterId) is null) BattlePVESingleRPCHelper.GetChapter(next.ChapterId);
    }

    private void OnFinishAnimation()
    {
        ShowExits();
        if (RewardList.Count > 0) ShowRewardPopup(RewardList, GameConst.SpoilsBox, RevealSpoils);
        else CheckAchievement();
    }

    /// <summary>The cards turn beside the news, which would else be lost on a player who goes on at once.</summary>
    private void RevealSpoils()
    {
        if (resultInfo is WinResultInfoTabForPVE panel) StartRoutine(panel.Spoils.Reveal());
        CheckAchievement();
    }
}
