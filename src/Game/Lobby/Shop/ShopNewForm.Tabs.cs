namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>The main tabs, and the sub tabs that some of them have.</summary>
public sealed partial class ShopNewForm
{
    /// <summary>The tabs of which the server tells that they have something new.</summary>
    private const int MysteriousTab = 1, IndulgenceTab = 6;

    public TabInfo[] TabList = [];
    public UIDraggablePanel2 SubTabScroll;
    public SceneObject SubTabObj;

    /// <summary>Shows the tab that <see cref="SelectTab"/> names.</summary>
    public void ClickTab()
    {
        if (!ShopDic.ContainsKey(SelectTab)) AdmitEventTab();
        if (!ShopDic.ContainsKey(SelectTab)) SelectTab = ShopListTab2.GetFirstKeyIndex(ShopDic);
        var subTabs = SubTabsOf(SelectTab);
        // One that was chosen at an earlier visit may belong to another tab.
        if (!subTabs.Contains(SelectSubTab)) SelectSubTab = NoneSelect;
        TabSelectSetting(SelectTab);
        ShopRpcHelper.TableApproach(ShownTab);
        if (SelectTab == MysteriousTab) Cache.Me.newMysteriousShop = false;
        if (SelectTab == IndulgenceTab) Cache.Me.newIndulgenceShop = false;
        SetTabNewActive();

        var isDaily = SelectTab == DailyTabId;
        (DailyListObj.IsActive, NormalListObj.IsActive) = (isDaily, !isDaily);
        SubTabObj.IsActive = !isDaily && subTabs.Count > 0;
        if (SubTabObj.IsActive) SubTabScroll.Fill<ShopSubTabItem>(subTabs.Count, (row, i) => row.SetData(i, subTabs[i], ClickSubTab));
        if (isDaily) DailyTab.OnRefresh(true);
        else ClickSubTab();
    }

    public void ClickSubTab() => ShopListTab.OnRefresh(true);

    public void TabSelectSetting(int tabId)
    {
        foreach (var slot in TabList) slot.Require<Toggle>().Value = slot.TabId == tabId;
    }

    public void OnTabClick(int tabId)
    {
        if (tabId == SelectTab) return;
        (SelectSubTab, SelectbeforeTab, SelectTab) = (NoneSelect, SelectTab, tabId);
        ClickTab();
    }

    private static List<int> SubTabsOf(int tabId) =>
        [.. (l_Tab.Find(tabId)?.SubTab ?? "").Split(',', StringSplitOptions.RemoveEmptyEntries).Select(id => StringUtilEx.ToInt32(id))];

    /// <summary>The tab of an event is shown only to a player whom the event has led to it.</summary>
    private void AdmitEventTab()
    {
        if (l_Tab.Find(SelectTab)?.ViewPlace != ViewPlace.Event || TableOf(SelectTab) is not { } table) return;
        ShopDic[SelectTab] = KnownOf(table);
        SetTabList();
    }

    private void SetTabList()
    {
        var tabs = l_Tab.List.Where(tab => tab.ViewPlace != ViewPlace.None && tab.IsMainTab == 1 && ShopDic.ContainsKey(tab.TabId));
        var ids = tabs.OrderBy(tab => tab.Order).Select(tab => tab.TabId).ToList();
        foreach (var (i, slot) in TabList.Index())
        {
            slot.Owner.IsActive = i < ids.Count;
            if (i < ids.Count) slot.Bind(ids[i], FirstProductOf(ids[i]));
        }
    }

    private l_Product? FirstProductOf(int tabId) => SubTabsOf(tabId).Prepend(tabId)
        .SelectMany(id => ShopDic.GetValueOrDefault(id) ?? []).Select(offer => GetProductData(offer.ProductId)).FirstOrDefault();

    private void SetTabNewActive()
    {
        foreach (var slot in TabList)
            slot.NewObj.IsActive = slot.TabId switch
            {
                MysteriousTab => Cache.Me.newMysteriousShop,
                IndulgenceTab => Cache.Me.newIndulgenceShop,
                _ => false,
            };
    }

    /// <summary>The button of a main tab.</summary>
    public sealed class TabInfo : Component
    {
        public Label Title;
        public GameUITexture Goods;
        public SceneObject NewObj;

        public int TabId { get; private set; }

        /// <param name="first">Its picture stands for the tab.</param>
        public void Bind(int tabId, l_Product? first)
        {
            (TabId, Title.Text, Goods.Owner.IsActive) = (tabId, GetTabTilteStr(tabId), first is not null);
            if (first is not null) IconSetting(Goods, first);
        }

        public void OnPress() => this.Above<ShopNewForm>()!.OnTabClick(TabId);
    }
}
