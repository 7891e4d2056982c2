namespace Game.Tests;

using static IBillingPlugin;

/// <summary>The bridge to a phone's billing service, which answers a frame later.</summary>
public class StoreBillingTests : PurchaseTest
{
    private readonly Billing billing = new();

    [Fact]
    public void What_the_service_still_holds_is_confirmed_at_the_next_start_and_then_consumed()
    {
        Start();
        Assert.Equal("$0.99 USD", ShopDataHelper.GetProductPrice(401));
        Server.Next("ConfirmTransaction").Refuse();
        Buy();
        Player.Service<PurchaseService>().HearOfPayment(1);
        EndGame();
        Start();

        var receipt = (Receipt)Server.CallsOf("ConfirmTransaction")[1].Values[0]!;
        Assert.Equal((1, 0.99, "signed"), (receipt.TransactionId, receipt.Price, receipt.Signature));
        Assert.Equal((BarsOf(Few), 0, 0), (Gained, billing.Held.Count, WrittenDown.Count));
    }

    [Fact]
    public void All_who_wait_for_prices_hear_of_them()
    {
        var heard = 0;
        Start(0);
        ShopDataHelper.OnRequestIapInfo(() => heard++);
        ShopDataHelper.OnRequestIapInfo(() => heard += 10);
        Pass(1);
        Assert.Equal((11, 401), (heard, Assert.Single(Manager.ProductInfoList).productId));
    }

    private void Start(float seconds = 1)
    {
        StoreLogic_Android.Plugin = billing;
        GameManager.I.Owner.Add<StoreLogic_Android>();
        GameManager.I.AddStoreManager();
        Pass(seconds);
    }

    private sealed class Billing : IBillingPlugin
    {
        private IListener? game;

        public List<Order> Held { get; } = [];

        public void Init(IListener listener, string publicKey, bool verifiesSignatures) => Ports.Answer((game = listener).BillingSupported);
        public void Unbind() => game = null;

        public void QueryInventory(string[] productIds) => Ports.Answer(() => game?.InventoryAnswered(
            [.. Held], [new(productIds[0], "Bars", "", "$0.99", "USD", 990_000), new("unknown", "", "", "$1", "USD", 1_000_000)]));

        public void Purchase(string productId)
        {
            Held.Add(new(productId, "order", "signed", "{}"));
            Ports.Answer(() => game?.Purchased(Held[^1]));
        }

        public void Consume(string[] productIds)
        {
            var order = Held.Single(order => order.ProductId == productIds[0]);
            Held.Remove(order);
            Ports.Answer(() => game?.Consumed(order));
        }
    }
}
