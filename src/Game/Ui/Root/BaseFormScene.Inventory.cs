namespace Game.Ui;

/// <summary>What brings equipment asks first whether the bag has room for it.</summary>
public abstract partial class BaseFormScene
{
    // Texts that have no name of their own.
    private const int GoThere = 622;
    private const UI_MESSAGE OfferRoom = (UI_MESSAGE)1286, NoMoreRoom = (UI_MESSAGE)1288;

    private static int InvenAddCount => l_SystemVariable.GetData<int>(SystemVariable.InventoryAddCount);
    private static int InvenAddPrice => l_SystemVariable.GetData<int>(SystemVariable.InventoryAddPrice);

    private static int LargestInventory => l_SystemVariable.GetData<int>(SystemVariable.InventoryCount)
        + InvenAddCount * l_SystemVariable.GetData<int>(SystemVariable.InventoryAddLimited);

    public bool CheckOnlyInvenFull() => Cache.Me.GetInvenEquipItems().Count >= Cache.Me.SelectedPlayer!.Inventory;

    /// <summary>True for a full bag; the player has then been offered more room, or the way to the bag where no more can be bought.</summary>
    public bool CheckInventoryFull()
    {
        if (!CheckOnlyInvenFull()) return false;
        if (Cache.Me.SelectedPlayer!.Inventory < LargestInventory) showExtendPopup();
        else showNotExtendPopup();
        return true;
    }

    private static void showExtendPopup()
    {
        var box = Offer(UIHelper.GetLocalSwitchUI(OfferRoom, InvenAddCount), E_BUTTONSTYLE.BUTTON_BUYCANCEL, buyInvenRpc);
        if (box) box.SetPriceButtonString(ItemSubCategory.Goldbar, InvenAddPrice, "", false);
    }

    private void showNotExtendPopup()
    {
        var box = Offer(UIHelper.GetLocalSwitchUI(NoMoreRoom), E_BUTTONSTYLE.BUTTON_OKCLOSE, gotoInventory);
        if (box) box.SetOkBtnLabel(LocalSwitch.GetLocalUIString(GoThere));
    }

    private static Popup_LabelOnlyPopup? Offer(string text, E_BUTTONSTYLE buttons, Action taken) => UIManager.I.ShowLabelOnlyPopup(
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.NoResourcesPopup_01), text, buttons, E_LABELSTYLE.LABEL_ONLY, taken);

    private void gotoInventory()
    {
        if (!SurvivalUtil.bMatchStart) StartRoutine(FadeShowForm(EFormType.InventoryForm, true, null));
    }

    private static void buyInvenRpc()
    {
        if (UIHelper.GetDifferenceGoods(ItemSubCategory.Goldbar, InvenAddPrice) is var missing and > 0)
        {
            ShopDataHelper.ShowGoodsCharge(missing, ItemSubCategory.Goldbar);
            return;
        }
        InventoryRpcHelper.BuyInventorySlot(failure =>
        {
            RpcExceptionHandling.ShowCommonPopup(failure);
            if (failure is not null) return;
            UIManager.BaseScene.OrNull()?.topHud.OrNull()?.UpdateEnergyInfo();
            SimpleToastPopup.CreateSimpleToastPopup(UIHelper.GetLocalSwitchUI(UI_MESSAGE.InvenAddSuccessToast, InvenAddCount));
        });
    }
}
