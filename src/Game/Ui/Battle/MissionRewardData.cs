namespace Game.Ui;

/// <summary>What one mission of a battle pays.</summary>
public sealed class MissionRewardData : Component
{
    public Label countLabel;
    public GameUITexture iconLabel;
    public Sprite rankSprite, tierBgSprite, tierSprite;

    /// <summary>Hidden without an item.</summary>
    public void UpdateItem(l_Item? item, int count)
    {
        Owner.IsActive = item is not null;
        if (item is null) return;
        countLabel.Text = $"{count}";
        UIHelper.ShowImage(iconLabel, item.AssetName);
        tierBgSprite.Owner.IsActive = item.Tier != 0;
        tierSprite.Picture = ItemInfoParser.GetItemTierIcon(item.Tier);
        rankSprite.Picture = ItemInfoParser.GetItemGradBGIcon((int)item.Rank);
    }
}
