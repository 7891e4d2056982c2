namespace Game.Lobby;

/// <summary>The guide's quest in one line, with how far it has come.</summary>
public sealed class LobbyQuestStateButton : Component
{
    public Label StateLabel, QuestTitle;

    /// <summary>The name may have places for both numbers, too. What was done beyond the goal does not show.</summary>
    public static string Title(vv_Quest quest)
    {
        var (count, goal) = (Math.Max(0, Math.Min(quest.CurrentCount, quest.GoalCount)), quest.GoalCount);
        return LocalSwitch.GetQuestMessage(quest.QuestId).QuestName.SafeFormat(count, goal) + " "
            + UIHelper.GetLocalSwitchUI(UI_MESSAGE.SetItemTitleCount, count, goal);
    }

    public static string State(bool isRewarded = false) => LocalSwitch.GetLocalUIString(
        isRewarded || QuestHelper.GetCurrentQuestState() is QUEST_STATE.NOTICE or QUEST_STATE.FINISH
            ? UI_MESSAGE.Quest_End
            : UI_MESSAGE.Quest_progressing);

    public void UpdateQuest()
    {
        if (QuestHelper.GetCurrentQuest() is { } quest) (QuestTitle.Text, StateLabel.Text) = (Title(quest), State());
    }
}
