namespace Game.Lobby;

/// <summary>A battle item with how many the player has, or else with its price.</summary>
public sealed class ItemSlotView : Component
{
    public Picture Icon;
    public Label Caption, Price, FreePrice;
    public SceneObject PriceObj;
    /// <summary>The sign of an empty slot; a line in the list has none.</summary>
    public SceneObject? Plus;

    /// <param name="product">None for an empty slot.</param>
    public void Show(l_Product? product)
    {
        var item = l_Item.Find(product?.ItemId ?? 0);
        Icon.Owner.IsActive = item is not null;
        Plus.OrNull()?.IsActive = item is null;
        if (product is null || item is null)
        {
            PriceObj.IsActive = FreePrice.Owner.IsActive = false;
            Caption.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SlotEmpty);
            return;
        }
        var owned = ActionItemHelper.GetUseItemFreeCount(item.Id);
        UIHelper.ShowImage(Icon, item.AssetName);
        Caption.Text = LocalSwitch.GetLocalItemMessage(item.Id).Name;
        (PriceObj.IsActive, FreePrice.Owner.IsActive) = (owned == 0, owned > 0);
        Price.Text = $"{product.MoneyAmount:#,0}";
        var most = l_SystemVariable.GetData<int>(SystemVariable.HonorMaxValue);
        FreePrice.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.HelpItem_Free,
            owned <= most ? owned : l_SystemVariable.GetData<string>(SystemVariable.HonorMaxString).SafeFormat(owned));
    }
}
