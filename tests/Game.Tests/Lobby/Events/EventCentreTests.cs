namespace Game.Tests;

using static EventModulePopup;

public sealed class EventCentreTests : EventCentreTest
{
    [Fact]
    public void A_day_is_claimed_once_and_the_next_one_after_midnight()
    {
        var page = Open<EventModule_OldPlayer>();
        Due().Click_Receive();
        Due().Click_Receive();
        Pass(0.5f);
        Assert.Equal((1, 1100, 1100), (Actions, Bars, Cache.Me.TotalCash));
        Assert.DoesNotContain(page.scroll_RewardItem.Rows<EventDayItem>(), day => day.obj_OnBtn.IsActive);

        Host.SkipTo(Clock.Local.Date.AddDays(1).AddSeconds(-1));
        Server.Calls.Clear();
        Pass(4);
        Assert.Equal((1, 1), (Server.CallsOf("GetEventList").Count, Due().ListItem!.Index));

        EventDayItem Due() => page.scroll_RewardItem.Rows<EventDayItem>().Single(day => day.obj_OnBtn.IsActive);
    }

    [Fact]
    public void A_refused_claim_is_not_told_as_a_success_and_can_be_tried_again()
    {
        var page = Open<EventModule_AttProduct>(EventTypeEnum.GiftBag);
        Server.Next("ActionEvent").Refuse();
        page.Click_Receive();
        Pass(0.5f);
        Assert.False(Scenes.First<SimpleToastPopup>().Alive());

        page.Click_Buy();
        Scenes.First<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        Pass(1);
        Assert.Equal((1000 - l_Product.Find(Festival.DailyPurse)!.MoneyAmount + 50, true), (Bars, page.obj_OffState!.IsActive));
    }

    [Fact]
    public void An_event_ends_at_its_latest_end_and_then_takes_nothing()
    {
        var lottery = Running("Gacha");
        lottery.End = Clock.Local.AddMinutes(1);
        var page = Open<EventModule_Gacha>();
        lottery.End = Clock.Local.AddMinutes(2);
        Centre.RefreshSchedule();
        Pass(0.5f);
        Host.SkipTo(lottery.End.AddSeconds(-5));
        Pass(1);
        Assert.False(page.obj_EndState!.IsActive);
        Pass(5);
        page.Click_RequestActionItem(0);
        Pass(0.5f);
        Assert.Equal((true, 0), (page.obj_EndState.IsActive, Actions));
    }

    [Fact]
    public void The_lottery_shows_the_win_where_the_player_chose_until_the_draws_are_used_up()
    {
        var page = Open<EventModule_Gacha>();
        var chests = page.Chests.AllBelow<Event_GachaItem>().ToList();
        for (var chosen = 0; chosen < 3; chosen++)
        {
            var gold = Player.Rider.Player.Gold;
            chests[chosen].Click_EventRequest();
            chests[4].Click_EventRequest();
            Pass(0.5f);
            Assert.Equal($"{Player.Rider.Player.Gold - gold:n0}", chests[chosen].label_Money.Sum.Text);
            Assert.Equal(chests[chosen], chests.Single(chest => chest.obj_Selected.IsActive));
            page.Click_Refresh();
        }
        Assert.Equal((1000 - 10 - 15 - 22, true, "22"), (Bars, page.obj_EndGacha.IsActive, chests[0].label_Money.Sum.Text));
    }

    [Fact]
    public void A_box_is_drawn_only_with_enough_money_and_then_shown()
    {
        var page = Open<EventModule_Gacha2>(EventTypeEnum.SuperBox);
        Cache.Me.SelectedPlayer!.Gold = 899;
        page.Click_Price1();
        Assert.True(Scenes.First<Popup_IconLabelPopup>().Alive());
        page.Click_Price2();
        Pass(2);
        Assert.Equal((1, "940", "90"), (Actions, Centre.GoldBars.Text, page.Second.obj_OnButton.Sum.Text));
        Assert.True(Scenes.First<ShopGatchyaPopup>().Alive());
    }

    [Fact]
    public void A_box_may_cost_a_thing_that_only_the_server_counts()
    {
        var page = Open<EventModule_Gacha2>(EventTypeEnum.SuperBox);
        var price = page.First.obj_OnButton;
        var draw = new EventDraw(new() { costType = 531, baseCost = 5 }, new());
        draw.ShowPrice(price, 0);
        Assert.Equal((true, true, false), (draw.CanPay(), price.Coin.Owner.IsActive, price.Sum.Colour == price.Lacking));
        // Who lacks it hears that from the server.
        Server.Next("ActionEvent").Refuse();
        page.Click_Price2();
        Pass(0.5f);
        Assert.True(Scenes.First<Popup_LabelOnlyPopup>().Alive());
    }

    [Fact]
    public void Coins_are_bought_in_the_centre_and_spent_at_the_stall()
    {
        Open<EventModule_Gacha2>(EventTypeEnum.SuperBox);
        Centre.EventCoinPlus();
        Pass(0.5f);
        Scenes.First<Popup_LabelOnlyPopup>()!.Click_ButtonOK();
        Pass(2);
        var coins = Player.Rider.Player.EventCoin;
        Assert.Equal($"{coins}", Centre.EventCoins.Text);

        var stall = Open<EventModule_Shop>();
        var ware = stall.scroll_List.Rows<ShopListItem>().First();
        ware.OnBuy();
        Scenes.First<ShopItemBuyPopup>()!.OnBuy();
        Pass(1);
        Assert.Equal(($"{coins - 2}", 1), (stall.label_eventCoin.Text, ware.ShopItem!.Sales));
    }

