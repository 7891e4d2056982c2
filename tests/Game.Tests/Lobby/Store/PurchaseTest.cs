namespace Game.Tests;

/// <summary>A rider of the tests' server, with a store.</summary>
public abstract class PurchaseTest : InLobbyTest
{
    protected const string Few = "goldbars.1", Many = "goldbars.2";

    private readonly long before;

    protected PurchaseTest() => (Store, before) = (TestStore.Open(), Bars);

    protected TestStore Store { get; }
    protected int Completed { get; private set; }
    /// <summary>Gold bars, as the server counts them.</summary>
    protected long Gained => Bars - before;

    protected static StoreManager Manager => GameManager.I.StoreMgr!;
    protected static Popup_LabelOnlyPopup? Box => UIManager.BaseScene!.Below<Popup_LabelOnlyPopup>().OrNull();
    protected static List<string> WrittenDown => new PendingPurchases().GetJsonPendingKeys();

    private long Bars => Player.Account.Account.Cash;

    protected static int BarsOf(string product) => ProductInfo.FindWithMarketPid(product)!.ItemCount;

    protected void Buy(string product = Few)
    {
        ShopDataHelper.OnRequestIapInfo(null);
        Manager.RequestBuy(product, () => Completed++);
        Pass(1);
    }

    protected static void EndGame()
    {
        Manager.DestroyNow();
        GameManager.I.Get<StoreBridge>()!.DestroyNow();
        UIManager.I.ClearPopup();
    }

    /// <summary>Of a purchase, only what is on the disk lives through it.</summary>
    protected void Restart()
    {
        EndGame();
        Server.ForgetOrders();
        Server.SignIn();
        ShopDataHelper.OnRequestIapInfo(null);
        Manager.RestorePurchases();
        Pass(1);
    }

    protected static void AssertAtRest() => Assert.Equal((false, false), (Manager.IsProgress, UIManager.I.IsLoadingView()));
}
