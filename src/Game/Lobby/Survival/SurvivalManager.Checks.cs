/*
 * Holds today's rules against the player's gear and skills, and compares his two skill point
 * totals. Both checks answer at once without waiting for their popup, so on false the caller must
 * stop. Nothing follows the limit popup, while the skill popup goes on through the two actions
 * handed to it.
 */
namespace Game.Lobby;

/// <summary>What is looked at before the player rides out.</summary>
public sealed partial class SurvivalManager
{
    /// <summary>False for gear or skills that the day forbids; the player has then been told.</summary>
    public bool Check_SurvivalLimit()
    {
        if (!SurvivalUtil.Get_TodaySurvivalLimitId().Exists(beOutOfAttendance)) return true;
        // Today's row cannot be null here: without it the list of rules is empty, and the method
        // has already returned true.
        var (day, limit) = (SurvivalUtil.Get_TodayWeekString(), (UI_MESSAGE)SurvivalUtil.Get_TodaySurvivalLimit()!.LimitNameId);
        Show_CommonPopup(
            $"{UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalLobbyPopUpLimit1)}\n\n"
            + UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalLobbyPopUpLimit2, day, UIHelper.GetLocalSwitchUI(limit)),
            E_BUTTONSTYLE.BUTTON_OKONLY);
        return false;
    }

    /// <summary>
    /// True means forbidden. Type 3 names an option group and compares its StatType, so another
    /// skill with the same stat is caught too; a missing group, detail info or skill page forbids
    /// nothing.
    /// </summary>
    public static bool beOutOfAttendance(l_SurvivalLimitId limit) => limit.LimitType switch
    {
        1 => SurvivalUtil.Get_CurrentSetItem().Exists(item => (int)item.Item.SubCategory == limit.LimitValue),
        2 => SurvivalUtil.Get_CurrentSetItem().Exists(item => item.ItemId == limit.LimitValue),
        3 => l_StatOptionGroup.Find(limit.LimitValue) is { } group
            && SurvivalUtil.DetailInfo?.SkillPage?.Skills?.Exists(skill => (int)skill.StatType == group.StatType) == true,
        _ => false,
    };

    /// <summary>False while no skill was learned for this mode; the player then chooses what to do first.</summary>
    public bool Check_SurvivalSkillPoint(Action goToSkills, Action goToBattle)
    {
        // Only a difference passes: two totals of 0 are equal, and bring up the question as well.
        if (PresetDataHelper.GetUseTotalSP(true) != PresetDataHelper.GetTotalSp(true)) return true;
        UIManager.I.ShowLabelOnlyPopupWithPosChanage(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.MESSAGE_TITLE),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.SkillPointResetNotice), E_BUTTONSTYLE.BUTTON_OKCANCEL, E_LABELSTYLE.LABEL_ONLY,
            goToSkills, goToBattle, UIHelper.GetLocalSwitchUI(UI_MESSAGE.SkillPointResetNoticeButton),
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.StageBattleReadyForm_12)).OrNull()?.SetOnlyClose();
        return false;
    }

    public void Show_CommonPopup(string text, E_BUTTONSTYLE buttons, Action? onOk = null) => UIManager.I.ShowLabelOnlyPopup(
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.StealResultPopupTitle), text, buttons, E_LABELSTYLE.LABEL_ONLY, onOk);
}
