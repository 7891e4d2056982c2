namespace Game.Tests;

public class ShopTabTests : GameTest
{
    private const int Untouched = 99;

    public ShopTabTests()
    {
        l_Tab.List =
        [
            new() { TabId = 2, MainTab = 2, IsMainTab = 1, SubTab = "5,6", Order = 3, ViewPlace = ViewPlace.Normal },
            new() { TabId = 3, MainTab = 3, IsMainTab = 1, SubTab = "", Order = 2, ViewPlace = ViewPlace.GoldenZone },
            new() { TabId = 4, MainTab = 4, Order = 1, ViewPlace = ViewPlace.Event, DirectType = DirectType.Cash },
            new() { TabId = 6, MainTab = 2, DirectType = DirectType.Money },
        ];
        ShopDataHelper.SelectSubTab = Untouched;
    }

    [Theory, InlineData(2, 2, 5), InlineData(3, 3, 0), InlineData(4, 4, 4), InlineData(6, 2, 6), InlineData(7, 1, Untouched)]
    public void A_tab_opens_under_its_main_tab(int tab, int main, int sub) =>
        Assert.Equal((main, sub), (ShopDataHelper.GetShopMainTabIndex(tab), ShopDataHelper.SelectSubTab));

    [Theory, InlineData(ItemSubCategory.Gold, 2, 6), InlineData(ItemSubCategory.Goldbar, 4, 0)]
    public void Missing_money_leads_to_the_tab_that_sells_it(ItemSubCategory money, int main, int sub) =>
        Assert.Equal((main, sub), (ShopDataHelper.GetShopTabIndex(money), ShopDataHelper.SelectSubTab));

    [Fact]
    public void The_shop_does_not_begin_with_an_event() => Assert.Equal(3, ShopDataHelper.GetFirstTabId());
}
