namespace Game.Lobby;

/// <summary>A single product of the shop.</summary>
public sealed class EventModule_OneGift : EventModuleBase
{
    public EventShowcase Showcase;
    public PriceView ButtonPossible;
    /// <summary>Stands in the button's place, and says why.</summary>
    public Label ButtonImPossible;

    private ShopProduct? ShopData;
    private int pid, tabId;

    public static EventModule_OneGift? Instance => Live<EventModule_OneGift>.Instance;
    public static bool IsAlive => Live<EventModule_OneGift>.IsAlive;

    public override void SetData()
    {
        Live<EventModule_OneGift>.Set(this);
        pid = jsonObj.At("specific").ListOf<EventSpecificProduct>("products").FirstOrDefault()?.pid ?? 0;
        tabId = jsonObj.Number("tabid");
        Showcase.ShowProduct(pid);
        RefreshData(ShopDataHelper.TableOf(tabId) ?? new() { TabId = tabId });
    }

    /// <summary>A product that the table lacks counts as ended.</summary>
    public void RefreshData(ShopTable table)
    {
        if (table.TabId != tabId) return;
        ShopData = table.Products?.Find(offer => offer.ProductId == pid);
        var status = ShopData?.Status ?? ProductStatus.Ended;
        ShowPrice(ButtonPossible, pid, ShopData);
        ButtonPossible.Owner.IsActive &= status == ProductStatus.Normal;
        ButtonImPossible.Text = ShopDataHelper.GetBuyString(status);
        ButtonImPossible.Transform.Parent!.Owner.IsActive = status != ProductStatus.Normal;
    }

    public void Click_Buy() => OnBuy(pid, ShopData);

    private sealed record EventSpecificProduct(int pid);
}
