namespace Game.Tests;

public class StoreOfferTests : PurchaseTest
{
    private const string Claim = "GetRechargeActivityReward";

    private RechargeService Purchases => Player.Service<RechargeService>();
    private List<(object?, object?)> Claims => Server.CallsOf(Claim).ConvertAll(call => (call.Values[0], call.Values[1]));

    [Fact]
    public void The_thanks_for_a_first_purchase_are_claimed_day_by_day_and_once()
    {
        var thanks = Open<PayFirstPopup>(EPopUpType.PayFirstPopup);
        Assert.Equal(["shop", "shop", "shop"], Days());
        thanks.OnClose();
        Buy("goldbars.3");
        thanks = Open<PayFirstPopup>(EPopUpType.PayFirstPopup);
        Assert.Equal(["claim", "claim", "wait"], Days());

        thanks.DayAction(1);
        thanks.OneClick();
        thanks.OneClick();
        thanks.DayAction(0);
        Pass(1);
        Assert.Equal([(1, 2)], Claims);
        Assert.Equal(["claim", "taken", "wait"], Days());
        thanks.OnClickSecondTier();
        Assert.Equal(["shop", "shop", "shop"], Days());

        List<string> Days() => [.. Enumerable.Range(0, 3).Select(day =>
        {
            thanks.DayAction(day);
            var isTaken = thanks.OneClickLabel.Text == UIHelper.GetLocalSwitchUI(UI_MESSAGE.StageAlreadyReceive);
            return thanks.GotoShopObj.IsActive ? "shop" : thanks.OneClickObj.IsActive ? "claim" : isTaken ? "taken" : "wait";
        })];
    }

    [Fact]
    public void The_wealth_offer_adds_its_gift_to_the_first_gold_bars_and_the_game_shows_both()
    {
        var gold = Player.Rider.Player.Gold;
        Buy();
        Buy();
        Assert.Equal((gold + 2000, Player.Account.Account.Cash), (Cache.Me.SelectedPlayer!.Gold, Cache.Me.Account.Cash));
    }

    [Fact]
    public void A_box_that_is_bought_is_sold_out_and_the_other_stays_on_sale()
    {
        var boxes = Open<PayMountBoxPopup>(EPopUpType.PayMountBoxPopup);
        boxes.Buy();
        Scenes.First<ShopItemBuyPopup>()!.OnBuy();
        Pass(1);
        Assert.Equal((true, true, -l_Product.Find(705)!.MoneyAmount), (boxes.IsShow, boxes.NoBuyBoj.IsActive, Gained));
        boxes.OnClickSecondTier();
        Assert.False(boxes.NoBuyBoj.IsActive);
    }

    [Fact]
    public void A_question_that_stays_open_tells_what_is_left()
    {
        var boxes = Open<PayMountBoxPopup>(EPopUpType.PayMountBoxPopup);
        boxes.RequestProductDisplays(705)!.Stock = 2;
        boxes.Buy();
        var question = Scenes.First<ShopItemBuyPopup>()!;
        question.OnBuy();
        Pass(1);
        Assert.Equal((true, true), (question.IsShow, question.DisableButton.IsActive));
    }

    [Theory, InlineData(true), InlineData(false)]
    public void A_pushed_offer_comes_only_to_one_who_can_buy_and_counts_by_the_clock_of_the_server(bool hasStore)
    {
        if (!hasStore) ChannelSdkInterface.Instance = null!;
        LoadTexts();
        Cache.Me.ServerTimeInterval = TimeSpan.FromHours(7);
        var begin = ServerClock.Now.AddMinutes(90.5);
        Server.Next("GetRechargeActivityList").Answer(new RechargeActivityList
        {
            TaskList = [new() { RechargeActivityId = 3, ActivityStatus = 1, BeginTime = begin, IsPush = true }],
        });
        PayPushPopup.OpenIfPushed(GameManager.I);
        Pass(1);
        Assert.Equal(hasStore, PayPushPopup.IsAlive);
        if (hasStore) Assert.Equal("25 h 30 min left", PayPushPopup.Instance!.EndTimeLabel.Text);
    }

    [Fact]
    public void Claiming_all_tiers_asks_for_each_once_and_shows_what_was_granted_though_the_last_is_refused()
    {
        Purchases.Recharge(30);
        EventModulePopup.CreateEventPopup(EventModulePopup.EventTypeEnum.Event);
        Pass(1);
        var centre = Scenes.First<EventModulePopup>()!;
        centre.ShowEvent(World.Events.Single(running => running.Module == "CumulativeRecharge").Id);
        Pass(1);
        var page = (EventModule_CumulativeRecharge)centre.Module!;
        Server.Every(Claim).AnswerBy(call => (int)call.Values[0]! == 8 && Purchases.GetRechargeActivityReward(8, 0));
        page.NormalScroll.Refill();
        page.OnOneClickReceive();
        page.OnOneClickReceive();
        Pass(1);
        Assert.Equal([(8, 0), (9, 0)], Claims);
        Assert.Equal([true, false], page.NormalScroll.Rows<CumRechargeRewardItem>().Take(2).Select(row => row.OffReceiveObj.IsActive));
    }

    private T Open<T>(EPopUpType type) where T : BaseDialog
    {
        var dialog = UIManager.BaseScene!.ShowPopUpType<T>(type)!;
        Pass(1);
        return dialog;
    }
}
