namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>A material between its neighbours: each press makes it of the simpler one, or wins it from the finer one.</summary>
public sealed class MaterialDetailPopup : BasePopupForm
{
    private static readonly ItemMainCategory[] Tabs =
        [ItemMainCategory.WeaponMaterial, ItemMainCategory.ItemMaterial, ItemMainCategory.VehicleMaterial];

    public UIDraggablePanel2 _items;
    public Toggle[] _arrToggles = [];
    public MaterialCard _targetCard;
    public Label _targetNameLabel, _targetDescLabel;
    public MaterialSource Compose, Disassemble;

    /// <summary>What flies is drawn right after this widget, which lies before all others.</summary>
    public Transform Flights;

    private readonly BezierEffect flight = new() { TrailRendererSortingorder = 5 };
    private int _selectFirstItem;
    private Action? _RefreshInventory;
    private BaseForm? opener;

    public override EFormType Type => EFormType.MaterialDetailPopup;

    public override void Show()
    {
        base.Show();
        flight.Parent = Flights;
        flight.SettingBezier(0.8f, 0.5f, 0.5f, 0.5f, 1.8f, 1, "", "FX_MaterialRun", "FX_ResolutionBirth",
            SystemResourcePath.CommonUIAssetBundle, null);
    }

    /// <param name="refresh">The opener's redrawing: it runs after each change, and when this screen closes.</param>
    public void SelectItem(vt_PlayerItem item, Action? refresh)
    {
        (opener, _RefreshInventory, _selectFirstItem) = (Root!.prevForm, refresh, item.ItemId);
        ShowTab(Tabs.Contains(item.Item.MainCategory) ? item.Item.MainCategory : ItemMainCategory.VehicleMaterial, true);
    }

    /// <param name="realSelect">The chosen material stays chosen; else the first of the tab is.</param>
    public void ClickWeaponTab(bool realSelect) => ShowTab(ItemMainCategory.WeaponMaterial, realSelect);

    /// <inheritdoc cref="ClickWeaponTab"/>
    public void ClickArmorTab(bool realSelect) => ShowTab(ItemMainCategory.ItemMaterial, realSelect);

    /// <inheritdoc cref="ClickWeaponTab"/>
    public void ClickVehicleTab(bool realSelect) => ShowTab(ItemMainCategory.VehicleMaterial, realSelect);

    public void SelectItem2(int itemId)
    {
        _selectFirstItem = itemId;
        _items.Refill();
        RefreshTargets();
    }

    public void ClickCompose()
    {
        if (MaterialRecipe.MixingInto(_selectFirstItem) is { } mix)
            ItemRpcHelper.Mix(mix.MadeId, 1, (_, failure) => Worked(Compose, failure));
    }

    public void ClickDisassemble()
    {
        if (MaterialRecipe.BreakingInto(_selectFirstItem) is { } split)
            ItemRpcHelper.Break(split.UsedId, 1, (_, failure) => Worked(Disassemble, failure));
    }

    public override void OnClose()
    {
        flight.Destroy();
        if (opener) _RefreshInventory?.Invoke();
        base.OnClose();
    }

    protected override void OnFrame() => flight.BezierUpdate();

    /// <summary>All that the player has of it, as one stack.</summary>
    private static vt_PlayerItem StackOf(int itemId) =>
        vt_PlayerItem.CreateItem(Cache.SelectedPlayerid, itemId, EvolutionChain.Owned(itemId), false)!;

    private static string Marked(string text, bool isShort) => isShort ? UIHelper.GetLocalSwitchUI(SystemString, text) : text;

    private void Worked(MaterialSource source, Exception? failure)
    {
        if (failure is null && this && Root!.currentForm == this)
        {
            UISoundPlayer.PlayRewardSound();
            flight.StartBezier(source.Card.GetIcon().Transform.Position, _targetCard.GetIcon().Transform.Position);
        }
        // The opener hears of the change also when this screen was closed meanwhile.
        Root!.ThenReadBag(() =>
        {
            if (this) SelectItem2(_selectFirstItem);
            if (opener) _RefreshInventory?.Invoke();
        })(failure);
    }

    private void ShowTab(ItemMainCategory category, bool keepsChoice)
    {
        foreach (var (i, toggle) in _arrToggles.Index()) toggle.Value = Tabs[i] == category;
        var rows = l_Item.List.Where(row => MaterialRecipe.Serves(row, category));
        List<int> ids = [.. rows.OrderByDescending(row => row.SubCategory).ThenBy(row => row.Id).Select(row => row.Id)];
        if (!keepsChoice && ids.Count > 0) _selectFirstItem = ids[0];
        _items.Fill<MaterialCard>(ids.Count, (card, i) => card.UpdateItemCard(StackOf(ids[i]), ids[i] == _selectFirstItem, SelectItem2));
        _items.CenterSetting();
        RefreshTargets();
    }

    private void RefreshTargets()
    {
        var texts = ItemMessage.GetItemMessage(_selectFirstItem);
        _targetCard.UpdateItemCard2(StackOf(_selectFirstItem));
        (_targetNameLabel.Text, _targetDescLabel.Text) = (texts.Name, texts.Desc);

        if (MaterialRecipe.MixingInto(_selectFirstItem) is { } mix && StackOf(mix.UsedId) is var lower)
            Compose.Show(lower, mix.Gold, UIHelper.GetLocalSwitchUI(MaterialComposeDesc, mix.UsedCount),
                Marked(UIHelper.GetLocalSwitchUI(EquipNPointNum, lower.Count, mix.UsedCount), lower.Count < mix.UsedCount),
                lower.Count >= mix.UsedCount);
        else Compose.ShowNone();

        if (MaterialRecipe.BreakingInto(_selectFirstItem) is { } split && StackOf(split.UsedId) is var higher)
            Disassemble.Show(higher, split.Gold, UIHelper.GetLocalSwitchUI(MaterialDisassembleDesc, split.MadeCount),
                Marked(UIHelper.GetLocalSwitchUI(MaterialDisassembleCount, higher.Count), higher.Count == 0), higher.Count > 0);
        else Disassemble.ShowNone();
    }
}
