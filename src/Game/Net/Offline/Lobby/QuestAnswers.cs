namespace Game.Net;

/// <summary>The quests of the guide, one after the other. Only the current one counts, and only what the client reports for it.</summary>
public sealed class QuestAnswers(LobbyOfflineProxy lobby) : LobbyAnswers(lobby), QuestRpc.Iface
{
    /// <summary>Behind the last one done: a quest that the table got since then is not asked of who was past its place.</summary>
    private l_Quest? Current => l_Quest.List.ElementAtOrDefault(l_Quest.List.FindLastIndex(quest => IsDone(quest.Id)) + 1);

    /// <summary>Those that are done, then the current one: the guide leads to the last of the list.</summary>
    public List<vv_Quest> GetQuests() =>
    [
        .. l_Quest.List.Where(quest => IsDone(quest.Id)).Select(quest => Show(quest, quest.Data)),
        .. Current is { } current ? [Show(current, Rider.QuestCount)] : Array.Empty<vv_Quest>(),
    ];

    /// <param name="count">Below zero where a state is reported, as when a skill has left its slot. A goal once reached stays so.</param>
    public void QuestAction(int code, int count)
    {
        var quest = Current;
        Require(quest?.QuestCode == code, ContentsErrorCode.InvalidTaskId);
        Require(count >= -quest!.Data && count <= AchievementAnswers.LargestReport);
        if (Rider.QuestCount < quest.Data) Rider.QuestCount = Math.Clamp(Rider.QuestCount + count, 0, quest.Data);
    }

    public vt_Account QuestCompensate(int questId)
    {
        var quest = Current;
        Require(quest?.Id == questId, ContentsErrorCode.InvalidTaskId);
        Require(Rider.QuestCount >= quest!.Data, ContentsErrorCode.TaskDontComplete);
        Rider.Finish(quest, Me);
        return Me.Account;
    }

    private bool IsDone(int questId) => Rider.QuestsDone.Contains(questId);

    private vv_Quest Show(l_Quest quest, int count) => new()
    {
        PlayerId = Rider.Player.PlayerId, QuestId = quest.Id, ActionCode = quest.QuestCode, GoalCount = quest.Data, CurrentCount = count,
        Completed = count >= quest.Data, IsReward = IsDone(quest.Id),
    };
}
