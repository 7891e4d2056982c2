namespace Game.Tutorial;

/// <summary>The guide through the chain of quests: it speaks when one begins and when it is done, and claims its reward.</summary>
public static partial class QuestHelper
{
    /// <summary>The reward has been praised enough by then; a click is not needed.</summary>
    private const float RewardSeconds = 4;

    /// <summary>What is told after the last quest of all, whichever that is.</summary>
    private const int RoadEndDialog = 7;

    /// <summary>The bag may give its lesson on selling: not again while the end of one is being reported.</summary>
    public static bool SellEnable;
    public static bool EnableSlider;
    /// <summary>Each runs once: when the player enters the quest, and when the guide has no more to say.</summary>
    public static Action? QuestStartSpeakEndCallback, QuestPopupCloseCallback;
    public static Action? LobbyTogglepanelCallback;

    public static QuestLinkUIHelper LinkHelper { get; } = new();
    /// <summary>The guide has something to do as soon as the main screen is free.</summary>
    public static bool ReadyQuestUI { get; set; }
    public static Tutorial_Popup_Dialogue? SpeakDialogue { get; set; }

    public static bool OwesReward => !Cache.Me.isQuestEmpty && GetCurrentQuestState() is QUEST_STATE.NOTICE or QUEST_STATE.FINISH;
    /// <summary>A speech or a reward waits.</summary>
    public static bool HasNews => OwesReward || !Cache.Me.isQuestEmpty && GetCurrentQuestState() == QUEST_STATE.START;

    /// <summary>The visit on which the reward was refused: he is not told so again before the next one, unless he asks.</summary>
    private static LobbyMainForm? refused;

    private static BaseFormScene Root => UIManager.BaseScene!;
    private static LobbyMainForm? MainForm => LobbyPopupController.MainForm;
    private static l_Quest? CurrentRow =>
        GetCurrentQuest() is { } quest ? l_Quest.Find(quest.QuestId) : null;

    /// <summary>Another rider has come: nothing that the last one was shown is meant for him.</summary>
    public static void InitializeQuestHelper()
    {
        HideIndicator();
        EnableSlider = EnableIndicator = ReadyQuestUI = false;
    }

    /// <summary>The player has picked the current quest. Where he has reached its goal, he is led to its reward.</summary>
    /// <inheritdoc cref="QuestLinkUIHelper.LinkQuestCode"/>
    public static void StartQuest(Action? callback)
    {
        if (GetCurrentQuest() is not { IsReward: false } quest || TeamRoomPopup.Hinders()) return;
        (refused, caughtUp, tries) = (null, default, 0);
        if (quest.Completed)
        {
            SetCurrentQuestState(QUEST_STATE.FINISH);
            callback?.Invoke();
            QuestLinkUIHelper.GoHome();
            return;
        }
        // What he was told about it he has heard.
        if (GetCurrentQuestState() != QUEST_STATE.LINK) SetCurrentQuestState(QUEST_STATE.START);
        LinkHelper.LinkQuestCode(quest.ActionCode, callback);
    }

    /// <summary>Does what the state asks for, unless something else has the player's attention.</summary>
    public static void CheckEndQuest()
    {
        if (RequestRpc || SpeakDialogue || !Root.isNoDialogOpen || Root.IsLoadingUI || TutorialManager.I.IsPlaying) return;
        ReadyQuestUI = false;
        switch (Cache.Me.isQuestEmpty || refused && refused == MainForm ? QUEST_STATE.END : GetCurrentQuestState())
        {
            // The next one is on its way: its opening speech must not be that of the last.
            case QUEST_STATE.START when GetCurrentQuest() is { IsReward: true }: CloseQuestPopup(); break;
            case QUEST_STATE.START when GetCurrentQuest() is { Completed: false }: ShowQuestStartSpeakDialog(); break;
            // He may have reached the goal on another computer.
            case QUEST_STATE.START or QUEST_STATE.NOTICE or QUEST_STATE.FINISH: ShowQuestEndSpeakDialog(); break;
            case QUEST_STATE.LINK:
                if (!CountDeedsAhead())
                {
                    MainForm.OrNull()?.ReturnRecyclable();
                    ShowQuestIndicator(Root.Owner);
                }
                CloseQuestPopup();
                break;
            case QUEST_STATE.END: CloseQuestPopup(); break;
        }
    }

