namespace Game.Lobby;

/// <summary>A material in a list from which one is chosen: its picture, tier and count.</summary>
public sealed class StoneListItem : UIScrollListBase
{
    public delegate void OnSelectedItem(StoneListItem row);

    public Picture materialIcon;
    public Label materialCnt;
    public Sprite materialSelect, materialTierBg, materialTier, rankBgSprite;
    public bool isLockSelect;

    public OnSelectedItem? onSelectedItem { get; set; }
    public l_Item? materialItem { get; private set; }

    /// <summary>The player's stacks of it, the smallest first, once they were counted.</summary>
    public List<vt_PlayerItem> materialItemList { get; private set; } = [];

    /// <param name="count">0: what the player has.</param>
    public void SetMaterialItem(l_Item row, int count)
    {
        CommonData(row);
        if (count == 0) SetMyItemCount();
        else materialCnt.Text = $"{count}";
    }

    public void SetMaterialItem(vt_PlayerItem item, bool zeroCountDisable)
    {
        CommonData(item.Item);
        SetItemCount(item.Count, zeroCountDisable);
    }

    public void SetItemCount(int count, bool zeroCountDisable) =>
        (materialCnt.Text, materialCnt.Owner.IsActive) = ($"{count}", count > 0 || !zeroCountDisable);

    public void SetMyItemCount()
    {
        materialItemList = [.. Cache.Me.ListPlayerItem.Where(item => item.ItemId == materialItem?.Id).OrderBy(item => item.Count)];
        materialCnt.Text = materialItemList switch
        {
            [] => "0",
            [var only] => $"{only.Count}",
            [var smallest, ..] => $"{smallest.Count}+",
        };
    }

    public void ShowSelectBg(bool isShow) => materialSelect.Owner.IsActive = isShow;

    public void Instantiate(Transform? parent)
    {
        if (parent) Transform.MoveUnder(parent, keepWorld: false);
        (Transform.LocalPosition, Transform.LocalScale) = (Vec3.Zero, Vec3.One);
    }

    public void OnSelected()
    {
        if (!isLockSelect && !materialSelect.Owner.IsActive) onSelectedItem?.Invoke(this);
    }

    private void CommonData(l_Item row)
    {
        materialItem = row;
        UIHelper.ShowImage(materialIcon, row.AssetName);
        (materialTierBg.Owner.IsActive, materialTier.Picture) = (row.Tier != 0, ItemInfoParser.GetItemTierIcon(row.Tier));
        rankBgSprite.Picture = ItemInfoParser.GetItemGradBGIcon(row.Rank);
    }
}
