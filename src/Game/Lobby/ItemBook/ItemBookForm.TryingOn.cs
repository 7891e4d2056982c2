/*
 * Dresses the rider in layers: his own look at the bottom, oriCostume above it and curCostume,
 * what is tried on, on top. A click puts an item into curCostume, and changeCostumeLook then
 * builds the look anew, gives it to the model and refills the grid. Clicking an item that is
 * already tried on opens its details instead.
 */
namespace Game.Lobby;

using static ItemBookForm.ITEMBOOK_TYPE;

/// <summary>What is tried on, over what the rider wears.</summary>
public sealed partial class ItemBookForm
{
    public Toggle ShowCostumeMark;

    private readonly GuidePlayerLook oriCostume = new();
    private GuidePlayerLook curCostume = new();

    private static PlayerLook OwnLook =>
        vt_PlayerCostume.GetPlayerLook(Cache.Me.SelectedPlayerCostume!, Cache.Me.ListPlayerItem, Cache.Me.SelectedPlayer!);

    public void Reset()
    {
        // Drops only what was tried on; oriCostume stays and shows through again.
        curCostume = new();
        changeCostumeLook();
    }

    /// <summary>
    /// Has nothing to store, since makeCostume reads ShowCostumeMark itself.
    /// </summary>
    public void EnableCostume() => changeCostumeLook();

    public override void OnClose()
    {
        if (Body.IsActive) PresetDataHelper.RefreshEquipItem();
        base.OnClose();
    }

    private bool IsTriedOn(vt_PlayerItem item) => curCostume.IsSelectItem(getItemBookType(item.Item), item.ItemId);

    private void ClickItem(object? pressed, ItemCard? card)
    {
        if (pressed is not vt_PlayerItem item) return;
        if (IsTriedOn(item))
        {
            showDetailPopup(item);
            return;
        }
        curCostume.SetItem(getItemBookType(item.Item), item.ItemId);
        changeCostumeLook();
    }

    private void showDetailPopup(vt_PlayerItem item)
    {
        if (rootMain!.ShowFormType(EFormType.ItemDetailInfoPopup_Itembook, false) is ItemDetailInfoPopup_Itembook details)
            details.SetInfo(item, EquipHelper.WornInPlaceOf(item));
    }

    private void changeCostumeLook()
    {
        PresetDataHelper.RefreshEquipModel(makeCostume());
        dragPanel.Refill();
    }

    private PlayerLook makeCostume()
    {
        var look = OwnLook;
        (look.WeaponLook, look.VehicleLook) = (Chosen(WEAPONE) ?? look.WeaponLook, Chosen(VEHICLE) ?? look.VehicleLook);
        // The first value that is not null wins, so a costume covers armor. With hair 501 and
        // helmet 301 chosen, the look gets 501; with ShowCostumeMark off, Costume gives null and
        // 301 is used.
        look.HelmetLook = Costume(HAIR, ItemSubCategory.Hair) ?? Chosen(HELMET) ?? look.HelmetLook;
        look.ChestLook = Costume(TOP, ItemSubCategory.Top) ?? Chosen(CHEST) ?? look.ChestLook;
        look.ArmsLook = Costume(ARM, ItemSubCategory.Arm) ?? Chosen(VAMBRACE) ?? look.ArmsLook;
        look.BootsLook = Costume(BOTTOM, ItemSubCategory.Bottom) ?? Chosen(BOOTS) ?? look.BootsLook;
        return look;
    }

    /// <summary>
    /// Something tried on beats what oriCostume holds for the same place.
    /// </summary>
    private int? Chosen(ITEMBOOK_TYPE slot) => In(curCostume, slot) ?? In(oriCostume, slot);

    /// <summary>A piece of his own that he keeps hidden stays so.</summary>
    private int? Costume(ITEMBOOK_TYPE slot, ItemSubCategory piece) =>
        !ShowCostumeMark.Value ? null : Cache.Me.SelectedPlayer!.ShowsCostume(piece) ? Chosen(slot) : In(curCostume, slot);

    /// <summary>
    /// An empty place holds 0; as null it lets the ?? chains fall through to the next layer.
    /// </summary>
    private static int? In(GuidePlayerLook look, ITEMBOOK_TYPE slot) => look.GetItemId(slot) is not 0 and var id ? id : null;
}
