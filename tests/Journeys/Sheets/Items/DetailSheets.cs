/*
 * Shows the details of items in the places where the game does: as panels on a table, in dialogs,
 * in the item book and beside the worn piece. All of them draw on DetailPanelsSheet.Piece, which
 * makes an item of a given level without an account. The book sheets first wait for their form and
 * then call SetInfo; the comparing sheets open the bag first and differ only in Fill.
 */
namespace Journeys;

/// <summary>The panels of all four kinds of item, the first three measured against another piece.</summary>
public sealed class DetailPanelsSheet : CardTableSheet
{
    public override (int Width, int Height) Size => (1600, 720);

    /// <summary>
    /// Makes an item out of the tables alone, with quality 3 and part of the way to its next level.
    /// The id must be in the item table.
    /// </summary>
    internal static vt_PlayerItem Piece(int id, int level = 1)
    {
        var piece = vt_PlayerItem.CreateTutorialItem(0, id, 1)!;
        (piece.Elv, piece.Quality) = (level, 3);
        // Two fifths of what the next level needs: 500 gives 200. At the highest level there is no
        // next one, and the result is 0. The level has to be set before, since NextLevelOf reads
        // it from the piece.
        piece.Exp = (ItemGrowth.NextLevelOf(piece)?.NeedExp ?? 0) * 2 / 5;
        return piece;
    }

    protected override void Lay()
    {
        const string Screens = "newui.assetbundle";
        // The first argument is the piece to measure against and the second the one described;
        // null, as in the second row, leaves out the comparison.
        Put<ItemDetailHost>("ItemDetail", -520, 130).Show(Piece(21001), Piece(21042, 4));
        Put<ItemDetailHost>("ItemDetail", 0, 130).Show(Piece(1051), Piece(1053, 10));
        Put<ItemDetailHost>("ItemDetail", 520, 130).Show(Piece(2302), Piece(2202));
        Put<ItemDetailHost>("ItemDetail", -520, -230).Show(null, Item(503, 24));
        Put<ItemDetailHost>("ItemDetail", 0, -230).Show(null, Piece(301));
        Put<BowOptionSlider>("BowOptionSlider", 500, -342, Screens).Show(1200);
        Put<MaterialCard>("MaterialCardBig", 350, -200).UpdateItemCard(Item(512, 7), true, _ => { });
        // A count of 0 shows the card of a material that the player lacks.
        Put<MaterialCard>("MaterialCardBig", 490, -200).UpdateItemCard2(Item(524, 0));
        Put<StoneListItem>("StoneListItem", 630, -180, Screens).SetMaterialItem(l_Item.Find(531)!, 0);
        // The same stat twice, once as an option in force and once as one that is not.
        Put<ItemOptionText>("ItemOptionText", 380, -310, Screens).StatTypeValueOn(StatOption.Attack, 3);
        Put<ItemOptionText>("ItemOptionText", 580, -310, Screens).StatTypeValueOff(StatOption.Attack, 5);
    }
}

/// <summary>The best chest pieces, four outfits a page, each of which tells whom its outfit is for.</summary>
public abstract class OutfitPanelsSheet(int page) : CardTableSheet
{
    private const int InRow = 4;

    public override (int Width, int Height) Size => (2000, 720);

    protected override void Lay()
    {
        // Sorting by id keeps the pages apart: page 0 takes outfits 1 to 4 and page 1 takes 5 to
        // 8. A table that ends sooner leaves places empty.
        foreach (var (i, outfit) in l_SetItem.List.OrderBy(row => row.Id).Skip(page * InRow).Take(InRow).Index())
        {
            var coats = l_Item.List.Where(row => row.SetItemId == outfit.Id && row.SubCategory == ItemSubCategory.Chest);
            // Four panels lie about the middle at x = -735, -245, 245 and 735. Each outfit needs
            // at least one chest piece in the table, since MaxBy gives null for none.
            Put<ItemDetailHost>("ItemDetail", (i - 1.5f) * 490, 0).Show(null, DetailPanelsSheet.Piece(coats.MaxBy(row => row.Rank)!.Id));
        }
    }
}

public sealed class DetailOutfitsSheet() : OutfitPanelsSheet(0);

public sealed class DetailLaterOutfitsSheet() : OutfitPanelsSheet(1);

public sealed class DetailSaleSheet : DialogSheet<Popup_SellBigPopup>
{
    protected override void Ask() => Made().SetItemInfo(DetailPanelsSheet.Piece(21042, 4), () => { });
}

public sealed class DetailMasteredSheet : DialogSheet<MaxEnchantLvPopup>
{
    /// <summary>
    /// Starts from a piece of level 1 and shows what ItemGrowth makes of it at its maximum.
    /// </summary>
    protected override void Ask() => Made().SetMaxEnchant(ItemGrowth.MaximumOf(DetailPanelsSheet.Piece(21042)));
}

public sealed class DetailDialogSheet : DialogSheet<ItemDetailPopUp>
{
    protected override void Ask() => Made().Below<ItemDetailHost>()!.Show(null, DetailPanelsSheet.Piece(1053));
}

public sealed class DetailTipSheet : DialogSheet<ItemToolTip>
{
    protected override void Ask() => Made().Below<ToolTipInfo_ETC>()!.UpdateData(Item(503));
}

