namespace Game.Tutorial;

/// <summary>
/// Takes the player to where a quest is pursued. The callback, which as a rule closes the list that he came from, runs first on the way
/// to the lobby; on the others when the screen stands, and never when it does not come.
/// </summary>
public sealed class QuestLinkUIHelper
{
    private const int RecordsTab = 2;

    /// <summary>The way to a stage waits for the server.</summary>
    public bool IsUnderWay { get; private set; }
    private static BaseFormScene Root => UIManager.BaseScene!;

    public void LinkQuestCode(int questCode, Action? callback)
    {
        QuestHelper.EnableIndicator = true;
        QuestHelper.HideLobbySlider();
        var goal = QuestGoal.Of((QuestCode)questCode);
        switch (goal.Place)
        {
            case var _ when QuestHelper.IsReachedAhead(questCode): GoToLobby(callback); break;
            case QuestPlace.Stage: GoToPVEStage(questCode, callback); break;
            case QuestPlace.Raid: GoToPVERaid(callback, goal.Target); break;
            case QuestPlace.Campaign: GoToCampaign(callback); break;
            case QuestPlace.Records: GoToCharDetailInfo(RecordsTab, callback); break;
            case QuestPlace.Rivals: GoToRivalRanking(callback); break;
            case QuestPlace.Training: GotoTutorialEctype(callback); break;
            default: GoToLobby(callback); break;
        }
    }

    /// <summary>From another screen the player goes there first, and the guide goes on when he has come.</summary>
    public void GoToLobby(Action? callback)
    {
        callback?.Invoke();
        if (GoHome()) return;
        QuestHelper.QuestStartSpeakEndCallback = QuestHelper.CheckEndQuest;
        QuestHelper.ShowQuestStartSpeakDialog();
    }

    /// <summary>Takes the player to the main screen, where the guide has something to do; false where he is there already.</summary>
    public static bool GoHome()
    {
        QuestHelper.ReadyQuestUI = true;
        if (LobbyPopupController.MainForm) return false;
        Root.AllClearGoLobby();
        return true;
    }

    public void GoToPVEStage(int questCode, Action? callback)
    {
        SetOut(keepsPointing: true);
        var stageId = QuestGoal.Of((QuestCode)questCode).Target;
        IsUnderWay = true;
        BattlePVESingleRPCHelper.GetChapter(PVEDataHelper.GetStageData(stageId).ChapterId, (_, failure) =>
        {
            IsUnderWay = false;
            if (failure is null) OpenMap(stageId, callback);
        });
    }

    /// <summary>Attacks are interrupted and parts broken where a giant waits: there goes who has met one.</summary>
    public void GoToCampaign(Action? callback)
    {
        SetOut(keepsPointing: true);
        var giant = l_Stage.List.FindLast(stage => stage.ChapterId > 0 && stage.Id < PVEDataHelper.NextStage.Id
            && PVEDataHelper.GetBattleMode(stage) == BattleMode.DType);
        OpenMap(giant?.Id ?? 1, callback);
    }

    /// <param name="raidId">0: any will do.</param>
    public void GoToPVERaid(Action? callback, int raidId = 0)
    {
        SetOut(keepsPointing: false);
        Root.ShowFormTypeToAsync(EFormType.WorldRaidReadyForm2, () =>
        {
            callback?.Invoke();
            if (l_Raid.Find(raidId) is { } raid) WorldRaidReadyForm.Instance.OrNull()?.Choose(raid);
        });
    }

    public void GoToCharDetailInfo(int tab, Action? callback)
    {
        SetOut(keepsPointing: false);
        (CharDetailInfo.CachedPlayerId, CharDetailInfo.CachedBot) = (Cache.SelectedPlayerid, false);
        Root.ShowFormTypeToAsync(EFormType.CharDetailInfo, () =>
        {
            callback?.Invoke();
            Root.GetActiveForm<CharDetailInfo>().OrNull()?.GoToTab(tab);
        });
    }

    public void GoToRivalRanking(Action? callback)
    {
        SetOut(keepsPointing: false);
        Root.StartRoutine(Root.FadeShowForm(EFormType.RivalRankingViewPopup, false, callback));
    }

    /// <summary>After the opening speech, if that is due.</summary>
    public void GotoTutorialEctype(Action? callback)
    {
        SurvivalUtil.LeaveSurvivalForm();
        LobbyPopupController.isPlaying = false;
        QuestHelper.QuestStartSpeakEndCallback = () => Root.ShowFormTypeToAsync(EFormType.BattleTutorialForm, callback);
        QuestHelper.ShowQuestStartSpeakDialog();
    }

    public void GoToPost() => Root.topHud.OrNull()?.OnShowMail();
    public void GoToFriendTab() => LobbyPopupController.MainForm.OrNull()?.GoToFiendForm();

    private static void SetOut(bool keepsPointing)
    {
        SurvivalUtil.LeaveSurvivalForm();
        QuestHelper.SetCurrentQuestState(QUEST_STATE.LINK);
        LobbyPopupController.isPlaying = false;
        QuestHelper.EnableIndicator &= keepsPointing;
    }

    /// <summary>A stage that is still closed is reached through those before it: the map then chooses the next one by itself.</summary>
    private static void OpenMap(int stageId, Action? callback)
    {
        if (!PVEDataHelper.DirectGoStage(stageId)) return;
        if (stageId > PVEDataHelper.NextStage.Id) Cache.Me.DirectGoChapterId = Cache.Me.DirectGoStageId = 0;
        Root.ShowFormTypeToAsync(EFormType.PVEChapterForm, callback);
    }
}
