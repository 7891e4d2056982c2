/*
 * Shows which ways out of the camp the player may take and leads to the chosen one. Show opens or
 * locks the four cards each time the screen comes up, and the click handlers pass their screen to
 * the root through Enter. Raids need two things: the card opens by the last stage won, while the
 * click also waits for the server's answer, which AskForRaids requests in the background.
 */
namespace Game.Lobby;

/// <summary>The ways out of the camp: campaign, raids, survival and training.</summary>
public class AdventureForm : BaseForm
{
    /// <summary>Raids open when this stage is won.</summary>
    private const int RaidStage = 10;

    public AdventureCard Campaign, Raid, Survival, Training;
    public SceneObject _raidOn, _survivalOn;
    public Label _raidNoti, NextStage;

    /// <summary>
    /// Turned on by the callback of the raid request and not reset here, so a later Show keeps an
    /// earlier answer.
    /// </summary>
    public bool IsLoadRaid { get; private set; }

    /// <summary>The screen has a second name while the survival mode is switched on.</summary>
    public static EFormType TypeInUse => SurvivalUtil.SurvivalOpen() ? EFormType.SurvivalAdventureForm : EFormType.AdventureForm;

    /// <summary>
    /// Winning the stage itself is enough: with 9 as the last stage won raids stay shut, with 10
    /// they open.
    /// </summary>
    public static bool AreRaidsOpen => PVEDataHelper.LastClearedStage >= RaidStage;
    public static string RaidNotice => LocalSwitch.GetLocalUIString(AreRaidsOpen ? UI_MESSAGE.RaidGiantsCome : UI_MESSAGE.AdventureNoRaids);

    public override EFormType Type => TypeInUse;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.Adventure;

    public override void Show()
    {
        base.Show();
        // Asked even while the card is still locked by stage, but not when the game lacks the raid
        // screen.
        if (FormCatalogue.Has(EFormType.WorldRaidReadyForm2)) StartRoutine(AskForRaids());
        ShowRoad();
        Raid.Show(EFormType.WorldRaidReadyForm2, AreRaidsOpen ? null : UI_MESSAGE.AdventureLocked);
        _raidNoti.Text = RaidNotice;
        Survival.Show(EFormType.SurvivalForm, SurvivalUtil.SurvivalOpen() ? null : UI_MESSAGE.AdventureLater);
        Training.Show(EFormType.BattleTutorialForm, null);
        // Must follow the Show calls of the cards, because IsOpen reads the state that they have
        // just set.
        _raidOn.IsActive = Raid.IsOpen && SurvivalUtil.IsRaidOn(ServerClock.Now);
        _survivalOn.IsActive = Survival.IsOpen && SurvivalUtil.CanRideOut(ServerClock.Now);
        SurvivalUtil.LeaveSurvivalForm();
        StartRoutine(QuestHelper.ShowQuestIndicatorAsync(Owner));
    }

    public override void OnClose()
    {
        ModelManagerUtil.MyModelSetActive(false);
        base.OnClose();
    }

    public void ClickCampaign() => Enter(EFormType.PVEChapterForm);
    public void ClickSurvival() => Enter(EFormType.SurvivalForm);
    public void ClickTutorial() => Enter(EFormType.BattleTutorialForm);

    public void ClickRaid()
    {
        // Until the answer has come, a click on an open card does nothing.
        if (IsLoadRaid) Enter(EFormType.WorldRaidReadyForm2);
    }

    private IEnumerator AskForRaids()
    {
        // Holds the request back while another of the same packet type is still under way.
        yield return PacketHolder.UntilFree(PacketHolder._PACKET_TYPE_.RAID_ENTER);
        BattleBossRaidRPCHelper.BattleBossRaidEnter((_, _) => IsLoadRaid = true);
    }

    private void Enter(EFormType screen) => rootMain!.ShowFormTypeToAsync(screen, null);

    private void ShowRoad()
    {
        Campaign.Show(EFormType.PVEChapterForm, null);
        var next = PVEDataHelper.NextStage;
        // After the last stage NextStage has nothing further to give and equals the last one won,
        // which is how the end of the road is recognised.
        NextStage.Text = next.Id == PVEDataHelper.LastClearedStage ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.AdventureAllWon)
            : UIHelper.GetLocalSwitchUI(UI_MESSAGE.AdventureNext, LocalSwitch.GetLocalStageMessage(next.Id).Name);
    }
}
