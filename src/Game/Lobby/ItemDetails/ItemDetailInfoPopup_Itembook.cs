namespace Game.Lobby;

/// <summary>A piece of the item book or of the shop at its best roll, measured against what the player wears.</summary>
public sealed class ItemDetailInfoPopup_Itembook : BasePopupForm
{
    private const int BookRank = 5, ShopRank = 3, BestQuality = 6;

    public Label TitleLabel, LeftHeading, GrownLabel;

    /// <summary>The player's own piece, shown on demand, and the offered one.</summary>
    public SceneObject LeftSide;
    public ItemDetailHost leftInfo, rightInfo;
    public Button myItemButton, Buy;

    /// <summary>Stands in place of <see cref="Buy"/> until the player has reached the offer's arena.</summary>
    public Label BuyOffObj;

    private vt_PlayerItem item = null!;
    private vt_PlayerItem? playerItem;
    private Action? buyAction;
    private bool isMax;

    public override EFormType Type => EFormType.ItemDetailInfoPopup_Itembook;

    public override void Show()
    {
        base.Show();
        Root!.ShowShadow(false, 0.2f);
    }

    /// <summary>From the item book, which shows what the piece can grow into.</summary>
    public void SetInfo(vt_PlayerItem offered, vt_PlayerItem? worn) =>
        initialize(UI_MESSAGE.EquipedItemLabel, ItemGrowth.MaximumOf(makeItemInfo(offered, BookRank, BestQuality)), worn);

    /// <summary>From the exchange.</summary>
    /// <param name="arena">From which on it can be had.</param>
    public void SetInfo(vt_PlayerItem offered, vt_PlayerItem? worn, int arena, l_Exchange entry, Action? buy)
    {
        initialize(UI_MESSAGE.BattleResultGetItem, makeItemInfo(offered, ShopRank, 0), worn);
        var isLocked = ArenaShowUtil.GetArenaId(Cache.Me.SelectedPlayer!.ArenaRank) < arena;
        (buyAction, Buy.Owner.IsActive, BuyOffObj.Owner.IsActive) = (buy, !isLocked, isLocked);
        BuyOffObj.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.DetailArenaNeeded, arena, entry.FragmentCount);
        ExchangeConfimPopup.ShowPrice(Buy.Below<PriceView>(true)!, entry);
    }

    /// <summary>From a box of mounts.</summary>
    /// <param name="isMountBox30">The cheaper box, whose mounts are one class short of the best.</param>
    public void SetInfo(vt_PlayerItem offered, vt_PlayerItem? worn, bool isMountBox30) =>
        initialize(UI_MESSAGE.BattleResultGetItem, makeItemInfo(offered, ShopRank, isMountBox30 ? BestQuality - 1 : BestQuality), worn);

    public void LeftItemDetailSetting() => ShowMine(grown: false);

    public void MaxInfo() => ShowMine(!isMax);

    public void CloseLeftInfo()
    {
        LeftSide.IsActive = false;
        myItemButton.IsOn = playerItem is not null;
        rightInfo.Show(playerItem, item);
    }

    public void BuyAction() => buyAction?.Invoke();

    private static vt_PlayerItem makeItemInfo(vt_PlayerItem offered, int rank, int quality)
    {
        var (best, row) = (vt_PlayerItem.CreateItem(offered.PlayerId, offered.ItemId, 1, false)!, offered.Item);
        (best.Rank, best.Quality) = (rank, quality);
        (best.BaseStatValue, best.BaseStatQuality) = (row.BaseOptionValueMax, 1);
        (best.NormalOptionType, best.NormalOptionValue, best.NormalOptionQuality) = (row.NormalOptionType, row.NormalOptionValueMax, 1);
        // Nobody gets more: options have no rolls, and begin at their first level.
        (best.SpecialOption01, best.SpecialOption02) = (row.SpecialOption1, row.SpecialOption2);
        return best;
    }

    private void initialize(UI_MESSAGE title, vt_PlayerItem offered, vt_PlayerItem? worn)
    {
        (TitleLabel.Text, item, playerItem) = (UIHelper.GetLocalSwitchUI(title), offered, worn);
        Buy.Owner.IsActive = BuyOffObj.Owner.IsActive = false;
        CloseLeftInfo();
    }

    private void ShowMine(bool grown)
    {
        if (playerItem is null) return;
        var mine = grown ? ItemGrowth.MaximumOf(playerItem) : playerItem;
        (isMax, LeftSide.IsActive, myItemButton.IsOn) = (grown, true, false);
        LeftHeading.Text = UIHelper.GetLocalSwitchUI(grown ? UI_MESSAGE.DetailGrown : UI_MESSAGE.DetailWorn);
        GrownLabel.Text = UIHelper.GetLocalSwitchUI(grown ? UI_MESSAGE.DetailAsItIs : UI_MESSAGE.FinalGrowthCompare);
        leftInfo.Show(null, mine);
        rightInfo.Show(mine, item);
    }
}