/// <summary>A bow of the item book, beside the one that is worn.</summary>
public sealed class DetailBookSheet : ScreenSheet<ItemDetailInfoPopup_Itembook>
{
    public override IEnumerator Open()
    {
        yield return Root.ShowFormTypeToAsync(EFormType.ItemDetailInfoPopup_Itembook, null);
        // Needs the loaded form, hence the wait above; the second piece is the one to compare
        // with.
        Shown.SetInfo(DetailPanelsSheet.Piece(21021), DetailPanelsSheet.Piece(21001));
        Shown.LeftItemDetailSetting();
    }
}

public sealed class DetailExchangeSheet : ScreenSheet<ItemDetailInfoPopup_Itembook>
{
    public override IEnumerator Open()
    {
        yield return Root.ShowFormTypeToAsync(EFormType.ItemDetailInfoPopup_Itembook, null);
        // The first offer with both Tab and Arena at 2; the table must have one.
        var entry = l_Exchange.List.Find(row => row is { Tab: 2, Arena: 2 })!;
        Shown.SetInfo(DetailPanelsSheet.Piece(entry.ShowItemId), null, entry.Arena, entry, () => { });
    }
}

/// <summary>An offer of the exchange from an arena that the player has not reached.</summary>
public sealed class DetailLockedOfferSheet : ScreenSheet<ItemDetailInfoPopup_Itembook>
{
    /// <summary>
    /// Rank 1 lies below the arena of the offer chosen in Open, which is the highest in the table.
    /// </summary>
    protected override void Prepare(OfflineAccount saved) => saved.Selected.Player.ArenaRank = 1;

    public override IEnumerator Open()
    {
        yield return Root.ShowFormTypeToAsync(EFormType.ItemDetailInfoPopup_Itembook, null);
        var entry = l_Exchange.List.MaxBy(row => row.Arena)!;
        Shown.SetInfo(DetailPanelsSheet.Piece(entry.ShowItemId), null, entry.Arena, entry, () => { });
    }
}

/// <summary>A mount of the cheaper box, beside what the player's own can grow into.</summary>
public sealed class DetailMountBoxSheet : ScreenSheet<ItemDetailInfoPopup_Itembook>
{
    public override IEnumerator Open()
    {
        yield return Root.ShowFormTypeToAsync(EFormType.ItemDetailInfoPopup_Itembook, null);
        var mount = DetailPanelsSheet.Piece(1052);
        // Compares with whatever the player wears in the same place as this mount.
        Shown.SetInfo(mount, EquipHelper.WornInPlaceOf(mount), isMountBox30: true);
        // Switches to the values at full growth, so it has to follow SetInfo, which supplies the
        // pieces.
        Shown.MaxInfo();
    }
}

public sealed class DetailFriendSheet : CardTableSheet
{
    protected override void Lay() => Put<ItemDetailInfoPopup_FriendItem2>("ItemDetailInfoPopup_FriendItem2", 0, 0, "newui.assetbundle")
        .SetDetailItem(DetailPanelsSheet.Piece(1502, 6), null);
}

/// <summary>A weapon of the bag beside the one that is worn.</summary>
public class DetailCompareSheet : ScreenSheet<ItemDetailInfoPopup>
{
    public override IEnumerator Open()
    {
        // The bag has to be open and filled first: Fill takes the compared weapon from its list,
        // and the popup is given the bag itself.
        yield return Root.ShowFormTypeToAsync(EFormType.InventoryForm, null);
        var bag = Root.GetActiveForm<InventoryForm>()!;
        yield return Unseen(Wait.RealSeconds(0.3f));
        // Null when no weapon is worn; Fill accepts that.
        var worn = Cache.Me.SelectedPlayerEquipItem.Find(item => item.Item.MainCategory == ItemMainCategory.Weapon);
        Root.ShowFormType(EFormType.ItemDetailInfoPopup, false);
        Fill(bag, worn);
    }

    /// <summary>
    /// The third item of the bag, or null if it holds fewer. Subclasses replace this step to show
    /// the popup in another state.
    /// </summary>
    protected virtual void Fill(InventoryForm bag, vt_PlayerItem? worn) =>
        Shown.SetDetailItem(worn, bag.LISTITEMS.ElementAtOrDefault(2), true, bag, false, BodyType.None);
}

public sealed class DetailGrownSheet : DetailCompareSheet
{
    protected override void Fill(InventoryForm bag, vt_PlayerItem? worn)
    {
        base.Fill(bag, worn);
        // Pressed only after base.Fill has given the popup its two pieces.
        Shown.OnUnEquip();
    }
}

public sealed class DetailWornSheet : DetailCompareSheet
{
    /// <summary>
    /// No second piece and the flag turned off: the worn weapon is shown alone.
    /// </summary>
    protected override void Fill(InventoryForm bag, vt_PlayerItem? worn) =>
        Shown.SetDetailItem(worn, null, false, bag, false, BodyType.None);
}

public sealed class DetailBareSheet : DetailCompareSheet
{
    /// <summary>
    /// Passes null although a weapon may be worn, so the bag's piece appears as for a rider with
    /// empty hands.
    /// </summary>
    protected override void Fill(InventoryForm bag, vt_PlayerItem? worn) => base.Fill(bag, null);
}
