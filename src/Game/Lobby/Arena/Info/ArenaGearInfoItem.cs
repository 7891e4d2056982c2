namespace Game.Lobby;

/// <summary>A piece of gear among an arena's offers.</summary>
public sealed class ArenaGearInfoItem : Component
{
    public CardSlot Card;
    public Label NameLabel, DescLabel;

    public void SetData(int itemId)
    {
        var texts = LocalSwitch.GetLocalItemMessage(itemId);
        Card.Show(itemId, 1);
        (NameLabel.Text, DescLabel.Text) = (texts.Name, texts.Desc);
    }
}
