namespace Game.Lobby;

using static ItemSubCategory;

/// <summary>The rider's side: what he wears, how strong that makes him, and his pages.</summary>
public sealed partial class InventoryForm
{
    /// <summary>The whole side, which gives way to the quick sale.</summary>
    public SceneObject Gear;
    public Label _CharName, _GuildName, _CharLevel, _ExpLabel, _CharAttack, _CharDefense, _CharHealth, _CosInvenLabel;
    public Slider _ExpBar;
    public List<PageButton> PageInfoList = [];
    /// <summary>What the survival mode has no use for, and what it shows in its place.</summary>
    public SceneObject[] _defaultInfo = [], _survivalInfo = [];
    public Survival_InventoryForm _survivalInven;

    /// <summary>The slots show the costume in place of the armour.</summary>
    private bool _bCostume;

    /// <summary>What is worn in the survival mode.</summary>
    private List<vt_PlayerItem> _selectEquips = [];

    public void RefreshEquip()
    {
        if (!this) return;
        var worn = SurvivalUtil.bInnerSurvival ? _selectEquips : Me.SelectedPlayerEquipItem;
        foreach (var slot in Gear.AllBelow<EquipSlot>(true)) slot.Show(worn, _bCostume, ClickEquip);
        _CosInvenLabel.Text = UIHelper.GetLocalSwitchUI(_bCostume ? UI_MESSAGE.UIInven_EquipTab_05 : UI_MESSAGE.UIInven_EquipTab_03);
    }

    public void RefreshSelectEquip(List<vt_PlayerItem> worn)
    {
        _selectEquips = worn;
        RefreshEquip();
    }

    public void RefreshLabel(int attack, int defence, int health) =>
        (_CharAttack.Text, _CharDefense.Text, _CharHealth.Text) = ($"{attack:N0}", $"{defence:N0}", $"{health:N0}");

    public void RefrechStat() => RefreshLabel(Me.Attack, Me.Shield, Me.HP);

    /// <summary>Something was put on or taken off: the figure changes, and shows it off.</summary>
    public void RefreshModel(ItemMainCategory category, ItemSubCategory kind, bool isEquipped)
    {
        PresetDataHelper.RefreshEquipItem();
        if (this) FittingRoom.React(ModelManager.I.MyCharacter, category, kind, isEquipped);
        RefreshSeverList();
    }

    public void ClickCosInvenSwitch()
    {
        _bCostume = !_bCostume;
        RefreshEquip();
    }

    /// <summary>Shows this piece of the costume on the rider, or hides it.</summary>
    public void ChangeCostumeLook(ItemSubCategory piece)
    {
        InventoryRpcHelper.ChangeCostumeLook(Wanted(Hair), Wanted(Top), Wanted(Arm), Wanted(Bottom), (_, failure) =>
        {
            RpcExceptionHandling.ShowCommonPopup(failure);
            if (failure is not null) return;
            if (SurvivalUtil.bInnerSurvival) PresetDataHelper.RefreshEquipItem_Manual(_selectEquips);
            else PresetDataHelper.RefreshEquipItem();
            RefreshEquip();
        });

        bool Wanted(ItemSubCategory each) => Player.ShowsCostume(each) != (each == piece);
    }

    public void RefreshPresetPageSetting() => PageButton.Show(PageInfoList, Player.TotalSkillPages, offersNext: true, ClickPageButton);

    public void ClickPageButton(int page)
    {
        if (page == Me.SelectPresetPage) return;
        if (page < Player.TotalSkillPages) PresetDataHelper.RefreshPrestPage(page, RefreshInventorySlot);
        else rootMain!.ShowPopUpType<SkillPointBuyPopup>(EPopUpType.SkillPointBuyPopup)!.Init(page);
    }

    /// <summary>Another page has become the selected one.</summary>
    public void RefreshInventorySlot()
    {
        InventoryRpcHelper.ReCalculateStatus();
        if (this) RefreshPresetPageSetting();
        RefreshSeverList();
    }

    public void DetailInfo() => CharDetailInfo.Open(Player.PlayerId);
    public void OnShowItemBook() => rootMain!.ShowFormTypeToAsync(EFormType.ItemBookForm, null);
    public void OnShowExchange() => rootMain!.ShowFormTypeToAsync(EFormType.ExchangeForm, null);
    public void ClickMaterialManger() => rootMain!.ShowFormType(EFormType.MaterialEditForm, false);

    private void SetInventoryType()
    {
        var inSurvival = SurvivalUtil.bInnerSurvival;
        foreach (var part in _defaultInfo) part.IsActive = !inSurvival;
        foreach (var part in _survivalInfo) part.IsActive = inSurvival;
        if (inSurvival) _survivalInven.Initialize();
        else RefreshPresetPageSetting();
        RefreshEquip();
    }

    private void ShowHeader()
    {
        _CharName.Text = UIHelper.GetMyNationalAthleteName();
        _GuildName.Text = ForeignText.Line(Me.GetSelectedGuildInfo()?.Name);
        _CharLevel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.LevelNum, Player.Level);
        _ExpBar.Value = l_Character.ExpShare(Player.Level, Player.Exp);
        _ExpLabel.Text = $"{_ExpBar.Value * 100:0.0}%";
    }

    private void ClickEquip(object? pressed, ItemCard? card)
    {
        if (pressed is not vt_PlayerItem item) return;
        (_leftItem, _rightItem) = (item, null);
        if (!SurvivalUtil.bInnerSurvival) ShowShelf(item.Item.MainCategory);
        ShowDetails(showRight: false, showOnly: SurvivalUtil.bInnerSurvival);
    }
}
