namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>
/// The shop: its tabs, and either a tab's products beside the chosen one, or the offers of the day. Open it by <see cref="OpenShop"/>.
/// </summary>
public sealed partial class ShopNewForm : BaseForm
{
    public ShopListTab2 ShopListTab;
    public ShopListDaily DailyTab;
    public SceneObject NormalListObj, DailyListObj;

    /// <summary>The products of each tab that this screen can show.</summary>
    public OrderedDictionary<int, List<ShopProduct>> ShopDic { get; } = [];

    public static ShopNewForm? Instance => Live<ShopNewForm>.Instance;
    public static bool IsAlive => Live<ShopNewForm>.IsAlive;

    public override EFormType Type => EFormType.ShopNewForm;
    public override UI_MESSAGE? TopBarTitle => UI_MESSAGE.TopBar_Shop;
    protected override bool AsksServer => true;

    public override void Show()
    {
        base.Show();
        Live<ShopNewForm>.Set(this);
        BgmUtil.PlayShopBgm();
        RequestWaitObj!.IsActive = true;
        NormalListObj.IsActive = DailyListObj.IsActive = false;
        foreach (var slot in TabList) slot.Owner.IsActive = false;
        DirectGoTab();
        if (Cache.Me.ShopDisplayResult is { } display && IsOutOfDate(display)) AskAnew();
    }

    /// <summary>Builds the screen from what the shop last offered, as soon as that is known.</summary>
    public void DirectGoTab()
    {
        if (Cache.Me.ShopDisplayResult is null) ShopRpcHelper.ProductDisplays();
        StartRoutine(WhenKnown());

        IEnumerator WhenKnown()
        {
            // The answer may be that of somebody else's request.
            while (Cache.Me.ShopDisplayResult is null) yield return null;
            Init(Cache.Me.ShopDisplayResult);
        }
    }

    /// <summary>What is shown has become old: a new day has begun, the free box is back, or the time of an offer is up.</summary>
    public void AskAnew() => ShopRpcHelper.ProductDisplays(this.ThenQuietly<ShopDisplayResult>(display =>
    {
        ShopDic.Clear();
        Init(display);
    }));

    /// <summary>A purchase, or new offers, have changed a tab.</summary>
    /// <param name="scrollAni">The list begins at its start again, as it also does when the bought product has left it.</param>
    public void RefreshData(ShopTable table, bool scrollAni)
    {
        KeepTable(table);
        if (l_Tab.Find(table.TabId) is not { } tab) return;
        var products = KnownOf(table);
        if (IsOfTheShop(tab) || ShopDic.ContainsKey(tab.TabId)) ShopDic[tab.TabId] = products;
        // The list may have been built anew behind the dialog, and the panel beside it shows another product then.
        if (buyPopup && Now(buyPopup.Product) is { } asked) buyPopup.Init(asked, buyItem, false);
        var found = Now(NormalListObj.IsActive ? ShopData : buyItem.OrNull()?.ShopItem);
        if (found is not null && NormalListObj.IsActive) RefreshCommonInfo(found);
        Refresh(tab.ViewPlace, scrollAni || found is null);

        ShopProduct? Now(ShopProduct? before) => products.Find(product => product.ProductId == before?.ProductId);
    }

    public void Refresh(ViewPlace viewplace, bool scrollAni)
    {
        SetTabNewActive();
        AttendanceRpcHelper.CheckTime(this.Then<DateTime>(_ =>
        {
            if (viewplace == ViewPlace.GoldenZone && DailyListObj.IsActive) DailyTab.OnRefresh(scrollAni);
            if (viewplace is ViewPlace.Normal or ViewPlace.Event && NormalListObj.IsActive) ShopListTab.OnRefresh(scrollAni);
        }));
    }

    public override void OnClose()
    {
        base.OnClose();
        Live<ShopNewForm>.Set(null);
        SelectTab = NoneSelect;
        ShopRpcHelper.ProductDisplays();
        LobbyArenaBoxUtil.RequestTimeBoxes();
    }

    private static bool IsOfTheShop(l_Tab tab) => tab.ViewPlace is ViewPlace.GoldenZone or ViewPlace.Normal;

    /// <summary>The mark on the shop's button tells of a free box.</summary>
    private static bool IsOutOfDate(ShopDisplayResult display) => display.Goldenzone <= ServerClock.Now
        || Cache.Me.newShop && (display.Tables ?? []).SelectMany(table => table.Products ?? []).Any(offer =>
            offer.Status == ProductStatus.SoldOut && GetProductData(offer.ProductId)?.ProductType == ProductType.FreeGacha);

    private void Init(ShopDisplayResult display)
    {
        RequestWaitObj!.IsActive = false;
        foreach (var table in display.Tables ?? [])
            if (l_Tab.Find(table.TabId) is { } tab && (IsOfTheShop(tab) || tab.DirectType == DirectType.Cash))
                ShopDic.TryAdd(table.TabId, KnownOf(table));
        SetTabList();
        SetTabNewActive();
        ClickTab();
    }
}
