namespace Game.Ui;

/// <summary>What brings equipment asks first whether the bag has room for it.</summary>
public abstract partial class BaseFormScene
{
    public bool CheckOnlyInvenFull() => Cache.Me.GetInvenEquipItems().Count >= Cache.Me.SelectedPlayer!.Inventory;

    /// <summary>
    /// True for a full bag; the player has then been offered more room, or the way to the bag where no more can be bought.
    /// </summary>
    public bool CheckInventoryFull()
    {
        if (!CheckOnlyInvenFull()) return false;
        if (BagRoom.CanGrow) showExtendPopup();
        else showNotExtendPopup();
        return true;
    }

    private static void showExtendPopup()
    {
        var question = UIHelper.GetLocalSwitchUI(UI_MESSAGE.BagOfferRoom, BagRoom.AddCount);
        var box = UIManager.I.Ask(question, E_BUTTONSTYLE.BUTTON_BUYCANCEL, () => BagRoom.Buy());
        if (box) box.SetPriceButtonString(ItemSubCategory.Goldbar, BagRoom.AddPrice, "", false);
    }

    private void showNotExtendPopup()
    {
        var box = UIManager.I.Ask(UIHelper.GetLocalSwitchUI(UI_MESSAGE.RaidBagFull), E_BUTTONSTYLE.BUTTON_OKCLOSE, gotoInventory);
        if (box) box.SetOkBtnLabel(LocalSwitch.GetLocalUIString(UI_MESSAGE.GoThere));
    }

    private void gotoInventory()
    {
        if (SurvivalUtil.bMatchStart)
        {
            SurvivalManager.I.AskToLeave();
            return;
        }
        SurvivalUtil.LeaveSurvivalForm();
        StartRoutine(FadeShowForm(EFormType.InventoryForm, true, null));
    }
}
