namespace Game.Lobby;

/// <summary>A product of the shop, where a press shows it in the panel, and of the screen for gold bars.</summary>
public sealed class ShopListItemSmall : ShopProductTile
{
    /// <summary>The button's quiet ground in the shop, whose panel has the main one.</summary>
    public SceneObject NewBuyButton;
    /// <summary>The light of gold bars, and the sparkle on every picture.</summary>
    public SceneObject AnimObj, ParticleSystem;
    /// <summary>What an event adds, in place of the count.</summary>
    public SceneObject EventNumObj;
    public Label BaseCountLabel, BonusCountLabel;
    public Toggle toggle;

    private static ShopNewForm? Shop => RechargeDetailTab.IsAlive ? null : ShopNewForm.Instance;

    public void SetSelectState(bool isChosen) => toggle.Value = isChosen;
    public void SetParticleSystem(bool isActive) => ParticleSystem.IsActive = isActive;

    public void OnClickItem()
    {
        SetSelectState(Shop != null);
        if (ShopItem is not null) Shop.OrNull()?.SetCommomInfo(ShopItem, this);
    }

    public override void OnBuy()
    {
        if (ProductData is null || TeamRoomPopup.HindersBuying()) return;
        OnClickItem();
        ShowBuying(RechargeDetailTab.IsAlive);
        Buy();
    }

    protected override void OnExpired()
    {
        base.OnExpired();
        ShopNewForm.Instance.OrNull()?.AskAnew();
    }

    protected override void Draw(l_Product product, ShopProduct offer)
    {
        base.Draw(product, offer);
        AnimObj.IsActive = product.SubCategory == ItemSubCategory.Goldbar;
        NewBuyButton.IsActive = ButtonPossible.IsActive && Shop != null;
        ButtonPossible.IsActive &= !NewBuyButton.IsActive;
        EventNumObj.IsActive = offer.EventType != 0;
        CountLabel!.Owner.IsActive &= !EventNumObj.IsActive;
        BaseCountLabel.Text = BonusCountLabel.Text = $"{product.ItemCount:#,##0}";
    }
}
