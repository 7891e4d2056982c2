namespace Game.Lobby;

/// <summary>Sells several things with one request, one sale at a time.</summary>
public sealed class ItemSale
{
    private bool isOnItsWay;

    /// <summary>Tells of a refusal. The bag is read anew even if the seller's screen has closed meanwhile.</summary>
    /// <param name="sold">Runs after that reading, however it ended.</param>
    public void Send(IEnumerable<vt_PlayerItem> items, Action sold)
    {
        List<long> uiids = [.. items.Select(item => item.ItemUiid)];
        if (isOnItsWay || uiids.Count == 0) return;
        isOnItsWay = true;
        InventoryRpcHelper.SellItemList(uiids, failure =>
        {
            if (failure is not null)
            {
                isOnItsWay = false;
                RpcExceptionHandling.ShowCommonPopup(failure);
                return;
            }
            InventoryRpcHelper.GetInventoryItem(outdated =>
            {
                isOnItsWay = false;
                sold();
                RpcExceptionHandling.ShowCommonPopup(outdated);
            });
        });
    }
}
