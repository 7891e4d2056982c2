namespace Game.Net;

using static LobbyRequest;

/// <summary>The chain of quests along which the guide leads.</summary>
public static class QuestRpcHelper
{
    private static QuestRpc.Client Client => Rpc.I.QuestRpc;

    public static void QuestAction(int code, int count, Action<Exception?>? callback = null) =>
        Marking.Send(end => Client.QuestAction(code, count, end), callback);

    /// <summary>Nobody can be led to what is newer than this program's tables.</summary>
    public static void GetQuests(Action<Exception?>? callback = null) => Plain.Fetch<List<vv_Quest>>(end => Client.GetQuests(end), callback,
        quests => Cache.Me.vQuestList = quests.FindAll(quest => l_Quest.Find(quest.QuestId) is not null));

    public static void QuestCompensate(int questId, Action<Exception?>? callback = null) =>
        Marking.Fetch<vt_Account>(end => Client.QuestCompensate(questId, end), callback, account => Cache.Me.Take(account));

    /// <summary>Asks for the quests and lets the guide catch up with them. Until they have come, there is none to lead to.</summary>
    public static void CheckOngoingQuest(Action<Exception?>? callback = null)
    {
        QuestHelper.RequestRpc = true;
        (Cache.Me.isQuestEmpty, Cache.Me.newQuest) = (true, false);
        GetQuests(failure =>
        {
            QuestHelper.RequestRpc = false;
            if (failure is null && QuestHelper.GetCurrentQuest() is { } quest) CatchUp(quest);
            callback?.Invoke(failure);
        });
    }

    private static void CatchUp(vv_Quest quest)
    {
        QuestHelper.Confirm(quest);
        var isChainDone = QuestHelper.IsDone(quest);
        Cache.Me.isQuestEmpty = isChainDone;
        var isNews = QuestHelper.Meet(quest) && !quest.Completed && !isChainDone;
        QuestHelper.SetCurrentQuestState(QuestHelper.GetCurrentQuestState() switch
        {
            _ when isNews => QUEST_STATE.START,
            QUEST_STATE.NOTICE or QUEST_STATE.FINISH when !quest.Completed => QUEST_STATE.LINK,
            QUEST_STATE.NOTICE or QUEST_STATE.FINISH when quest.IsReward => QUEST_STATE.END,
            QUEST_STATE.END when !isChainDone => QUEST_STATE.START,
            QUEST_STATE.LINK when quest.Completed || quest.CurrentCount >= quest.GoalCount => QUEST_STATE.NOTICE,
            var unchanged => unchanged,
        });
    }
}
