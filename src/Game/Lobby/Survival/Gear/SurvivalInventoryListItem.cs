/*
 * Shows one gear set as a list row and passes its clicks on. SetData works out from the rental
 * info, the server clock and the parent's selection whether the set is owned, in use and selected,
 * and switches the buttons, price and countdown by that. Selecting goes to the parent form;
 * equipping and borrowing go to the server, whose answer returns through the parent's Take.
 */
namespace Game.Lobby;

/// <summary>An outfit for the survival mode. The one that is looked at can be borrowed, or taken into use.</summary>
public sealed class SurvivalInventoryListItem : UIScrollListBase
{
    /// <summary>
    /// In the order of Pieces, whose index is used here too, so Pieces may hold three places at
    /// most.
    /// </summary>
    private static readonly ItemMainCategory[] Shown = [ItemMainCategory.Weapon, ItemMainCategory.Armor, ItemMainCategory.Vehicle];

    public Label label_BuyItemTitle, label_BuyButtonTitle, Period;
    /// <summary>Weapon, armour and mount.</summary>
    public GameUITexture[] Pieces = [];
    public SceneObject obj_On, InUse, obj_Time, obj_BuyButton, obj_OffButton, Offer;
    public Countdown label_RemainTime;
    public PriceView Price, Cost;

    private Survival_InventoryForm _parent = null!;
    /// <summary>None for the player's own gear.</summary>
    private l_SurvivalTimedRentGearSet? set;

    /// <summary>
    /// The player's own gear counts as set 0, both for the selection and for CurGearSet.
    /// </summary>
    private int Id => set?.Id ?? 0;
    private string Name => LocalSwitch.GetLocalUIString(set?.SetNameId ?? (int)UI_MESSAGE.SurvivalOwnGear);
    private string Days => UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalGearUseDay, set!.UsePeriod);
    /// <summary>
    /// Needs a set, as Days does: SetData returns before using them for own gear, and the buy
    /// button is hidden there.
    /// </summary>
    private ItemSubCategory Money => l_Item.Find(set!.CostType)?.SubCategory ?? default;

    public void SetData(Survival_InventoryForm parent, l_SurvivalTimedRentGearSet? gearSet)
    {
        (_parent, set) = (parent, gearSet);
        var rental = SurvivalUtil.RentGearInfo;
        // A set that was never rented gets the default date, which lies in the past, and so counts
        // as not owned.
        var end = rental?.GearSetList?.Find(rented => rented.GearSet == Id)?.ExpireDate ?? default;
        var (isOwned, isUsed, isSelected) = (set is null || end > ServerClock.Now, rental?.CurGearSet == Id, parent.Selected == Id);
        label_BuyItemTitle.Text = Name;
        ShowPieces(parent.GearOf(Id));
        (obj_On.IsActive, InUse.IsActive) = (isSelected, isOwned && isUsed);
        obj_OffButton.IsActive = isOwned && !isUsed && isSelected;
        (obj_BuyButton.IsActive, Offer.IsActive) = (!isOwned && isSelected, !isOwned && !isSelected);
        obj_Time.IsActive = isOwned && set is not null;
        // The row may be filled again with another set, so a countdown from the one before must be
        // stopped.
        if (obj_Time.IsActive) label_RemainTime.Run(end, TimeText, Refill);
        else label_RemainTime.Stop();
        if (isOwned) return;
        Period.Text = label_BuyButtonTitle.Text = Days;
        Price.Show(Money, set!.CostAmount);
        Cost.Show(Money, set.CostAmount);
    }

    public void Click_Select() => _parent.Select(Id);

    public void Click_Equip() => SurvivalLobbyRpcHelper.SetCurRentGearSet(Id, _parent.Take);

    public void Click_Buy() => UIManager.I.ShowLabelOnlyPopup(
        UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBorrow),
        $"{UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalGearPopUpBuyConfirm1, Name)}\n\n"
            + $"{UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBorrowedFor)} {Days}",
        E_BUTTONSTYLE.BUTTON_PRICE, E_LABELSTYLE.LABEL_ONLY, Borrow).OrNull()?.SetPriceButtonString(
            Money, set!.CostAmount, UIHelper.GetLocalSwitchUI(UI_MESSAGE.SurvivalBorrow), false);

    /// <summary>
    /// Hours are taken from the total, so 50 hours left shows 50 and not 2 with the days lost. With
    /// 90 minutes left the hours text gets 1 and 30; with 45 the minutes text gets 45.
    /// </summary>
    private static string TimeText(TimeSpan left) => UIHelper
        .GetLocalSwitchUI(left.TotalHours >= 1 ? UI_MESSAGE.SurvivalHoursLeft : UI_MESSAGE.SurvivalMinutesLeft)
        .Replace("{HH}", $"{(int)left.TotalHours}").Replace("{MM}", $"{left.Minutes}");

    /// <summary>
    /// Ownership is worked out only in SetData, so an expired set keeps its old look until the row
    /// is filled again.
    /// </summary>
    private void Refill() => _parent._scroll.Refill();

    private void Borrow() => SurvivalLobbyRpcHelper.BuyRentGearSet(Id, info =>
    {
        LobbyTopHud.Refresh();
        _parent.Take(info);
    });

    private void ShowPieces(List<vt_PlayerItem> gear)
    {
        foreach (var (i, place) in Pieces.Index())
        {
            // Armour, at index 1, must be the chest piece; otherwise the first armour item in the
            // list would be shown.
            var piece = gear.Find(item => item.Item.MainCategory == Shown[i] && (i != 1 || item.Item.SubCategory == ItemSubCategory.Chest));
            place.Owner.IsActive = piece is not null;
            if (piece is not null) UIHelper.ShowImage(place, BaseItem.PictureOf(piece.Item));
        }
    }
}
