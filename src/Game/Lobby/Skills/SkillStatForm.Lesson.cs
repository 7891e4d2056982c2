namespace Game.Lobby;

using static PresetDataHelper;

public sealed partial class SkillStatForm
{
    /// <summary>Shown after the lesson, which teaches an arrow.</summary>
    private const int NextTab = 2;

    /// <summary>The lesson begins with an empty page, of which no server hears. It never touches the survival page.</summary>
    public void ResetForTutorial()
    {
        if (InSurvival) return;
        ResetPageStat(false);
        Init();
        TutorialUI.PlayIfDue();
    }

    /// <summary>The player has his own page back. Who did not have the arrow that he has learned keeps it.</summary>
    public void EndLesson()
    {
        var learned = GetStatData(TutorialUISkill.Taught, false);
        InitStatData();
        var own = GetStatData(TutorialUISkill.Taught, false);
        if (learned.StatOptionLevel > 0 && own.StatOptionLevel == 0)
        {
            var free = Array.IndexOf(GetEquipSkillInfo(false), null) + 1;
            (own.StatOptionLevel, own.Equipped) = (learned.StatOptionLevel, learned.Equipped > 0 ? free : 0);
            SkillStatRpcRpcHelper.SaveSkillStat(Cache.Me.SelectPresetPage, own, _ => Refresh());
        }
        Refresh();
        if (this) OnTabClick(NextTab);
    }
}
