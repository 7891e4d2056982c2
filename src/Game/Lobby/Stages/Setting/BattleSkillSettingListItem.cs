namespace Game.Lobby;

/// <summary>A skill in the picker. A press puts it into the picker's slot, or takes it out when it is there.</summary>
public sealed class BattleSkillSettingListItem : UIScrollListBase, IHover
{
    public Picture Icon;
    public Label Name, Count;
    public SceneObject IsEquipObj;

    /// <summary>Lies over a skill that is not learned.</summary>
    public SceneObject BlockObj;

    /// <summary>A star that is still missing asks for it.</summary>
    public SceneObject WantedObj;

    private StatOption _StatOption;

    private static bool InSurvival => SurvivalUtil.bInnerSurvival;
    private vt_StatOption Skill => PresetDataHelper.GetStatData(_StatOption, InSurvival);

    public void SetData(StatOption type)
    {
        _StatOption = type;
        Name.Text = SkillLook.Name(type);
        SkillLook.Show(new() { StatType = type, StatOptionLevel = Skill.StatOptionLevel }, Icon, Count);
        (IsEquipObj.IsActive, BlockObj.IsActive) = (Skill.Equipped != 0, Skill.StatOptionLevel == 0);
        Count.Owner.IsActive = !BlockObj.IsActive;
        WantedObj.IsActive = BattleSettingPopup.Instance.OrNull()?.Wants(type) == true;
    }

    public void OnHover(bool over)
    {
        if (over) BattleReadySettingPopup.Instance.OrNull()?.Tell(_StatOption);
    }

    public void OnEquip()
    {
        if (Skill.StatOptionLevel == 0)
        {
            SimpleToastPopup.CreateSimpleToastPopup(LocalSwitch.GetLocalSystemMassage(SYSTEM_MESSAGE.NonlearnedSkill));
            return;
        }
        var picker = BattleReadySettingPopup.Instance;
        if (picker == null) return;
        PresetDataHelper.SetEquipData(_StatOption, Skill.Equipped == picker.EquipId ? 0 : picker.EquipId, InSurvival);
        var equipped = picker.EquipCallback;
        if (TutorialManager.I.IsPlaying) Saved(null);
        else if (InSurvival) SurvivalLobbyRpcHelper.SetUsableSkillStat(Skill, Saved);
        else SkillStatRpcRpcHelper.SetUsableSkillStat(Cache.Me.SelectPresetPage, Skill, Saved);

        // The opener shows the new skill also when the picker was closed before the answer came.
        void Saved(Exception? _)
        {
            PresetDataHelper.RefreshToast("", equipped);
            if (picker && picker.IsShow) picker.OnClose();
        }
    }
}
