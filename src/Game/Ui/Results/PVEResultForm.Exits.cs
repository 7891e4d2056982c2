namespace Game.Ui;

using LastState = BattleEndEventController.LastState;

/// <summary>To the map, into the same stage, or into the next one.</summary>
public sealed partial class PVEResultForm
{
    /// <summary>"Again" beside the next stage; "again" as the main action, where there is no way on; the next stage.</summary>
    public SceneObject Button2, Retry, Button3;
    public Label RetryLabel;
    /// <summary>On the way to the map, which after a practice stage leads to the training.</summary>
    public Sprite WayIcon;
    public Label WayLabel;

    private static int StageId => Cache.Room.stageId;
    private static int NextStageId => Cache.Room.Stage?.NextStage ?? 0;

    public void OnButton1() => OnBattleLobbyButton();
    public void OnButton2() => OnReplayButton();
    public void OnButton3() => OnNextStageButton();

    public override void OnBattleLobbyButton()
    {
        if (IsLeaving) return;
        var isPractice = Cache.Status.IsPVEEctype;
        if (!isPractice) PVEDataHelper.DirectGoStage(isWin && NextStageId > 0 ? NextStageId : StageId);
        Cache.Status.IsPVEEctype = false;
        StartRoutine(GotoNextPlay(isPractice ? LastState.Ectype : LastState.WorldMap));
    }

    public override void OnReplayButton()
    {
        if (IsLeaving) return;
        if (!Cache.Status.IsPVEEctype) AimAt(StageId);
        StartRoutine(GotoNextPlay(Cache.Status.IsPVEEctype ? LastState.Ectype : LastState.RePlay));
    }

    /// <summary>The last stage of all has no such button.</summary>
    public void OnNextStageButton()
    {
        if (IsLeaving) return;
        AimAt(NextStageId);
        OnNextStateButton(LastState.NextStage);
        OnClose();
    }

    /// <summary>To the map at this very stage, where he chooses arrows and provisions before he rides out again.</summary>
    public void OnShowStageBattleReadyForm()
    {
        if (IsLeaving) return;
        Cache.Status.ChoosesAnew = PVEDataHelper.DirectGoStage(StageId);
        StartRoutine(GotoNextPlay(LastState.WorldMap));
    }

    /// <summary>Only warns: it is the map that refuses to set out.</summary>
    public static void CheckStageInfo(l_Stage? stage)
    {
        if (stage is null) return;
        if (Cache.Me.SelectedPlayer!.GoldenArrow < stage.NeedArrow) UIManager.I.Tell(UI_MESSAGE.DailyRaidTakingPartInEndPopup);
        else if (stage.Frequency != 0 && CheckStage(stage) == stage.Frequency) UIManager.I.Tell(UI_MESSAGE.ChapterNumer);
    }

    /// <summary>How often the stage was won today; 0 after a defeat.</summary>
    public static int CheckStage(l_Stage stage) =>
        Cache.Room.isWin ? PVEDataHelper.GetStageInfo(stage.ChapterId, stage.Id)?.ClearCountToday ?? 0 : 0;

    private static void AimAt(int stageId)
    {
        CheckStageInfo(l_Stage.Find(stageId));
        Cache.Status.StageIdToGo = stageId;
    }

    private void ShowExits()
    {
        var leadsOn = isWin && !Cache.Status.IsPVEEctype && NextStageId != 0;
        (Button2.IsActive, Button3.IsActive, Retry.IsActive) = (leadsOn, leadsOn, !leadsOn);
        ShowPrice(leadsOn ? Button2 : Retry, StageId);
        ShowPrice(Button3, NextStageId);
        if (Cache.Status.IsPVEEctype)
            (WayIcon.Picture, WayLabel.Text) = ("icon_target", LocalSwitch.GetLocalUIString(UI_MESSAGE.BeginnerTraining));
        if (resultInfo!.ChooseAnew is var anew && anew) anew.IsActive = !isWin || battleResult.Stage?.ClearRank != StarCode.All;
        if (isWin) RetryLabel.Text = LocalSwitch.GetLocalUIString(UI_MESSAGE.ResultAgain);
        bottomObj.IsActive = true;
    }

    private static void ShowPrice(SceneObject button, int stageId)
    {
        var (price, arrows) = (button.Below<PriceView>(true)!, l_Stage.Find(stageId)?.NeedArrow ?? 0);
        price.Owner.IsActive = arrows > 0;
        price.Show(ItemSubCategory.GoldenArrow, arrows);
    }
}
