namespace Game.Lobby;

/// <summary>Picks the battle item for one of the two slots.</summary>
public sealed class BattleItemSettingPopup : BaseDialog
{
    public UIDraggablePanel2 Items;

    public override EPopUpType Type => EPopUpType.BattleItemSettingPopup;

    public void Init(int slot)
    {
        var products = l_Product.List.FindAll(
            row => row.ProductType == ProductType.Buff && ActionItemHelper.CheckGetUseID(row.ItemId) != 0);
        Items.Fill<BattleItemSettingListItem>(products.Count, (row, i) => row.SetData(this, products[i], slot));
    }
}
