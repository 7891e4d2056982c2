namespace Game.Tutorial;

using static QuestCode;

/// <summary>
/// What the player has done for a quest before he is on it. This computer remembers it until then, as the server counts nothing ahead.
/// </summary>
public static partial class QuestHelper
{
    /// <summary>The quest for which earlier deeds were told last, and whether they reach its goal.</summary>
    private static (vv_Quest? Quest, bool IsReached) caughtUp;

    /// <summary>Reports of it since one got through. Each that fails costs a message or the line: after two he has to ask for more.</summary>
    private static int tries;

    /// <summary>Reports without an answer.</summary>
    private static int reports;

    private static UserCache Me => Cache.Me;

    public static void Remember(QuestCode code, int count)
    {
        if (l_Quest.List.Find(row => row.QuestCode == (int)code) is not { } row) return;
        if (Me.vQuestList.Exists(quest => quest.QuestId == row.Id && (quest.IsReward || quest.Completed))) return;
        Preferences.Set(DeedsKey(row.Id), Math.Clamp(Preferences.Number(DeedsKey(row.Id)) + count, 0, row.Data));
        Preferences.Save();
    }

    /// <summary>A deed is being reported. Until the server has taken that, only its next list tells whether it counts.</summary>
    /// <param name="quest">As it was before the report.</param>
    public static void BeginReport(vv_Quest quest, int count)
    {
        reports++;
        if (!Preferences.Has(CountedKey(quest.QuestId))) Preferences.Set(CountedKey(quest.QuestId), quest.CurrentCount);
        Remember((QuestCode)quest.ActionCode, Math.Max(count, 0));
    }

    public static void EndReport(vv_Quest quest, int count, bool isTaken)
    {
        reports--;
        var key = CountedKey(quest.QuestId);
        if (!isTaken || !Preferences.Has(key)) return;
        tries = 0;
        Preferences.Set(key, Preferences.Number(key) + count);
        Remember((QuestCode)quest.ActionCode, -Math.Max(count, 0));
        if (Preferences.Number(DeedsKey(quest.QuestId)) == 0) Preferences.Delete(key);
    }

    /// <summary>The list of quests has come from the server. It may have counted a report that is still under way, or not.</summary>
    public static void Confirm(vv_Quest quest)
    {
        if (reports > 0) return;
        var counted = quest.CurrentCount - Preferences.Number(CountedKey(quest.QuestId), quest.CurrentCount);
        if (counted > 0) Remember((QuestCode)quest.ActionCode, -counted);
        Preferences.Delete(CountedKey(quest.QuestId));
    }

    /// <summary>For a new rider, whose number an earlier one may have had.</summary>
    public static void BeginAnew()
    {
        Preferences.Delete(QuestStateKey);
        Preferences.Delete(MetQuestKey);
        foreach (var row in l_Quest.List)
        {
            Preferences.Delete(DeedsKey(row.Id));
            Preferences.Delete(CountedKey(row.Id));
        }
    }

    /// <summary>Nothing is left to lead to: the goal only has to be told, which happens on the main screen.</summary>
    public static bool IsReachedAhead(int questCode) => GetCurrentQuest() is { Completed: false } quest && quest.ActionCode == questCode
        && quest.CurrentCount + DoneAhead(quest) >= quest.GoalCount;

    /// <summary>Tells what was done ahead; answers whether that reaches the goal.</summary>
    private static bool CountDeedsAhead()
    {
        if (GetCurrentQuest() is not { Completed: false } quest) return false;
        if (quest == caughtUp.Quest) return caughtUp.IsReached;
        if (Preferences.Has(CountedKey(quest.QuestId))) return false;
        var (done, missing) = (DoneAhead(quest), quest.GoalCount - quest.CurrentCount);
        if (done <= 0 || ++tries > 2) return false;
        caughtUp = (quest, done >= missing);
        Preferences.Delete(DeedsKey(quest.QuestId));
        Preferences.Save();
        AchievementUtil.IncreaseQuestCount((QuestCode)quest.ActionCode, true, Math.Min(done, missing));
        return done >= missing;
    }

    /// <summary>Some goals can be seen in what the player has, also where nobody has counted.</summary>
    private static int DoneAhead(vv_Quest quest) =>
        IsReached((QuestCode)quest.ActionCode) ? quest.GoalCount : Preferences.Number(DeedsKey(quest.QuestId));

    private static bool IsReached(QuestCode code) => code switch
    {
        EquipAnySkill => TutorialManager.I.CheckTutorial(TutorialCode.Skill) && AchievementUtil.FilledSkillSlots > 0,
        GetArenaChest => LobbyArenaBoxUtil.HeldChests > 0,
        OpenStarbox => Me.StarBoxGotRewardCount > 0,
        // Without a point to spend he could only take one back.
        EquipPassive => PresetDataHelper.GetTotalSp(false) > 0 && PresetDataHelper.GetUseTotalSP(false) <= 0,
        AllPartRareEquip => AchievementUtil.IsWellEquipped,
        SetItem5 => AchievementUtil.WearsWholeOutfit,
        _ => QuestGoal.Of(code) is { IsVictory: true } goal && goal.Target <= PVEDataHelper.LastClearedStage,
    };

    private static string DeedsKey(int questId) => $"{Cache.SelectedPlayerid}QuestDeeds{questId}";
    /// <summary>What the server has counted for certain, while it may have counted more.</summary>
    private static string CountedKey(int questId) => $"{Cache.SelectedPlayerid}QuestCounted{questId}";
}
