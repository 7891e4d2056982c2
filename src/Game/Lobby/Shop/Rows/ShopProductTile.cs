namespace Game.Lobby;

/// <summary>A product with a picture of its own, which may be on sale for a time only.</summary>
public abstract class ShopProductTile : BaseShopListItem
{
    public Label NameLabel, DescInfoLabel, EventDescLabel;
    public GameUITexture IconTexture;
    /// <summary>Behind the picture, in the colour of the item's rank.</summary>
    public Widget Halo;
    /// <summary>The button, and what stands in its place during a purchase.</summary>
    public SceneObject ButtonGoldBuy, ButtonBuying;
    /// <summary>The button's grounds.</summary>
    public SceneObject ButtonPossible, ButtonImPossible;
    public SceneObject TimeObj;
    public Countdown TimeLabel;

    private Action<ShopProduct?>? _refreshFunc;

    /// <param name="func">Hears of every <see cref="RefreshAfter"/>.</param>
    public void SetRefreshFunc(Action<ShopProduct?>? func) => _refreshFunc = func;

    public string? GetMarketId() => ProductData is null ? null : ProductInfo.MarketPidWithPid(ProductData.ProductId);

    public override void RefreshAfter(ShopProduct? data)
    {
        base.RefreshAfter(data);
        if (this) _refreshFunc?.Invoke(data);
    }

    public abstract void OnBuy();

    /// <summary>The product's time has run out while the row was shown.</summary>
    protected virtual void OnExpired() => Refresh();

    protected void ShowBuying(bool isBuying) => (ButtonGoldBuy.IsActive, ButtonBuying.IsActive) = (!isBuying, isBuying);

    protected override void Draw(l_Product product, ShopProduct offer)
    {
        base.Draw(product, offer);
        ShopDataHelper.IconSetting(IconTexture, product);
        Halo.Colour = product.MainCategory == ItemMainCategory.Money ? Palette.Gold : Palette.Rank(l_Item.Find(product.ItemId)?.Rank ?? 1);
        NameLabel.Text = ShopDataHelper.GetTitleStr(product, ShopMsg);
        ShowTime(offer);
        ShowBuying(false);
        ButtonPossible.IsActive = IsBuyPossible_Stock(offer) && ShopDataHelper.IsSoldHere(product);
        ButtonImPossible.IsActive = !ButtonPossible.IsActive;
        EventDescLabel.Owner.IsActive = offer.EventType != 0;
        if (offer.EventType != 0) EventDescLabel.Text = LocalSwitch.GetLocalEventUIString(offer.EventType).SafeFormat(offer.EventParam);
        DescInfoLabel.Owner.IsActive = product.MultipleValue != 0;
        DescInfoLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopTimesTheUsual, product.MultipleValue);
    }

    private static string TimeText(TimeSpan left) => left.Days > 0
        ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopDaysLeft, left.Days, left.Hours, left.Minutes, left.Seconds)
        : UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopHoursLeft, left.Hours, left.Minutes, left.Seconds);

    private void ShowTime(ShopProduct offer)
    {
        TimeLabel.Stop();
        TimeObj.IsActive = offer.Limited > ServerClock.Now;
        if (!TimeObj.IsActive) return;
        if (offer.Status is ProductStatus.Ended or ProductStatus.Empty) TimeLabel.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.ShopOver);
        else TimeLabel.Run(offer.Limited, TimeText, OnExpired);
    }
}
