namespace Game.Lobby;

/// <summary>More room in the bag, for gold bars.</summary>
public static class BagRoom
{
    public static int AddCount => Setting(SystemVariable.InventoryAddCount);
    public static int AddPrice => Setting(SystemVariable.InventoryAddPrice);

    public static bool CanGrow => Cache.Me.SelectedPlayer!.Inventory
        < Setting(SystemVariable.InventoryCount) + AddCount * Setting(SystemVariable.InventoryAddLimited);

    /// <summary>Tells the player how it went, or what he lacks.</summary>
    public static void Buy(Action? bought = null)
    {
        if (UIHelper.GetDifferenceGoods(ItemSubCategory.Goldbar, AddPrice) is var missing and > 0)
        {
            ShopDataHelper.ShowGoodsCharge(missing, ItemSubCategory.Goldbar);
            return;
        }
        InventoryRpcHelper.BuyInventorySlot(failure =>
        {
            RpcExceptionHandling.ShowCommonPopup(failure);
            if (failure is not null) return;
            AnalyticsUtil.TrackEvent("Extend_Inventory", 1, AddPrice);
            LobbyTopHud.Refresh();
            SimpleToastPopup.Tell(UI_MESSAGE.InvenAddSuccessToast, AddCount);
            bought?.Invoke();
        });
    }

    private static int Setting(SystemVariable name) => l_SystemVariable.GetData<int>(name);
}
