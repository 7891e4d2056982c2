/*
 * Shows a chest's picture and builds an item of one piece for the long click, whose tooltip
 * handler is null when toolTipOn is false.
 */
namespace Game.Lobby;

/// <summary>A chest in a list of rewards.</summary>
public sealed class ArenaChest : UIScrollListBase
{
    public Picture Icon;

    public void SetTexture(l_Item chest, bool toolTipOn)
    {
        UIHelper.ShowImage(Icon, chest.AssetName);
        var item = vt_PlayerItem.CreateItem(Cache.SelectedPlayerid, chest.Id, 1, isFirst: false)!;
        this.Require<ClickController>().SetLongClick(item, toolTipOn ? (_, _) => ToolTipController.Shared.SetToolTip(item, Owner) : null);
    }
}
