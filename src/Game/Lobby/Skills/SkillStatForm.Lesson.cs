namespace Game.Lobby;

using static PresetDataHelper;

public sealed partial class SkillStatForm
{
    /// <summary>Shown after the lesson, which teaches an arrow.</summary>
    private const int NextTab = 2;

    private SkillPage? beforeLesson;

    /// <summary>The lesson begins with an empty page. It never touches the survival page.</summary>
    public void ResetForTutorial()
    {
        if (InSurvival) return;
        beforeLesson = Cache.Me.SkillBookInfo?.Pages.ElementAtOrDefault(Cache.Me.SelectPresetPage);
        ResetPageStat(false);
        SkillStatRpcRpcHelper.ClearSkillStatPage(Cache.Me.SelectPresetPage, _ =>
        {
            Init();
            if (this) TutorialUI.PlayIfDue();
        });
    }

    /// <summary>Nobody has fewer arrows after the lesson than before it, whether he skips it or learns the one that it teaches.</summary>
    public void EndLesson()
    {
        if (beforeLesson is { } page && GetAllUseSpCount(false) < GetUseSpCount(page.Skills))
        {
            GetSelectPageInfo(false).Take(page);
            SkillStatRpcRpcHelper.SaveSkillStatPage(Cache.Me.SelectPresetPage, GetSkillPage(false), (_, _) => Refresh());
        }
        beforeLesson = null;
        if (this) OnTabClick(NextTab);
    }
}
