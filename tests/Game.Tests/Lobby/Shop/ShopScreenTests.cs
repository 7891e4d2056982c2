namespace Game.Tests;

public sealed class ShopScreenTests : InLobbyTest
{
    private const int Boxes = 1, Provisions = 2, Today = 3, GoldBars = 4, Packs = 6, Festival = 7, Gold = 8;
    private const int Gear = 9, Weapons = 10, Clothes = 11;
    private const int TravellersBox = 101, FreeBox = 103, TravellersLoad = 104, Dumplings = 201;

    private static ShopNewForm Shop => ShopNewForm.Instance!;
    private static ShopItemBuyPopup? Question => Scenes.All<ShopItemBuyPopup>().FirstOrDefault(dialog => dialog.IsShow);
    private static ShopGatchyaPopup? Box => Scenes.First<ShopGatchyaPopup>();

    [Fact]
    public void A_double_press_buys_one_box_and_one_more_costs_the_same()
    {
        Enter(Boxes, TravellersBox);
        Shop.OnBuy();
        var question = Question!;
        question.OnBuy();
        question.OnBuy();
        Pass(0.5f);
        Box!.OnSkip();
        Pass(0.6f);
        var first = Box;
        first.OnReBuy();
        first.OnReBuy();
        Pass(0.5f);
        var price = l_Product.Find(TravellersBox)!.MoneyAmount;
        Assert.Equal((2, 100_000 - 2 * price), (Server.CallsOf("Buy").Count, Cache.Me.SelectedPlayer!.Gold));
        Assert.True(Box.Alive() && Box != first);
    }

    [Fact]
    public void The_free_box_is_opened_without_a_question_and_then_sold_out()
    {
        Enter(Boxes, FreeBox);
        Shop.OnBuy();
        Assert.Null(Question);
        Pass(0.5f);
        Box!.OnSkip();
        Pass(0.6f);
        Assert.Equal((true, true), (Box.OkButtonObj.IsActive, Shop.CommonItemBuyPopup.DisableButton.IsActive));
    }

    [Fact]
    public void A_limited_product_keeps_its_dialog_which_recovers_from_a_refusal()
    {
        LoadTexts();
        Enter(Provisions, Dumplings);
        (Shop.ShopData!.Stock, Shop.ShopData.Sales) = (3, 1);
        var row = Shop.ShopListTab.NormalScroll.Rows<ShopListItemSmall>().First(row => row.ShopItem == Shop.ShopData);
        row.Refresh();
        Server.Next("Buy").Refuse(ContentsErrorCode.ShopProductExceedBuyCount);
        Shop.OnBuy();
        Assert.Equal(("1 of 3 bought", "1 of 3 bought"), (Question!.BuyCountLabel.Text, row.StockLabel.Text));
        Question.OnBuy();
        Assert.True(Question.BuyingButton.IsActive);
        Pass(0.5f);
        Assert.True(Question.PriceButton.IsActive);
    }

    [Fact]
    public void A_dialog_keeps_its_product_when_the_list_behind_it_is_built_anew()
    {
        Enter(Provisions);
        var wanted = Shop.ShopDic[Provisions][2];
        wanted.Stock = 3;
        Shop.SetCommomInfo(wanted, null);
        Shop.OnBuy();
        Shop.AskAnew();
        Pass(0.5f);
        Question!.OnBuy();
        Pass(0.5f);
        Assert.Equal(wanted.ProductId, Question!.Product.ProductId);
    }

