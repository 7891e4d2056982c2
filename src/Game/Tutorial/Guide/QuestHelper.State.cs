namespace Game.Tutorial;

/// <summary>How far the guide has come with the current quest.</summary>
public enum QUEST_STATE
{
    /// <summary>Its opening speech is due.</summary>
    START,
    /// <summary>The player is on it: only now does what he does count.</summary>
    LINK,
    /// <summary>The goal is reached, and he has not been told.</summary>
    NOTICE,
    /// <summary>The closing speech and the reward are due.</summary>
    FINISH,
    END,
}

/// <summary>Which quest of the chain is the current one. Progress is the server's; this computer keeps only the guide's state.</summary>
public static partial class QuestHelper
{
    /// <summary>Quests with lower ids are no part of the chain.</summary>
    private const int FirstGuided = 100;

    /// <summary>They came to the road while it was not noted yet which quest a player had met.</summary>
    private static readonly int[] cameUnnoted = [126, 127, 706, 707, 818];

    /// <summary>The list of quests has been asked for and has not come yet.</summary>
    public static bool RequestRpc;

    private static string QuestStateKey => $"{Cache.SelectedPlayerid}QuestState";
    private static string MetQuestKey => $"{Cache.SelectedPlayerid}QuestMet";

    /// <summary>The newest quest; when that one is rewarded, the one before all that are. Once none is left, the newest again.</summary>
    public static vv_Quest? GetCurrentQuest()
    {
        if (Cache.Me.vQuestList is not [.., var newest] quests) return null;
        return IsDone(newest) ? quests.ElementAtOrDefault(quests.Count - 1 - quests.Count(IsDone)) ?? newest : newest;
    }

    /// <summary>The current quest is so only where none is left that the guide could lead to.</summary>
    public static bool IsDone(vv_Quest quest) => quest is { QuestId: >= FirstGuided, IsReward: true };

    public static int GetLastQuestCode() => l_Quest.List is [.., var last] ? last.QuestCode : 1;
    public static int GetCurrentQuestCode() => GetCurrentQuest()?.ActionCode ?? GetLastQuestCode();
    public static QUEST_STATE GetCurrentQuestState() => (QUEST_STATE)Preferences.Number(QuestStateKey, (int)QUEST_STATE.END);
    public static void SetCurrentQuestState(QUEST_STATE state) => Preferences.Set(QuestStateKey, (int)state);

    /// <summary>The player is on the quest of this code: what he does for it counts.</summary>
    public static bool IsOn(QuestCode code) => GetCurrentQuestCode() == (int)code && GetCurrentQuestState() == QUEST_STATE.LINK;

    /// <summary>
    /// Notes to which quest the state belongs, and answers whether that is another than before: a new version may put one in between.
    /// Who comes from a version without the note was on the quest of today, where that existed.
    /// </summary>
    public static bool Meet(vv_Quest quest)
    {
        var wasOnIt = GetCurrentQuestState() == QUEST_STATE.LINK && !cameUnnoted.Contains(quest.QuestId);
        var met = Preferences.Number(MetQuestKey, wasOnIt ? quest.QuestId : 0);
        Preferences.Set(MetQuestKey, quest.QuestId);
        return met != quest.QuestId;
    }

    /// <summary>
    /// In the lobby, where the way to the reward is short. On the main screen the reward itself tells it; a battle's result tells it when
    /// it has shown what the battle has brought.
    /// </summary>
    /// <inheritdoc cref="ShowQuestSuccessPopup"/>
    public static void TellSuccess(Action? no = null)
    {
        if (Root is BattleSceneUI) no?.Invoke();
        else if (GetCurrentQuestState() == QUEST_STATE.NOTICE && MainForm && Root.isNoDialogOpen) ReadyQuestUI = true;
        else ShowQuestSuccessPopup(static () => UIManager.BaseScene!.AllClearGoLobby(), no);
    }

    /// <summary>
    /// Tells once that the goal is reached. With nothing to tell, <paramref name="no"/> runs at once, and after a defeat: the box would
    /// cover the advice, so the camp tells it.
    /// </summary>
    public static void ShowQuestSuccessPopup(Action? ok, Action? no)
    {
        if (GetCurrentQuestState() != QUEST_STATE.NOTICE || Root is BattleSceneUI && !Cache.Room.isWin)
        {
            no?.Invoke();
            return;
        }
        SetCurrentQuestState(QUEST_STATE.FINISH);
        HideIndicator();
        if (GetCurrentQuest() is not { QuestId: var id }) return;
        var text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.QuestCompletedPopup_01, id, LocalSwitch.GetQuestMessage(id).QuestName);
        var box = UIManager.I.ShowLabelOnlyPopup(
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.Completed), text, E_BUTTONSTYLE.BUTTON_QUEST, E_LABELSTYLE.LABEL_ONLY, ok, no);
        if (box) box.SetLabeStyle(E_LABELSTYLE.LABEL_CAPTION, [text, UIHelper.GetLocalSwitchUI(UI_MESSAGE.QuestCompletedPopup_02)]);
    }
}
