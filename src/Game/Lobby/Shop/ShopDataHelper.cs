namespace Game.Lobby;

/// <summary>What every screen needs of the shop: the way to its tabs, its products and prices, and buying.</summary>
public static partial class ShopDataHelper
{
    public const int NoneSelect = 0;

    private const int FallbackTab = 1;

    /// <summary>Where the shop opens. Asking for a tab sets the sub tab, so ask right before opening.</summary>
    public static int SelectTab, SelectSubTab, SelectProductId;

    /// <summary>The tab or sub tab before the last change: a wanted product counts only until the player turns to another.</summary>
    public static int SelectbeforeTab;

    /// <summary>Runs once, when the shop has opened.</summary>
    public static Action? ShopCallback;

    /// <summary>The tab whose products are listed.</summary>
    public static int ShownTab => SelectSubTab != NoneSelect ? SelectSubTab : SelectTab;

    public static void OpenShop(int tabId = NoneSelect, int productId = NoneSelect)
    {
        (SelectTab, SelectProductId) = (tabId == NoneSelect ? GetFirstTabId() : tabId, productId);
        SelectbeforeTab = SelectTab;
        if (ShopNewForm.IsAlive)
        {
            ShopNewForm.Instance!.ClickTab();
        }
        else
        {
            UIManager.BaseScene!.ClearDialog();
            UIManager.BaseScene.ShowFormType(EFormType.ShopNewForm, false);
        }
        var opened = ShopCallback;
        ShopCallback = null;
        opened?.Invoke();
    }

    /// <summary>Opens the shop at something that it sells every day. None for what is to be had elsewhere.</summary>
    public static Action? WayTo(int? itemId) =>
        l_TabView.List.Find(row => row.BuyCount == 0 && row.Product.ItemId == itemId) is { } place
            ? () => OpenShop(GetShopMainTabIndex(place.TabId), place.Id)
            : null;

    public static int GetFirstTabId() =>
        l_Tab.List.Where(tab => tab.ViewPlace is ViewPlace.GoldenZone or ViewPlace.Normal).MinBy(tab => tab.Order)?.TabId ?? NoneSelect;

    /// <summary>The main tab that sells a currency; that of the gold bars for any but gold.</summary>
    public static int GetShopTabIndex(ItemSubCategory money)
    {
        if (money is not (ItemSubCategory.Gold or ItemSubCategory.Goldbar)) EngineLog.Write(LogKind.Warning, "subCategory default!");
        var goods = money == ItemSubCategory.Gold ? DirectType.Money : DirectType.Cash;
        if (TabOf(goods) is null) EngineLog.Write(LogKind.Error, "l_Tab is NULL!");
        return GetShopMainTabIndex(goods);
    }

    public static int GetShopMainTabIndex(DirectType goods)
    {
        if (TabOf(goods) is not { } tab) return FallbackTab;
        SelectSubTab = l_Tab.Find(tab.MainTab)?.IsMainTab == 1 ? tab.TabId : NoneSelect;
        return tab.MainTab;
    }

    /// <summary>A main tab opens at the first of its sub tabs.</summary>
    public static int GetShopMainTabIndex(int subTabId)
    {
        if (l_Tab.Find(subTabId) is not { } tab) return FallbackTab;
        if (tab.MainTab != subTabId || tab.IsMainTab != 1) SelectSubTab = subTabId;
        else SelectSubTab = int.TryParse(tab.SubTab.Split(',')[0], out var first) ? first : NoneSelect;
        return tab.MainTab;
    }

    public static string GetTabTilteStr(int tabId) => TabMessage.GetTabName(tabId).TabName;

    /// <summary>Whether the tab sells this currency.</summary>
    public static bool IsContainItemTab(int tabId, ItemSubCategory money)
    {
        if (ItemOf(money) is null) EngineLog.Write(LogKind.Error, "l_Item is NULL!");
        return IsOnTab(tabId, SellerOf(money));
    }

    /// <summary>Whether the tab takes this currency.</summary>
    public static bool IsSameMoneyType(int tabId, ItemSubCategory money) =>
        IsOnTab(tabId, l_Product.List.Find(row => row.MoneyType == money));

    public static l_Tab? TabOf(DirectType goods) => l_Tab.List.Find(tab => tab.DirectType == goods);

    /// <summary>Puts a tab's new table in the place of its old one, also in an event that shows it.</summary>
    public static void KeepTable(ShopTable table)
    {
        var tables = Cache.Me.ShopDisplayResult?.Tables ?? [];
        if (tables.FindIndex(known => known.TabId == table.TabId) is >= 0 and var index) tables[index] = table;
        EventModule_NewShop.Instance.OrNull()?.RefreshData(table);
        EventModule_OneGift.Instance.OrNull()?.RefreshData(table);
    }

    /// <summary>A purchase has changed a tab, also for the shop that is open.</summary>
    public static void TakeTable(ShopTable? table)
    {
        if (table is null) return;
        if (ShopNewForm.IsAlive) ShopNewForm.Instance!.RefreshData(table, false);
        else KeepTable(table);
    }

    /// <summary>A tab as the shop last told it.</summary>
    public static ShopTable? TableOf(int tabId) => Cache.Me.ShopDisplayResult?.Tables?.Find(table => table.TabId == tabId);

    /// <summary>What a tab offers. A server may sell what the tables do not know yet.</summary>
    public static List<ShopProduct> KnownOf(ShopTable? table) =>
        table?.Products?.FindAll(offer => GetProductData(offer.ProductId) is not null) ?? [];

    private static bool IsOnTab(int tabId, l_Product? product) =>
        l_TabView.List.Exists(row => row.Id == product?.ProductId && row.TabId == tabId);
}
