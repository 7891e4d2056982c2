namespace Game.Lobby;

public sealed class StatOptionLabelPair : Component
{
    public Label nameLabel, valueLabel;

    public void UpdateText(string name, int value) => (nameLabel.Text, valueLabel.Text) = (name, $"{value}");
}
