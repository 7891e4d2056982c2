namespace Game.Ui;

/// <summary>A tooltip's panel for one very piece.</summary>
public sealed class ToolTipInfo_ItemDetail : Component
{
    public ItemDetailHost Detail;

    public void SetData(vt_PlayerItem item, BodyType bodyType) => Detail.Show(null, item, bodyType);
}