    [Fact]
    public void Too_little_gold_leads_to_its_tab_and_real_money_buys_nothing()
    {
        Enter(Gear);
        Cache.Me.SelectedPlayer!.Gold = 10;
        Shop.OnBuy();
        Assert.Equal((Gold, false), (ShopDataHelper.ShownTab, Question.Alive()));

        Shop.OnTabClick(GoldBars);
        Shop.OnBuy();
        Pass(0.5f);
        Assert.StartsWith(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopNoStore), Shop.CommonItemBuyPopup.DescLabel.Text);
        Assert.Equal((0, true), (Server.CallsOf("Buy").Count, ShopDataHelper.IsMarketCodeEmpty()));
    }

    [Fact]
    public void The_tab_of_an_event_is_there_only_for_whom_the_event_has_sent()
    {
        Enter(Boxes);
        Assert.DoesNotContain(Shop.TabList, slot => slot.TabId == Festival);
        Enter(ShopDataHelper.GetShopMainTabIndex(DirectType.EventCoin));
        Assert.Equal(Festival, Assert.Single(Shop.TabList, slot => slot.Require<Toggle>().Value).TabId);
        Buy();
        Assert.Equal((20, 1), (Cache.Me.SelectedPlayer!.EventCoin, Shop.ShopData!.Sales));
        Enter(99);
        Assert.Equal(Boxes, ShopDataHelper.ShownTab);
    }

    [Fact]
    public void A_tab_with_news_is_marked_until_it_is_opened()
    {
        Enter(Packs);
        Cache.Me.newMysteriousShop = Cache.Me.newIndulgenceShop = true;
        Shop.OnTabClick(Boxes);
        Assert.Equal((false, true), (Cache.Me.newMysteriousShop, Cache.Me.newIndulgenceShop));
        Assert.Equal(Packs, Assert.Single(Shop.TabList, slot => slot.NewObj.IsActive).TabId);
    }

    [Fact]
    public void What_the_tables_do_not_know_is_not_offered()
    {
        Enter(Boxes);
        Shop.RefreshData(new() { TabId = Boxes, Products = [new() { ProductId = 99_999 }, .. Shop.ShopDic[Boxes]] }, true);
        Pass(0.5f);
        Assert.Equal(FreeBox, Shop.ShopData!.ProductId);
    }

    [Fact]
    public void What_is_cheaper_shows_both_prices()
    {
        Enter(Boxes, TravellersLoad);
        var price = Shop.CommonItemBuyPopup.Price;
        Assert.Equal(("4,000", "4,500"), (price.Sum.Text, price.Before.Text));
    }

    [Fact]
    public void Scrolling_keeps_the_choice_and_a_sub_tab_does_not_outlast_its_visit()
    {
        LoadTexts();
        Enter(Gear);
        Assert.Equal(Weapons, ShopDataHelper.ShownTab);
        var list = Shop.ShopListTab.NormalScroll;
        list.Rows<ShopListItemSmall>().ElementAt(1).OnClickItem();
        var chosen = Shop.ShopData;
        list.SetDragAmount(0, 1);
        list.SetDragAmount(0, 0);
        Assert.Same(chosen, Assert.Single(list.Rows<ShopListItemSmall>(), row => row.toggle.Value).ShopItem);
        Assert.Same(chosen, Shop.ShopData);

        Shop.SubTabScroll.Rows<ShopSubTabItem>().ElementAt(1).OnSubTabToggleClick();
        Assert.Equal(Clothes, ShopDataHelper.ShownTab);
        var offered = l_Item.Find(ShopDataHelper.GetProductData(Shop.ShopData!.ProductId)!.ItemId)!;
        Assert.Contains(UIHelper.GetStatValueText(offered.NormalOptionType, offered.NormalOptionValueMax),
            Shop.CommonItemBuyPopup.DescLabel.Text);
        Root.ShowFormType(EFormType.LeisureModeForm, true);
        Enter(0);
        Assert.Equal(FreeBox, Shop.ShopData!.ProductId);
    }

    [Fact]
    public void New_offers_cost_more_each_time_not_just_before_midnight_and_then_come_by_themselves()
    {
        Enter(Today);
        var offers = Shop.ShopDic[Today].ConvertAll(offer => offer.ProductId);
        Shop.OnRefreshGoldenZone();
        Pass(0.5f);
        Assert.NotEqual(offers, Shop.ShopDic[Today].ConvertAll(offer => offer.ProductId));
        Assert.Equal((990, 20), (Cache.Me.TotalCash, ShopNewForm.GetPriceRefreshGoldenZone()));

        Cache.Me.ShopDisplayResult!.Goldenzone = ServerClock.Now.AddSeconds(2);
        Shop.ClickTab();
        Server.Calls.Clear();
        Shop.OnRefreshGoldenZone();
        Pass(4);
        Assert.Equal((0, 1), (Server.CallsOf("TableRefresh").Count, Server.CallsOf("ProductDisplays").Count));
    }

    [Fact]
    public void A_day_that_begins_behind_another_tab_brings_new_offers_once()
    {
        Enter(Boxes);
        Cache.Me.ShopDisplayResult!.Goldenzone = ServerClock.Now.AddSeconds(-1);
        Server.Every("ProductDisplays").Answer(Cache.Me.ShopDisplayResult);
        Server.Calls.Clear();
        Enter(Today);
        Pass(2);
        Assert.Single(Server.CallsOf("ProductDisplays"));
    }

    [Fact]
    public void The_server_says_what_becomes_of_an_offer_whose_time_is_up()
    {
        Enter(Provisions);
        var offer = Shop.ShopDic[Provisions][0];
        offer.Limited = ServerClock.Now.AddSeconds(2);
        Shop.ShopListTab.OnRefresh(true);
        Server.Calls.Clear();
        Pass(6);
        Assert.Single(Server.CallsOf("ProductDisplays"));
        Assert.NotSame(offer, Shop.ShopData);
    }

    [Fact]
    public void The_exchange_takes_its_fragments_once_and_asks_again_after_a_refusal()
    {
        var tab = Open<ExchangeForm>(EFormType.ExchangeForm).Below<ExchangeEquipTab>()!;
        Assert.Equal((false, true), (tab.ShowLeftArrow.IsActive, tab.ShowRightArrow.IsActive));
        tab.ContentScroll.Rows<ExchangeItem>().ElementAt(1).ClickItem();
        Pass(0.6f);
        Scenes.First<ItemDetailInfoPopup_Itembook>()!.Buy.OnClick();
        var question = Scenes.First<ExchangeConfimPopup>()!;
        Assert.Equal(LocalSwitch.GetLocalItemMessage(l_Exchange.List[0].ItemId).Name, question.NameLabel.Text);
        question.ClickBuy();
        Pass(0.5f);
        Player.Rider.Player.FragmentCount = 70;
        question.ClickBuy();
        question.ClickBuy();
        Pass(0.5f);
        Host.PassBox();
        Pass(0.5f);
        var offer = l_Exchange.List[0];
        Assert.Equal(70 - offer.FragmentCount, Cache.Me.SelectedPlayer!.FragmentCount);
        Assert.Contains(Cache.Me.ListPlayerItem, item => item.ItemId == offer.ItemId);
    }

    [Theory, InlineData("135", "1-3-5"), InlineData("42", "---4--2---"), InlineData("000000", "000000----"), InlineData("55", "----5----5")]
    public void Entries_of_the_exchange_stand_in_their_columns(string positions, string grid) => Assert.Equal(grid, string.Concat(
        ColumnGrid.Arrange(positions.Select(digit => $"{digit}"), int.Parse).Select(cell => cell ?? "-")));

    [Theory]
    [InlineData(0, 0, true, false), InlineData(1, 0, false, false), InlineData(1, 1, false, true), InlineData(1, 2, true, false)]
    public void A_day_is_locked_until_it_is_reached_and_marked_until_it_is_claimed(int status, int day, bool isLocked, bool isMarked)
    {
        var tab = Row<ShopSubTabItem>();
        tab.SetPayActTopTabData(2117, day, new() { ActivityStatus = status, CanGetDays = 2, HaveGetDays = "0;0;0" }, _ => { });
        Assert.Equal((isLocked, isMarked), (tab.TopLockObj.IsActive, tab.NewMarkObj.IsActive));
    }

    [Fact]
    public void A_row_of_packages_hands_over_each_product_once()
    {
        var (row, count) = (Row<ShopPackageListItem>(), 0);
        row.SetData(Gold, 0, null);
        row.SetData(Gold, 1, (_, products) => count = products.Count);
        row.OnClick();
        Assert.Equal(3, count);
    }

    [Fact]
    public void The_row_of_an_event_can_be_pressed_again_after_Back()
    {
        var row = Row<ShopListItem>();
        row.SetData(new() { ProductId = Dumplings, Status = ProductStatus.Normal }, -1);
        row.OnBuy();
        Assert.True(row.ButtonBuying.IsActive);
        Root.BackDialog();
        Assert.True(row.ButtonGoldBuy.IsActive);
    }

    [Fact]
    public void Nothing_sells_for_more_than_it_costs() => Assert.All(
        l_Product.List.Where(product => product.MoneyType == ItemSubCategory.Gold && product.ProductType == ProductType.Normal),
        product => Assert.True(l_Item.Find(product.ItemId)!.SellCoinCount * product.ItemCount <= product.MoneyAmount));

    private T Row<T>() where T : Component =>
        SceneObjectAllocator.AllocatePool(typeof(T).Name, "newui.assetbundle", Root.Transform)!.Require<T>();

    private void Enter(int tab, int product = 0)
    {
        ShopDataHelper.OpenShop(tab, product);
        Pass(0.5f);
    }

    private void Buy()
    {
        Shop.OnBuy();
        Question!.OnBuy();
        Pass(0.5f);
    }
}
