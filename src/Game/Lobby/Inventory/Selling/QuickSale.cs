/*
 * Keeps the list of things picked for sale and sends them off in one sale. Toggle puts a thing in
 * or takes it out, and Mark shows on a card whether it is picked or cannot be sold. Totals,
 * warnings and buttons are derived from the list by RefreshSimpleSellInfo, which therefore has to
 * follow each change to the list. After a sale the list is emptied and the bag refreshed.
 */
namespace Game.Lobby;

using static UI_MESSAGE;

/// <summary>The bag's panel for selling many things at once. While it is open, a press on a card chooses it, in any tab.</summary>
public sealed class QuickSale : Component
{
    private const int GoldItem = 2, FragmentItem = 10;

    public Label _SimpleSellCoinLabel, _SimpleSellFragmentCoinLabel, _SimpleSellAlertLabel, _SimpleSellNotiLabel;
    public Picture CoinIcon, FragmentIcon;
    public Button Sell, _simpleSellReset;

    private readonly List<vt_PlayerItem> _simpleSellList = [];
    private readonly ItemSale sale = new();

    public bool IsOpen => Owner.IsActive;

    private InventoryForm Bag => this.Above<InventoryForm>(true)!;
    private int Coins => _simpleSellList.Sum(item => item.Item.SellCoinCount);
    private int Fragments => _simpleSellList.Sum(item => item.Item.SellFragmentCount);

    /// <summary>
    /// InvenItemSimpleSellPopup and InvenSimpleSellPopup filter with this test as well, so a change
    /// here alters what they sell too.
    /// </summary>
    public static bool IsForSale(vt_PlayerItem item) => !ItemGrowth.IsStrengthened(item) && !item.IsLocked && !EquipHelper.IsOnPage(item);

    public void SetOpen(bool isOpen)
    {
        Owner.IsActive = isOpen;
        UIHelper.ShowImage(CoinIcon, IconOf(GoldItem));
        UIHelper.ShowImage(FragmentIcon, IconOf(FragmentItem));
        // Emptied on opening and on closing alike, so no choice carries over to the next time.
        _simpleSellList.Clear();
        RefreshSimpleSellInfo();
    }

    public void Mark(ItemCard card, vt_PlayerItem item)
    {
        card.MultiCheckActive(_simpleSellList.Exists(chosen => chosen.ItemUiid == item.ItemUiid));
        card.NotSaleActive(IsOpen && !IsForSale(item));
        if (IsOpen) card.PresetActive(-1);
    }

    public void Toggle(vt_PlayerItem item)
    {
        // RemoveAll returns how many it took out: 1 means the press undid a choice, and only 0
        // goes on to add. Comparing unique ids still finds the thing if the cache has since made
        // another object for it.
        if (_simpleSellList.RemoveAll(chosen => chosen.ItemUiid == item.ItemUiid) == 0 && IsForSale(item)) _simpleSellList.Add(item);
        Bag.Shelf.List.Refill();
        RefreshSimpleSellInfo();
    }

    public void SimpleSellReset()
    {
        _simpleSellList.Clear();
        Bag.RefreshScrollView();
        RefreshSimpleSellInfo();
    }

    public void SimpleSellItemList()
    {
        // Taken before sending, because the list can change before the toast is shown.
        var (coins, fragments) = (Coins, Fragments);
        // In a tutorial nothing is sent or sold; the list is emptied and the bag refreshed without
        // a toast.
        if (TutorialManager.I.IsPlaying) Clear();
        else sale.Send(_simpleSellList, () =>
        {
            TellProceeds(coins, fragments);
            if (this) Clear();
        });

        void Clear()
        {
            SimpleSellReset();
            Bag.RefreshSelectList();
        }
    }

    private void RefreshSimpleSellInfo()
    {
        var count = _simpleSellList.Count;
        (_SimpleSellCoinLabel.Text, _SimpleSellFragmentCoinLabel.Text) = ($"{Coins:#,0}", $"{Fragments:#,0}");
        _SimpleSellNotiLabel.Text = count == 0 ? Text(InvenSellModeInfoLabel_Default) : Text(InvenSellModeInfoLabel_Result, count);
        List<string> alerts = [];
        // Rank warns from Legend upward, but quality only above Rank_A, so Rank_A itself gives no
        // warning. Both can apply and then stand on two lines.
        if (_simpleSellList.Exists(item => item.Rank >= (int)ItemRank.Legend)) alerts.Add(Text(InvenSellModeInfoLabel_Legend));
        if (_simpleSellList.Exists(item => item.Quality > (int)ItemQuality.Rank_A)) alerts.Add(Text(InvenSellModeInfoLabel_Sclass));
        (_SimpleSellAlertLabel.Text, _SimpleSellAlertLabel.Owner.IsActive) = (string.Join('\n', alerts), alerts.Count > 0);
        Sell.IsOn = _simpleSellReset.IsOn = count > 0;
    }

    private static void TellProceeds(int coins, int fragments)
    {
        // Messages and icons are queued in step, one icon for each message; a new message needs
        // its icon at the same place.
        Queue<string> messages = new([Text(SimpleToastGetLabel_02, coins)]), icons = new([IconOf(GoldItem)]);
        if (fragments > 0)
        {
            messages.Enqueue(Text(SellFragmentCount, fragments));
            icons.Enqueue(IconOf(FragmentItem));
        }
        ContinuousToastPopup.CreateContinuousToastPopup(messages, icons);
    }

    private static string IconOf(int itemId) => l_Item.Find(itemId)?.AssetName ?? "";
    private static string Text(UI_MESSAGE id, params object[] values) => UIHelper.GetLocalSwitchUI(id, values);
}
