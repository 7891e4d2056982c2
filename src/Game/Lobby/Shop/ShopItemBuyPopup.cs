namespace Game.Lobby;

using static ShopDataHelper;

/// <summary>One product with its price: as the dialog that buys it, and as the panel of the shop, which never closes.</summary>
public sealed partial class ShopItemBuyPopup : BaseDialog
{
    private l_Product? _ProductData;
    private ShopProduct _ShopProduct = new();
    private BaseShopListItem? _buyItem;
    private bool _IsShopCommon;
    private Action? paid;

    public override EPopUpType Type => EPopUpType.ShopItemBuyPopup;
    public ShopProduct Product => _ShopProduct;
    public ProductInfo? GetProductInfoCommon => GetProductInfo(_ShopProduct.ProductId);

    /// <summary>What is free is his at once: there is nothing to ask.</summary>
    /// <param name="row">Is drawn anew when the dialog closes.</param>
    /// <param name="paid">A purchase for real money is complete.</param>
    public static void Ask(ShopProduct product, BaseShopListItem? row, Action? paid = null)
    {
        var dialog = UIManager.BaseScene!.ShowPopUpType<ShopItemBuyPopup>(EPopUpType.ShopItemBuyPopup);
        if (dialog == null) return;
        dialog.paid = paid;
        dialog.Init(product, row, false);
        if (dialog._ProductData is { } offered && IsFree(offered, product)) dialog.OnBuy();
    }

    /// <param name="buyItem">None keeps the row that it knows.</param>
    /// <param name="IsShopCommon">It is the shop's panel.</param>
    public void Init(ShopProduct data, BaseShopListItem? buyItem, bool IsShopCommon)
    {
        (_ShopProduct, _buyItem, _IsShopCommon) = (data, buyItem.OrNull() ?? _buyItem, IsShopCommon);
        _ProductData = GetProductData(data.ProductId);
        if (_ProductData is null) return;
        ShowProduct(_ProductData);
        ShowButtons(_ProductData);
        DescTextScroll.Require<Panel>().Settle();
        DescTextScroll.ResetPosition();
    }

    /// <param name="data">None: the record that its row has, or else what the shop last said.</param>
    public void Refresh(ShopProduct? data)
    {
        // A list that was scrolled meanwhile has given the row to another product.
        if (_buyItem && _buyItem.ShopItem?.ProductId == _ShopProduct.ProductId) _buyItem.RefreshAfter(data ??= _buyItem.ShopItem);
        Init(data ?? RequestProductDisplays(_ShopProduct.ProductId) ?? _ShopProduct, _buyItem, _IsShopCommon);
    }

    public string GetMarketId() => ProductInfo.MarketPidWithPid(_ShopProduct.ProductId);

    public void OnBuy()
    {
        if (_ProductData is not { } product || !PriceButton.IsActive || !(IsShow || _IsShopCommon)) return;
        if (LacksRoom(product)) OnCloseButton();
        else if (product.MoneyType == ItemSubCategory.IAP) BuyInStore();
        else if (UIHelper.IsEnoughGoods(product.MoneyType, PriceOf(product, _ShopProduct))) Buy(product);
        else TellOfLack(product);
    }

    public void OnCloseButton()
    {
        if (_IsShopCommon) _buyItem.OrNull()?.RefreshAfter(null);
        else OnClose();
    }

    public override void OnClose()
    {
        base.OnClose();
        _buyItem.OrNull()?.RefreshAfter(null);
    }

    public void OnShowProbability()
    {
        if (_ProductData is not null) ShowOdds(_ProductData.ItemId);
    }

    /// <summary>All is set before the request, whose answer may come at once.</summary>
    private void Buy(l_Product product)
    {
        ShopNewForm.Instance.OrNull()?.SetBuyItem(_buyItem);
        if (_ShopProduct.Stock >= 2 && _ShopProduct.Sales < _ShopProduct.Stock)
        {
            (PriceButton.IsActive, BuyingButton.IsActive) = (false, true);
            ShopNewForm.Instance.OrNull()?.SetBuyPopup(this);
        }
        else
        {
            OnCloseButton();
        }
        RequestBuy(product);
        if (IsShow) StartRoutine(OfferAgain());
    }

    /// <summary>Nobody tells the dialog of a refusal.</summary>
    private IEnumerator OfferAgain()
    {
        while (PacketHolder.I.isPacketSend(PacketHolder._PACKET_TYPE_.SHOP_BUY)) yield return null;
        if (BuyingButton.IsActive) Refresh(null);
    }

    private void BuyInStore()
    {
        ShopNewForm.Instance.OrNull()?.SetBuyItem(_buyItem);
        OnCloseButton();
        CheckGuestBilling(GetMarketId(), paid, _ => _buyItem.OrNull()?.RefreshAfter(null));
    }

    private void TellOfLack(l_Product product)
    {
        OnCloseButton();
        if (ShopNewForm.IsAlive) ShopNewForm.LeadToMoney(product.MoneyType);
        else ShowGoodsCharge(UIHelper.GetDifferenceGoods(product.MoneyType, PriceOf(product, _ShopProduct)), product.MoneyType);
    }
}
