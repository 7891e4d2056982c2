namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>Evolves a piece to its next rank, for others of its rank, two kinds of material, and gold.</summary>
public sealed partial class ItemAdvancementForm : ForgeForm
{
    public FigureRow Rank;

    /// <summary>One for each kind of material.</summary>
    public CardSlot[] _materialType1Object = [];
    public Label[] _materialType1CountText = [];

    /// <summary>Materials and slots; hidden for a piece that cannot evolve.</summary>
    public SceneObject Needs;
    public Label ChosenCount;
    public Button EvolveButton, EvolveAllButton, OtherItem;
    public PriceView _costMoney;
    public Toggle _checkObject;

    public override EFormType Type => EFormType.ItemAdvancementForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.UIInven_EquipTab_11;

    protected override int MostChosen => _EvolutionInfo?.NeedItemCount ?? 0;

    private l_Evolution? _EvolutionInfo => ItemGrowth.NextRankOf(Target);

    public void SetTargetItem(vt_PlayerItem? item)
    {
        Take(item);
        LeadOn();
    }

    /// <summary>Where this piece must wait, the guide goes on to the others.</summary>
    public void LeadOn()
    {
        if (!QuestHelper.IsOn(QuestCode.LimitBreak) || TutorialManager.I.IsPlaying || Root!.currentForm != this) return;
        if (EvolutionChain.UpRank(Target) is not EvolutionChain.Evolve { Piece: var next } || next.ItemUiid != Target.ItemUiid)
            QuestHelper.ShowIndicator(OtherItem);
    }

    public override bool Takes(vt_PlayerItem piece) => ItemGrowth.NextRankOf(piece) is not null;

    public override void Show()
    {
        base.Show();
        _checkObject.Value = !CanPlayAnim(Type);
    }

    public void OnCheckPlayAnim() => SetNotPlayAnim(Type, _checkObject.Value);

    public void ClickMaterialManger()
    {
        if (!IsBusy) Root!.ShowFormType(EFormType.MaterialEditForm, false);
    }

    protected override List<vt_PlayerItem> Spares(InvenFilter wish)
    {
        if (!Takes(Target)) return [];
        // Without a wish for a class also what has none.
        var spares = wish.sortQual == 0
            ? EquipHelper.GetAdvancementEquipList(Target)
            : EquipHelper.GetPlayerItemByClass(Target, wish.sortQual);
        return [.. spares.OrderBy(item => item.Quality).ThenByDescending(item => item.Elv * wish.sortLevel)];
    }

    protected override void ShowPreview(bool isChoice)
    {
        ChosenCount.Text = CountText(Chosen.Count, MostChosen);
        if (isChoice) return;
        var row = _EvolutionInfo;
        var evolved = row is null ? null : ItemGrowth.Evolved(Target);
        Rank.ShowRank(Target, evolved);
        Figures.Show(Target, evolved);
        Needs.IsActive = EvolveButton.IsOn = EvolveAllButton.IsOn = row is not null;
        if (row is null)
        {
            _costMoney.Show(Text(ForgeTopRank));
            return;
        }
        _costMoney.Show(ItemSubCategory.Gold, row.CoinCount);
        ShowMaterial(0, row.MaterialId1, row.MaterialCount1);
        ShowMaterial(1, row.MaterialId2, row.MaterialCount2);
    }

    private void ShowMaterial(int kind, int itemId, int needed)
    {
        var owned = IsStaged ? needed : EvolutionChain.Owned(itemId);
        _materialType1Object[kind].Show(itemId, 1).OrNull()?.SetClick((_, _) => OnClickDefault(new() { ItemId = itemId, Count = owned }));
        _materialType1CountText[kind].Text = CountText(owned, needed);
    }

    private void OnClickDefault(vt_PlayerItem material)
    {
        if (!IsBusy && Root!.ShowFormType(EFormType.MaterialDetailPopup, false) is MaterialDetailPopup chain)
            chain.SelectItem(material, RefreshInfo);
    }

    private static string CountText(int owned, int needed) =>
        Text(owned < needed ? MaterialCountNotEnough : MaterialCountEnough, owned, needed);
}
