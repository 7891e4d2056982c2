namespace Game.Lobby;

/// <summary>The last look before a battle: which page of skills the rider takes, which two arrows, and which two items.</summary>
public sealed partial class BattleSettingPopup : BaseDialog
{
    /// <summary>Slot 1 first.</summary>
    public List<SkillSlotView> SkillInfos = [];

    public List<PageButton> PageInfos = [];

    /// <summary>What is told for each <see cref="eSettingType"/>.</summary>
    public List<SceneObject> InfoList = [];

    /// <summary>The points that the page has in each tab of the tree.</summary>
    public List<Label> SkillLabelList = [];

    public PVEUseItem UseItems;

    private Action? _StartAction;
    private eSettingType _SettingType;

    /// <summary>The slot for which the picker is open; 0 for none.</summary>
    private int _SelectIndex;

    public enum eSettingType { PVP, PVE, RAID }

    public static BattleSettingPopup? Instance => Live<BattleSettingPopup>.Instance;
    public static bool IsAlive => Instance != null;
    public override EPopUpType Type => EPopUpType.BattleSettingPopup;

    private static int OwnedPages => Math.Max(PresetDataHelper.PageInfoList.Count, 1);

    /// <param name="startAction">Begins the battle; the dialog closes after it.</param>
    public void SetPopup(eSettingType type, Action startAction)
    {
        (_SettingType, _StartAction) = (type, startAction);
        foreach (var (i, info) in InfoList.Index()) info.IsActive = i == (int)type;
        UseItems.OnInit();
        Refresh();
    }

    public void Refresh()
    {
        if (!this) return;
        SkillSelectAllDisable();
        PageSetting();
        SkillIconSetting();
        SkillInfoSetting();
        UseItems.OnRefresh();
        if (_SettingType == eSettingType.PVP) ShowArena();
    }

    /// <summary>The picker goes first, and alone.</summary>
    public override void OnBack()
    {
        if (BattleReadySettingPopup.IsAlive) ClosePicker();
        else OnClose();
    }

    public override void OnClose()
    {
        ClosePicker();
        base.OnClose();
    }

    public void OnPageClick(int page)
    {
        if (page < OwnedPages) PresetDataHelper.RefreshPrestPage(page, Refresh);
        ClosePicker();
    }

    public void OnSkill01() => PressSlot(1);
    public void OnSkill02() => PressSlot(2);

    public void OnStart()
    {
        if (!IsShow) return;
        _StartAction?.Invoke();
        if (IsShow) OnClose();
    }

    protected override void OnCreated()
    {
        Live<BattleSettingPopup>.Set(this);
        WinSlider.Value = 0;
        ArenaShowObj.IsActive = Cache.Me.SelectedPlayer?.ArenaRank is not (0 or null);
    }

    private static void ClosePicker() => BattleReadySettingPopup.Instance.OrNull()?.OnClose();

    private void PressSlot(int slot)
    {
        if (slot == _SelectIndex)
        {
            ClosePicker();
            return;
        }
        MarkSlot(slot);
        var picker = BattleReadySettingPopup.Instance.OrNull() ?? Open<BattleReadySettingPopup>(EPopUpType.BattleReadySettingPopup);
        if (picker) picker.Init(slot, BattleReadySettingPopup.ePos.Ready, Refresh, SkillSelectAllDisable);
    }

    private void SkillSelectAllDisable()
    {
        if (this) MarkSlot(0);
    }

    private void MarkSlot(int slot)
    {
        _SelectIndex = slot;
        foreach (var (i, info) in SkillInfos.Index()) info.Select.IsActive = i + 1 == slot;
    }

    private void PageSetting()
    {
        var shown = Math.Min(OwnedPages, l_SystemVariable.GetData<int>(SystemVariable.StatPointPageMax));
        foreach (var (i, page) in PageInfos.Index())
        {
            (page.Owner.IsActive, page.SelectObj.IsActive, page.Number.Text) = (i < shown, i == Cache.Me.SelectPresetPage, $"{i + 1}");
            page.Require<Button>().Clicked.Set(() => OnPageClick(i));
        }
    }

    private void SkillIconSetting()
    {
        foreach (var (slot, skill) in SkillInfos.Zip(PresetDataHelper.GetEquipSkillInfo(false))) slot.Show(skill);
        AchievementUtil.UpdateEquipSkill();
    }

    private void SkillInfoSetting()
    {
        foreach (var (i, label) in SkillLabelList.Index())
            label.Text = $"{LocalSwitch.GetLocalSkillTabMessage(i + 1).TabName} {PresetDataHelper.GetUseSpCount(i + 1, false)}";
    }
}