    [Fact]
    public void All_tasks_are_claimed_at_once_but_for_the_one_that_counts_them()
    {
        foreach (var task in l_AchievementEvent.List) Player.Rider.Deeds.Count(task.Code, task.Data);
        var page = Open<EventModule_Quest>();
        page.OneClick();
        page.OneClick();
        Pass(1);
        Assert.Single(Server.CallsOf("CompensateAchieveEventList"));
        Assert.Equal((1, false), (Player.Service<EventService>().RewardsWaiting, page.ClaimAll.IsOn));
    }

    [Theory]
    [InlineData(""), InlineData("{"), InlineData("[1]")]
    [InlineData("""
        {"remaintime":9e99,"attDate":-7,"pid":"x","tabid":99,"costId":[],"specific":{"products":[null]},"pids":[1,{}],"notice":"file:///",
         "gacha":{"box":{"list":7},"progress":{}},"rechargeCount":1.5,"attJoinCondition":3,"titleInfo":99999,"endtime":{}}
        """)]
    [InlineData("""
        {"attDate":999,"pids":[1],"GoldEventBDetailName":"GameClosePopup",
         "gacha":{"box":{"list":[{"boxItemId":5555},{"baseCost":-1}]},"progress":[{"id":5555,"state":3,"lotto":9}]}}
        """)]
    public void Every_page_stands_senseless_settings(string settings)
    {
        var events = Player.Service<EventService>().GetEventList();
        events.ForEach(element => (element.Extension, element.EvtType, element.RewardId) = (settings, 0, -1));
        Server.Next("GetEventList").Answer(events);
        CreateEventPopup(EventTypeEnum.Event);
        Pass(0.5f);
        Assert.NotEmpty(Centre.Events);
        foreach (var element in Centre.Events)
        {
            Centre.ShowEvent(element.EventId);
            Pass(0.2f);
            (Centre.Module as EventModule_Gacha2).OrNull()?.Click_OpenGachaInfo();
            Assert.True(Centre.Module!.Owner.IsActive, element.PrefabName);
        }
    }

    [Fact]
    public void Events_without_a_page_lose_their_tabs()
    {
        var events = Player.Service<EventService>().GetEventList().FindAll(element => element.EventId is >= 1 and <= 4);
        (events[0].PrefabName, events[1].PrefabName, events[2].PrefabName) = ("Unknown", "GameClosePopup", " EventModule_Shop ");
        Server.Next("GetEventList").Answer(events);
        CreateEventPopup(EventTypeEnum.Event);
        Pass(0.5f);
        Assert.Equal(2, Centre._scroll.ItemCount);
        Assert.IsType<EventModule_Shop>(Centre.Module);
    }

    [Theory]
    [InlineData(false, 1, EventTypeEnum.GiftBag), InlineData(true, 1, EventTypeEnum.SuperBox), InlineData(true, 0, null)]
    public void Only_the_first_centre_leads_on_to_offers(bool areGiftsOff, short arena, EventTypeEnum? next)
    {
        Open<EventModule_Basic>();
        Cache.Me.SelectedPlayer!.ArenaRank = arena;
        EventPopupBase.SetNotOpenPopup(EPopUpType.GiftBagPopup, areGiftsOff);
        Centre.OnBack();
        Assert.Equal(next, IsAlive ? eventTypeEnum : null);
        Instance.OrNull()?.OnBack();
        Assert.False(IsAlive);
    }

    [Theory, InlineData(322, EventTypeEnum.SuperBox), InlineData(306, null)]
    public void A_group_in_which_nothing_runs_is_passed_over(int running, EventTypeEnum? next)
    {
        var events = Player.Service<EventService>().GetEventList().FindAll(element => element.EvtType == running || element.EvtType == 306);
        Server.Every("GetEventList").Answer(events);
        CreateEventPopup(EventTypeEnum.Event);
        Pass(0.5f);
        Centre.OnBack();
        Assert.Equal(next, IsAlive ? eventTypeEnum : null);
    }

    [Fact]
    public void No_offer_covers_the_shop_that_the_centre_leads_to()
    {
        Open<EventModule_Basic>();
        Centre.EventCoinShopOpen();
        Pass(1);
        Assert.Equal((true, false), (ShopNewForm.IsAlive, IsAlive));
    }

    [Theory, InlineData("Raid", EFormType.WorldRaidReadyForm2), InlineData("Survival", EFormType.SurvivalForm)]
    public void The_centre_makes_way_for_the_fight_that_it_leads_to(string kind, EFormType screen)
    {
        Open<EventModule_Basic>();
        Centre.ShowEvent(Running(kind).Id);
        ((EventModule_Raid)Centre.Module!).ClickRaid();
        Pass(1);
        Assert.Equal((screen, false), (Root.currentForm!.Type, IsAlive));
    }
}
