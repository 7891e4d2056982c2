namespace Game.Ui;

/// <summary>An item as its picture beside its name.</summary>
internal static class StagePrize
{
    /// <summary>Without an item both are hidden, and the answer is false.</summary>
    public static bool Show(Label name, GameUITexture picture, l_Item? item)
    {
        name.Owner.IsActive = picture.Owner.IsActive = item is not null;
        if (item is null) return false;
        name.Text = LocalSwitch.GetLocalItemMessage(item.Id).Name;
        UIHelper.ShowImage(picture, BaseItem.PictureOf(item));
        return true;
    }
}
