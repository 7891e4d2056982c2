using Game.Tests.Login;

namespace Game.Tests;

using static ContentsErrorCode;

public class StorePurchaseTests : PurchaseTest
{
    private const string Confirm = "ConfirmTransaction", Issue = "IssueIapMaterialEx";

    [Theory, InlineData(true), InlineData(false)]
    public void What_is_paid_arrives_once_however_soon_and_often_the_store_tells(bool isInsideTheCall)
    {
        var statistics = new NotingPort();
        AnalyticsUtil.Service = statistics;
        if (!isInsideTheCall) Store.Answer = null;
        Buy();
        Assert.Equal(isInsideTheCall ? [] : [Few], WrittenDown);
        Store.Sell();
        Pass(1);

        var receipt = (Receipt)Assert.Single(Server.CallsOf(Confirm)).Values[0]!;
        Assert.Equal((1, 401, 2, "USD", "receipt 1"),
            (receipt.TransactionId, receipt.ProductId, receipt.Price, receipt.Currency, receipt.Receipt_));
        Assert.Equal((2, """{"shelf":1}""", ""), (Store.Orders[0].price, Store.Orders[0].extension, Store.Orders[0].payNotifyUrl));
        Assert.Equal((BarsOf(Few), 1, false), (Gained, Completed, File.Exists(PendingPurchases.DataPath)));
        Assert.StartsWith("OnChargeSuccess 1 ", Assert.Single(statistics.Calls));
        AssertAtRest();
    }

    [Theory, InlineData("cancelled"), InlineData("failed"), InlineData("refused"), InlineData("unreadable order"), InlineData("no disk")]
    public void An_unpaid_purchase_says_so_and_can_be_tried_again(string how)
    {
        Store.Answer = how == "cancelled" ? () => Store.OnPayCancel!() : () => Store.OnPayFail!("no money");
        if (how == "refused") Server.Next(Issue).Refuse(IapCannotPurchaseProduct);
        if (how == "unreadable order") Server.Next(Issue).Answer(new IapMaterial { Tid = 9, ExtraData = """{ "extension": {} }""" });
        if (how == "no disk") Directory.CreateDirectory(PendingPurchases.DataPath);
        Buy();
        Assert.Equal((true, how is "cancelled" or "failed" ? 1 : 0, 0, 0), (Box!.IsShow, Store.Orders.Count, Gained, Completed));
        AssertAtRest();

        if (how == "no disk") Directory.Delete(PendingPurchases.DataPath);
        Store.Answer = Store.Sell;
        Buy();
        Assert.Equal((BarsOf(Few), 1), (Gained, Completed));
    }

    [Theory]
    [InlineData(IapAlreadyProviedProduct, false, false), InlineData(IapErrorButFinish, false, false)]
    [InlineData(IapInvalidTransaction, true, false), InlineData(IapCanceled, true, true), InlineData(InvalidRequest, true, true)]
    public void Only_the_last_word_of_the_server_ends_a_purchase(ContentsErrorCode refusal, bool isTold, bool isKept)
    {
        Server.Next(Confirm).Refuse(refusal);
        Buy();
        Assert.Equal((isTold, isKept, 0), (Box != null, WrittenDown.Contains(Few), Completed));
        AssertAtRest();
        Buy();
        Assert.Equal(isKept ? 1 : 2, Store.Orders.Count);
    }

    [Fact]
    public void A_late_confirmation_is_tried_six_times_and_five_more_for_each_OK()
    {
        Store.Answer = Store.TellGame;
        Buy();
        Assert.Equal(6, Server.CallsOf(Confirm).Count);
        Box!.Click_ButtonOK();
        Pass(1);
        Assert.Equal((11, 0), (Server.CallsOf(Confirm).Count, Gained));
        Store.TellServer();
        Box!.Click_ButtonOK();
        Pass(1);
        Assert.Equal((BarsOf(Few), 1), (Gained, Completed));
        AssertAtRest();
    }

