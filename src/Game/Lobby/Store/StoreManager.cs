namespace Game.Lobby;

using static StoreMessages;

/// <summary>
/// Carries a purchase for real money from the press to the goods: the server gives it a number, it is written down, the store takes the
/// money, the server confirms the receipt, and only then is it forgotten. Screens come here through <see cref="ShopDataHelper"/>.
/// </summary>
public sealed partial class StoreManager : Component
{
    public enum eErrorCode { InvenError = 12341234, PlayformError = 7, RebootAuto = -1002, UserCancle = -1005 }

    private IStoreLogic storeLogic;
    private PendingPurchases StorePendingPurchases;
    /// <summary>Of all who wait for the list of products.</summary>
    private Action? InvenCallback;

    /// <summary>Whether real money can be spent on this machine at all.</summary>
    public static bool IsAvailable => ChannelSdkInterface.Instance.TakesPayments || StoreLogic_Android.Plugin is not null;

    /// <summary>The store has answered the last request for its products, if only with a failure.</summary>
    public bool IsReady { get; private set; }
    public List<ProductInfo> ProductInfoList { get; private set; } = [];

    public static int GetProductId(string marketProductId) => ProductInfo.FindWithMarketPid(marketProductId)?.ProductId ?? 0;
    public static string GetProductName(string marketProductId) => ProductInfo.FindWithMarketPid(marketProductId)?.ProductName ?? "";

    /// <param name="callback">Runs only after a success.</param>
    public void RequestProductsInfo(Action? callback)
    {
        if (storeLogic is StoreLogic_Android { IsNotSupport: true }) return;
        InvenCallback += callback;
        IsReady = false;
        storeLogic.RequestProductsInfo();
    }

    protected override void OnCreated()
    {
        StorePendingPurchases = new();
        storeLogic = this.Get<StoreBridge>().OrNull() ?? Owner.Add<StoreLogic_Sarv>();
        storeLogic.OnRequestProductsInfoSucceed += RequestProductsInfoSucceed;
        storeLogic.OnRequestProductsInfoFailed += RequestProductsInfoFailed;
        storeLogic.OnPurchaseSucceed += PurchaseSucceed;
        storeLogic.OnPurchaseFailed += PurchaseFailed;
        storeLogic.OnPurchaseCancel += PurchaseCancel;
        storeLogic.OnConsumeSucceed += ConsumeSucceed;
        storeLogic.OnConsumeFailed += ConsumeFailed;
        storeLogic.OnGetMarketProductIds += ProductInfo.GetMarketPids;
        storeLogic.OnPendingListCheck += PendingListCheck;
    }

    protected override void OnDestroyed()
    {
        storeLogic.OnRequestProductsInfoSucceed -= RequestProductsInfoSucceed;
        storeLogic.OnRequestProductsInfoFailed -= RequestProductsInfoFailed;
        storeLogic.OnPurchaseSucceed -= PurchaseSucceed;
        storeLogic.OnPurchaseFailed -= PurchaseFailed;
        storeLogic.OnPurchaseCancel -= PurchaseCancel;
        storeLogic.OnConsumeSucceed -= ConsumeSucceed;
        storeLogic.OnConsumeFailed -= ConsumeFailed;
        storeLogic.OnGetMarketProductIds -= ProductInfo.GetMarketPids;
        storeLogic.OnPendingListCheck -= PendingListCheck;
    }

    private static void ShowStoreError(long code) => ShowErrorPopup(
        GetPlatformErrorMessage_AOS(code), code == (long)eErrorCode.RebootAuto ? NetworkExceptionPolicyUtil.RestartApplication : null);

    private void RequestProductsInfoSucceed(List<ProductInfo> products)
    {
        ProductInfoList = products;
        BaseDialog.RunOnce(ref InvenCallback);
        IsReady = true;
    }

    private void RequestProductsInfoFailed(string error)
    {
        (IsReady, InvenCallback) = (true, null);
        ShowStoreError((long)eErrorCode.InvenError);
    }
}
