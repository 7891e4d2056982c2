namespace Journeys;

/// <summary>The panels of all four kinds of item, the first three measured against another piece.</summary>
public sealed class DetailPanelsSheet : CardTableSheet
{
    public override (int Width, int Height) Size => (1600, 720);

    internal static vt_PlayerItem Piece(int id, int level = 1)
    {
        var piece = vt_PlayerItem.CreateTutorialItem(0, id, 1)!;
        (piece.Elv, piece.Quality) = (level, 3);
        piece.Exp = ItemGrowth.NeededExp(piece) * 2 / 5;
        return piece;
    }

    protected override void Lay()
    {
        const string Screens = "newui.assetbundle";
        Put<ItemDetailHost>("ItemDetail", -520, 130).Show(Piece(21001), Piece(21042, 4));
        Put<ItemDetailHost>("ItemDetail", 0, 130).Show(Piece(1051), Piece(1053, 10));
        Put<ItemDetailHost>("ItemDetail", 520, 130).Show(Piece(2302), Piece(2202));
        Put<ItemDetailHost>("ItemDetail", -520, -230).Show(null, Item(503, 24));
        Put<ItemDetailHost>("ItemDetail", 0, -230).Show(null, Piece(l_Item.List.Find(row => row.MainCategory == ItemMainCategory.Costume)!.Id));
        Put<MaterialCard>("MaterialCardBig", 350, -200).UpdateItemCard(Item(512, 7), true, _ => { });
        Put<MaterialCard>("MaterialCardBig", 490, -200).UpdateItemCard2(Item(524, 0));
        Put<StoneListItem>("StoneListItem", 630, -180, Screens).SetMaterialItem(l_Item.Find(531)!, 0);
        Put<ItemOptionText>("ItemOptionText", 380, -310, Screens).StatTypeValueOn(StatOption.Attack, 3);
        Put<ItemOptionText>("ItemOptionText", 580, -310, Screens).StatTypeValueOff(StatOption.Attack, 5);
    }
}

public sealed class DetailSaleSheet : DialogSheet<Popup_SellBigPopup>
{
    protected override void Ask() => Made().SetItemInfo(DetailPanelsSheet.Piece(21042, 4), () => { });
}

public sealed class DetailMasteredSheet : DialogSheet<MaxEnchantLvPopup>
{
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
