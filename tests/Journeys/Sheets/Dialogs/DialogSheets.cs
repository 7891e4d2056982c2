/*
 * Brings up the game's dialogs one by one, each from Ask, which the base calls once as the sheet
 * opens. Some go through the game's own helpers, so the real path to the dialog is shown too.
 * Others use Made, which finds the popup by the name of its type, and then fill it in.
 */
namespace Journeys;

public sealed class BagFullSheet : DialogSheet<Popup_LabelOnlyPopup>
{
    protected override void Ask()
    {
        // With no room at all the check below finds the bag full, and it opens the dialog itself.
        Cache.Me.SelectedPlayer!.Inventory = 0;
        Root.CheckInventoryFull();
    }
}

public sealed class GoodsShortSheet : DialogSheet<Popup_IconLabelPopup>
{
    protected override void Ask() => ShopDataHelper.ShowGoodsCharge(12000, ItemSubCategory.Gold);
}

public sealed class GoodsNotSoldSheet : DialogSheet<Popup_IconLabelPopup>
{
    /// <summary>
    /// Takes the same way as gold does; the kind of goods decides what the dialog says.
    /// </summary>
    protected override void Ask() => ShopDataHelper.ShowGoodsCharge(40, ItemSubCategory.ArenaToken1);
}

public sealed class NameInputSheet : DialogSheet<Popup_LabelMessageInput>
{
    protected override void Ask()
    {
        var dialog = Made();
        dialog.SetTitle("A new name");
        dialog.SetDesc("What shall the other riders call you?");
        dialog.SetSubLabel(["Two to twelve letters, without spaces.", "Your friends and your guild stay with you."]);
        dialog.SetPlaceHolder(UIHelper.GetLocalSwitchUI(UI_MESSAGE.InsertName));
        dialog.SetOkButtonType(Popup_LabelMessageInput.OkButton_Type.Price, 100);
    }
}

public sealed class ItemTipSheet : DialogSheet<Popup_TitleIconTipPopup>
{
    protected override void Ask() =>
        Popup_TitleIconTipPopup.CreateIconTipPopup("Reward", "Seven days in the saddle", "It waits in your mail.", Item(21023),
            Item(13003, 2));
}

public sealed class QuitSheet : DialogSheet<GameClosePopup>
{
    /// <summary>
    /// The popup is made by a routine, so it has to be started and not just called.
    /// </summary>
    protected override void Ask() => Root.StartRoutine(GameClosePopup.CreateClosePopup());
}

/// <summary>With the disk full.</summary>
public sealed class QuitUnsavedSheet : DialogSheet<GameClosePopup>
{
    protected override void Ask()
    {
        Root.StartRoutine(GameClosePopup.CreateClosePopup());
        // Nothing fills the disk here; the note is just switched on. This relies on the routine
        // having set closePopup before StartRoutine returns.
        GameClosePopup.closePopup!.Unsaved.Owner.IsActive = true;
    }
}

public sealed class LackOfPointsSheet : DialogSheet<NoResourcesPopup>
{
    protected override void Ask() => Made().SetSpData(NoResourcesPopup.ChargeType.Charge);
}

public sealed class LackOfMoneySheet : DialogSheet<NoResourcesPopup>
{
    protected override void Ask() => Made().SetItemData(ItemSubCategory.Honor, NoResourcesPopup.ChargeType.NoCharge);
}

public sealed class LackOfMaterialSheet : DialogSheet<NoResourcesPopup>
{
    /// <summary>
    /// Here the lack is of one item, 512, looked up in the table, where the sheet above names a
    /// category.
    /// </summary>
    protected override void Ask() => Made().SetItemData(l_Item.Find(512), NoResourcesPopup.ChargeType.NoResource);
}

public sealed class BoughtSheet : DialogSheet<BuyResourcesResultPopup>
{
    protected override void Ask() => Made();
}
