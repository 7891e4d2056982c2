namespace Game.Lobby;

/// <summary>Where the buttons lead.</summary>
public sealed partial class LobbyMainForm
{
    public SceneObject GuildLockObj, EventBoxLockObj;
    public Label GuildLockLvLabel;
    public LobbyWays Ways;

    private static int GuildLevel => UIHelper.GetSystemVariable(SystemVariable.GuildJoinNeedLevel);

    public void OnShowBag() => rootMain!.ShowFormTypeToAsync(EFormType.InventoryForm, InventoryForm.ResetRelocator);
    public void OnShowSkill() => Open(EFormType.SurvivalSkillForm);
    public void OnStageBattle() => Open(EFormType.PVEChapterForm);
    public void OnRaidBattle() => Open(EFormType.WorldRaidReadyForm2);
    public void OnNewPass() => Open(EFormType.PassForm);
    public void OnShowRanking() => Open(SurvivalUtil.SurvivalOpen() ? EFormType.SurvivalRankingForm : EFormType.RankingForm);
    public void OnShowRivalRanking() => Open(EFormType.RivalRankingViewPopup);
    public void OnShowChallenge() => Open(EFormType.ChallengeForm);
    public void OnPatrolHunt() => Open(EFormType.PatrolHuntForm);
    public void OnClickLeisure() => Open(EFormType.LeisureModeForm);
    public void GoToFiendForm() => lobbyHud.OnShowFriend();
    public void OnShowStore() => ShopDataHelper.OpenShop();

    public void ClickAdventure()
    {
        if (!TeamRoomPopup.Hinders()) Open(AdventureForm.TypeInUse);
    }

    public void ClickEventPop() => WebViewPopup_Notice.ShowReady().OrNull()?.OpenLobbyBoard();
    public void OnEventPopup() => OpenEvents(EventModulePopup.EventTypeEnum.Event);
    public void OnEventGiftBagPopup() => OpenEvents(EventModulePopup.EventTypeEnum.GiftBag);

    public void OnShowQuest()
    {
        // While another screen is on its way, this one does not come.
        if (FormCatalogue.Has(EFormType.ChallengeForm) && !rootMain!.IsLoadingUI) BaseTabForm.currentType = ChallengeForm.QuestTab;
        OnShowChallenge();
    }

    public void OnGuild()
    {
        if (Player.Level >= GuildLevel) Open(EFormType.GuildForm);
        else SimpleToastPopup.Tell(UI_MESSAGE.ToastPopup_Level, GuildLevel);
    }

    public void OnEventSuperBoxPopup()
    {
        if (Player.ArenaRank == 0) SimpleToastPopup.Tell(UI_MESSAGE.ShopArenaLockTip, 1);
        else OpenEvents(EventModulePopup.EventTypeEnum.SuperBox);
    }

    private void InitializeButton()
    {
        GuildLockLvLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, GuildLevel);
        GuildLockObj.IsActive = Player.Level < GuildLevel;
        EventBoxLockObj.IsActive = Player.ArenaRank == 0;
        Ways.Show();
    }

    /// <summary>The root carries the opening: this screen is gone before it ends.</summary>
    private void Open(EFormType screen) => rootMain!.ShowFormTypeToAsync(screen, null);

    private static void OpenEvents(EventModulePopup.EventTypeEnum group)
    {
        if (Cache.ControlTower is not { BlockEvent: true }) EventModulePopup.CreateEventPopup(group);
    }
}