    [Theory, InlineData("before the game hears of the payment"), InlineData("before the server hears of the receipt")]
    [InlineData("before the game hears of the goods"), InlineData("by a player who will not wait"), InlineData("while saving")]
    public void A_purchase_that_was_broken_off_arrives_once_after_the_next_start(string when)
    {
        if (when == "before the game hears of the payment") Store.Answer = Store.TellServer;
        else if (when == "before the game hears of the goods") Server.Next(Confirm).Late(1000);
        else if (when == "by a player who will not wait") Server.Every(Confirm).Refuse(IapWaitStoreResponse);
        else Server.Next(Confirm).StaySilent();
        Buy();
        Box.OrNull()?.Click_ButtonCancel();
        if (when == "while saving") File.Move(PendingPurchases.DataPath, PendingPurchases.BackupDataPath);
        Assert.Equal(when == "before the game hears of the goods" ? BarsOf(Few) : 0, Gained);

        Restart();
        Assert.Equal((BarsOf(Few), 0), (Gained, WrittenDown.Count));
        Server.Calls.Clear();
        Restart();
        Assert.DoesNotContain(Server.Calls, call => call.Service == IapRpc.Service);
        AssertAtRest();
    }

    [Theory, InlineData(true, false), InlineData(false, true), InlineData(true, true)]
    public void One_whose_payment_nobody_knows_waits_in_silence_and_hinders_no_other(bool isPaidLate, bool buysAgain)
    {
        Store.Answer = null;
        Buy();
        Restart();
        Assert.Equal((0, null), (Gained, Box));
        Store.Answer = Store.Sell;
        if (buysAgain) Buy();
        if (isPaidLate) Player.Service<PurchaseService>().HearOfPayment(1);
        Restart();
        Assert.Equal((BarsOf(Few) * (isPaidLate && buysAgain ? 2 : 1), isPaidLate ? 0 : 1), (Gained, WrittenDown.Count));
    }

    [Fact]
    public void A_payment_that_is_told_after_a_change_of_rider_waits_for_its_buyer()
    {
        Store.Answer = null;
        Buy();
        Cache.Me.Account.LastPlayerId++;
        Store.Sell();
        Cache.Me.Account.LastPlayerId--;
        Pass(1);
        Assert.Empty(Server.CallsOf(Confirm));
        AssertAtRest();
        Restart();
        Assert.Equal((BarsOf(Few), 0), (Gained, WrittenDown.Count));
    }

    [Fact]
    public void Another_rider_leaves_it_to_its_buyer()
    {
        Server.Next(Confirm).Refuse();
        Buy();
        Manager.OnLoginPlayer();
        Cache.Me.Account.LastPlayerId++;
        Manager.RestorePurchases();
        Cache.Me.Account.LastPlayerId--;
        Pass(1);
        Assert.Equal((1, 1), (Server.CallsOf(Confirm).Count, WrittenDown.Count));
    }

    [Fact]
    public void Overlapping_purchases_each_run_their_own_action()
    {
        List<string> done = [];
        Store.Answer = null;
        ShopDataHelper.OnRequestIapInfo(null);
        Press(401, "first");
        Press(402, "too early");
        Store.Sell();
        Pass(1);
        Press(402, "second");
        Store.Sell();
        Pass(1);
        Assert.Equal(["first", "second"], done);
        Assert.Equal(BarsOf(Few) + BarsOf(Many), Gained);

        void Press(int product, string name)
        {
            ShopDataHelper.BuyByIapAndOther(l_Product.Find(product), null, null, () => done.Add(name));
            Box.OrNull()?.Click_ButtonOK();
            Pass(1);
        }
    }

    [Fact]
    public void An_earlier_purchase_does_not_end_the_one_that_runs()
    {
        Server.Next(Confirm).Refuse();
        Buy();
        Store.Answer = null;
        Buy(Many);
        Manager.RestorePurchases();
        Pass(1);
        Assert.Equal((BarsOf(Few), 0, true, true), (Gained, Completed, Manager.IsProgress, UIManager.I.IsLoadingView()));
        Assert.Equal([Many], WrittenDown);
    }

    [Fact]
    public void A_desktop_sells_nothing_and_says_so()
    {
        ChannelSdkInterface.Instance = null!;
        Buy();
        ShopDataHelper.BuyByIapAndOther(l_Product.Find(401), null, null);
        Assert.Equal((false, null), (ShopDataHelper.IsSoldHere(l_Product.Find(401)!), Box));
        Assert.Equal(UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopNoStore), Scenes.First<SimpleToastPopup>()!.MessageLabel.Text);
        Assert.Empty(Server.CallsOf(Issue));
    }
}
