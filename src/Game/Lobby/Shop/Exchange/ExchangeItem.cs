/*
 * Draws one cell of the exchange grid and carries a press through to the purchase. SetExchangeItem
 * keeps the tab, the entry and the arena filter for the presses that follow. ClickItem opens the
 * details with ClickBuy as their buy action, ClickBuy opens the confirmation, and its answer runs
 * BuyAction. That sends the request and then reveals the items, or lets the player answer again
 * after a failure.
 */
namespace Game.Lobby;

/// <summary>A cell of the exchange: a piece and its price in fragments, or nothing.</summary>
public sealed class ExchangeItem : UIScrollListBase
{
    public CardSlot ItemCardPosition;
    public PriceView Price;
    /// <summary>The button, and what covers it while the player's arena is too low.</summary>
    public SceneObject BuyBtnObj, BuyOffObj;
    public Label BuyOffLabel;
    /// <summary>All of it: an empty cell only keeps its place.</summary>
    public SceneObject Filled;

    private ExchangeEquipTab _parent = null!;
    private ExchangeEquipTab.ExchangeBook? _exchangeBook;
    /// <summary>
    /// Holds the arena filter, not the cell's place in the list.
    /// </summary>
    private int _index;

    /// <param name="filter">The arena whose entries are shown.</param>
    public void SetExchangeItem(ExchangeEquipTab parent, ExchangeEquipTab.ExchangeBook? cell, int filter)
    {
        _parent = parent;
        _exchangeBook = cell;
        _index = filter;
        Filled.IsActive = cell is not null;
        if (cell is null) return;
        // A player in arena 3 gets the cover under filter 4, but the button under filter 3.
        BuyOffObj.IsActive = ArenaShowUtil.GetArenaId(Cache.Me.SelectedPlayer!.ArenaRank) < filter;
        BuyBtnObj.IsActive = !BuyOffObj.IsActive;
        BuyOffLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ExchangeFromArena, filter);
        ItemCardPosition.Show(cell.Item);
        ExchangeConfimPopup.ShowPrice(Price, cell.Exchange);
    }

    public void ClickItem()
    {
        if (_exchangeBook is not { } cell) return;
        // The look gives the item id worn for this kind of gear; worn is null when no equipped
        // item has that id.
        var wornId = _parent.GetPlayerLook.GetItemId(ExchangeEquipTab.GetItemBookType(cell.Item.Item));
        var worn = Cache.Me.SelectedPlayerEquipItem.Find(item => item.ItemId == wornId);
        if (UIManager.BaseScene!.ShowFormType(EFormType.ItemDetailInfoPopup_Itembook, true) is ItemDetailInfoPopup_Itembook details)
            details.SetInfo(cell.Item, worn, _index, cell.Exchange, ClickBuy);
    }

    public void ClickBuy()
    {
        // The entry is taken out now, because a refill may give this row another one before the
        // player answers.
        if (_exchangeBook is not { Exchange: var entry }) return;
        var popup = UIManager.BaseScene!.ShowPopUpType<ExchangeConfimPopup>(EPopUpType.ExchangeConfimPopup);
        if (popup) popup.Init(entry, () => BuyAction(entry, popup));
    }

    private void BuyAction(l_Exchange entry, ExchangeConfimPopup popup)
    {
        // During the tutorial no purchase is sent: a prepared item is revealed, and closing it
        // tells the tutorial to go on.
        if (TutorialManager.I.IsPlaying)
        {
            popup.OnClose();
            ShopGatchyaPopup.Reveal([TutorialUIBase.MakeWeaponTutorialData(entry.ShowItemId)], entry.ShowItemId,
                static () => TutorialManager.I.Tell(LessonSignal.CloseToast));
            return;
        }
        // Taken before the request, so that the answer refills the tab that was bought from,
        // whatever the row holds by then.
        var tab = _parent;
        InventoryRpcHelper.BuyExchangeItem(entry.Id, (items, failure) =>
        {
            if (failure is not null)
            {
                popup.OrNull()?.AskAgain();
                RpcExceptionHandling.ShowCommonPopup(failure);
                return;
            }
            popup.OrNull()?.OnClose();
            ShopGatchyaPopup.Reveal(items, entry.ItemId, () =>
            {
                // Fewer fragments make other prices too high.
                UIManager.BaseScene.OrNull()?.topHud.OrNull()?.UpdateEnergyInfo(() => tab.OrNull()?.ContentScroll.Refill());
                InventoryRpcHelper.GetInventoryItem();
            });
        });
    }
}
