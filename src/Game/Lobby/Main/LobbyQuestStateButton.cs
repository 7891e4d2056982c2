namespace Game.Lobby;

/// <summary>The guide's quest in one line, with how far it has come.</summary>
public sealed class LobbyQuestStateButton : Component
{
    public Label StateLabel, QuestTitle;

    public static string Title(vv_Quest quest) => LocalSwitch.GetQuestMessage(quest.QuestId).QuestName + " "
        + UIHelper.GetLocalSwitchUI(UI_MESSAGE.SetItemTitleCount, quest.CurrentCount, quest.GoalCount);

    public static string State(bool isRewarded = false) => LocalSwitch.GetLocalUIString(
        isRewarded || QuestHelper.GetCurrentQuestState() is QUEST_STATE.NOTICE or QUEST_STATE.FINISH
            ? UI_MESSAGE.Quest_End
            : UI_MESSAGE.Quest_progressing);

    public void UpdateQuest()
    {
        if (QuestHelper.GetCurrentQuest() is { } quest) (QuestTitle.Text, StateLabel.Text) = (Title(quest), State());
    }
}
