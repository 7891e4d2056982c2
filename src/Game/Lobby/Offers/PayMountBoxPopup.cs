namespace Game.Lobby;

/// <summary>Two boxes, from each of which the buyer chooses one mount.</summary>
public sealed class PayMountBoxPopup : BoxOfferPopup
{
    private const int product30Id = 705, product60Id = 706;

    private ItemDetailInfoPopup_Itembook? info;

    public override EPopUpType Type => EPopUpType.PayMountBoxPopup;

    protected override (int, int) Products => (product30Id, product60Id);
    protected override Action<vt_PlayerItem> RewardClicked => ShowDetailPopup;

    /// <summary>A mount of the box beside the one that the player rides.</summary>
    public void ShowDetailPopup(vt_PlayerItem item)
    {
        info.OrNull()?.OnClose();
        info = rootMain!.ShowFormType(EFormType.ItemDetailInfoPopup_Itembook, false) as ItemDetailInfoPopup_Itembook;
        if (info == null) return;
        info.Require<Panel>().Depth = this.Require<Panel>().Depth + 2;
        info.SetInfo(item, EquipHelper.WornInPlaceOf(item), isMountBox30: isFirstTier == true);
    }

    public override void OnClose()
    {
        base.OnClose();
        info.OrNull()?.OnClose();
    }

    protected override List<PassBuyLevelItem> ContentsOf(l_Product product) =>
        RewardText.List(l_Item.Find(product.ItemId)?.ChooseItemID ?? "");
}