    /// <summary>What the player has done already needs no words to send him there: the closing ones are enough.</summary>
    public static void ShowQuestStartSpeakDialog()
    {
        if (GetCurrentQuestState() != QUEST_STATE.START || IsReachedAhead(GetCurrentQuestCode()))
        {
            StartToEnterQuestPopup();
            return;
        }
        if (CurrentRow is not { } row) return;
        MainForm.OrNull()?.SetRecyclableActive(StartsInMenu((QuestCode)row.QuestCode));
        ShowQuestSpeakDialog(row.StartDialogGroup, StartToEnterQuestPopup);
    }

    /// <param name="group">0 says nothing.</param>
    public static void ShowQuestSpeakDialog(int group, Action? callback)
    {
        if (group == 0) callback?.Invoke();
        else SpeakDialogue =
            Tutorial_Popup_Dialogue.CreateTutorialPopupDialogue(l_QuestDialog.List.FindAll(row => row.DialogGroupId == group), callback);
    }

    public static void StartToEnterQuestPopup()
    {
        ReadyQuestUI = EnableIndicator = true;
        HasSeenMail = isUnderWay = false;
        SetCurrentQuestState(QUEST_STATE.LINK);
        BaseDialog.RunOnce(ref QuestStartSpeakEndCallback);
    }

    public static void ShowQuestEndSpeakDialog()
    {
        if (!Root.isNoDialogOpen) return;
        HideIndicator();
        MainForm.OrNull()?.SetRecyclableActive(false);
        if (CurrentRow is not { } row) return;
        ShowQuestSpeakDialog(row.EndDialogGroup,
            () => ShowQuestSpeakDialog(row == l_Quest.List[^1] ? RoadEndDialog : 0, ShowQuestCompletedPopup));
    }

    /// <summary>Claims the reward. After a failure that is tried again at the next visit to the main screen.</summary>
    public static void ShowQuestCompletedPopup()
    {
        if (MainForm == null || GetCurrentQuest() is not { } quest) return;
        if (quest.IsReward)
        {
            SetCurrentQuestState(QUEST_STATE.END);
            CloseQuestPopup();
            return;
        }
        QuestRpcHelper.QuestCompensate(quest.QuestId, failure =>
        {
            if (failure is null)
            {
                ShowReward(quest);
                return;
            }
            refused = MainForm;
            RpcExceptionHandling.ShowCommonPopup(failure);
            CloseQuestPopup();
        });
    }

    public static void CloseQuestPopup() => BaseDialog.RunOnce(ref QuestPopupCloseCallback);
    public static void HideQuestUI() => SpeakDialogue.OrNull()?.OnClose();

    public static void HideLobbySlider()
    {
        if (EnableSlider) LobbyTogglepanelCallback?.Invoke();
    }

    private static void ShowReward(vv_Quest quest)
    {
        quest.IsReward = true;
        var isLast = quest.ActionCode == GetLastQuestCode();
        SetCurrentQuestState(isLast ? QUEST_STATE.END : QUEST_STATE.START);
        // No quest will open the menu again that its end has folded.
        if (isLast) MainForm.OrNull()?.ReturnRecyclable();
        Cache.ControlTower?.TimeStamp_Quest = cAppControl.LongAgo;
        var row = l_Quest.Find(quest.QuestId)!;
        var box = Popup_TitleIconTipPopup.CreateIconTipPopup(
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.QuestCompleted),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.QuestCompleteTitle, row.Id, LocalSwitch.GetQuestMessage(row.Id).QuestName),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.ItemSendToPost),
            Gift(row.RewardItem, row.RewardCount)!,
            row.SpecialRewardItem == 0 ? null : Gift(row.SpecialRewardItem, row.SpecialRewardCount));
        if (box == null) return;
        box.SetCloseCallback(CloseQuestPopup);
        box.CallLater(box.OnClose, RewardSeconds);

        static vt_PlayerItem? Gift(int itemId, int count) => vt_PlayerItem.CreateItem(Cache.SelectedPlayerid, itemId, count, false);
    }
}
