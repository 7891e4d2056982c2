/*
 * Switches the lobby between a skill tab and a stat tab. Show registers the form, opens the skill
 * tab first and sets the mark for unspent points; the tab buttons then reach ActiveTab through
 * Choose. The stat tab is built anew on each switch to it, and a raise made there calls
 * NewIconActiveSetting through Instance, since a point was spent.
 */
namespace Game.Lobby;

/// <summary>Skills and stats in two tabs, paid with the character's own stat points instead of a page's.</summary>
public sealed class SkillForm : BaseForm
{
    public SkillTab_Active SkillTab;
    public SkillTab_Passive StatTab;
    public Toggle SkillTabButton, StatTabButton;

    /// <summary>Tells of unspent points; stands for the stat tab until the quests have opened it.</summary>
    public SceneObject StatNewObj, GrayStatButton;

    public enum ActiveType { Skill, Stat }

    public static SkillForm? Instance => Live<SkillForm>.Instance;
    public static bool IsAlive => Instance != null;
    public override EFormType Type => EFormType.SkillForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.UIInven_03;
    public ActiveType SelectTab { get; private set; }

    /// <summary>
    /// The comparison is strict, so the tab stays shut while EnchantAnyGear itself is the current
    /// quest.
    /// </summary>
    public static bool IsStatTabActive() => QuestHelper.GetCurrentQuestCode() > (int)QuestCode.EnchantAnyGear;

    public override void Show()
    {
        base.Show();
        Live<SkillForm>.Set(this);
        ActiveTab(ActiveType.Skill);
        NewIconActiveSetting();
        BgmUtil.PlayLobbySubBgm();
        (StatTabButton.Owner.IsActive, GrayStatButton.IsActive) = (IsStatTabActive(), !IsStatTabActive());
    }

    public void ActiveTab(ActiveType type)
    {
        // Set before the toggle below, so that a toggle event reaching Choose finds the tab
        // already current and stops there.
        SelectTab = type;
        (SkillTab.Owner.IsActive, StatTab.Owner.IsActive) = (type == ActiveType.Skill, type == ActiveType.Stat);
        (type == ActiveType.Skill ? SkillTabButton : StatTabButton).Value = true;
        if (type == ActiveType.Stat) StatTab.OnInit();
    }

    public void NewIconActiveSetting() => StatNewObj.IsActive = Cache.Me.SelectedPlayer!.StatPoint > 0;
    public void OnSkill() => Choose(ActiveType.Skill);
    public void OnStat() => Choose(ActiveType.Stat);
    public void OnLockStat() => SkillNotice.Tell(SYSTEM_MESSAGE.StatNotAvailableAlert);

    private void Choose(ActiveType type)
    {
        if (type != SelectTab) ActiveTab(type);
    }
}
