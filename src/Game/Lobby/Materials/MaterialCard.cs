namespace Game.Lobby;

/// <summary>A material with its name and how many the player has. Each way to fill it leaves the other way's click as it was.</summary>
public sealed class MaterialCard : UIScrollListBase
{
    public Picture _iconTexture, _bgTexture;
    public Label _itemNameLabel, _itemCountLabel;

    /// <summary>Shades a material of which the player has none.</summary>
    public SceneObject _offSprite;
    public SceneObject _selectObject;

    private vt_PlayerItem? _playerItem;
    private Action<int>? _ClickAfterAction;
    private Action<vt_PlayerItem>? _ClickObjectAction;

    /// <param name="afterAction">Hears the item's id on a click.</param>
    public void UpdateItemCard(vt_PlayerItem item, bool selected, Action<int>? afterAction)
    {
        UpdateItemCard2(item);
        (_selectObject.IsActive, _ClickAfterAction) = (selected, afterAction);
    }

    public void UpdateItemCard2(vt_PlayerItem item)
    {
        _playerItem = item;
        RefreshInfo();
    }

    public void UpdateItemCard3(vt_PlayerItem item, Action<vt_PlayerItem>? clickAction)
    {
        UpdateItemCard2(item);
        _ClickObjectAction = clickAction;
    }

    public void RefreshInfo()
    {
        if (_playerItem is null) return;
        SetIcon(_playerItem.Item);
        SetCount(_playerItem.Count);
    }

    public void ClickMaterialCard()
    {
        if (_playerItem is not { } item) return;
        _ClickAfterAction?.Invoke(item.ItemId);
        _ClickObjectAction?.Invoke(item);
    }

    public Picture GetIcon() => _iconTexture;
    public Texture? GetIconTexture() => UIHelper.LoadImage(_playerItem?.Item.AssetName);
    public Texture? GetIconTextureAlpha() => UIHelper.LoadImageAlpha(_playerItem?.Item.AssetName);

    private void SetIcon(l_Item row)
    {
        _itemNameLabel.Text = ItemMessage.GetItemMessage(row.Id).Name;
        if (GetIconTexture() == null) return;
        UIHelper.ShowImage(_iconTexture, row.AssetName);
        UIHelper.ShowImage(_bgTexture, ItemInfoParser.GetWeaponRankTextureName(row.Rank, Equip_BowItem.BowIconType.Small));
    }

    private void SetCount(int count)
    {
        _itemCountLabel.Text = count == 0 ? "0" : UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustHowmuch, count);
        _offSprite.IsActive = count == 0;
    }
}
