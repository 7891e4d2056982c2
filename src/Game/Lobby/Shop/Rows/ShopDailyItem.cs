namespace Game.Lobby;

/// <summary>An offer of the day, shown by its item's card.</summary>
public sealed class ShopDailyItem : BaseShopListItem
{
    public CardSlot ItemCardPos;
    /// <summary>Dims an offer that is gone.</summary>
    public SceneObject Gone;

    private long sound;

    public void OnBuy()
    {
        if (!TeamRoomPopup.HindersBuying()) Buy();
    }

    public void playSound() => sound = SoundController.I.playSound("UI", "UI_Goods_Display", 0, Vec3.Zero);
    public void stopSound() => sound = SoundBankHelper.End(sound);

    protected override void OnEnabled()
    {
        // One sound for the whole list.
        if (Transform.Parent!.ChildAt(0) == Transform) playSound();
    }

    protected override void OnDisabled() => stopSound();

    protected override void Draw(l_Product product, ShopProduct offer)
    {
        base.Draw(product, offer);
        Gone.IsActive = !IsBuyPossible_Stock(offer);
        // The cards of goods and material tell it themselves.
        CountLabel!.Owner.IsActive &= product.MainCategory == ItemMainCategory.Etc;
        var shown = ItemCardPos.Card.OrNull()?.PlayerItem;
        if ((shown?.ItemId, shown?.Count) != (product.ItemId, product.ItemCount)) ItemCardPos.Show(product.ItemId, product.ItemCount);
    }
}
