namespace Game.Lobby;

/// <summary>One tab of the shop, as an event.</summary>
public sealed class EventModule_NewShop : EventModuleBase
{
    public UIDraggablePanel2 NormalScroll;

    private List<ShopProduct> lstProducts = [];
    private int tabId;

    public static EventModule_NewShop? Instance => Live<EventModule_NewShop>.Instance;
    public static bool IsAlive => Live<EventModule_NewShop>.IsAlive;

    public override void SetData()
    {
        Live<EventModule_NewShop>.Set(this);
        tabId = jsonObj.Number("tabid");
        RefreshData();
    }

    public override void Hide() => Live<EventModule_NewShop>.Release(this);

    /// <summary>The rows count down by the server's clock, so that is asked first.</summary>
    public void RefreshData() => AttendanceRpcHelper.CheckTime(this.Then<DateTime>(_ =>
    {
        SoundController.I.playOneShot("UI", "UI_Goods_Low", 0);
        lstProducts = ShopDataHelper.KnownOf(ShopDataHelper.TableOf(tabId));
        NormalScroll.Fill<ShopListItem>(lstProducts.Count, (row, index) => row.SetData(lstProducts[index], tabId));
    }));

    /// <summary>After a purchase. The list stays where the player has scrolled to.</summary>
    public void RefreshData(ShopTable table)
    {
        if (table.TabId != tabId) return;
        lstProducts = ShopDataHelper.KnownOf(table);
        NormalScroll.Refill(lstProducts.Count);
    }
}
