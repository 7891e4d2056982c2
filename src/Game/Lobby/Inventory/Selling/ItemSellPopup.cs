/*
 * Shows one thing with the price for a given count and sells it when OK is pressed. RegistSellInfo
 * sets the thing and the callback, OnOkButtonClicked sends the request, and OnClose forgets both.
 * Enchant materials are sold by item id, other things by their own unique id.
 */
namespace Game.Lobby;

/// <summary>Asks before one thing is sold, and names its price.</summary>
public sealed class ItemSellPopup : BaseDialog
{
    public Label sellPriceLabel;
    public Picture sellCoinTypeIcon;
    public CardSlot Card;

    private vt_PlayerItem? sellTargetItem;
    private Action? sellCallback;
    private bool isOnItsWay;

    public override EPopUpType Type => EPopUpType.SellPopup;

    /// <param name="sold">Without it the dialog stays open after the sale.</param>
    public void RegistSellInfo(vt_PlayerItem item, Action? sold, int count)
    {
        (sellTargetItem, sellCallback) = (item, sold);
        if (l_Item.Find(item.ItemId) is not { } row) return;
        Card.Show(item);
        if (ItemInfoParser.GetCoinIconName(row.SellCoinType) is { Length: > 0 } icon) UIHelper.ShowImage(sellCoinTypeIcon, icon);
        // Widened before multiplying, since 3,000,000 pieces at 1,000 coins make 3,000,000,000,
        // more than an int holds.
        sellPriceLabel.Text = $"{(long)count * row.SellCoinCount:N0}";
    }

    public void OnOkButtonClicked()
    {
        if (sellTargetItem is not { } item || isOnItsWay) return;
        isOnItsWay = true;
        var goOn = this.Then(() =>
        {
            // Read when the answer is handled, not at the press: closing meanwhile has cleared it,
            // so no callback and no second close follow.
            if (sellCallback is null) return;
            sellCallback();
            OnClose();
        });
        if (item.Item.SubCategory == ItemSubCategory.EnchantMaterial) InventoryRpcHelper.SellMaterialItem(item.ItemId, Answered);
        else InventoryRpcHelper.SellItem(item.ItemUiid, Answered);

        void Answered(Exception? failure)
        {
            // Cleared on failure too, or OK would stay dead after a refusal.
            isOnItsWay = false;
            goOn(failure);
        }
    }

    public override void OnClose()
    {
        (sellTargetItem, sellCallback) = (null, null);
        base.OnClose();
    }
}
