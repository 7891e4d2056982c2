/*
 * Holds the challenge tabs, their new marks and one claim button. RefreshNewMark lights marks from
 * the cache; OnSelect puts out that of the tab in view and hooks ShowClaimAll to its page, so that
 * the button is set again after each redraw of the list.
 */
namespace Game.Lobby;

/// <summary>Today's tasks, achievements and quests, with one button that claims all that waits on the page in view.</summary>
public sealed class ChallengeForm : BaseTabForm
{
    public const int DailyTab = 0, AchievementTab = 1, EventTab = 2, QuestTab = 3;

    public SceneObject DailyNewMark, AchievementNewMark, _EventNewMark;
    public Button ClaimAll;

    public override EFormType Type => EFormType.ChallengeForm;
    public override E_STYLE Style => E_STYLE.POPUP;

    /// <summary>
    /// Null while the tab in view is no MissionPage, as ChallengeQuestTab is not; the claim button
    /// is hidden then.
    /// </summary>
    private MissionPage? Page => Array.Find(TabControls, tab => tab && tab.IsShow) as MissionPage;

    public override void Show()
    {
        RefreshNewMark();
        base.Show();
    }

    public void RefreshNewMark() =>
        (DailyNewMark.IsActive, AchievementNewMark.IsActive) = (Cache.Me.newAchievementDaily, Cache.Me.newAchievement);

    public override void OnSelect()
    {
        // The &= can only put a mark out: a tab that is not in view keeps its mark as it was.
        DailyNewMark.IsActive &= ShownTab != DailyTab;
        AchievementNewMark.IsActive &= ShownTab != AchievementTab;
        _EventNewMark.IsActive &= ShownTab != EventTab;
        Page.OrNull()?.Drawn = ShowClaimAll;
        ShowClaimAll();
    }

    public void OneClick() => Page.OrNull()?.ClaimAll();

    private void ShowClaimAll() => (ClaimAll.Owner.IsActive, ClaimAll.IsOn) = (Page != null, Page.OrNull()?.Claimable.Count > 0);
}
