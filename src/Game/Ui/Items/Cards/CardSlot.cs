namespace Game.Ui;

/// <summary>
/// The place of one item card on a screen. The card is made when it is first needed, and then kept; the slot's scale is its scale.
/// </summary>
public sealed class CardSlot : Component
{
    public ItemCard.ItemCardSize Size;
    public bool HasToolTip = true;

    /// <summary>Off lets touches through to the row or button behind the card.</summary>
    public bool IsTouchable = true;

    public bool IsReward;
    /// <summary>For a row without room for the name that some screens put below a small card.</summary>
    public bool HidesName;

    /// <summary>None until something was shown.</summary>
    public ItemCard? Card { get; private set; }

    /// <summary>For a label beside it: how many there are of what the card shows by name alone.</summary>
    public string Times => Card && Card.Owner.IsActive && Card.PlayerItem is { Count: > 1 } item
        && Card.Below<ItemCard.Info>()!.GradeOnly.IsActive
        ? UIHelper.GetLocalSwitchUI(UI_MESSAGE.JustHowmuch, item.Count) : "";

    /// <summary>Draws afresh, also a record that was changed in place. The card comes back without marks.</summary>
    public ItemCard Show(vt_PlayerItem item, BodyType bodyType = BodyType.None)
    {
        if (Card == null)
        {
            Card = ItemCard.Make(Size, Transform);
            Card.ColliderActive(IsTouchable);
        }
        Card.Owner.IsActive = true;
        Card.Bind(Size, item, HasToolTip, bodyType, 0, IsReward);
        Card.PresetActive(-1);
        if (HidesName) Card.Below<ItemCard.Info>().OrNull()?.NameLabel.Owner.IsActive = false;
        Card.ShowDetailTexture(false);
        return Card;
    }

    /// <summary>Something that the player does not own yet. An item that the tables lack empties the slot.</summary>
    public ItemCard? Show(int itemId, int count)
    {
        if (l_Item.Find(itemId) is not null) return Show(vt_PlayerItem.CreateItem(0, itemId, count, isFirst: true)!);
        Clear();
        return null;
    }

    public void Clear()
    {
        if (Card) Card.Owner.IsActive = false;
    }
}
