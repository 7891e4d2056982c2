/*
 * Shows one of three panels, chosen by ChargeType, and keeps in OkCallback what its button will
 * do. A setter picks the panel, the callback and the texts; OnGoCharge then runs the callback,
 * which leads to the shop, to the purchase of skill points, or to the caller's own action.
 */
namespace Game.Ui;

/// <summary>Something is missing: money, skill points or a material. Whoever opens it calls one of the three setters.</summary>
public sealed class NoResourcesPopup : BaseDialog
{
    /// <summary>No more can be bought; a purchase is offered; a material is missing.</summary>
    public enum ChargeType { NoCharge, Charge, NoResource }

    public SceneObject NoChargeObj, ChargeObj, NoResourceObj;
    public GameUITexture Icon;
    public Label NoChargeDesc, ChargeName, NoResourceName;

    private Action? OkCallback;
    private ItemSubCategory CoinType;

    public override EPopUpType Type => EPopUpType.NoResourcesPopup;

    private static int MostPoints => UIHelper.GetSystemVariable(SystemVariable.BuyCharacterstatMaxCount);

    public void SetSpData(ChargeType type)
    {
        SetObjActive(type);
        OkCallback = OpenSpCharge;
        UIHelper.ShowImage(Icon, "Icon_SP");
        ChargeName.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.SkillPoint);
        NoChargeDesc.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.CannotBuySkillPoint, MostPoints);
    }

    /// <param name="OnOk">Is added to what the button does already; none: the button leads to the shop.</param>
    public void SetItemData(ItemSubCategory coinType, ChargeType type, Action? OnOk = null)
    {
        SetObjActive(type);
        CoinType = coinType;
        // Delegates run in the order they were added: what was there, then OnOk, then OnClose. On
        // a new dialog OkCallback is null, which adds nothing, so OnOk runs and the dialog closes.
        OkCallback = OnOk is null ? OpenShop : OkCallback + OnOk + OnClose;
        // For a currency without an item the icon and texts stay as they were, though panel and
        // button are already set.
        if (ShopDataHelper.ItemOf(coinType) is not { } money) return;
        ShowItem(money, ChargeName);
        NoChargeDesc.Text = UIHelper.GetLocalSwitchUI(UI_MESSAGE.NopointCharge);
    }

    public void SetItemData(l_Item? materialItem, ChargeType type)
    {
        SetObjActive(type);
        // A missing material cannot be bought from here, so OnGoCharge does nothing.
        OkCallback = null;
        if (materialItem is not null) ShowItem(materialItem, NoResourceName);
    }

    public void SetObjActive(ChargeType type) => (NoChargeObj.IsActive, ChargeObj.IsActive, NoResourceObj.IsActive) =
        (type == ChargeType.NoCharge, type == ChargeType.Charge, type == ChargeType.NoResource);

    public void OnGoCharge() => OkCallback?.Invoke();

    private void ShowItem(l_Item item, Label name)
    {
        UIHelper.ShowImage(Icon, item.AssetName);
        name.Text = LocalSwitch.GetLocalItemMessage(item.Id).Name;
    }

    private void OpenSpCharge()
    {
        // Checked at the press, not when the dialog opens. If the limit were 50, a player with 49
        // bought points would go on to the purchase, and one with 50 would see this same dialog
        // change to its NoCharge panel.
        if (Cache.Me.SelectedPlayer!.PurchasedStatPoint >= MostPoints)
        {
            SetSpData(ChargeType.NoCharge);
            return;
        }
        OnClose();
        // OnClose leaves rootMain set, so the next dialog can still be opened through it.
        rootMain!.ShowPopUpType(EPopUpType.SkillPointBuyPopup);
    }

    private void OpenShop()
    {
        // CoinType is read at the press, so the tab is that of the last currency set.
        ShopDataHelper.OpenShop(ShopDataHelper.GetShopTabIndex(CoinType));
        OnClose();
    }
}
