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

    private SkillPicking picking = null!;

    public enum eSettingType { PVP, PVE, RAID }

    public static BattleSettingPopup? Instance => Live<BattleSettingPopup>.Instance;
    public static bool IsAlive => Instance != null;
    public override EPopUpType Type => EPopUpType.BattleSettingPopup;

    private static int OwnedPages => Math.Max(PresetDataHelper.PageInfoList.Count, 1);

    public override void Show()
    {
        base.Show();
        QuestHelper.ShowQuestIndicator(Owner);
    }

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
        picking.Unmark();
        PageButton.Show(PageInfos, OwnedPages, offersNext: false, OnPageClick);
        picking.ShowSkills(false);
        SkillInfoSetting();
        UseItems.OnRefresh();
        if (_SettingType == eSettingType.PVP) ShowArena();
    }

    /// <summary>The picker goes first, and alone.</summary>
    public override void OnBack()
    {
        if (BattleReadySettingPopup.IsAlive) SkillPicking.Close();
        else OnClose();
    }

    public override void OnClose()
    {
        SkillPicking.Close();
        base.OnClose();
    }

    public void OnPageClick(int page)
    {
        if (page < OwnedPages) PresetDataHelper.RefreshPrestPage(page, Refresh);
        SkillPicking.Close();
    }

    public void OnSkill01() => picking.Press(1);
    public void OnSkill02() => picking.Press(2);

    public void OnStart()
    {
        if (!IsShow || TeamRoomPopup.Hinders()) return;
        _StartAction?.Invoke();
        if (IsShow) OnClose();
    }

    protected override void OnCreated()
    {
        Live<BattleSettingPopup>.Set(this);
        picking = new(SkillInfos, BattleReadySettingPopup.ePos.Ready, Refresh);
        WinSlider.Value = 0;
        ArenaShowObj.IsActive = Cache.Me.SelectedPlayer?.ArenaRank is not (0 or null);
    }

    private void SkillInfoSetting()
    {
        foreach (var (i, label) in SkillLabelList.Index())
            label.Text = $"{LocalSwitch.GetLocalSkillTabMessage(i + 1).TabName} {PresetDataHelper.GetUseSpCount(i + 1, false)}";
    }
}
