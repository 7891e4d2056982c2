namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>Raises the level of a piece: by feeding it others of its kind, or by one level for gold alone.</summary>
public sealed partial class ItemEnchantForm : ForgeForm
{
    public EnchantGauge Gauge;
    public Label _meterialCount;
    public Button _EnchantBtn, _ImmediatelyEnchantBtn, FillButton;
    public PriceView _costCoins, _ImmediatelycostCoins;

    public override EFormType Type => EFormType.ItemEnchantForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.UIInven_EquipTab_12;

    protected override int MostChosen =>
        Math.Min(l_SystemVariable.GetData<int>(SystemVariable.EnchantMaterialCount), _materialsPos.Length);

    private EnchantPlan Plan => new(Target, Chosen);

    /// <summary>What has been strengthened is left out: its loss must be the player's own choice.</summary>
    private List<vt_PlayerItem> Fillers => [.. Shelf.Items.Except(Chosen).Where(spare => !ItemGrowth.IsStrengthened(spare))];

    /// <summary>0 when no level is to be had.</summary>
    private int InstantPrice => ItemGrowth.NextLevelOf(Target)?.OnlyCoinCount ?? 0;

    public void SetEnchantItem(vt_PlayerItem? item) => Take(item);

    public override bool Takes(vt_PlayerItem piece) => ItemGrowth.NextLevelOf(piece) is not null;

    /// <summary>Fills the free slots from the top of the list, but not beyond the highest level.</summary>
    public void ClickSimpleRegist()
    {
        if (IsBusy) return;
        foreach (var spare in Fillers.TakeWhile(_ => Refusal() is null)) Chosen.Add(spare);
        RefreshMaterial(isChoice: true);
    }

    /// <summary>After what is new, the least valuable comes first.</summary>
    protected override List<vt_PlayerItem> Spares(InvenFilter wish)
    {
        var spares = EquipHelper.GetPlayerItemByClassAndRank(Target, wish.sortQual, wish.sortGrade);
        foreach (var spare in spares) spare.calcWeaponAtk();
        return
        [
            .. spares.OrderByDescending(item => item.IsNew).ThenBy(item => item.Quality).ThenBy(item => item.Rank)
                .ThenByDescending(item => item.Elv * wish.sortLevel).ThenBy(item => item.Elv)
                .ThenByDescending(item => item.WEAPON_DPS).ThenBy(item => item.ItemId),
        ];
    }

    protected override SYSTEM_MESSAGE? Refusal() => Plan.IsAtTop ? SYSTEM_MESSAGE.ITEMENCHANT_OVER : base.Refusal();

    protected override void ShowPreview(bool isChoice)
    {
        var plan = Plan;
        _meterialCount.Text = $"{Chosen.Count}/{MostChosen}";
        Gauge.Show(Target, plan, isChoice);
        Figures.Show(Target, plan.Result.Elv > Target.Elv ? plan.Result : null);
        FillButton.IsOn = Takes(Target) && Fillers.Count > 0;
        Offer(_EnchantBtn, _costCoins, plan.Cost, "0");
        Offer(_ImmediatelyEnchantBtn, _ImmediatelycostCoins, InstantPrice, Text(ForgeTopLevel));
        _ImmediatelyEnchantBtn.IsOn &= !IsStaged;
    }

    private static void Offer(Button button, PriceView view, long price, string without)
    {
        button.IsOn = price > 0;
        if (price > 0) view.Show(ItemSubCategory.Gold, price);
        else view.Show(without);
    }
}
