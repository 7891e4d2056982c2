namespace Game.Lobby;

/// <summary>A dialog before a battle, in which the rider chooses his page of skills and the two that he takes along.</summary>
public abstract class SkillSettingDialog : BaseDialog
{
    /// <summary>Slot 1 first.</summary>
    public List<SkillSlotView> SkillInfos = [];

    public List<PageButton> PageInfos = [];

    /// <summary>The points that the page has in each tab of the tree.</summary>
    public List<Label> SkillLabelList = [];

    private SkillPicking picking = null!;

    private static int OwnedPages => Math.Max(PresetDataHelper.PageInfoList.Count, 1);

    public virtual void Refresh()
    {
        if (!this) return;
        picking.Unmark();
        PageButton.Show(PageInfos, OwnedPages, offersNext: false, OnPageClick);
        picking.ShowSkills(false);
        foreach (var (i, label) in SkillLabelList.Index())
            label.Text = $"{LocalSwitch.GetLocalSkillTabMessage(i + 1).TabName} {PresetDataHelper.GetUseSpCount(i + 1, false)}";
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

    protected override void OnCreated() => picking = new(SkillInfos, BattleReadySettingPopup.ePos.Ready, Refresh);
}
