namespace Game.Ui;

/// <summary>A tooltip's panel for one very piece.</summary>
public sealed class ToolTipInfo_ItemDetail : Component
{
    public CardSlot Card;

    public void SetData(vt_PlayerItem item, BodyType bodyType) => Card.Show(item, bodyType);
}
