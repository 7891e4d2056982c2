namespace Game.Lobby;

/// <summary>The two skill slots of a screen, and the picker that fills them.</summary>
/// <param name="equipped">Runs when a skill was put in or taken out.</param>
public sealed class SkillPicking(List<SkillSlotView> slots, BattleReadySettingPopup.ePos place, Action? equipped)
{
    /// <summary>The slot for which the picker is open; 0 for none.</summary>
    private int _SelectIndex;

    public static void Close() => BattleReadySettingPopup.Instance.OrNull()?.OnClose();

    public void ShowSkills(bool inSurvival)
    {
        foreach (var (slot, skill) in slots.Zip(PresetDataHelper.GetEquipSkillInfo(inSurvival))) slot.Show(skill);
        // A newcomer has two arrows: the quest about them is there for the lesson, which waits on that screen.
        if (place == BattleReadySettingPopup.ePos.Skill || TutorialManager.I.CheckTutorial(TutorialCode.Skill))
            AchievementUtil.UpdateEquipSkill();
    }

    /// <summary>Opens the picker for slot 1 or 2; a second press closes it.</summary>
    public void Press(int slot)
    {
        if (slot == _SelectIndex)
        {
            Close();
            return;
        }
        Mark(slot);
        var picker = BattleReadySettingPopup.Instance.OrNull()
            ?? UIManager.BaseScene!.ShowPopUpType<BattleReadySettingPopup>(EPopUpType.BattleReadySettingPopup);
        if (picker == null) return;
        picker.Transform.LocalPosition = BaseFormScene.Front;
        picker.Init(slot, place, equipped, Unmark);
    }

    public void Unmark() => Mark(0);

    /// <summary>The picker may close after the slots' screen.</summary>
    private void Mark(int slot)
    {
        _SelectIndex = slot;
        foreach (var (i, view) in slots.Index())
            if (view) view.Select.IsActive = i + 1 == slot;
    }
}
