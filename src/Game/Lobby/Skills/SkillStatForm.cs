namespace Game.Lobby;

using static PresetDataHelper;

/// <summary>Where a rider learns: the tree of one tab, his points and pages, and the two arrows that he takes along.</summary>
public sealed partial class SkillStatForm : BaseForm
{
    public TutorialUISkill TutorialUI;
    public List<TabInfo> TabInfoList = [];
    public List<PageButton> PageInfoList = [];
    /// <summary>The page buttons. The survival mode has a single page of its own.</summary>
    public SceneObject Pages;
    /// <summary>Slot 1 first.</summary>
    public List<SkillSlotView> SkillInfoList = [];

    /// <summary>The tiers of the tree.</summary>
    public UIDraggablePanel2 Scrollview;
    public Label PointLabel;

    /// <summary>What saving a level costs; hidden while that is free.</summary>
    public SceneObject SaveCost;
    public PriceView Price;

    private SkillPicking picking = null!;

    public static SkillStatForm? Instance => Live<SkillStatForm>.Instance;
    public static bool IsAlive => Instance != null;
    public override EFormType Type => EFormType.SurvivalSkillForm;
    public override UI_MESSAGE? TopBarTitle => SurvivalUtil.bInnerSurvival ? UI_MESSAGE.SurvivalTalentTitle : UI_MESSAGE.UIInven_03;

    private static bool InSurvival => SurvivalUtil.bInnerSurvival;

    public override void Show()
    {
        base.Show();
        Live<SkillStatForm>.Set(this);
        (Cache.Me.LOBBY_RESULT, TabNum) = (0, 1);
        picking.Unmark();
        if (InSurvival)
        {
            SurvivalLobbyRpcHelper.GetSkillPage(_ => Init());
            return;
        }
        if (TutorialUI.CheckTutorial())
        {
            ResetForTutorial();
            return;
        }
        Init();
        // Levels that were gained in the campaign have brought points of which the cached book knows nothing.
        var known = GetTotalSp(false);
        SkillStatRpcRpcHelper.EnterSkillStatPage(this.ThenQuietly<SkillBook>(book =>
        {
            if (book.SkillPoints != known) Refresh();
            QuestHelper.PointToSkill(Scrollview.AllBelow<PassiveSkillListItem>().FirstOrDefault(node => node.CanRise));
        }));
    }

    public override void OnClose()
    {
        Live<SkillStatForm>.Release(this);
        base.OnClose();
        if (InSurvival) SurvivalLobbyRpcHelper.GetSkillPage();
    }

    public void Init() => Refresh();

    public void Refresh()
    {
        if (!this) return;
        TapSetting();
        Pages.IsActive = !InSurvival;
        PageButton.Show(PageInfoList, Math.Max(PresetDataHelper.PageInfoList.Count, 1), offersNext: true, OnPageClick);
        LabelSetting();
        picking.ShowSkills(InSurvival);
        SetScrollview(TabNum);
    }

    /// <param name="tab">From 1.</param>
    public void OnTabClick(int tab)
    {
        TabInfoList[tab - 1].TabObj.Value = true;
        SetScrollview(TabNum = tab);
        SkillDetailPopup.Instance.OrNull()?.OnClose();
    }

    /// <param name="page">From 0. One that is not owned is offered for sale.</param>
    public void OnPageClick(int page)
    {
        SkillPicking.Close();
        if (page < PresetDataHelper.PageInfoList.Count) RefreshPrestPage(page, Refresh);
        else BuyPage(page);
    }

    public void BuyPage(int page) => rootMain!.ShowPopUpType<SkillPointBuyPopup>(EPopUpType.SkillPointBuyPopup)!.Init(page);

    public void OnClickSkill01() => picking.Press(1);
    public void OnClickSkill02() => picking.Press(2);

    public void OnReset()
    {
        SkillPicking.Close();
        if (GetAllUseSpCount(InSurvival) > 0) rootMain!.ShowPopUpType(EPopUpType.SkillPointResetPopup);
        else SkillNotice.Tell(SYSTEM_MESSAGE.STATPOINT_RESET_ERR_MSG);
    }

    protected override void OnCreated()
    {
        picking = new(SkillInfoList, BattleReadySettingPopup.ePos.Skill, null);
        foreach (var page in PageInfoList) page.Owner.IsActive = false;
    }

    private void TapSetting()
    {
        foreach (var (i, tab) in TabInfoList.Index())
        {
            tab.TabObj.Owner.IsActive = i < GetTabChildCount(InSurvival);
            if (!tab.TabObj.Owner.IsActive) continue;
            (tab.Title.Text, tab.Count.Text) = (LocalSwitch.GetLocalSkillTabMessage(i + 1).TabName, $"{GetUseSpCount(i + 1, InSurvival)}");
        }
    }

    private void LabelSetting()
    {
        PointLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.EquipNPointNum, GetUseTotalSP(InSurvival), GetTotalSp(InSurvival));
        var price = l_SystemVariable.GetData<int>(SystemVariable.SaveCharacterstatCoinCount);
        if (SaveCost.IsActive = price > 0)
            Price.Show((ItemSubCategory)l_SystemVariable.GetData<int>(SystemVariable.SaveCharacterstatCoinType), price);
    }

    private void SetScrollview(int tab)
    {
        var options = GetTabSkillPage(tab, InSurvival);
        Scrollview.Fill<SkillDisplayListItem>(SkillDisplayListItem.cMaxArena, (tier, i) => tier.SetData(options, i + 1));
    }

    [Filled]
    public sealed class TabInfo
    {
        public Toggle TabObj = null!;
        /// <summary>Its name, and the points that were spent in it.</summary>
        public Label Title = null!, Count = null!;
    }
}
