namespace Game.Core;

/// <summary>The store for real money, which is set up when the lobby first asks for it.</summary>
public sealed partial class GameManager
{
    public StoreManager? StoreMgr => this.Get<StoreManager>();
    public bool IsNullStoreMgr => StoreMgr == null;
    public List<ProductInfo>? StoreProductList => StoreMgr.OrNull()?.ProductInfoList;

    public StoreManager AddStoreManager() => this.GetOrAdd<StoreManager>();

    /// <summary>Asks the store for its products, unless they are known, and says whether they are now.</summary>
    /// <param name="callback">Hears of the answer, if it was asked for.</param>
    public bool RequsetIAP(Action? callback)
    {
        var store = AddStoreManager();
        if (store.ProductInfoList.Count == 0) store.RequestProductsInfo(callback);
        return store.ProductInfoList.Count > 0;
    }
}
