namespace Game.Lobby;

/// <summary>What is told of the chosen stage, and the ways into it: a battle or a sweep.</summary>
public sealed partial class PVEChapterForm
{
    private const float SweepRest = 0.5f;

    public Label StageNameLabel, PlaceLabel, StoryLabel, ChapterBoxClearCount, MopUpCountLabel;
    /// <summary>The golden arrows that the stage costs, fought or swept.</summary>
    public Label ArrowLabel, SweepCost;
    public Picture Opponent;
    public Label[] starInfoLabel = [];

    /// <summary>Beside each condition; lit when its star is won.</summary>
    public Sprite[] GoalStars = [];

    public RecommendValue Recommendvalue;

    /// <summary>A stage that pays again shows gold bars and two things; any other the one thing for its first victory.</summary>
    public SceneObject CenterRewardObj, FirstCashObj, BoxObj, FirstBoxObj;

    public Label ClearRewardLabel, FirstBoxNameLabel, Reward1NameLabel, Reward2NameLabel;
    public Picture FirstBoxTexture, Reward1Texture, Reward2Texture;
    public SceneObject ClearRewardStamp;

    /// <summary>Covers the sweep's button while the stage cannot be swept.</summary>
    public SceneObject OffMopUpObj;

    private bool isSweeping;

    private BattlePVESingleStage? Progress => SelectStage is { } stage ? PVEDataHelper.GetStageInfo(stage.ChapterId, stage.Id) : null;

    /// <summary>Why the chosen stage cannot be swept; none when it can.</summary>
    private UI_MESSAGE? SweepObstacle =>
        Progress is not { ClearRank: StarCode.All } progress || SelectStage!.ChapterId != ChapterID ? UI_MESSAGE.SweepNeedsStars
        : ShownChapter!.LeftMopUpCount == 0 ? UI_MESSAGE.SweepsUsedUp
        : progress.ClearCountToday >= SelectStage.Frequency ? StageTexts.NoTriesLeft
        : null;

    public void OnSettingSkill()
    {
        if (rootMain!.IsAsking()) return;
        rootMain.ShowPopUpType<BattleSettingPopup>(EPopUpType.BattleSettingPopup).OrNull()
            ?.SetPopup(BattleSettingPopup.eSettingType.PVE, OnBattleStart, SelectStage);
    }

    public void OnBattleStart()
    {
        if (SelectStage is not { } stage) return;
        if (Cache.Me.SelectedPlayer!.GoldenArrow < stage.NeedArrow) UIManager.I.Tell(StageTexts.NoGoldenArrows);
        else if (stage.Frequency != 0 && Progress?.ClearCountToday >= stage.Frequency) UIManager.I.Tell(StageTexts.NoTriesLeft);
        else PVEStageDataManager.RequestPVEBattleStart(stage, PVEUseItem.Affordable(), Refused);
    }

    public void ClickMopUp()
    {
        if (SweepObstacle is { } obstacle) SimpleToastPopup.Tell(obstacle);
        else if (!isSweeping && !rootMain!.CheckInventoryFull()) Sweep(SelectStage!);
    }

    private static void Refused(Exception failure) => RpcExceptionHandling.ShowCommonPopup(failure);

    private static void ShowReward(int itemId, Picture icon, Label name)
    {
        var item = l_Item.Find(itemId);
        icon.Owner.IsActive = name.Owner.IsActive = item is not null;
        if (item is null) return;
        name.Text = LocalSwitch.GetLocalItemMessage(itemId).Name;
        UIHelper.ShowImage(icon, BaseItem.PictureOf(item));
    }

    /// <summary>The result screen has chosen the stage already. When the lobby does not let him go, the player gets the map.</summary>
    private void StartDirectly()
    {
        Cache.Status.IsWorldMapDirectMove = false;
        if (l_Stage.Find(Math.Max(Cache.Me.DirectGoStageId, 1)) is not { } stage)
        {
            AskForProgress();
            return;
        }
        // Once he has been there, the map opens at the next stage again.
        Cache.Me.DirectGoStageId = 0;
        PVEStageDataManager.RequestPVEBattleStart(stage, PVEUseItem.Affordable(), failure =>
        {
            PVEDataHelper.DirectGoStage(stage.Id);
            if (this) AskForProgress();
            Refused(failure);
        });
    }

    /// <summary>The button rests until the player was told, so that a double click spends one sweep.</summary>
    private void Sweep(l_Stage stage)
    {
        isSweeping = true;
        BattlePVESingleRPCHelper.BattlePVEApplyMopUp(stage.ChapterId, stage.Id, OrFetch(this.Then<BattlePVESingleResult>(result =>
        {
            SimpleToastPopup.Tell(UI_MESSAGE.SweepDone, result.IncreaseExperience);
            AchievementUtil.IncreaseAchievementCount(AchievementCode.UseCrystal, 1);
            AchievementUtil.IncreaseAchievementCount(AchievementCode.GetGear, result.Rewards?.Count ?? 0);
            ShopGatchyaPopup.Reveal(RewardHeaps.Of(result.Rewards ?? []), result.ItemId, Over);
        }, Over)));

        void Over()
        {
            if (this) CallLater(() => isSweeping = false, SweepRest);
            CloseReceiveAction();
        }
    }

    private void SetChapterInfo(l_Stage stage)
    {
        var told = LocalSwitch.GetLocalStageMessage(stage.Id);
        (StageNameLabel.Text, PlaceLabel.Text, StoryLabel.Text) = (StageTexts.Number(stage), told.Name, told.Scenario);
        UIHelper.ShowImage(Opponent, stage.IconAssetName);
        StarGoalText.Show(stage, starInfoLabel, GoalStars);
        ArrowLabel.Text = SweepCost.Text = $"{stage.NeedArrow}";
        ShowRewards(stage);
        UpdateRewardCount();
    }

    private void ShowRewards(l_Stage stage)
    {
        var paysAgain = stage.GoldBar != 0 || stage.Frequency != 0;
        (FirstCashObj.IsActive, BoxObj.IsActive, FirstBoxObj.IsActive) = (stage.GoldBar != 0, paysAgain, !paysAgain);
        ClearRewardStamp.IsActive = stage.Id <= PVEDataHelper.LastClearedStage;
        ClearRewardLabel.Text = $"{stage.GoldBar}";
        ShowReward(stage.RewardShow1, Reward1Texture, Reward1NameLabel);
        ShowReward(stage.RewardShow2, Reward2Texture, Reward2NameLabel);
        ShowReward(stage.Reward, FirstBoxTexture, FirstBoxNameLabel);
    }

    private void UpdateRewardCount()
    {
        if (SelectStage is not { } stage) return;
        ChapterBoxClearCount.Owner.IsActive = stage.Frequency != 0;
        ChapterBoxClearCount.Text = UIHelper.GetLocalSwitchUI(StageTexts.ClearsToday, Progress?.ClearCountToday ?? 0, stage.Frequency);
        OffMopUpObj.IsActive = SweepObstacle is not null;
    }

    private void SetMopUpCount() => MopUpCountLabel.Text =
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.SweepsLeft, ShownChapter?.LeftMopUpCount ?? 0, ShownChapter?.MaxMopUpCount ?? 0);
}
