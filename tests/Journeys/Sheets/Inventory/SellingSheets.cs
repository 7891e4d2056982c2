/*
 * Opens the dialogs for selling items and for buying bag room, each filled directly with its data,
 * without going through the bag.
 */
namespace Journeys;

public sealed class SellByRankSheet : DialogSheet<InvenItemSimpleSellPopup>
{
    protected override void Ask()
    {
        var dialog = Made();
        dialog.SetParentFormTab(ItemMainCategory.Weapon);
        // Ranks count from 0, so this ticks the second one, as a click would.
        dialog.Ranks[1].Tick.OnClick();
    }
}

public sealed class SellOneSheet : DialogSheet<ItemSellPopup>
{
    protected override void Ask() => Root.ShowPopUpType<ItemSellPopup>(EPopUpType.SellPopup)!.RegistSellInfo(Item(2302), null, 1);
}

public sealed class SellChosenSheet : DialogSheet<InvenSimpleSellPopup>
{
    protected override void Ask() => Made().SetItems(Cache.Me.GetInvenEquipItems().Take(8));
}

public sealed class BagRoomSheet : DialogSheet<InvenAddPopup>
{
    /// <summary>
    /// Offers the step from 60 places to 60 plus AddCount.
    /// </summary>
    protected override void Ask() => Made().SetInvenAddInfo(60, 60 + BagRoom.AddCount, BagRoom.AddPrice, null);
}
