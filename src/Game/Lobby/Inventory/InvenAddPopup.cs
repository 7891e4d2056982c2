namespace Game.Lobby;

/// <summary>Offers more room in the bag, with the room before and after.</summary>
public sealed class InvenAddPopup : BaseDialog
{
    public Label _beforeInvenCountLabel, _afterInvenCountLabel;
    public PriceView Price;

    private Action? eventAfter;

    public override EPopUpType Type => EPopUpType.InvenAddPopup;

    public void SetInvenAddInfo(int before, int after, int price, Action? bought)
    {
        (_beforeInvenCountLabel.Text, _afterInvenCountLabel.Text, eventAfter) = ($"{before}", $"{after}", bought);
        Price.Show(ItemSubCategory.Goldbar, price);
    }

    /// <summary>Closes at once, so that a second click cannot buy twice.</summary>
    public void ClickBuyInven()
    {
        if (!IsShow) return;
        OnClose();
        InventoryRpcHelper.BuyInventorySlot(failure =>
        {
            if (failure is null) eventAfter?.Invoke();
            else RpcExceptionHandling.ShowCommonPopup(failure);
        });
    }
}
