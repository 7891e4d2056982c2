namespace Game.Lobby;

/// <summary>One quest. Its reward is handed over by the guide, so it has nothing to claim.</summary>
public sealed class QuestListItem : MissionRow
{
    /// <summary>Quests outside the guide's chain are told with their number.</summary>
    private const int FirstUnnumbered = 100;

    /// <summary>Only on the quest that the player is on: to where it is done, or to its reward.</summary>
    public SceneObject Go;

    public static string Numbered(int questId, string title) => questId < FirstUnnumbered ? $"{questId}.{title}" : title;

    public void OnSetItemData(vv_Quest quest)
    {
        var (row, text) = (l_Quest.Find(quest.QuestId), LocalSwitch.GetQuestMessage(quest.QuestId));
        var mission = new Mission(quest.QuestId, Numbered(quest.QuestId, text.QuestName), text.QuestGoal, quest.CurrentCount,
            row?.Data ?? quest.GoalCount, quest.IsReward, new(row?.RewardItem ?? 0, row?.RewardCount ?? 0));
        OnSetItemData(mission, null);
        (Go.IsActive, ReceiveStateSprite.IsActive) = (!quest.IsReward, false);
    }

    public void GotoQuest()
    {
        var screen = this.Above<BaseForm>();
        QuestHelper.StartQuest(() =>
        {
            if (screen && screen.Root!.currentForm == screen) screen.OnClose();
        });
    }
}
