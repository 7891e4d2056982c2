namespace Game.Tests.Server;

/// <summary>A store that takes the game's orders, and tells the running <see cref="TestServer"/> of each payment.</summary>
public sealed class TestStore : ChannelSdkInterface
{
    public List<ChannelPayParams> Orders { get; } = [];

    /// <summary>What the player does, inside the call. None: the order waits for the test.</summary>
    public Action? Answer { get; set; }

    public override bool TakesPayments => true;

    /// <summary>From now on the game has a store, in which the player pays at once.</summary>
    public static TestStore Open()
    {
        var store = new TestStore();
        store.Answer = store.Sell;
        Instance = store;
        return store;
    }

    public override string ChannelName() => "tests";

    public override void Pay(ChannelPayParams order)
    {
        Orders.Add(order);
        Answer?.Invoke();
    }

    public void Sell()
    {
        TellServer();
        TellGame();
    }

    public void TellServer() => TestServer.Running!.Player.Service<PurchaseService>().HearOfPayment(long.Parse(Orders[^1].orderID!));

    public void TellGame() => OnPaySuc?.Invoke(new() { productID = Orders[^1].productId, extension = $"receipt {Orders[^1].orderID}" });
}
