using Game.Lobby;
using Game.Net;
using Game.Tutorial;

namespace ContentBuild.Tables.Checks;

/// <summary>Every achievement, task of the hunt and quest can be done: somebody counts what it asks for, and the guide finds it.</summary>
internal sealed class Tasks : TableCheck
{
    /// <summary>The guide passes over lower ids.</summary>
    private const int FirstQuest = 101;

    public override void Run(TableSet tables)
    {
        foreach (var row in l_Achievement.List) MustBeCounted(tables, row, row.Code);
        foreach (var row in l_SevenDayEvent.List) MustBeCounted(tables, row, row.Code);
        foreach (var row in l_AchievementEvent.List.Where(row => row.Code != AchievementCode.OtherClear))
            MustBeCounted(tables, row, row.Code);

        // The client keeps one open achievement for each code.
        var lasting = l_Achievement.List.FindAll(row => row.Type == AchievementType.Accrue);
        foreach (var row in l_Achievement.List)
            if (!HasWords(row.Id) && !lasting.Exists(other => other.Code == row.Code && HasWords(other.Id)))
                tables.Fault(row, "has no text, nor has any lasting one of its code");
        tables.MustDiffer(lasting, row => (row.Code, row.BeforetId), "an achievement of this code after the same one");
        foreach (var row in lasting.Where(row => l_Achievement.Find(row.BeforetId) is { } before && before.Code != row.Code))
            tables.Fault(row, "counts something else than the achievement before it");

        var daily = l_Achievement.List.FindAll(row => row.Type == AchievementType.Daily);
        var clearAll = daily.FindAll(row => row.Code == AchievementCode.ClearDailyMission);
        tables.MustDiffer(clearAll, row => row.Code, "the daily task ClearDailyMission");
        if (daily.Count > 0 && clearAll.Count == 0) tables.Fault(daily[^1], "the daily tasks lack one of code ClearDailyMission");

        CheckQuests(tables);
    }

    private static bool HasWords(int id) => l_AchievementMessageEn.Find(id) is { Text.Length: > 0 };

    private static void MustBeCounted(TableSet tables, object row, AchievementCode code)
    {
        if (!AchievementUtil.Reported.Contains(code) && !Deeds.CountedByTheLobby.Contains(code))
            tables.Fault(row, $"nobody counts {code}");
    }

    private static void CheckQuests(TableSet tables)
    {
        foreach (var quest in l_Quest.List.Where(quest => quest.Id < FirstQuest)) tables.Fault(quest, "the guide passes over this quest");
        tables.MustDiffer(l_Quest.List, quest => quest.QuestCode, "this QuestCode");
        l_Quest? before = null;
        foreach (var quest in l_Quest.List)
        {
            var code = (QuestCode)quest.QuestCode;
            var goal = QuestGoal.Find(code);
            if (goal is null) tables.Fault(quest, $"the client never reports {code}");
            else if (!goal.IsForAll) tables.Fault(quest, $"not every rider can do {code}, and his road would end there");
            else if (goal is { Place: QuestPlace.Stage } && l_Stage.Find(goal.Target) is null)
                tables.Fault(quest, $"there is no stage {goal.Target} for {code}");
            else if (goal is { Place: QuestPlace.Raid, Target: > 0 } && l_Raid.Find(goal.Target) is null)
                tables.Fault(quest, $"there is no raid {goal.Target} for {code}");
            if (quest.StartDialogGroup == 0 || quest.EndDialogGroup == 0) tables.Fault(quest, "begins or ends without a word");
            if (quest.CodeDesc != code.ToString()) tables.Fault(quest, $"QuestCode {quest.QuestCode} is {code}");
            if (quest.BeforeId != (before?.Id ?? 0)) tables.Fault(quest, "BeforeId must name the quest in the line above");
            if (quest.QuestGroupId < before?.QuestGroupId) tables.Fault(quest, "belongs to an earlier chapter than the quest before it");
            before = quest;
        }
    }
}
