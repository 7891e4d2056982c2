/*
 * Groups the player's sellable things by rank, limited to the ticked kinds, and sells those whose
 * rank is ticked. Opening the dialog, choosing a tab and finishing a sale all run RefrshItemList,
 * which hands each row its things. Chosen and Coins are worked out from the rows at each reading,
 * so they follow the ticks without being stored.
 */
namespace Game.Lobby;

/// <summary>Sells all spare things of the ticked kinds and ranks.</summary>
public sealed class InvenItemSimpleSellPopup : BaseDialog
{
    /// <summary>In the order of <see cref="_checkBoxSelect"/>.</summary>
    private static readonly ItemMainCategory[] Kinds =
        [ItemMainCategory.Weapon, ItemMainCategory.Armor, ItemMainCategory.Costume, ItemMainCategory.Vehicle];

    public Toggle[] _checkBoxSelect = [];
    /// <summary>From rank 0 on.</summary>
    public SaleRankRow[] Ranks = [];
    public Label _CoinLabel;

    private readonly ItemSale sale = new();
    private InventoryForm? _parentInvenForm;

    public override EPopUpType Type => EPopUpType.InvenItemSimpleSellPopup;

    private List<vt_PlayerItem> Chosen => [.. Ranks.Where(rank => rank.Tick.Value).SelectMany(rank => rank.Items)];
    private int Coins => Chosen.Sum(item => item.Item.SellCoinCount);

    public override void Show()
    {
        base.Show();
        RefrshItemList();
    }

    public void SetParentForm(InventoryForm bag) => _parentInvenForm = bag;

    public void SetParentFormTab(ItemMainCategory tab)
    {
        foreach (var rank in Ranks) rank.Tick.Value = false;
        // A tab outside Kinds, such as WeaponMaterial, leaves these boxes unticked, and the rows
        // then come out empty.
        foreach (var (box, kind) in _checkBoxSelect.Zip(Kinds)) box.Value = kind == tab;
        RefrshItemList();
    }

    public void RefrshItemList()
    {
        // A row's index is its rank, so Ranks must stay in ascending order from 0. The coins come
        // last because Show unticks a row that got no things.
        foreach (var (rank, row) in Ranks.Index()) row.Show(rank, CalcItemList(rank));
        RefreshCoin();
    }

    public List<vt_PlayerItem> CalcItemList(int rank) =>
    [
        .. from kind in Kinds.Where((_, i) => _checkBoxSelect[i].Value)
           from item in Cache.Me.ListPlayerItem
           where item.Item.MainCategory == kind && item.Rank == rank && QuickSale.IsForSale(item)
           select item,
    ];

    public void RefreshCoin() => _CoinLabel.Text = $"{Coins:#,0}";

    public void ClickSellItemList()
    {
        if (Chosen.Count is not (> 0 and var count)) return;
        var question = Ranks[(int)ItemRank.Legend].Tick.Value ? SYSTEM_MESSAGE.ITMESELECTSALE_INFO1 : SYSTEM_MESSAGE.ITMESELECTSALE_INFO2;
        UIManager.I.ShowLabelOnlyPopup(
            UIHelper.GetLocalSwitchUI(UI_MESSAGE.BagSell), LocalSwitch.GetLocalSystemMassage(question).SafeFormat(count),
            E_BUTTONSTYLE.BUTTON_OKCLOSE, E_LABELSTYLE.LABEL_ONLY, SellItemList);
    }

    public void SellItemList()
    {
        // Read before the request, because the ticks may change while the answer is awaited.
        var coins = Coins;
        sale.Send(Chosen, () =>
        {
            SimpleToastPopup.Tell(UI_MESSAGE.SimpleToastGetLabel_02, coins);
            _parentInvenForm.OrNull()?.RefreshSelectList();
            // The toast and the bag's refresh do not depend on this dialog; only its own rows need
            // it to exist still.
            if (this) RefrshItemList();
        });
    }
}
