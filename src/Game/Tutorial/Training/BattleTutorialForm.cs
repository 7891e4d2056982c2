namespace Game.Tutorial;

/// <summary>Offers a training stage for the bow and one for the crossbow.</summary>
public sealed class BattleTutorialForm : BaseForm
{
    public const int BowStage = 81, CrossbowStage = 82;

    public Label TitleLabel, DescLabel;
    public SceneObject ChooseBowBG, ChooseCrossBowBG;
    public CardSlot[] RewardPosition = [];
    /// <summary>Hidden while the cards show the prizes.</summary>
    public TrainingPrize[] RewardItems = [];
    /// <summary>Of the training stages.</summary>
    public int ChapterId;

    private bool isBow = true;
    private l_Stage? stage;

    public override EFormType Type => EFormType.BattleTutorialForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.BeginnerTraining;

    public static bool IsTraining(l_Stage stage) => stage.Id is BowStage or CrossbowStage;

    public override void Show()
    {
        base.Show();
        // He comes from a training battle and has asked for the same again.
        var isAgain = Cache.Status.IsPVEEctype;
        SetRewardData(!isAgain || BattleTutorial.I.IsBowEctype);
        BattlePVESingleRPCHelper.GetChapter(ChapterId, (_, _) =>
        {
            if (this) StartRoutine(OnChapter(isAgain));
        });
    }

    public void ClickBowTrain() => SetRewardData(true);
    public void ClickCrossBowTrain() => SetRewardData(false);

    public void ClickStartBattle()
    {
        if (stage is null || TeamRoomPopup.Hinders()) return;
        PVEStageDataManager.RequestPVEBattleStart(stage, [], static failure =>
        {
            Cache.Status.IsPVEEctype = false;
            RpcExceptionHandling.ShowCommonPopup(failure);
        });
    }

    /// <summary>Shows a prize as a plain row, in place of its card.</summary>
    public void SetRewardItem(int slot, l_Item item)
    {
        RewardPosition[slot].Owner.IsActive = false;
        RewardItems[slot].Show(item);
    }

    private IEnumerator OnChapter(bool isAgain)
    {
        yield return Wait.FixedStep;
        SetRewardData(isBow);
        QuestHelper.EnableIndicator = !isAgain;
        if (isAgain) ClickStartBattle();
        else QuestHelper.ShowQuestIndicator(Owner);
    }

    private void SetRewardData(bool forBow)
    {
        BattleTutorial.I.IsBowEctype = BattleTutorial.I.TutorialIsBow = ChooseBowBG.IsActive = isBow = forBow;
        ChooseCrossBowBG.IsActive = !isBow;
        TitleLabel.Text = LocalSwitch.GetLocalUIString(isBow ? UI_MESSAGE.TrainingBow : UI_MESSAGE.TrainingCrossbow);
        DescLabel.Text = LocalSwitch.GetLocalUIString(isBow ? UI_MESSAGE.TrainingBowText : UI_MESSAGE.TrainingCrossbowText);
        if ((stage = l_Stage.Find(isBow ? BowStage : CrossbowStage)) is null) return;
        var isCleared = PVEDataHelper.GetStageIsClear(stage.ChapterId, stage.Id);
        foreach (var (slot, itemId) in RewardPosition.Zip([stage.RewardShow1, stage.RewardShow2]))
            slot.Show(itemId, 1).OrNull()?.MultiCheckActive(isCleared);
    }
}
