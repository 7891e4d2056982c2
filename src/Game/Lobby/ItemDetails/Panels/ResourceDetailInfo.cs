namespace Game.Lobby;

/// <summary>A material has no figures: its panel tells what it is for.</summary>
public sealed class ResourceDetailInfo : Component
{
    public Label _itemDESC;

    public void SetItemInfo(vt_PlayerItem? item)
    {
        if (item is not null) _itemDESC.Text = ItemMessage.GetItemMessage(item.ItemId).Desc;
    }
}
